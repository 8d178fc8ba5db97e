import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {useSearchBarTopBarOptions} from '@/navigation/options/searchBarTopBar'
import {screen} from '@/navigation/rootLayout'

import {MenuIcon} from './MenuIcon'
import {MenuRow} from './MenuRow'
import {MenuSection} from './MenuSection'
import {openFromMenu} from './openFromMenu'

export function SettingsSection() {
  const searchBar = useSearchBarTopBarOptions('Search Vehicles')
  return (
    <MenuSection title="Settings">
      <MenuRow
        icon={<MenuIcon name="car" />}
        title="Vehicles"
        subtitle="Add New, Manage"
        onPress={() =>
          ThrottleNavigation.showModal({
            stack: {id: 'GarageScreenStack', children: [screen('GarageScreen', {}, searchBar)]},
          })
        }
      />
      <MenuRow
        icon={<MenuIcon name="ruler" />}
        title="Units"
        subtitle="Distance, Fuel Economy"
        onPress={() => openFromMenu('UnitsScreen')}
      />
      <MenuRow
        icon={<MenuIcon name="appearance" />}
        title="Appearance"
        subtitle="Light & Dark Mode"
        onPress={() => openFromMenu('ThemeScreen')}
      />
    </MenuSection>
  )
}
