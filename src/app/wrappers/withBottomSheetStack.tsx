import {useEffect, useRef, useState} from 'react'
import {useSharedValue} from 'react-native-reanimated'

import {
  type BottomSheetStack,
  BottomSheetStackContext,
  BottomSheetStackRegistry,
} from '@/components/Sheet/bottomSheetStack'
import {createWrapper} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationPropsComponentId} from '@/state/globalNavigationProps/componentId'

export const withBottomSheetStack = createWrapper('BottomSheetStackContainer', ({children}) => {
  const componentId = useGlobalNavigationPropsComponentId()
  const animatedStack = useSharedValue<readonly string[]>([])
  const animatedLastTransitionedSnapPosition = useSharedValue(0)
  const names = useRef<readonly string[]>([])
  const [stack] = useState<BottomSheetStack>(() => ({
    animatedStack,
    animatedLastTransitionedSnapPosition,
    setAnimatedStack(next) {
      names.current = next
      animatedStack.set([...next])
    },
    getAnimatedStackRef: () => names,
  }))

  useEffect(() => {
    if (componentId !== undefined) BottomSheetStackRegistry.set(componentId, stack)
  }, [componentId, stack])
  useEffect(() => () => stack.setAnimatedStack([]), [stack])

  return <BottomSheetStackContext value={stack}>{children}</BottomSheetStackContext>
})
