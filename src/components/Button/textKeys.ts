import {pick} from 'es-toolkit'
import type {TextStyle} from 'react-native'

/** What a button's style says about its label. */
export const textKeysOf = (style: TextStyle): TextStyle =>
  pick(
    style,
    TEXT_KEYS.filter(key => key in style),
  )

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
] as const satisfies (keyof TextStyle)[]
