import {type CSSProperties, type ReactNode, useEffect, useLayoutEffect, useRef} from 'react'

import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import {backButton} from '../backButton/backButton'
import {animateFrom} from '../motion/motion'

interface Props {
  role: 'alertdialog' | 'dialog' | 'menu'
  label: string | undefined
  /** Where the card lies in the window. */
  placement: CSSProperties
  isDimmed: boolean
  /** Called for a press beside the card and for the back button. */
  onLeave: () => void
  onEscape: () => void
  children: ReactNode
}

/** Marks the control that has the focus when a dialog opens. */
export const initialFocus = {'data-initial-focus': true}

/** The browser keeps an open dialog above everything, the focus inside, and the rest out of reach; when
 * it closes, the focus goes back to where it was. */
export function DialogFrame({
  role,
  label,
  placement,
  isDimmed,
  onLeave,
  onEscape,
  children,
}: Props) {
  const frame = useRef<HTMLDialogElement>(null)

  useLayoutEffect(() => {
    const dialog = frame.current
    dialog?.showModal()
    const control = dialog?.querySelector<HTMLElement>('[data-initial-focus]')
    ;(control ?? dialog)?.focus()
    animateFrom({opacity: 0}, dialog)
    return () => {
      dialog?.close()
      restoreCaret()
    }
  }, [])

  const leave = useLatestCallback(onLeave)
  useEffect(
    () =>
      backButton.onPress(() => {
        leave()
        return true
      }),
    [leave],
  )

  // The press that opened a menu may end beside it, and must not close it.
  const isPressedBeside = useRef(false)

  return (
    <dialog
      ref={frame}
      role={role}
      aria-label={label}
      tabIndex={-1}
      style={{...fullWindow, ...placement, backgroundColor: isDimmed ? '#00000066' : 'transparent'}}
      onPointerDown={({target, currentTarget}) => {
        isPressedBeside.current = target === currentTarget
      }}
      onClick={({target, currentTarget}) => {
        if (isPressedBeside.current && target === currentTarget) onLeave()
      }}
      onKeyDown={event => {
        event.stopPropagation()
        if (event.key !== 'Escape') return
        event.preventDefault()
        onEscape()
      }}
      onCancel={event => {
        event.preventDefault()
        onLeave()
      }}
      // A phone's browser closes the dialog at the second back gesture, even if the first one was prevented.
      onClose={event => event.currentTarget.showModal()}
    >
      {children}
    </dialog>
  )
}

/** After a click on one of the dialog's buttons, a field gets the focus back without its caret, and nothing could
 * be typed. */
function restoreCaret() {
  const field = document.activeElement
  if (field instanceof HTMLInputElement && field.selectionStart !== null) {
    field.setSelectionRange(field.selectionStart, field.selectionEnd)
  }
}

const fullWindow: CSSProperties = {
  position: 'fixed',
  inset: 0,
  width: '100%',
  height: '100%',
  maxWidth: 'none',
  maxHeight: 'none',
  boxSizing: 'border-box',
  margin: 0,
  padding: 0,
  border: 'none',
  outline: 'none',
  display: 'flex',
}
