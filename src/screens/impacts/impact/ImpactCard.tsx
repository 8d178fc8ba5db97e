import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {trimCountry} from '@/components/Address/trimCountry'
import {Button} from '@/components/Button/Button'
import {Text} from '@/components/Text/Text'
import {VehicleIdentity} from '@/components/VehicleIdentity/VehicleIdentity'
import type {IncidentSummary} from '@/state/incidentDetection/actions'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import {path} from '@/state/requests/path'
import type {RootState} from '@/state/rootReducer'
import {reconstruct} from '@/state/router/actions'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {fonts} from '@/themes/fontFamilies'

import {AddressLink} from './AddressLink'
import {HelpButton} from './HelpButton'
import {ImpactedCar} from './ImpactedCar'
import {findImpactPosition, formatSide, formatSpeedChange} from './samples'

interface ImpactCardProps {
  summary: IncidentSummary
  /** A time within the trip, if it is known. */
  time: string | undefined
}

/** The vehicle, place and force of an impact, with a button to get help. */
export function ImpactCard({summary, time}: ImpactCardProps) {
  const {_id: eventId, impactSummary: impact, vehicleId} = summary
  const dispatch = useDispatch()
  const units = usePreferredUnits()
  const vehicle = useSelector((state: RootState) => getVehicleByVehicleId(state, {vehicleId}))
  const place = findImpactPosition(impact)
  const trip = path`/${vehicleId}/drive/trip-details`
  return (
    <View style={styles.content}>
      <View style={styles.vehicle}>
        {vehicle && <VehicleIdentity vehicle={vehicle} size={60} />}
      </View>
      <View style={styles.impact}>
        <ImpactedCar side={impact.side} />
        <View style={{flex: 1}}>
          <Fact label="Impact Reported">{formatSide(impact)}</Fact>
          <Fact label="Impact Location">
            {place ? (
              <AddressLink address={impact.address} place={place} />
            ) : (
              trimCountry(impact.address)
            )}
          </Fact>
          <Fact label="Moving Speed">{formatSpeedChange(impact, units)}</Fact>
        </View>
      </View>
      <View style={styles.buttons}>
        <HelpButton vehicleId={vehicleId} eventId={eventId} style={{flex: 1}} />
        {time && (
          <Button
            onPress={() => dispatch(reconstruct(`${trip}?time=${encodeURIComponent(time)}`))}
            style={{flex: 1, fontSize: 13, textTransform: 'uppercase'}}
          >
            View Trip
          </Button>
        )}
      </View>
    </View>
  )
}

const Fact = ({children, label}: {children: ReactNode; label: string}) => (
  <View style={styles.fact}>
    <Text style={{fontFamily: fonts.helveticaNowBold}}>{label}</Text>
    {typeof children === 'string' ? (
      <Text selectable numberOfLines={2} style={{fontSize: 15}}>
        {children}
      </Text>
    ) : (
      children
    )}
  </View>
)

const styles = StyleSheet.create({
  content: {flexGrow: 1, justifyContent: 'space-between', padding: 15, paddingVertical: 20},
  vehicle: {flexDirection: 'row', height: 60, marginBottom: 10},
  impact: {flexDirection: 'row', alignItems: 'center', gap: 4},
  fact: {minHeight: 55, paddingBottom: 10},
  buttons: {flexDirection: 'row', gap: 10},
})
