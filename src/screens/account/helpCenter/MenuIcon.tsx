import type {IconName} from '@/icons/drawings'
import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

export function MenuIcon({name}: {name: IconName}) {
  const theme = useTheme()
  return <Icon name={name} size={22} color={theme['icon/side-menu']} />
}
