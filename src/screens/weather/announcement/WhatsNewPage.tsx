import {ScrollView, StyleSheet} from 'react-native'
import {useDispatch} from 'react-redux'

import {TextButton} from '@/components/Button/TextButton'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCellWithSwitch} from '@/components/TableView/TableViewCellWithSwitch'
import {Text} from '@/components/Text/Text'
import {Picture, type PictureName} from '@/images/Picture'
import {setShouldShowTraffic, setShouldShowWeatherAlerts} from '@/state/megaMap/actions'
import type {Fetch} from '@/state/requests/useFetchWhile'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {PushRow} from './PushRow'
import {PICTURE_SIZE, RowLabel} from './RowLabel'

const NEWS = `To improve driver and vehicle safety, Quorvel now displays National Weather Service (NWS) Alerts! When severe weather is issued near your vehicle, Quorvel sends an alert with key details.

Also Quorvel now allows users to opt to show real-time traffic on the map!`

const CLOSE_HEIGHT = 50

interface NewsPageProps {
  /** The fetch of the notification rules. */
  fetch: Fetch
  onVehiclesPress: () => void
  onClosePress: () => void
  /** Reports the height that the page needs. */
  onMeasured: (height: number) => void
}

export function WhatsNewPage({fetch, onClosePress, onMeasured, onVehiclesPress}: NewsPageProps) {
  const theme = useTheme()
  const dispatch = useDispatch()
  const {shouldShowTraffic, shouldShowWeatherAlerts = false} = useSelector(
    ({megaMap}: RootState) => megaMap,
  )
  return (
    <>
      <ScrollView
        contentContainerStyle={styles.content}
        onContentSizeChange={(_, height) => onMeasured(height + CLOSE_HEIGHT)}
      >
        <Text role="heading" style={styles.title}>
          National Weather Service Alerts
        </Text>
        <Text style={styles.text}>{NEWS}</Text>
        <TableView style={styles.table}>
          <PushRow fetch={fetch} onVehiclesPress={onVehiclesPress} />
          <MapSwitch
            label="Display NWS Areas"
            picture={theme['map-settings/weather']}
            isOn={shouldShowWeatherAlerts}
            onSwitch={isOn => dispatch(setShouldShowWeatherAlerts(isOn))}
          />
          <MapSwitch
            label="Display Live Traffic"
            picture={theme['map-settings/traffic']}
            isOn={shouldShowTraffic}
            onSwitch={isOn => dispatch(setShouldShowTraffic(isOn))}
          />
        </TableView>
      </ScrollView>
      <TextButton onPress={onClosePress} style={styles.close}>
        Close
      </TextButton>
    </>
  )
}

interface MapSwitchProps {
  label: string
  picture: PictureName
  isOn: boolean
  onSwitch: (isOn: boolean) => void
}

/** A switch for something that the live map can show. */
const MapSwitch = ({isOn, label, onSwitch, picture}: MapSwitchProps) => (
  <TableViewCellWithSwitch accessibilityLabel={label} value={isOn} onValueChange={onSwitch}>
    <RowLabel picture={<Picture name={picture} width={PICTURE_SIZE} height={PICTURE_SIZE} />}>
      {label}
    </RowLabel>
  </TableViewCellWithSwitch>
)

const styles = StyleSheet.create({
  content: {gap: 15, paddingTop: 30, paddingHorizontal: 15},
  title: {fontFamily: fonts.helveticaNowBold, fontSize: 16, textAlign: 'center'},
  text: {lineHeight: 19},
  table: {borderWidth: StyleSheet.hairlineWidth, borderRadius: 10, overflow: 'hidden'},
  close: {height: CLOSE_HEIGHT, justifyContent: 'center'},
})
