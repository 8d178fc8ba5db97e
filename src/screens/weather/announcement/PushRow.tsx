import {StyleSheet, View} from 'react-native'

import {TableViewCellWithDisclosureIndicator} from '@/components/TableView/TableViewCellWithDisclosureIndicator'
import {TableViewCellWithSwitch} from '@/components/TableView/TableViewCellWithSwitch'
import {Icon} from '@/icons/Icon'
import type {Fetch} from '@/state/requests/useFetchWhile'
import {useSelector} from '@/state/useSelector'
import {getSortedVehicleIdsList} from '@/state/vehicles/selectors'
import {useTheme} from '@/themes/useTheme'

import {PICTURE_SIZE, RowLabel} from './RowLabel'
import {useWeatherRule} from './weatherRules'

interface PushRowProps {
  /** The fetch of the notification rules. */
  fetch: Fetch
  onVehiclesPress: () => void
}

/** Switches the weather notifications of the only vehicle, or opens the list of several vehicles. */
export function PushRow({fetch, onVehiclesPress}: PushRowProps) {
  const vehicleIds = useSelector(getSortedVehicleIdsList)
  const [vehicleId] = vehicleIds
  if (vehicleId === undefined) return null
  if (vehicleIds.length === 1) return <PushSwitch vehicleId={vehicleId} fetch={fetch} />
  return <PushLink detail={`${vehicleIds.length} Vehicles`} onPress={onVehiclesPress} />
}

function PushSwitch({fetch, vehicleId}: {fetch: Fetch; vehicleId: string}) {
  const {isKnown, isOn, turn} = useWeatherRule(vehicleId)
  if (!isKnown && fetch.status !== 'loading') {
    return <PushLink detail="Could not be loaded. Try Again" onPress={fetch.retry} />
  }
  return (
    <TableViewCellWithSwitch
      accessibilityLabel={LABEL}
      loading={!isKnown}
      value={isOn}
      onValueChange={turn}
    >
      <PushLabel />
    </TableViewCellWithSwitch>
  )
}

const PushLink = ({detail, onPress}: {detail: string; onPress: () => void}) => (
  <TableViewCellWithDisclosureIndicator onPress={onPress} style={{paddingVertical: 8}}>
    <PushLabel detail={detail} />
  </TableViewCellWithDisclosureIndicator>
)

const LABEL = 'Receive NWS Alerts'

function PushLabel({detail}: {detail?: string}) {
  const theme = useTheme()
  const picture = (
    <View style={[styles.picture, {backgroundColor: theme['generic/blue']}]}>
      <Icon name="weather" color={theme['generic/white']} />
    </View>
  )
  return (
    <RowLabel picture={picture} detail={detail}>
      {LABEL}
    </RowLabel>
  )
}

const styles = StyleSheet.create({
  picture: {
    width: PICTURE_SIZE,
    height: PICTURE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
