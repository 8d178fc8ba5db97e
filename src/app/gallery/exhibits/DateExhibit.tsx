import {useState} from 'react'
import {View} from 'react-native'

import {DateTimePicker} from '@/components/DateTimePicker/DateTimePicker'
import {LabelText} from '@/components/TableView/LabelText'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {TableViewCellDetailText} from '@/components/TableView/TableViewCellDetailText'
import {TableViewCellWithDatePicker} from '@/components/TableView/TableViewCellWithDatePicker'
import {formatDate} from '@/platform/dates/dates'

export function DateExhibit() {
  const [date, setDate] = useState(new Date(2026, 8, 4, 20, 30))
  const [open, setOpen] = useState<'start' | 'due' | 'time' | null>(null)
  const toggle = (row: typeof open) => setOpen(open === row ? null : row)
  const close = () => setOpen(null)
  return (
    <View style={{marginHorizontal: -20}}>
      <TableView>
        <TableViewCellWithDatePicker
          value={date}
          onChange={setDate}
          shouldShow={open === 'start'}
          onPress={() => toggle('start')}
          onDismiss={close}
        >
          <LabelText>Start Date</LabelText>
        </TableViewCellWithDatePicker>
        <TableViewCellWithDatePicker
          value={date}
          onChange={setDate}
          shouldShow={open === 'due'}
          onPress={() => toggle('due')}
          onDismiss={close}
        >
          <LabelText>Due Date</LabelText>
        </TableViewCellWithDatePicker>
        <TableViewCell onPress={() => toggle('time')}>
          <LabelText>Start Time</LabelText>
          <TableViewCellDetailText>{formatDate(date, 'time')}</TableViewCellDetailText>
        </TableViewCell>
        {open === 'time' && (
          <DateTimePicker mode="time" value={date} onChange={setDate} onDismiss={close} />
        )}
      </TableView>
    </View>
  )
}
