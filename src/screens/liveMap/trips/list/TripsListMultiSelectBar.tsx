import {StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {TextButton} from '@/components/Button/TextButton'
import {Text} from '@/components/Text/Text'
import {pluralizeByCount} from '@/platform/text/pluralizeByCount'
import {getAuthorizedUserId} from '@/state/authorization/selectors'
import {useRequest} from '@/state/requests/useRequest'
import type {RootState} from '@/state/rootReducer'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {bulkAssociateTripTag, bulkDeleteTrip, bulkDissociateTripTag} from '@/state/trips/actions'
import {clearTrips} from '@/state/tripsListMultiSelect/actions'
import {useSelector} from '@/state/useSelector'
import {useVehicleRole} from '@/state/vehicleRoles/useVehicleRole'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {useSheetVehicleId} from '../../selection'
import {showTags, useTripDeletion} from '../tripActions'

/** The actions for all selected trips. */
export function TripsListMultiSelectBar() {
  const theme = useTheme()
  const dispatch = useDispatch()
  const {bottom} = useSafeAreaInsets()
  const vehicleId = useSheetVehicleId() ?? ''
  const userId = useSelector(getAuthorizedUserId)
  const isAdmin = useVehicleRole(vehicleId) === 'admin'
  const tripIds = useSelector(({tripsListMultiSelect}: RootState) => tripsListMultiSelect.tripIds)
  const clear = () => dispatch(clearTrips())
  const {isSending, send} = useRequest()
  const confirmDeletion = useTripDeletion()

  const count = tripIds.length
  if (count === 0) return null
  const trips = tripIds.map(tripId => ({vehicleId, tripId}))
  const pluralize = pluralizeByCount(count)
  const actions = [
    {label: 'Cancel', onPress: clear},
    {
      label: 'Tag',
      onPress: () =>
        showTags(
          {
            onTagPress: tripTag =>
              send(bulkAssociateTripTag(trips.map(trip => ({...trip, userId, tripTag})))),
          },
          {title: 'Tag Trips', canAdd: true},
        ),
    },
    {
      label: 'Untag',
      onPress: () =>
        showTags(
          {
            onTagPress: tripTag =>
              send(bulkDissociateTripTag(trips.map(trip => ({...trip, tripTag})))),
          },
          {title: 'Untag Trips', canAdd: false},
        ),
    },
    {
      label: 'Delete',
      isForAdmin: true,
      onPress: () =>
        confirmDeletion({
          title: `Delete ${pluralize('Trips')}?`,
          message: `Are you sure you want to delete ${count} ${pluralize('trips')}?`,
          change: bulkDeleteTrip(trips),
          onDelete: clear,
        }),
    },
  ]
  const color = theme['button/primary-text']
  return (
    <View
      style={[
        styles.bar,
        {paddingBottom: bottom, backgroundColor: theme['surface/multi-select-action']},
      ]}
    >
      <View style={styles.count}>
        <Text style={[styles.number, {color}]}>{count}</Text>
        <Text style={[styles.selected, {color}]}>Selected</Text>
      </View>
      {actions
        .filter(({isForAdmin}) => isAdmin || !isForAdmin)
        .map(({label, onPress}) => (
          <TextButton
            key={label}
            disabled={isSending}
            onPress={onPress}
            style={{...styles.action, color, opacity: isSending ? 0.5 : 1}}
          >
            {label}
          </TextButton>
        ))}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 20},
  count: {height: 55, alignItems: 'center', justifyContent: 'center'},
  number: {fontFamily: fonts.helveticaNowBold, fontSize: 22, lineHeight: 24},
  selected: {fontFamily: fonts.helveticaNowBold, fontSize: 12, lineHeight: 16},
  action: {height: 55, justifyContent: 'center', textTransform: 'uppercase'},
})
