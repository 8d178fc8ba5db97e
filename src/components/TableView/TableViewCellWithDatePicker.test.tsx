import {fireEvent, render, screen} from '@testing-library/react'
import {useState} from 'react'

import {LabelText} from './LabelText'
import {TableViewCellWithDatePicker} from './TableViewCellWithDatePicker'

const events: string[] = []

function DueDate() {
  const [date, setDate] = useState<Date | string>('2026-09-04')
  const [isOpen, setIsOpen] = useState(false)
  return (
    <TableViewCellWithDatePicker
      value={date}
      shouldShow={isOpen}
      onPress={() => setIsOpen(!isOpen)}
      onChange={picked => {
        events.push('picked')
        setDate(picked)
      }}
      onDismiss={() => {
        events.push('closed')
        setIsOpen(false)
      }}
    >
      <LabelText>Due Date</LabelText>
    </TableViewCellWithDatePicker>
  )
}

test('the row shows the date that was picked, and keeps it when the dialog is left', () => {
  render(<DueDate />)
  const row = screen.getByRole('button', {name: /Due Date/})
  const field = () => screen.getByLabelText<HTMLInputElement>('Date')

  fireEvent.click(row)
  expect(field().value).toBe('2026-09-04')
  fireEvent.change(field(), {target: {value: '2026-12-24'}})
  fireEvent.click(screen.getByRole('button', {name: 'OK'}))
  expect(row.textContent).toContain('12/24/2026')

  fireEvent.click(row)
  fireEvent.change(field(), {target: {value: '2026-12-31'}})
  fireEvent.click(screen.getByRole('button', {name: 'Cancel'}))
  expect(row.textContent).toContain('12/24/2026')
  expect(events).toEqual(['picked', 'closed', 'closed'])
  expect(screen.queryByRole('dialog')).toBeNull()
})
