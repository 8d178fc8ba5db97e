import {TextButton, type TextButtonProps} from '@/components/Button/TextButton'
import {DeleteText} from '@/components/Text/DeleteText'

/** Stands below the form of what it deletes. */
export const DeleteButton = ({children, ...props}: Omit<TextButtonProps, 'style'>) => (
  <TextButton {...props} style={{alignSelf: 'center', marginTop: 30, padding: 10}}>
    <DeleteText>{children}</DeleteText>
  </TextButton>
)
