import {useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {Beside} from '@/components/Layout/Beside'
import {OutlinedSegmentedControl} from '@/components/SegmentedControl/OutlinedSegmentedControl'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import {getDriveAlertSettings} from '@/state/driveAlerts/selectors'
import {setPreferredRouteOption} from '@/state/map/actions'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import type {RootState} from '@/state/rootReducer'
import type {SpeedBand} from '@/state/speedBands/actions'
import {useSelector} from '@/state/useSelector'
import {useTheme} from '@/themes/useTheme'

import {MapHint, type MapHintHandle} from '../controls/MapHint'
import {useMapTrip, useMapVehicleId} from '../selection'
import {useDrawnColouring} from '../tripMap/useDrawnColouring'
import {useColouring} from '../trips/useTripRequest'
import {toBandItems, toLimitItems} from './legendItems'
import {UnfoldingLegend} from './UnfoldingLegend'

/** Explains the colours of the trip on the map. */
export function TripMapViewLegend() {
  const vehicleId = useMapVehicleId()
  const hasTrip = useMapTrip() !== undefined
  const isWanted = useSelector(({megaMap}: RootState) => megaMap.shouldShowSpeedLegend)
  const bands = useSelector((state: RootState) =>
    vehicleId ? state.speedBands.data?.[vehicleId]?.bands : undefined,
  )
  const threshold = useSelector((state: RootState) =>
    vehicleId ? getDriveAlertSettings(state, {vehicleId})?.speedLimits?.threshold : undefined,
  )
  if (!vehicleId || !hasTrip || !isWanted || !bands || threshold === undefined) return null
  return <Legend vehicleId={vehicleId} bands={bands} threshold={threshold} />
}

interface LegendProps {
  vehicleId: string
  bands: readonly SpeedBand[]
  threshold: number
}

function Legend({bands, threshold, vehicleId}: LegendProps) {
  const theme = useTheme()
  const units = usePreferredUnits()
  const areBandsShown = useDrawnColouring().colouring === 'bands'
  const hint = useRef<MapHintHandle>(null)
  const openSettings = () => {
    const [id, settings] = areBandsShown
      ? (['SpeedBandsStack', screen('SpeedBandsScreen', {vehicleId})] as const)
      : (['SpeedLimitsStack', screen('SpeedLimitsScreen', {vehicleId})] as const)
    ThrottleNavigation.showModal({stack: {id, children: [settings]}})
  }
  return (
    <View style={styles.letThrough}>
      <UnfoldingLegend
        items={areBandsShown ? toBandItems(bands, units) : toLimitItems(threshold, units, theme)}
        // A band begins at its speed; colours for exceeded limits have no such bounds.
        areLabelsAtBounds={areBandsShown}
        action={areBandsShown && bands.length === 0 ? 'Add' : 'Edit'}
        onAction={openSettings}
      >
        <ColouringControl onRefused={() => hint.current?.show()} />
      </UnfoldingLegend>
      <Beside side="right" style={styles.hint}>
        <MapHint ref={hint} pointsTo="left">
          {'Processed at\nend of trip'}
        </MapHint>
      </Beside>
    </View>
  )
}

/** Speed limits are only known once a trip has ended. */
function ColouringControl({onRefused}: {onRefused: () => void}) {
  const dispatch = useDispatch()
  const isInProgress = useMapTrip()?.inProgress === true
  const colouring = useColouring()
  const colourings = [
    {label: 'Bands', data: 'bands'},
    {label: 'Limit', data: 'speedLimit', disabled: isInProgress},
  ] as const
  return (
    <OutlinedSegmentedControl
      values={colourings}
      selectedIndex={colourings.findIndex(({data}) => data === colouring)}
      onChange={({data}) => dispatch(setPreferredRouteOption(data))}
      onPress={segment => {
        if ('disabled' in segment && segment.disabled) onRefused()
      }}
    />
  )
}

const styles = StyleSheet.create({
  letThrough: {pointerEvents: 'box-none'},
  hint: {top: 25, width: 150, alignItems: 'flex-start'},
})
