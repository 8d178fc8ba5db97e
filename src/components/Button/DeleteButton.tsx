import {DeleteText} from '@/components/Text/DeleteText'

import {TextButton, type TextButtonProps} from './TextButton'

/** Stands below the form of what it deletes. */
export const DeleteButton = ({children, ...props}: Omit<TextButtonProps, 'style'>) => (
  <TextButton {...props} style={{alignSelf: 'center', marginTop: 30, padding: 10}}>
    <DeleteText>{children}</DeleteText>
  </TextButton>
)
