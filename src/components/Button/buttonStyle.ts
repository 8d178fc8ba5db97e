import {pick} from 'es-toolkit'
import type {TextStyle, ViewStyle} from 'react-native'

const TEXT_KEYS = [
  'color',
  'fontSize',
  'fontStyle',
  'fontWeight',
  'lineHeight',
  'textAlign',
  'textDecorationLine',
  'textShadowColor',
  'fontFamily',
  'textShadowRadius',
  'textShadowOffset',
  'textTransform',
  'textAlignVertical',
] as const

export type LabelStyle = Pick<TextStyle, (typeof TEXT_KEYS)[number]>

/** The style of a button and its label. */
export type ButtonStyle = ViewStyle & LabelStyle

export const labelStyleOf = (style: ButtonStyle): LabelStyle =>
  pick(
    style,
    TEXT_KEYS.filter(key => key in style),
  )
