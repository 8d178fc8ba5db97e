import {type RefObject, useEffect, useEffectEvent} from 'react'

import {screenHost} from '../host/screenHost'
import {useIsScreenFocused} from './useIsScreenFocused'

interface Tab {
  tabIndex: number
}

/** Answers a press of the bottom tab whose screen the user is looking at already. */
export function useOnCurrentBottomTabPress(onPress: () => void, {tabIndex}: Tab) {
  const isScreenFocused = useIsScreenFocused()
  const press = useEffectEvent(onPress)
  useEffect(
    () =>
      screenHost.on('bottomTabPressed', event => {
        if (isScreenFocused && event.tabIndex === tabIndex) press()
      }),
    [isScreenFocused, tabIndex],
  )
}

type Scrollable =
  | {scrollToOffset: (to: {offset: number; animated: boolean}) => void}
  | {scrollTo: (to: {y: number; animated: boolean}) => void}

export const useScrollToTopOnBottomTabPress = ({
  ref: {current},
  tabIndex,
}: Tab & {ref: RefObject<Scrollable | null>}) =>
  useOnCurrentBottomTabPress(
    () => {
      if (!current) return
      if ('scrollToOffset' in current) current.scrollToOffset({offset: 0, animated: true})
      else current.scrollTo({y: 0, animated: true})
    },
    {tabIndex},
  )
