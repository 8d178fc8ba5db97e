import {xor} from 'es-toolkit'
import {useEffect, useRef, useState} from 'react'
import {type ScrollViewInstance, StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {AnimatedCheckedValueProvider} from '@/components/AnimatedCheckedValue/AnimatedCheckedValueProvider'
import {TextButton} from '@/components/Button/TextButton'
import {useForm} from '@/components/Form/useForm'
import {Page} from '@/components/Layout/Page'
import {RadioButton} from '@/components/RadioButton/RadioButton'
import {OutlinedSegmentedControl} from '@/components/SegmentedControl/OutlinedSegmentedControl'
import {LabelText} from '@/components/TableView/LabelText'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {TableViewCellWithCheckMark} from '@/components/TableView/TableViewCellWithCheckMark'
import {TableViewCellWithDatePicker} from '@/components/TableView/TableViewCellWithDatePicker'
import {TableViewHeading} from '@/components/TableView/TableViewHeading'
import {useOpenPicker} from '@/components/TableView/useOpenPicker'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {now} from '@/platform/clock/clock'
import {formatDate} from '@/platform/dates/dates'
import {isIOS} from '@/platform/device/operatingSystem'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {
  type PickedDays,
  STATS_AVERAGE_TYPES,
  setAverageByIndexFilter,
  setDateRangeDaysFilter,
  setDateRangeFilter,
  setTagsFilter,
} from '@/state/tripLegStats/actions'
import {selectTripLegStatsFilters} from '@/state/tripLegStats/selectors'
import {formatTagName} from '@/state/user/account'
import {selectTripLegTags} from '@/state/user/selectors'
import {useSelector} from '@/state/useSelector'
import {useTheme} from '@/themes/useTheme'

import {LAST_DAYS} from './statsRange'

const averageTypes = Object.values(STATS_AVERAGE_TYPES).map(label => ({label}))
const ranges = [
  ...LAST_DAYS.map(days => ({days, label: `Last ${days} days`})),
  {days: null, label: 'Custom Range'},
]

/** Selects the trips of the statistics and what averages are calculated by. Applied when it is saved. */
export const StatsFilterScreen: NavigationComponent = () => {
  const dispatch = useDispatch()
  const [filters] = useState(useSelector(selectTripLegStatsFilters))
  const {dateRange} = filters
  const close = useClose('modal')
  const today = formatDate(now(), 'dateField')
  const form = useForm({
    initialValues: {
      averageByIndex: filters.averageByIndex,
      days: 'days' in dateRange ? dateRange.days : null,
      dates: 'days' in dateRange ? {startDate: today, endDate: today} : dateRange,
      tagIds: filters.tags,
    },
    onSubmit({averageByIndex, dates, days, tagIds}) {
      dispatch(setAverageByIndexFilter(averageByIndex))
      dispatch(
        days === null
          ? setDateRangeFilter(dates.startDate, dates.endDate)
          : setDateRangeDaysFilter(days),
      )
      dispatch(setTagsFilter(tagIds))
      close()
    },
  })
  const {averageByIndex, days} = form.values
  useTopBarButton({
    id: 'StatsFilterApplyButton',
    text: 'Save',
    state: 'enabled',
    onPress: form.submit,
  })

  const list = useRef<ScrollViewInstance>(null)
  const [tops] = useState(() => new Map<'dates' | 'range', number>())
  const scrollToRange = () =>
    list.current?.scrollTo({y: (tops.get('dates') ?? 0) + (tops.get('range') ?? 0)})
  // Only once: on phones, the tags are laid out again whenever the rows above them change.
  const isToScrollToTags = useRef(useGlobalNavigationProps('StatsFilterScreen', 'scrollToTags'))
  return (
    <Page ref={list} contentContainerStyle={styles.screen}>
      <TableViewHeading>Show Averages By</TableViewHeading>
      <OutlinedSegmentedControl
        values={averageTypes}
        selectedIndex={averageByIndex}
        onChange={(_, index) => form.setValue('averageByIndex', index)}
        style={styles.averages}
      />
      <TableViewHeading style={styles.heading}>Dates</TableViewHeading>
      <TableView onLayout={({nativeEvent}) => tops.set('dates', nativeEvent.layout.y)}>
        <AnimatedCheckedValueProvider initialValue={days}>
          {ranges.map(({label, ...range}) => (
            <TableViewCell key={label}>
              <RadioButton
                value={range.days}
                label={label}
                controlRadius={22}
                innerRadius={8}
                onPress={() => form.setValue('days', range.days)}
                style={styles.range}
              />
            </TableViewCell>
          ))}
        </AnimatedCheckedValueProvider>
        {days === null && (
          <View onLayout={({nativeEvent}) => tops.set('range', nativeEvent.layout.y)}>
            <DateRows {...form.control('dates')} onPickInPlace={scrollToRange} />
          </View>
        )}
      </TableView>
      <View
        onLayout={({nativeEvent}) => {
          if (isToScrollToTags.current) list.current?.scrollTo({y: nativeEvent.layout.y - 20})
          isToScrollToTags.current = false
        }}
      >
        <TagRows {...form.control('tagIds')} />
      </View>
    </Page>
  )
}
StatsFilterScreen.navigationOptions = {
  topBar: {
    title: {text: 'Driving Stats Settings'},
    leftButtons: [cancelButton('StatsFilterCancelButton')],
  },
}

const dateRows = [
  {name: 'startDate', label: 'Starts'},
  {name: 'endDate', label: 'Ends'},
] as const

interface DateRowsProps {
  value: PickedDays
  onChange: (dates: PickedDays) => void
  /** Called when a calendar opens below its row, which may be outside the visible part. */
  onPickInPlace: () => void
}

function DateRows({value: dates, onChange, onPickInPlace}: DateRowsProps) {
  const picker = useOpenPicker<keyof PickedDays>()
  const isPickedInPlace = isIOS() && dateRows.some(({name}) => picker.of(name).shouldShow)
  const makeRoom = useLatestCallback(onPickInPlace)
  useEffect(() => {
    if (isPickedInPlace) makeRoom()
  }, [isPickedInPlace, makeRoom])
  return dateRows.map(({label, name}) => (
    <TableViewCellWithDatePicker
      key={name}
      {...picker.of(name)}
      value={dates[name]}
      format="shortDate"
      display="calendar"
      onChange={date => onChange({...dates, [name]: formatDate(date, 'dateField')})}
    >
      <LabelText style={styles.dateLabel}>{label}</LabelText>
    </TableViewCellWithDatePicker>
  ))
}

interface TagRowsProps {
  value: readonly string[]
  onChange: (tagIds: readonly string[]) => void
}

function TagRows({onChange, value: tagIds}: TagRowsProps) {
  const theme = useTheme()
  const tags = Object.values(useSelector(selectTripLegTags) ?? {})
  if (tags.length === 0) return null
  const areAllChosen = tagIds.length >= tags.length
  return (
    <>
      <View style={styles.tagsHeading}>
        <TableViewHeading>Filter by tags</TableViewHeading>
        <TextButton
          onPress={() => onChange(areAllChosen ? [] : tags.map(({id}) => id))}
          style={{color: theme['text/interactive']}}
        >
          {areAllChosen ? 'Deselect All Tags' : 'Select All Tags'}
        </TextButton>
      </View>
      <TableView>
        {tags.map(tag => (
          <TableViewCellWithCheckMark
            key={tag.id}
            selected={tagIds.includes(tag.id)}
            onPress={() => onChange(xor(tagIds, [tag.id]))}
            style={styles.tag}
          >
            <View style={[styles.color, {backgroundColor: tag.color}]} />
            <LabelText>{formatTagName(tag)}</LabelText>
          </TableViewCellWithCheckMark>
        ))}
      </TableView>
    </>
  )
}

const styles = StyleSheet.create({
  screen: {paddingVertical: 10},
  heading: {marginTop: 10},
  averages: {height: 36, marginHorizontal: 15},
  range: {flex: 1},
  // Aligned with the labels of the ranges.
  dateLabel: {marginLeft: 32},
  tagsHeading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 10,
    paddingRight: 15,
  },
  tag: {overflow: 'hidden'},
  // Covers the height of the row, which clips the rest.
  color: {position: 'absolute', top: -20, bottom: -20, left: -15, width: 5},
})
