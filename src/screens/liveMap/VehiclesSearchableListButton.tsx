import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

export function VehiclesSearchableListButton({onPress}: {onPress?: () => void}) {
  const theme = useTheme()
  return (
    <BorderlessButton accessibilityLabel="Search vehicles" hitSlop={10} onPress={onPress}>
      <Icon name="searchCars" color={theme['generic/white']} />
    </BorderlessButton>
  )
}
