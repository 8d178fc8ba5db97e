import {StyleSheet, View} from 'react-native'
import {useDispatch, useStore} from 'react-redux'

import {useFetchAccountOnScreenFocused} from '@/components/Account/useFetchAccountOnScreenFocused'
import {Button} from '@/components/Button/Button'
import {EditedRecord} from '@/components/Form/EditedRecord'
import {Page} from '@/components/Layout/Page'
import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {RectButton} from '@/components/Pressable/RectButton'
import {AwaitedView} from '@/components/ServerData/AwaitedView'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {Text} from '@/components/Text/Text'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {openTripTagEditor} from '@/components/TripTag/openTripTagEditor'
import {SwitchedTripTagRow} from '@/components/TripTag/SwitchedTripTagRow'
import {TripTagLabel} from '@/components/TripTag/TripTagLabel'
import {Icon} from '@/icons/Icon'
import {useClose} from '@/navigation/commands/useClose'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {getAuthorizedUserId} from '@/state/authorization/selectors'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {whenRefused} from '@/state/requests/change'
import type {RootState} from '@/state/rootReducer'
import {fetchDaysOfTrip} from '@/state/tripDays/fetchDaysOfTrip'
import {selectTripFromDays} from '@/state/tripDays/selectors'
import {associateTripTag, dissociateTripTag} from '@/state/trips/actions'
import {formatTagName, type TripTag} from '@/state/user/account'
import {getUserTripLegTagsArray, selectUserAccount} from '@/state/user/selectors'
import {useSelector} from '@/state/useSelector'
import {useTheme} from '@/themes/useTheme'

/** The user's trip tags, with switches for one trip. With `onTagPress`, the user selects a tag instead. */
export const TripTagsScreen: NavigationComponent = () => {
  const inputs = useGlobalNavigationProps('TripTagsScreen')
  const tags = useSelector(getUserTripLegTagsArray)
  const isAccountKnown = useSelector(selectUserAccount) !== null
  const {getState} = useStore<RootState>()
  const fetch = useFetchAccountOnScreenFocused()
  const close = useClose('modal')
  useTopBarButtonPress('TripTagsAddButton', () => openTripTagEditor())

  if (!isAccountKnown) return <AwaitedView name="your tags" fetch={fetch} />
  if (tags.length === 0) {
    return (
      <View style={styles.empty}>
        <Text style={styles.emptyText}>No tags added yet!</Text>
        <Button style={styles.add} onPress={() => openTripTagEditor()}>
          Add a tag
        </Button>
      </View>
    )
  }
  const list = (
    <Page>
      <TableView>
        {tags.map(tag =>
          'onTagPress' in inputs ? (
            <PickedTagRow
              key={tag.id}
              tag={tag}
              onPress={() => {
                inputs.onTagPress(tag)
                close()
              }}
            />
          ) : (
            <TagOfTripRow key={tag.id} tag={tag} trip={inputs} />
          ),
        )}
      </TableView>
    </Page>
  )
  if ('onTagPress' in inputs) return list
  return (
    <EditedRecord
      name="trip"
      read={() => fetchDaysOfTrip(getState(), inputs)}
      select={state => selectTripFromDays(state, inputs)}
      close={close}
    >
      {() => list}
    </EditedRecord>
  )
}
TripTagsScreen.navigationOptions = {
  topBar: {leftButtons: [cancelButton('TripTagsCloseButton', 'Close')]},
}

interface TagOfTripRowProps {
  tag: TripTag
  trip: {vehicleId: string; tripId: string}
}

function TagOfTripRow({tag, trip}: TagOfTripRowProps) {
  const dispatch = useDispatch()
  const userId = useSelector(getAuthorizedUserId)
  const isOn = useSelector(
    (state: RootState) => selectTripFromDays(state, trip)?.tagIds?.includes(tag.id) === true,
  )
  const {vehicleId, tripId} = trip
  const switchTag = (shouldBeOn: boolean) => {
    const change = {vehicleId, tripId, tripTag: tag}
    dispatch(
      shouldBeOn
        ? whenRefused(associateTripTag({...change, userId}), () => showFailure('tag'))
        : whenRefused(dissociateTripTag(change), () => showFailure('untag')),
    )
  }
  return <SwitchedTripTagRow tag={tag} isOn={isOn} onSwitch={switchTag} />
}

const showFailure = (verb: 'tag' | 'untag') =>
  showAlert(`Unable to ${verb} trip`, `Unable to ${verb} trip, please try again.`)

function PickedTagRow({tag, onPress}: {tag: TripTag; onPress: () => void}) {
  const theme = useTheme()
  return (
    <TableViewCell style={styles.pickedRow}>
      <RectButton onPress={onPress} style={styles.pick}>
        <TripTagLabel tag={tag} />
      </RectButton>
      <BorderlessButton
        aria-label={`Edit ${formatTagName(tag)}`}
        onPress={() => openTripTagEditor(tag.id)}
        style={styles.edit}
      >
        <Icon name="more" color={theme['icon/alerts']} />
      </BorderlessButton>
    </TableViewCell>
  )
}

const styles = StyleSheet.create({
  empty: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 20},
  emptyText: {fontSize: 18},
  add: {minWidth: 200},
  pickedRow: {paddingHorizontal: 0},
  pick: {flex: 1, paddingVertical: 10, paddingHorizontal: 15},
  edit: {width: 48, height: 48, alignItems: 'center', justifyContent: 'center'},
})
