import {chosenState} from '@/components/Pressable/chosenState'
import {RectButton} from '@/components/Pressable/RectButton'
import type {IconName} from '@/icons/drawings'
import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

interface FollowButtonProps {
  /** For screen readers. */
  label: string
  icon: IconName
  /** Whether the camera follows it at the moment. */
  isFollowed: boolean
  onPress: () => void
}

/** A button that makes the map's camera follow something, and shows whether it does. */
export function FollowButton({label, icon, isFollowed, onPress}: FollowButtonProps) {
  const theme = useTheme()
  return (
    <RectButton
      aria-label={label}
      {...chosenState(isFollowed)}
      onPress={onPress}
      style={{
        alignItems: 'center',
        justifyContent: 'center',
        width: 45,
        height: 45,
        backgroundColor: isFollowed ? theme['button/map'] : theme['surface/segmented-controller'],
      }}
    >
      <Icon name={icon} color={isFollowed ? theme['generic/white'] : theme['icon/map-alerts']} />
    </RectButton>
  )
}
