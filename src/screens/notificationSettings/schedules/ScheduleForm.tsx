import {StyleSheet, View} from 'react-native'

import {chosenState} from '@/components/Pressable/chosenState'
import {RectButton} from '@/components/Pressable/RectButton'
import {LabelText} from '@/components/TableView/LabelText'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCellWithTimePicker} from '@/components/TableView/TableViewCellWithTimePicker'
import {useOpenPicker} from '@/components/TableView/useOpenPicker'
import {Text} from '@/components/Text/Text'
import {useTheme} from '@/themes/useTheme'

import {abbreviate, isOn, type Schedule, timeOf, toggleDay, weekdays, withTime} from './schedule'

interface ScheduleFormProps {
  schedule: Schedule
  onChange: (schedule: Schedule) => void
}

const rows = [
  ['timeFrom', 'Start Time'],
  ['timeTo', 'End Time'],
] as const

/** Sets the days and hours in which a fence is active. */
export function ScheduleForm({schedule, onChange}: ScheduleFormProps) {
  const picker = useOpenPicker<(typeof rows)[number][0]>()
  const pressDay = (day: number) => {
    picker.close()
    onChange(toggleDay(schedule, day))
  }
  return (
    <>
      <DayRow schedule={schedule} onPressDay={pressDay} />
      {/* The hours are shown once a day is selected. */}
      {schedule.length > 0 && (
        <TableView style={{marginTop: 25}}>
          {rows.map(([end, label]) => (
            <TableViewCellWithTimePicker
              key={end}
              {...picker.of(end)}
              value={timeOf(schedule, end)}
              onChange={time => onChange(withTime(schedule, end, time))}
            >
              <LabelText>{label}</LabelText>
            </TableViewCellWithTimePicker>
          ))}
        </TableView>
      )}
    </>
  )
}

interface DayRowProps {
  schedule: Schedule
  onPressDay: (day: number) => void
}

function DayRow({schedule, onPressDay}: DayRowProps) {
  const theme = useTheme()
  const borderColor = theme['border/primary']
  return (
    <View style={[styles.days, {borderColor}]}>
      {weekdays.map((weekday, day) => {
        const isSelected = isOn(schedule, day)
        return (
          <RectButton
            key={weekday}
            aria-label={weekday}
            {...chosenState(isSelected)}
            onPress={() => onPressDay(day)}
            style={[
              styles.day,
              {
                borderColor,
                backgroundColor: isSelected
                  ? theme['selectable/default/selected']
                  : theme['selectable/segmented-control/unselected'],
              },
              day > 0 && styles.divided,
            ]}
          >
            <Text
              style={{
                fontSize: 12,
                color: isSelected ? theme['generic/white'] : theme['text/body'],
              }}
            >
              {abbreviate(weekday).toUpperCase()}
            </Text>
          </RectButton>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  days: {
    flexDirection: 'row',
    marginHorizontal: 30,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 4,
    overflow: 'hidden',
  },
  day: {flex: 1, height: 40, alignItems: 'center', justifyContent: 'center'},
  divided: {borderLeftWidth: StyleSheet.hairlineWidth},
})
