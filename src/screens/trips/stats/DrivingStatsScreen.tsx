import {StyleSheet, View} from 'react-native'

import {useFetchAccountOnScreenFocused} from '@/components/Account/useFetchAccountOnScreenFocused'
import {ServerData} from '@/components/ServerData/ServerData'
import {useFetch} from '@/components/ServerData/useFetch'
import {Text} from '@/components/Text/Text'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {fetchTripLegStats} from '@/state/tripLegStats/actions'
import {selectTripLegStatsFilters} from '@/state/tripLegStats/selectors'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {useTheme} from '@/themes/useTheme'

import {StatsCards} from './StatsCards'
import {openStatsFilter, StatsFilterBar} from './StatsFilterBar'
import {toStatsRange} from './statsRange'

const SETTINGS = 'StatsSettingsButton'

/** Driving statistics of a vehicle for the selected trips. */
export const DrivingStatsScreen: NavigationComponent = () => {
  const theme = useTheme()
  const vehicleId = useGlobalNavigationProps('DrivingStatsScreen', 'vehicleId')
  const utcOffset = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.utcOffset,
  )
  const {dateRange, tags} = useSelector(selectTripLegStatsFilters)
  const {days, ...range} = toStatsRange(dateRange, utcOffset)
  const fetch = useFetch(fetchTripLegStats, [{vehicleId, ...range, tags}])
  const stats = useSelector(({tripLegStats}: RootState) => tripLegStats.data)
  useFetchAccountOnScreenFocused()
  useTopBarButtonPress(SETTINGS, () => openStatsFilter())
  return (
    <View style={[styles.screen, {backgroundColor: theme['background/modal']}]}>
      <StatsFilterBar />
      <ServerData
        name="the driving stats"
        fetch={fetch}
        // Until then, the stored statistics may belong to another vehicle or other trips.
        data={fetch.status === 'answered' ? stats : null}
        empty={<Text style={[styles.empty, {color: theme['text/body-2']}]}>No trips found.</Text>}
      >
        {shown => <StatsCards stats={shown} days={days} />}
      </ServerData>
    </View>
  )
}
DrivingStatsScreen.navigationOptions = {
  topBar: {
    leftButtons: [cancelButton('closeButton', 'Close')],
    rightButtons: [{id: SETTINGS, icon: 'settings', accessibilityLabel: 'Driving Stats Settings'}],
  },
}

const styles = StyleSheet.create({
  screen: {flex: 1},
  empty: {flex: 1, textAlign: 'center', textAlignVertical: 'center', fontSize: 20, marginTop: 100},
})
