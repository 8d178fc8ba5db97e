import {type CSSProperties, useRef} from 'react'
import {View} from 'react-native'

import type {LongPressMenuProps} from './LongPressMenu.types'
import {showDialog} from './waitingDialogs'

/** Browsers ask for a menu at a right click, at the menu key and, on Android, at a long press. */
const longPress = 600

export function LongPressMenu({
  items,
  opensOnPress = false,
  accessibilityLabel,
  style,
  children,
}: LongPressMenuProps) {
  const holding = useRef<ReturnType<typeof setTimeout>>(undefined)
  const hasHeld = useRef(false)
  const release = () => clearTimeout(holding.current)
  const open = (x: number, y: number) => {
    release()
    showDialog({kind: 'menu', items, x, y})
  }

  return (
    <View style={style}>
      {opensOnPress ? (
        <button
          type="button"
          aria-haspopup="menu"
          aria-label={accessibilityLabel}
          style={plain}
          onClick={({currentTarget}) => {
            const {left, bottom} = currentTarget.getBoundingClientRect()
            open(left, bottom + 4)
          }}
        >
          {children}
        </button>
      ) : (
        <div
          style={plain}
          onContextMenu={event => {
            event.preventDefault()
            open(event.clientX, event.clientY)
          }}
          onPointerDown={({pointerType, clientX, clientY}) => {
            hasHeld.current = false
            if (pointerType !== 'touch') return
            holding.current = setTimeout(() => {
              hasHeld.current = true
              open(clientX, clientY)
            }, longPress)
          }}
          onPointerUp={release}
          onPointerCancel={release}
          // The end of a long press must not press what lies inside.
          onClickCapture={event => {
            if (hasHeld.current) event.stopPropagation()
          }}
        >
          {children}
        </div>
      )}
    </View>
  )
}

const plain: CSSProperties = {
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'stretch',
  flex: 1,
  margin: 0,
  padding: 0,
  border: 'none',
  background: 'none',
  font: 'inherit',
  color: 'inherit',
  textAlign: 'inherit',
  cursor: 'inherit',
}
