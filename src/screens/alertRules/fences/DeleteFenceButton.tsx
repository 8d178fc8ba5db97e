import {TextButton} from '@/components/Button/TextButton'
import {DeleteText} from '@/components/Text/DeleteText'

interface DeleteFenceButtonProps {
  /** What the user knows it as. */
  name: string
  onPress: () => void
}

export const DeleteFenceButton = ({name, onPress}: DeleteFenceButtonProps) => (
  <TextButton onPress={onPress} style={{alignSelf: 'center', marginTop: 30, padding: 10}}>
    <DeleteText>Delete {name}</DeleteText>
  </TextButton>
)
