import {Text, type TextProps} from './Text'

/** Shortened in the middle, so that both ends of a name stay readable. */
export const SingleLineText = (props: TextProps) => (
  <Text numberOfLines={1} ellipsizeMode="middle" {...props} />
)
