/*
 * Lists the facts of a vehicle as rows of label and value under a header, whose Edit button is
 * there only if canEdit is true. A row without a value stays in place and shows a fallback text
 * from CardRow, or its own in the case of the IMEI. The odometer has its own component because it
 * needs the user's units and may carry a warning mark. Editing takes place in a modal.
 */
import {StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import {sign} from '@/platform/accessibility/sign'
import {formatOdometer} from '@/state/preferredUnits/formatFigures'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import type {Vehicle} from '@/state/vehicles/vehicle'
import {useTheme} from '@/themes/useTheme'

import {CardHeader} from './CardHeader'
import {CardRow} from './CardRow'
import type {TabProps} from './tabProps'

/** The vehicle's details and odometer. */
export function DetailsTab({canEdit, vehicle}: TabProps) {
  // The number of the license plate and the odometer's fields are read without a check, so both
  // objects must exist even when they hold no values.
  return (
    <>
      <CardHeader
        title="Vehicle Details"
        action={canEdit && {label: 'Edit', onPress: () => edit(vehicle)}}
      />
      <CardRow label="Nickname" value={vehicle.displayName} />
      <CardRow label="License Plate" value={vehicle.licensePlate.number} />
      <CardRow label="Odometer">
        <Odometer odometer={vehicle.odometer} />
      </CardRow>
      <CardRow label="VIN" value={vehicle.vin} />
      <CardRow label="Make" value={vehicle.make} />
      <CardRow label="Model" value={vehicle.model} />
      <CardRow label="Year" value={vehicle.year} />
      <CardRow label="Body Style" value={vehicle.bodyType} />
      <CardRow label="Engine" value={vehicle.standardEngine} />
      <CardRow label="IMEI" value={vehicle.imei || 'Not Assigned'} />
    </>
  )
}

/**
 * Hands the form only the id of the vehicle, not the vehicle object that this tab has drawn.
 */
const edit = ({id: vehicleId}: Vehicle) =>
  ThrottleNavigation.showModal({
    stack: {children: [screen('EditVehicleDetailsScreen', {vehicleId})]},
  })

/**
 * Only undefined reads "Unknown". A reading of 0 is a real one and gets formatted, so a test for
 * falsy values would be wrong here. The warning mark depends on needsUpdate alone and can stand
 * beside either text.
 */
function Odometer({odometer}: Pick<Vehicle, 'odometer'>) {
  const theme = useTheme()
  const units = usePreferredUnits()
  return (
    <>
      <Text selectable>
        {odometer.value === undefined ? 'Unknown' : formatOdometer(odometer.value, units)}
      </Text>
      {odometer.needsUpdate && (
        <View {...sign('Needs an update')} style={styles.mark}>
          <Icon name="warning" size={16} color={theme['generic/amber']} />
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({mark: {marginLeft: 5}})
