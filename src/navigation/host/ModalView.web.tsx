import {type CSSProperties, memo, useLayoutEffect, useRef} from 'react'
import {useWindowDimensions} from 'react-native'

import {animateFrom} from '@/platform/motion/motion'

import {useEffectiveOptions} from './effectiveOptions'
import type {ScreenOptions} from './host.types'
import {fill} from './Layer'
import type {Stack} from './model'
import {StackView} from './StackView'
import {screenHost} from './screenHost'
import {screenName} from './titleWords'
import {useHasUnsavedChanges} from './unsavedChanges'
import {useEscapeKey} from './useEscapeKey'
import type {Phase} from './useMotion'

interface Props {
  modal: Stack
  phase: Phase
  isCovered: boolean
  isReachable: boolean
}

interface Size {
  width: number
  height: number
}

/** The size of a modal's card in the middle of a wide window. Null in a small window, which the modal fills as
 * on a phone. */
export function cardSize(
  {modalPresentationStyle}: ScreenOptions,
  {width, height}: Size,
): Size | null {
  if (Math.min(width, height) < 600 || modalPresentationStyle === 'fullScreen') return null
  return modalPresentationStyle === 'pageSheet'
    ? {width: Math.min(720, width - 64), height: height - 64}
    : {width: 560, height: Math.min(760, height - 64)}
}

export const ModalView = memo(function ModalView({modal, phase, isCovered, isReachable}: Props) {
  const [first = modal.screens[0]!] = modal.screens
  const top = modal.screens.at(-1) ?? first
  const options = useEffectiveOptions(modal.options, first)
  const topOptions = useEffectiveOptions(modal.options, top)
  const isKept = useHasUnsavedChanges(modal)
  const canBeLeft = topOptions.modal?.swipeToDismiss !== false && !isKept
  const card = cardSize(options, useWindowDimensions())
  const away = options.modalTransition === 'crossDissolve' ? transparent : belowWindow

  const backdrop = useRef<HTMLDivElement>(null)
  const sheet = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    if (phase === 'still') return
    animateFrom({opacity: phase === 'entering' ? 0 : 1}, backdrop.current)
    animateFrom(phase === 'entering' ? away : {transform: 'none', opacity: 1}, sheet.current)
  }, [away, phase])

  const leave = () => {
    if (canBeLeft) void screenHost.dismissModal(modal.id)
  }
  useEscapeKey(isReachable && leave)

  const isLeaving = phase === 'leaving'
  return (
    <div
      style={{
        ...fill,
        alignItems: 'center',
        justifyContent: 'center',
        pointerEvents: isLeaving ? 'none' : 'auto',
      }}
    >
      {card && (
        <div
          ref={backdrop}
          onClick={leave}
          style={{...fill, backgroundColor: '#00000066', opacity: isLeaving ? 0 : 1}}
        />
      )}
      <div
        ref={sheet}
        role="dialog"
        aria-modal={isReachable}
        aria-label={screenName(topOptions)}
        style={{
          ...(card ? {...cardStyle, ...card} : fill),
          overflow: 'hidden',
          ...(isLeaving && away),
        }}
      >
        <StackView
          stack={modal}
          isInCard={card !== null}
          isCovered={isCovered}
          isReachable={isReachable}
        />
      </div>
    </div>
  )
})

const transparent = {opacity: 0}
const belowWindow = {transform: 'translateY(100%)'}

const cardStyle: CSSProperties = {
  position: 'relative',
  borderRadius: 14,
  boxShadow: '0 16px 48px #00000059',
}
