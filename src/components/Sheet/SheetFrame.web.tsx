import {type CSSProperties, type FocusEvent, type KeyboardEvent, useEffect, useRef} from 'react'

import {useClickGuard} from '@/components/Pressable/useClickGuard'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import type {SheetFrameProps} from './SheetFrame.types'

/** The area over which a sheet moves. The focus moves into the sheet when it opens, and returns when it closes. */
export function SheetFrame({children, onEscape, onFocusAt, reopenings}: SheetFrameProps) {
  const frame = useRef<HTMLDivElement>(null)
  useClickGuard(frame)
  useEffect(() => {
    const before = document.activeElement
    if (!(before instanceof HTMLElement) || before === document.body) return
    const opened = frame.current
    opened?.focus({preventScroll: true})
    return () => {
      const isStillThere = opened?.contains(document.activeElement)
      if (isStillThere || document.activeElement === document.body)
        before.focus({preventScroll: true})
    }
  }, [reopenings])

  const focused = useRef<Element>(null)
  const escape = useLatestCallback(onEscape)
  useEffect(() => {
    // If the focused element of the sheet was removed, keys no longer reach the sheet.
    const onLostKeyDown = ({key, target}: globalThis.KeyboardEvent) => {
      const isLost = target === document.body && focused.current?.isConnected === false
      if (key === 'Escape' && isLost) escape()
    }
    window.addEventListener('keydown', onLostKeyDown)
    return () => window.removeEventListener('keydown', onLostKeyDown)
  }, [escape])

  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key !== 'Escape') return
    event.stopPropagation()
    onEscape()
  }
  const onFocus = ({target}: FocusEvent) => {
    focused.current = target
    // Its place on the screen does not count: the sheet may just be coming back from below another one.
    const sheet = frame.current?.querySelector('section')
    if (!sheet?.contains(target)) return
    onFocusAt(target.getBoundingClientRect().top - sheet.getBoundingClientRect().top)
  }
  return (
    <div ref={frame} tabIndex={-1} style={style} onKeyDown={onKeyDown} onFocus={onFocus}>
      {children}
    </div>
  )
}

const style: CSSProperties = {
  position: 'absolute',
  inset: 0,
  // An area that only hides its overflow is scrolled when something outside gets the focus.
  overflow: 'clip',
  outline: 'none',
  pointerEvents: 'none',
}
