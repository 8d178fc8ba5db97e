import {fireEvent, render, screen} from '@testing-library/react'
import {useState} from 'react'

import {LabelText} from './LabelText'
import {TableViewCellWithDatePicker} from './TableViewCellWithDatePicker'
import {TableViewCellWithTimePicker} from './TableViewCellWithTimePicker'
import {useOpenPicker} from './useOpenPicker'

function Reminder() {
  const [date, setDate] = useState<Date | string>('2026-09-04')
  const [time, setTime] = useState(new Date(2026, 8, 4, 8, 30))
  const picker = useOpenPicker<'date' | 'time'>()
  return (
    <>
      <TableViewCellWithDatePicker {...picker.of('date')} value={date} onChange={setDate}>
        <LabelText>Due Date</LabelText>
      </TableViewCellWithDatePicker>
      <TableViewCellWithTimePicker {...picker.of('time')} value={time} onChange={setTime}>
        <LabelText>Start Time</LabelText>
      </TableViewCellWithTimePicker>
    </>
  )
}

test.each([
  {
    row: /Due Date/,
    field: 'Date',
    before: '2026-09-04',
    typed: '2026-12-24',
    text: '12/24/2026',
    left: '2026-12-31',
  },
  {
    row: /Start Time/,
    field: 'Time',
    before: '08:30',
    typed: '22:00',
    text: '10:00 pm',
    left: '23:00',
  },
])('the row shows the $field that was picked, and keeps it when the dialog is left', example => {
  render(<Reminder />)
  const row = screen.getByRole('button', {name: example.row})
  const field = () => screen.getByLabelText<HTMLInputElement>(example.field)

  fireEvent.click(row)
  expect(field().value).toBe(example.before)
  fireEvent.change(field(), {target: {value: example.typed}})
  fireEvent.click(screen.getByRole('button', {name: 'OK'}))
  expect(row.textContent).toContain(example.text)

  fireEvent.click(row)
  fireEvent.change(field(), {target: {value: example.left}})
  fireEvent.click(screen.getByRole('button', {name: 'Cancel'}))
  expect(row.textContent).toContain(example.text)
  expect(screen.queryByRole('dialog')).toBeNull()
})

test('a day before the earliest one is not taken', () => {
  const pick = jest.fn()
  const today = new Date(2026, 8, 4, 8, 30)
  render(<TableViewCellWithDatePicker shouldShow value={today} earliest={today} onChange={pick} />)
  for (const typed of ['2026-09-05', '2026-09-03']) {
    fireEvent.change(screen.getByLabelText('Date'), {target: {value: typed}})
  }
  fireEvent.click(screen.getByRole('button', {name: 'OK'}))
  expect(pick.mock.calls).toEqual([[new Date(2026, 8, 5, 8, 30)]])
})
