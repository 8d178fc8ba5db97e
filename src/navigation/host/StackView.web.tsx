import {memo} from 'react'

import type {Stack} from './model'
import {ScreenView} from './ScreenView'
import {useMotion} from './useMotion'

interface Props {
  stack: Stack
  isInCard?: boolean
  /** Whether something in front of it fills the window. */
  isCovered: boolean
  isReachable: boolean
}

export const StackView = memo(function StackView({
  stack,
  isInCard = false,
  isCovered,
  isReachable,
}: Props) {
  const {screens, options, hasTopBar} = stack
  return useMotion(screens).map(({item: screen, phase}, index) => {
    const isOnTop = screen.key === screens.at(-1)?.key
    return (
      <ScreenView
        key={screen.key}
        screen={screen}
        below={screens[index - 1]}
        stackOptions={options}
        hasTopBar={hasTopBar}
        isInCard={isInCard}
        phase={phase}
        isCovered={isCovered || (!isOnTop && phase !== 'leaving')}
        isReachable={isReachable && isOnTop}
      />
    )
  })
})
