import {StyleSheet, View} from 'react-native'

import {trimCountry} from '@/components/Address/trimCountry'
import {useUpdatableAddress} from '@/components/Address/useUpdatableAddress'
import {DeleteButton} from '@/components/Button/DeleteButton'
import {LabelWithRequiredIndicator} from '@/components/Form/LabelWithRequiredIndicator'
import {Page} from '@/components/Layout/Page'
import {LabelText} from '@/components/TableView/LabelText'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {TableViewCellWithDisclosureIndicator} from '@/components/TableView/TableViewCellWithDisclosureIndicator'
import {TableViewCellWithSwitch} from '@/components/TableView/TableViewCellWithSwitch'
import {TableViewHeading} from '@/components/TableView/TableViewHeading'
import {Text} from '@/components/Text/Text'
import {RightAlignedTextInput} from '@/components/TextInput/RightAlignedTextInput'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {screen} from '@/navigation/rootLayout'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import type {Circle, Draft, GeoZone} from '@/state/fences/fence'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {formatTagName} from '@/state/user/account'
import {selectTripLegTags} from '@/state/user/selectors'
import {useFreshAccount} from '@/state/user/useFreshAccount'
import {useSelector} from '@/state/useSelector'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {type DraftEditor, FenceEditor} from '../fences/FenceEditor'
import {geoZoneKind} from '../fences/fenceKinds'
import {editorTopBar} from '../fences/topBars'
import {ScheduleSummary} from '../schedules/ScheduleSummary'
import {switchEvent} from './switchEvent'

/** Edits a geo-zone. */
export const GeoZoneScreen: NavigationComponent = () => {
  const {vehicleId, geoZoneId} = useGlobalNavigationProps('GeoZoneScreen')
  return (
    <FenceEditor kind={geoZoneKind} vehicleId={vehicleId} fenceId={geoZoneId}>
      {editor => <GeoZoneForm {...editor} vehicleId={vehicleId} geoZoneId={geoZoneId} />}
    </FenceEditor>
  )
}
GeoZoneScreen.navigationOptions = editorTopBar(geoZoneKind)

interface GeoZoneFormProps extends DraftEditor<GeoZone> {
  vehicleId: string
  geoZoneId: string | undefined
}

function GeoZoneForm({askToDelete, draft, edit, geoZoneId, vehicleId}: GeoZoneFormProps) {
  const componentId = useHostComponentId()
  const theme = useTheme()
  const isPlaced = Boolean(draft._id || draft.shape)
  return (
    <Page keyboardShouldPersistTaps="handled" contentContainerStyle={styles.column}>
      <TableView>
        <TableViewCell>
          <LabelWithRequiredIndicator>Name</LabelWithRequiredIndicator>
          <RightAlignedTextInput
            value={draft.name}
            onChangeText={name => edit({name})}
            placeholder="Enter name"
            autoCorrect={false}
            style={{flex: 1}}
          />
        </TableViewCell>
        <TableViewCellWithDisclosureIndicator
          onPress={() =>
            ThrottleNavigation.push(
              componentId,
              screen('GeoZoneLocationScreen', {vehicleId, geoZoneId}),
            )
          }
          style={styles.twoLines}
        >
          <LabelWithRequiredIndicator showRequiredIndicator={!isPlaced}>
            {isPlaced ? 'Location' : 'Choose Location'}
          </LabelWithRequiredIndicator>
          <Address zone={draft} />
        </TableViewCellWithDisclosureIndicator>
      </TableView>

      <TableViewHeading>
        <Text style={{textTransform: 'uppercase'}}>Notification</Text>
      </TableViewHeading>
      <TableView>
        <TableViewCellWithDisclosureIndicator
          onPress={() => ThrottleNavigation.push(componentId, screen('GeoZoneScheduleScreen'))}
          style={styles.twoLines}
        >
          <LabelText>Schedule</LabelText>
          <ScheduleSummary schedule={draft.schedule} />
        </TableViewCellWithDisclosureIndicator>
        {events.map(([event, label]) => (
          <TableViewCellWithSwitch
            key={event}
            value={draft.event.includes(event)}
            onValueChange={isOn => edit({event: switchEvent(draft.event, event, isOn)})}
          >
            <LabelText>{label}</LabelText>
          </TableViewCellWithSwitch>
        ))}
        <TableViewCellWithDisclosureIndicator
          onPress={() =>
            ThrottleNavigation.showModal({stack: {children: [screen('GeoZoneTagScreen')]}})
          }
        >
          <View style={styles.tags}>
            <LabelText>Auto-Tag</LabelText>
            <TagNames ids={draft.tags} />
          </View>
        </TableViewCellWithDisclosureIndicator>
      </TableView>

      <Text style={{margin: 15, color: theme['generic/red']}}>* Required fields</Text>
      {draft._id && <DeleteButton onPress={askToDelete}>Delete {geoZoneKind.name}</DeleteButton>}
    </Page>
  )
}

const events = [
  ['ENTER', 'Notify On Entering'],
  ['EXIT', 'Notify On Leaving'],
] as const

function Address({zone: {_id, shape}}: {zone: Draft<GeoZone>}) {
  if (shape?.type !== 'CIRCLE') return null
  const {coordinates} = shape.loc
  // A moved zone has no address until the one of its new place is found.
  return <AddressOfPlace key={String(coordinates)} coordinates={coordinates} zoneId={_id} />
}

interface AddressOfPlaceProps {
  coordinates: Circle['loc']['coordinates']
  zoneId: string | undefined
}

function AddressOfPlace({coordinates: [latitude, longitude], zoneId}: AddressOfPlaceProps) {
  const theme = useTheme()
  const {address} = useUpdatableAddress({
    latitude,
    longitude,
    cacheKey: zoneId ? `geoZone-${zoneId}` : 'geoZone',
    updateFrequency: Number.POSITIVE_INFINITY,
  })
  return address ? (
    <Text style={[styles.address, {color: theme['text/body-2']}]}>{trimCountry(address)}</Text>
  ) : null
}

/** Some of the tags may have been deleted. */
function TagNames({ids = []}: {ids: Draft<GeoZone>['tags']}) {
  useFreshAccount()
  const tags = useSelector(selectTripLegTags)
  const names = ids.flatMap(id => (tags?.[id] ? formatTagName(tags[id]) : []))
  return (
    <Text numberOfLines={2} style={styles.tagNames}>
      {names.join(', ')}
    </Text>
  )
}

const styles = StyleSheet.create({
  twoLines: {paddingVertical: 8},
  column: {paddingVertical: 30},
  address: {fontFamily: fonts.helveticaNowBold, fontSize: 12},
  tags: {flexDirection: 'row', alignItems: 'center', gap: 10},
  tagNames: {flex: 1, textAlign: 'right'},
})
