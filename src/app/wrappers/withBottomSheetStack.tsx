import {useEffect, useMemo} from 'react'

import {type SheetHost, SheetHostContext} from '@/components/Sheet/sheetHost'
import {createWrapper} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationPropsComponentId} from '@/state/globalNavigationProps/componentId'

export const withBottomSheetStack = createWrapper('BottomSheetStackContainer', ({children}) => {
  const componentId = useGlobalNavigationPropsComponentId()
  const host = useMemo<SheetHost>(() => ({componentId}), [componentId])
  useEffect(() => () => host.stack?.setAnimatedStack([]), [host])
  return <SheetHostContext value={host}>{children}</SheetHostContext>
})
