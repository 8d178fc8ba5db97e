import {DeleteText} from '@/components/Text/DeleteText'

import {TextButton, type TextButtonProps} from './TextButton'

/** Deletes what is edited in the form above it. */
export const DeleteButton = ({children, ...props}: Omit<TextButtonProps, 'style'>) => (
  <TextButton {...props} style={{alignSelf: 'center', marginTop: 30, padding: 10}}>
    <DeleteText>{children}</DeleteText>
  </TextButton>
)
