import {union, without} from 'es-toolkit'
import {ScrollView, StyleSheet, View} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'

import {useFetchAccountOnScreenFocused} from '@/components/Account/useFetchAccountOnScreenFocused'
import {LabelText} from '@/components/TableView/LabelText'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCellWithSwitchAndDisclosureIndicator} from '@/components/TableView/TableViewCellWithSwitchAndDisclosureIndicator'
import {Text} from '@/components/Text/Text'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useCloseButton} from '@/components/TopBarButton/closeButton'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import {screen} from '@/navigation/rootLayout'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {editDraftGeoZone} from '@/state/geoZones/actions'
import type {RootState} from '@/state/rootReducer'
import {getUserTripLegTagsArray} from '@/state/user/selectors'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

const CLOSE = 'geoZoneTagScreenCloseButton'
const ADD = 'geoZoneTagScreenAddButton'

const openEditor = (tagId?: string) =>
  ThrottleNavigation.showModal({
    stack: {id: 'TripTagEditStack', children: [screen('TripTagEditScreen', {tagId})]},
  })

/** Chooses the tags that trips through the geo-zone of the editor below get. */
export const GeoZoneTagScreen: NavigationComponent = () => {
  const theme = useTheme()
  const dispatch = useDispatch()
  const tags = useSelector(getUserTripLegTagsArray)
  const chosen = useSelector(({geoZones}: RootState) => geoZones.draft?.tags) ?? []
  useFetchAccountOnScreenFocused()
  useCloseButton(CLOSE)
  useTopBarButtonPress(ADD, () => openEditor())

  if (tags.length === 0) {
    return (
      <View style={styles.empty}>
        <Text style={{fontFamily: fonts.helveticaNowBold, color: theme['text/body-2']}}>
          No tags added yet!
        </Text>
      </View>
    )
  }
  return (
    <ScrollView>
      <TableView>
        {tags.map(({id, name = 'Unnamed tag', color}) => (
          <TableViewCellWithSwitchAndDisclosureIndicator
            key={id}
            accessibilityLabel={name}
            value={chosen.includes(id)}
            onValueChange={isOn =>
              dispatch(editDraftGeoZone({tags: isOn ? union(chosen, [id]) : without(chosen, id)}))
            }
            onPress={() => openEditor(id)}
          >
            <View style={styles.tag}>
              <View
                style={[styles.dot, {backgroundColor: color, borderColor: theme['border/primary']}]}
              />
              <LabelText>{name}</LabelText>
            </View>
          </TableViewCellWithSwitchAndDisclosureIndicator>
        ))}
      </TableView>
    </ScrollView>
  )
}
GeoZoneTagScreen.displayName = 'GeoZoneTagScreen'
GeoZoneTagScreen.navigationOptions = {
  topBar: {
    title: {text: 'Auto-Tag'},
    leftButtons: [cancelButton(CLOSE, 'Close')],
    rightButtons: [{id: ADD, icon: 'plus', accessibilityLabel: 'New tag'}],
  },
}

const styles = StyleSheet.create({
  empty: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  tag: {flexDirection: 'row', alignItems: 'center', gap: 10},
  dot: {width: 30, height: 30, borderRadius: 15, borderWidth: 1},
})
