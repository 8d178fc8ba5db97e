import {Text, type TextProps} from '@/components/Text/Text'

import {useTableViewCellContext} from './cellContext'

/** The label of a form row. */
export const LabelText = ({style, ...props}: TextProps) => (
  <Text
    id={useTableViewCellContext()?.labelId}
    {...props}
    style={[{flexShrink: 1, minWidth: 0, fontSize: 14}, style]}
  />
)
