import {useState} from 'react'
import {View} from 'react-native'

import {LabelText} from '@/components/TableView/LabelText'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCellWithDatePicker} from '@/components/TableView/TableViewCellWithDatePicker'
import {TableViewCellWithTimePicker} from '@/components/TableView/TableViewCellWithTimePicker'
import {useOpenPicker} from '@/components/TableView/useOpenPicker'

export function DateExhibit() {
  const [start, setStart] = useState(new Date(2026, 8, 4, 20, 30))
  const [end, setEnd] = useState(new Date(2026, 8, 11, 22, 0))
  const picker = useOpenPicker<'starts' | 'ends' | 'startTime' | 'endTime'>()
  return (
    <View style={{marginHorizontal: -20}}>
      <TableView>
        <TableViewCellWithDatePicker {...picker.of('starts')} value={start} onChange={setStart}>
          <LabelText>Starts</LabelText>
        </TableViewCellWithDatePicker>
        <TableViewCellWithDatePicker
          {...picker.of('ends')}
          value={end}
          onChange={setEnd}
          format="shortDate"
          display="calendar"
        >
          <LabelText>Ends</LabelText>
        </TableViewCellWithDatePicker>
        <TableViewCellWithTimePicker {...picker.of('startTime')} value={start} onChange={setStart}>
          <LabelText>Start Time</LabelText>
        </TableViewCellWithTimePicker>
        <TableViewCellWithTimePicker {...picker.of('endTime')} value={end} onChange={setEnd}>
          <LabelText>End Time</LabelText>
        </TableViewCellWithTimePicker>
      </TableView>
    </View>
  )
}
