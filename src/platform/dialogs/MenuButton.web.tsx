import type {CSSProperties} from 'react'
import {View} from 'react-native'

import type {MenuButtonProps} from './MenuButton.types'
import {showDialog} from './waitingDialogs'

export function MenuButton({items, accessibilityLabel, style, children}: MenuButtonProps) {
  return (
    <View style={style}>
      <button
        type="button"
        aria-haspopup="menu"
        aria-label={accessibilityLabel}
        style={plain}
        onClick={({currentTarget}) => {
          const {left, bottom} = currentTarget.getBoundingClientRect()
          showDialog({kind: 'menu', items, x: left, y: bottom + 4})
        }}
      >
        {children}
      </button>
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
