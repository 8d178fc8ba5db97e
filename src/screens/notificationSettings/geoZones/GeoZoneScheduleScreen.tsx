import {StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {Page} from '@/components/Layout/Page'
import {Text} from '@/components/Text/Text'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {editDraftGeoZone} from '@/state/geoZones/actions'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {fonts} from '@/themes/fontFamilies'

import {ScheduleForm} from '../schedules/ScheduleForm'

/** Edits the hours in which a geo-zone is active. The editor below holds the geo-zone. */
export const GeoZoneScheduleScreen: NavigationComponent = () => {
  const dispatch = useDispatch()
  const schedule = useSelector(({geoZones}: RootState) => geoZones.draft?.schedule)
  if (!schedule) return null
  return (
    <Page contentContainerStyle={{paddingVertical: 30}}>
      <View style={styles.introduction}>
        <Text role="heading" style={styles.title}>
          Set your Geo-Zone Schedule
        </Text>
        <Text style={styles.explanation}>
          You can set up when your want this Geo-Zone to be active. Leave the days unselected if you
          do not want Geo-Zones to be active on those dates.
        </Text>
      </View>
      <ScheduleForm
        schedule={schedule}
        onChange={changed => dispatch(editDraftGeoZone({schedule: changed}))}
      />
    </Page>
  )
}
GeoZoneScheduleScreen.navigationOptions = {topBar: {title: {text: 'Schedule'}}}

const styles = StyleSheet.create({
  introduction: {gap: 10, marginHorizontal: 30, marginBottom: 25},
  title: {fontFamily: fonts.helveticaNowBold, fontSize: 16, textAlign: 'center'},
  explanation: {textAlign: 'center'},
})
