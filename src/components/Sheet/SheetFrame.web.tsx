import {type CSSProperties, type FocusEvent, type KeyboardEvent, useEffect, useRef} from 'react'
import {useClickGuard} from '@/components/Pressable/useClickGuard'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import type {SheetFrameProps} from './SheetFrame.types'

/** The area over which a sheet moves. The focus goes into the sheet when it opens, and back to where it was
 * when it closes, so that a keyboard gets there and on from there. */
export function SheetFrame({children, onEscape, onHiddenFocus, reopenings}: SheetFrameProps) {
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
    // What had the focus in the sheet may be gone: then no key reaches the sheet any more.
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
    const bottom = frame.current?.getBoundingClientRect().bottom ?? 0
    if (target !== frame.current && target.getBoundingClientRect().top >= bottom) onHiddenFocus()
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
  // An area that merely hides what it does not show would be scrolled when the focus gets there.
  overflow: 'clip',
  outline: 'none',
  pointerEvents: 'none',
}
