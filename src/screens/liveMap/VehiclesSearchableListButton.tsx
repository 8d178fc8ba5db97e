import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

import {BarEdgeButton} from './BarEdgeButton'

export function VehiclesSearchableListButton({onPress}: {onPress?: () => void}) {
  const theme = useTheme()
  return (
    <BarEdgeButton edge="right" accessibilityLabel="Search vehicles" onPress={onPress}>
      <Icon name="searchCars" color={theme['generic/white']} />
    </BarEdgeButton>
  )
}
