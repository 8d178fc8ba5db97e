import {Text, type TextProps} from '@/components/Text/Text'

import {useTableViewCellContext} from './cellContext'

/** The label of a form row. */
export const LabelText = ({style, ...props}: TextProps) => (
  <Text id={useTableViewCellContext()} {...props} style={[{fontSize: 14}, style]} />
)
