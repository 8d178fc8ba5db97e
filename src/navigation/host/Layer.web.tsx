import {type AriaRole, type CSSProperties, type ReactNode, useLayoutEffect, useRef} from 'react'

import {animateFrom, transitionDuration} from '@/platform/motion/motion'

import {useInheritedFocus} from './useInheritedFocus'
import type {Phase} from './useMotion'

interface Props {
  role?: AriaRole
  /** What a screen reader says when the focus arrives. */
  name?: string
  phase: Phase
  /** Where the layer slides in from and out to. */
  away: {transform?: string}
  /** True once another layer covers all of it. */
  isHidden: boolean
  /** Whether the pointer, the keyboard and screen readers can reach it. */
  isReachable: boolean
  takesFocus?: boolean
  style?: CSSProperties
  children: ReactNode
}

/** One of several areas that lie over each other. The one on top has the keyboard's focus; when it goes, the
 * next one gets the focus back where it was. */
export function Layer({
  role,
  name,
  phase,
  away,
  isHidden,
  isReachable,
  takesFocus = isReachable,
  style,
  children,
}: Props) {
  const layer = useRef<HTMLDivElement>(null)
  const lastFocused = useRef<Element>(null)

  useLayoutEffect(() => {
    if (phase === 'entering') animateFrom(away, layer.current)
    if (phase === 'leaving') animateFrom({transform: 'none', opacity: 1}, layer.current)
  }, [away, phase])

  useInheritedFocus(layer)
  useLayoutEffect(() => {
    if (!takesFocus || layer.current?.contains(document.activeElement)) return
    const takeFocus = () => {
      const target = lastFocused.current?.isConnected
        ? lastFocused.current
        : (layer.current?.querySelector('[data-initial-focus]') ?? layer.current)
      if (target instanceof HTMLElement) target.focus({preventScroll: true})
    }
    takeFocus()
    // An open dialog keeps the focus. When it closes, the browser gives the focus to an element that may be
    // gone.
    const dialog = document.querySelector('dialog[open]')
    const takeLeftFocus = () => {
      if (document.activeElement === document.body) takeFocus()
    }
    dialog?.addEventListener('close', takeLeftFocus)
    return () => dialog?.removeEventListener('close', takeLeftFocus)
  }, [takesFocus])

  return (
    <div
      ref={layer}
      role={role}
      aria-label={name}
      tabIndex={-1}
      inert={!isReachable}
      aria-hidden={!isReachable}
      onFocus={({target}) => {
        lastFocused.current = target
      }}
      style={{
        ...fill,
        ...style,
        ...(phase === 'leaving' && away),
        visibility: isHidden ? 'hidden' : 'visible',
        transition: `visibility 0s ${isHidden ? transitionDuration() : 0}ms`,
      }}
    >
      {children}
    </div>
  )
}

export const fill: CSSProperties = {
  position: 'absolute',
  inset: 0,
  display: 'flex',
  flexDirection: 'column',
  outline: 'none',
}
