import {union, without} from 'es-toolkit'
import {StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {useFetchAccountOnScreenFocused} from '@/components/Account/useFetchAccountOnScreenFocused'
import {Page} from '@/components/Layout/Page'
import {AwaitedView} from '@/components/ServerData/AwaitedView'
import {TableView} from '@/components/TableView/TableView'
import {Text} from '@/components/Text/Text'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {openTripTagEditor} from '@/components/TripTag/openTripTagEditor'
import {SwitchedTripTagRow} from '@/components/TripTag/SwitchedTripTagRow'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {editDraftGeoZone} from '@/state/geoZones/actions'
import type {RootState} from '@/state/rootReducer'
import {getUserTripLegTagsArray, selectUserAccount} from '@/state/user/selectors'
import {useSelector} from '@/state/useSelector'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

const ADD = 'geoZoneTagScreenAddButton'

/** Selects the tags that trips through the geo-zone get. The editor below holds the geo-zone. */
export const GeoZoneTagScreen: NavigationComponent = () => {
  const theme = useTheme()
  const dispatch = useDispatch()
  const tags = useSelector(getUserTripLegTagsArray)
  const chosen = useSelector(({geoZones}: RootState) => geoZones.draft?.tags) ?? []
  const isAccountKnown = useSelector(selectUserAccount) !== null
  const fetch = useFetchAccountOnScreenFocused()
  useTopBarButtonPress(ADD, () => openTripTagEditor())

  if (!isAccountKnown) return <AwaitedView name="your tags" fetch={fetch} />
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
    <Page>
      <TableView>
        {tags.map(tag => (
          <SwitchedTripTagRow
            key={tag.id}
            tag={tag}
            isOn={chosen.includes(tag.id)}
            onSwitch={isOn =>
              dispatch(
                editDraftGeoZone({
                  tags: isOn ? union(chosen, [tag.id]) : without(chosen, tag.id),
                }),
              )
            }
          />
        ))}
      </TableView>
    </Page>
  )
}
GeoZoneTagScreen.navigationOptions = {
  topBar: {
    title: {text: 'Auto-Tag'},
    leftButtons: [cancelButton('geoZoneTagScreenCloseButton', 'Close')],
    rightButtons: [{id: ADD, icon: 'plus', accessibilityLabel: 'New tag'}],
  },
}

const styles = StyleSheet.create({
  empty: {flex: 1, alignItems: 'center', justifyContent: 'center'},
})
