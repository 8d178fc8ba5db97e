import {Text, type TextProps} from '@/components/Text/Text'

/** The label of a form row. */
export const LabelText = ({style, ...props}: TextProps) => (
  <Text {...props} style={[{fontSize: 14}, style]} />
)
