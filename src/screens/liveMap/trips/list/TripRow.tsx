import {isEqual} from 'es-toolkit'
import {memo, type RefObject, useRef} from 'react'
import {StyleSheet, View, type ViewInstance} from 'react-native'
import {useDispatch} from 'react-redux'

import {CircleCheckbox} from '@/components/Checkbox/CircleCheckbox'
import {Beside} from '@/components/Layout/Beside'
import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {chosenState} from '@/components/Pressable/chosenState'
import {RectButton} from '@/components/Pressable/RectButton'
import {FigureText} from '@/components/Text/FigureText'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {useTextHeight} from '@/platform/text/textHeight'
import {formatDistance} from '@/state/preferredUnits/formatFigures'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import type {RootState} from '@/state/rootReducer'
import type {CondensedTrip} from '@/state/tripDays/tripRows'
import {readTrip} from '@/state/trips/tripFacts'
import {toggleTrip} from '@/state/tripsListMultiSelect/actions'
import {useSelector} from '@/state/useSelector'
import {useTheme} from '@/themes/useTheme'

import {formatTripTimes} from '../formatTrip'
import {ImpactMark} from './ImpactMark'
import {TagDots} from './TagDots'
import {rowHeights, type TripItem} from './tripItems'

interface TripRowProps {
  item: TripItem
  isSelected: boolean
  onPress: (item: TripItem) => void
  onMorePress: (item: TripItem, button: RefObject<ViewInstance | null>) => void
  onImpactPress: (trip: CondensedTrip) => void
}

/** The distance and times of a trip. While several are being selected, a checkbox replaces the menu. */
export const TripRow = memo(function TripRow({
  isSelected,
  item,
  onImpactPress,
  onMorePress,
  onPress,
}: TripRowProps) {
  const theme = useTheme()
  const units = usePreferredUnits()
  const {trip} = item
  const facts = readTrip(undefined, trip)
  const times = formatTripTimes(facts)
  const moreButton = useRef<ViewInstance>(null)
  const isTicking = useSelector(
    ({tripsListMultiSelect: {tripIds}}: RootState) => tripIds.length > 0,
  )
  return (
    <View
      style={[
        styles.row,
        isTicking && styles.withoutMenu,
        {
          height: useTextHeight(rowHeights.trip),
          borderColor: theme['border/primary'],
          backgroundColor: theme[isSelected ? 'surface/cell-selected' : 'surface/cell'],
        },
      ]}
    >
      {isTicking && <TickBox tripId={trip._id} label={times} />}
      <RectButton
        // The first press selects the trip, the next one opens it: the second of two taps must not.
        id={`${isSelected ? 'open' : 'select'}-${item.key}`}
        {...chosenState(isSelected)}
        onPress={() => onPress(item)}
        style={styles.trip}
      >
        {facts.miles === undefined ? (
          <Text style={styles.distance}>--</Text>
        ) : (
          <FigureText style={styles.distance}>{formatDistance(facts.miles, units)}</FigureText>
        )}
        <View style={styles.times}>
          <Text numberOfLines={1}>{times}</Text>
          <Beside side="below" style={styles.tags}>
            <TagDots tagIds={trip.tagIds ?? []} />
          </Beside>
        </View>
      </RectButton>
      {trip.impactIds?.length ? (
        <BorderlessButton aria-label="Show the impact" onPress={() => onImpactPress(trip)}>
          <ImpactMark />
        </BorderlessButton>
      ) : null}
      {!isTicking && (
        <BorderlessButton
          ref={moreButton}
          aria-label={`More about ${times}`}
          onPress={() => onMorePress(item, moreButton)}
          style={styles.more}
        >
          <Icon name="more" color={theme['icon/alerts']} />
        </BorderlessButton>
      )}
    </View>
  )
}, isEqual)

function TickBox({tripId, label}: {tripId: string; label: string | undefined}) {
  const dispatch = useDispatch()
  const isTicked = useSelector(({tripsListMultiSelect}: RootState) =>
    tripsListMultiSelect.tripIds.includes(tripId),
  )
  return (
    <BorderlessButton
      role="checkbox"
      aria-checked={isTicked}
      aria-label={label}
      onPress={() => dispatch(toggleTrip(tripId))}
      style={styles.tickBox}
    >
      <CircleCheckbox selected={isTicked} />
    </BorderlessButton>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', borderTopWidth: StyleSheet.hairlineWidth},
  withoutMenu: {paddingRight: 12},
  trip: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: '100%',
    gap: 15,
    paddingRight: 10,
  },
  distance: {width: 80, textAlign: 'right'},
  times: {flex: 1},
  // The times stay level with the distance.
  tags: {right: 0, left: 0, paddingTop: 4},
  more: {width: 52, height: '100%', alignItems: 'center', justifyContent: 'center'},
  tickBox: {height: '100%', justifyContent: 'center', paddingLeft: 15, paddingRight: 5},
})
