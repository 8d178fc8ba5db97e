import type {ReactNode} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'

import {TextButton} from '@/components/Button/TextButton'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCellWithDisclosureIndicator} from '@/components/TableView/TableViewCellWithDisclosureIndicator'
import {TableViewCellWithSwitch} from '@/components/TableView/TableViewCellWithSwitch'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {Picture} from '@/images/Picture'
import {setShouldShowTraffic, setShouldShowWeatherAlerts} from '@/state/megaMap/actions'
import type {Fetch} from '@/state/requests/useFetchWhile'
import type {RootState} from '@/state/rootReducer'
import {getSortedVehicleIdsList} from '@/state/vehicles/selectors'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {useWeatherRule} from './weatherRules'

interface NewsPageProps {
  /** Of the alert rules. */
  fetch: Fetch
  onVehiclesPress: () => void
  onClosePress: () => void
}

export function NewsPage({fetch, onClosePress, onVehiclesPress}: NewsPageProps) {
  const theme = useTheme()
  const dispatch = useDispatch()
  const {shouldShowTraffic, shouldShowWeatherAlerts = false} = useSelector(
    ({megaMap}: RootState) => megaMap,
  )
  const vehicleIds = useSelector(getSortedVehicleIdsList)
  const [vehicleId] = vehicleIds
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <Text role="heading" style={styles.title}>
          National Weather Service Alerts
        </Text>
        <Text style={styles.text}>{NEWS}</Text>
        <TableView style={styles.table}>
          {vehicleId !== undefined && vehicleIds.length === 1 && (
            <PushSwitch vehicleId={vehicleId} fetch={fetch} />
          )}
          {vehicleIds.length > 1 && (
            <TableViewCellWithDisclosureIndicator onPress={onVehiclesPress}>
              <PushLabel detail={`${vehicleIds.length} Vehicles`} />
            </TableViewCellWithDisclosureIndicator>
          )}
          <TableViewCellWithSwitch
            accessibilityLabel="Display NWS Areas"
            value={shouldShowWeatherAlerts}
            onValueChange={() => dispatch(setShouldShowWeatherAlerts(!shouldShowWeatherAlerts))}
          >
            <Label
              picture={<Picture name={theme['map-settings/weather']} width={35} height={35} />}
              text="Display NWS Areas"
            />
          </TableViewCellWithSwitch>
          <TableViewCellWithSwitch
            accessibilityLabel="Display Live Traffic"
            value={shouldShowTraffic}
            onValueChange={() => dispatch(setShouldShowTraffic(!shouldShowTraffic))}
          >
            <Label
              picture={<Picture name={theme['map-settings/traffic']} width={35} height={35} />}
              text="Display Live Traffic"
            />
          </TableViewCellWithSwitch>
        </TableView>
      </ScrollView>
      <TextButton onPress={onClosePress} style={styles.close}>
        Close
      </TextButton>
    </>
  )
}

const NEWS = `To improve driver and vehicle safety, Quorvel now displays National Weather Service (NWS) Alerts! When severe weather is issued near your vehicle, Quorvel sends an alert with key details.

Also Quorvel now allows users to opt to show real-time traffic on the map!`

const PUSH = 'Receive NWS Alerts'

function PushSwitch({fetch, vehicleId}: {fetch: Fetch; vehicleId: string}) {
  const {isKnown, isOn, turn} = useWeatherRule(vehicleId)
  if (!isKnown && fetch.status !== 'loading') {
    return (
      <TableViewCellWithDisclosureIndicator onPress={fetch.retry}>
        <PushLabel detail="Could not be loaded. Try Again" />
      </TableViewCellWithDisclosureIndicator>
    )
  }
  return (
    <TableViewCellWithSwitch
      accessibilityLabel={PUSH}
      loading={!isKnown}
      value={isOn}
      onValueChange={turn}
    >
      <PushLabel />
    </TableViewCellWithSwitch>
  )
}

function PushLabel({detail}: {detail?: string}) {
  const theme = useTheme()
  return (
    <Label
      picture={
        <View style={[styles.push, {backgroundColor: theme['generic/blue']}]}>
          <Icon name="weather" color={theme['generic/white']} />
        </View>
      }
      text={PUSH}
      detail={detail}
    />
  )
}

interface LabelProps {
  picture: ReactNode
  text: string
  detail?: string
}

function Label({detail, picture, text}: LabelProps) {
  const theme = useTheme()
  return (
    <View style={styles.label}>
      <View style={styles.picture}>{picture}</View>
      <View style={{flexShrink: 1}}>
        <Text>{text}</Text>
        {detail && <Text style={{fontSize: 12, color: theme['text/placeholder']}}>{detail}</Text>}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  content: {gap: 15, paddingTop: 30, paddingHorizontal: 15},
  title: {fontFamily: fonts.helveticaNowBold, fontSize: 16, textAlign: 'center'},
  text: {lineHeight: 19},
  table: {borderWidth: StyleSheet.hairlineWidth, borderRadius: 10, overflow: 'hidden'},
  label: {flexDirection: 'row', alignItems: 'center', gap: 10},
  picture: {borderRadius: 8, overflow: 'hidden'},
  push: {width: 35, height: 35, alignItems: 'center', justifyContent: 'center'},
  close: {paddingVertical: 15},
})
