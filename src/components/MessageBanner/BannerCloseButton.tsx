import {StyleSheet} from 'react-native'

import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {Icon} from '@/icons/Icon'

interface BannerCloseButtonProps {
  color: string
  onPress: () => void
}

export const BannerCloseButton = ({color, onPress}: BannerCloseButtonProps) => (
  <BorderlessButton aria-label="Close" onPress={onPress} style={styles.corner}>
    <Icon name="close" size={18} color={color} />
  </BorderlessButton>
)

const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
