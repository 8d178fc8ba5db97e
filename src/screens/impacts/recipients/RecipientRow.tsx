/*
 * Shows one recipient as a row that opens his editor, with a switch that adds him to or removes
 * him from the vehicle's notification rules. The switch has no value of its own here: it is
 * derived from the settings, and a flip sends a change of those settings. When the rules could not
 * be loaded, the row falls back to a plain one without a switch.
 */
import {StyleSheet, View} from 'react-native'

import {TableViewCellWithDisclosureIndicator} from '@/components/TableView/TableViewCellWithDisclosureIndicator'
import {TableViewCellWithSwitchAndDisclosureIndicator} from '@/components/TableView/TableViewCellWithSwitchAndDisclosureIndicator'
import {useSwitchInList} from '@/components/TableView/useSwitchInList'
import {Text} from '@/components/Text/Text'
import {type Contact, FETCH_CONTACTS} from '@/state/contacts/actions'
import {changeDriveAlerts, FETCH_DRIVE_ALERTS_SETTINGS} from '@/state/driveAlerts/actions'
import {type DriveAlertSettings, isRecipient, switchRecipient} from '@/state/driveAlerts/settings'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

interface RecipientRowProps {
  contact: Contact
  /** False if the vehicle's notification rules could not be loaded. */
  hasSwitch: boolean
  /** The vehicle's notification rules. */
  settings: DriveAlertSettings | undefined
  onPress: () => void
}

/** A recipient, with a switch for the vehicle. */
export function RecipientRow({contact, hasSwitch, onPress, settings}: RecipientRowProps) {
  const isFetching = useSelector(selectIsFetching)
  const {_id, name} = contact
  const change = useSwitchInList()
  // This return must stay below the hooks, since hasSwitch can change between renders and React
  // needs the same hooks in the same order.
  if (!hasSwitch) {
    return (
      <TableViewCellWithDisclosureIndicator onPress={onPress}>
        <Person {...contact} />
      </TableViewCellWithDisclosureIndicator>
    )
  }
  // Without settings the switch is off and marked as loading, and a flip does nothing because
  // there are no rules to change.
  return (
    <TableViewCellWithSwitchAndDisclosureIndicator
      accessibilityLabel={name}
      loading={isFetching || !settings}
      value={settings !== undefined && isRecipient(settings, _id)}
      onValueChange={isOn =>
        settings &&
        change(
          changeDriveAlerts(settings, switchRecipient(_id, isOn)),
          `Unable to change whether ${name} is told of impacts. Please try again.`,
        )
      }
      onPress={onPress}
    >
      <Person {...contact} />
    </TableViewCellWithSwitchAndDisclosureIndicator>
  )
}

/**
 * Looks for the two fetches by type, so another kind of request in these lists does not put the
 * switches into the loading state.
 */
const selectIsFetching = ({contacts, driveAlerts}: RootState) =>
  contacts.loading.some(({type}) => type === FETCH_CONTACTS) ||
  driveAlerts.loading.some(({type}) => type === FETCH_DRIVE_ALERTS_SETTINGS)

/**
 * The spread contact supplies the props. When isSelf is not set, "(me)" is left out.
 */
function Person({isSelf, name, phoneNumber}: Contact) {
  const color = useTheme()['text/body-2']
  return (
    <View style={styles.person}>
      <View style={styles.names}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {isSelf && <Text style={{color}}>(me)</Text>}
      </View>
      <Text style={[styles.number, {color}]}>{phoneNumber}</Text>
    </View>
  )
}

/**
 * Only the name may shrink. A long one is cut to a single line and leaves room for "(me)" beside
 * it.
 */
const styles = StyleSheet.create({
  person: {gap: 2, paddingVertical: 10},
  names: {flexDirection: 'row', gap: 5},
  name: {flexShrink: 1, fontFamily: fonts.helveticaNowBold},
  number: {fontFamily: fonts.helveticaNowBold, fontSize: 12},
})
