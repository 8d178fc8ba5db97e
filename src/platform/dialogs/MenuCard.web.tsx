import {type CSSProperties, type KeyboardEvent, useLayoutEffect, useRef} from 'react'

import {initialFocus} from './DialogFrame'
import type {DialogLook, MenuItem} from './dialogs.types'

interface Props {
  items: readonly MenuItem[]
  x: number
  y: number
  look: DialogLook
  onClose: () => void
}

const steps: Record<string, number> = {ArrowDown: 1, ArrowUp: -1}

function moveFocus(event: KeyboardEvent<HTMLElement>) {
  const step = steps[event.key]
  if (!step) return
  event.preventDefault()
  const items = [...event.currentTarget.querySelectorAll('button')]
  const next = items.findIndex(item => item === document.activeElement) + step
  items.at(next % items.length)?.focus()
}

/** Opens at a point of the window, or as near to it as the menu fits. */
export function MenuCard({items, x, y, look, onClose}: Props) {
  const card = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    if (!card.current) return
    const {offsetWidth, offsetHeight, style} = card.current
    style.left = `${Math.max(8, Math.min(x, window.innerWidth - offsetWidth - 8))}px`
    style.top = `${Math.max(8, Math.min(y, window.innerHeight - offsetHeight - 8))}px`
  }, [x, y])

  return (
    <div
      ref={card}
      onKeyDown={moveFocus}
      style={{...cardStyle, backgroundColor: look.surface, borderColor: look.border}}
    >
      {items.map(({title, isDestructive, onPress}, index) => (
        <button
          key={title}
          type="button"
          role="menuitem"
          {...(index === 0 && initialFocus)}
          onClick={() => {
            onClose()
            onPress()
          }}
          style={{
            ...itemStyle,
            ...(index > 0 && {borderTop: `1px solid ${look.border}`}),
            color: isDestructive ? look.destructive : look.text,
            fontFamily: look.regularFont,
          }}
        >
          {title}
        </button>
      ))}
    </div>
  )
}

const cardStyle: CSSProperties = {
  position: 'absolute',
  display: 'flex',
  flexDirection: 'column',
  minWidth: 200,
  maxHeight: 'calc(100% - 16px)',
  overflowY: 'auto',
  borderRadius: 12,
  borderWidth: 1,
  borderStyle: 'solid',
  boxShadow: '0 8px 24px #00000040',
}

const itemStyle: CSSProperties = {
  minHeight: 44,
  padding: '8px 16px',
  border: 'none',
  background: 'none',
  fontSize: 16,
  textAlign: 'left',
  cursor: 'pointer',
}
