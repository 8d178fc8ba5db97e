/*
 * Tests the number fields by the text they show and the values their callbacks get. Other locales
 * are checked on parseInteger directly, since the field passes no locale. Typing is tried in small
 * components that keep the value in state, because the fields show what their caller passes back.
 */
import {fireEvent, render, screen} from '@testing-library/react'
import {useState} from 'react'

import {CurrencyInput} from './CurrencyInput'
import {IntegerInput, RightAlignedIntegerInput} from './IntegerInput'
import {parseInteger} from './parseInteger'

const field = () => screen.getByRole<HTMLInputElement>('textbox')
/**
 * Replaces the whole text of the field, so a test passes the full content and not a single key.
 */
const type = (value: string) => fireEvent.change(field(), {target: {value}})

// In '1,2,3' the groups are too short, so just the first comma is removed and parsing stops at the
// next: '12,3' gives 12. In the same way '--5' loses one minus sign and gives -5.
test.each([
  ['1,234', 1234],
  ['1,2,3', 12],
  ['1 234', 1234],
  ['1 2 3', 12],
  ['-5', 5],
  ['--5', -5],
  ['12.5', 12],
  ['007', 7],
  ['abc', ''],
  ['', ''],
])('the whole number in "%s" is %p', (text, value) => {
  // The field starts with 9 because React reports no change when the text stays the same, which
  // would happen for '' in an empty field.
  const change = jest.fn()
  render(<RightAlignedIntegerInput value={9} onChangeText={change} />)
  type(text)
  expect(change).toHaveBeenCalledWith(value)
})

test.each([
  ['en-US', '1,234,567', 1234567],
  ['en-IN', '12,34,567', 1234567],
  ['de-DE', '19.200', 19200],
  ['de-DE', '1.234.567', 1234567],
  ['de-DE', '19,5', 19],
  ['de-CH', '19’200', 19200],
  ['fr-FR', '19 200', 19200],
  ['fr-FR', (1234567.8).toLocaleString('fr-FR'), 1234567],
])('a number is read as it is shown in %s: %s', (locale, text, value) => {
  expect(parseInteger(text, locale)).toBe(value)
})

test('a decimal point that is typed ends the number, until the user has left the field', () => {
  function Odometer() {
    const [miles, setMiles] = useState<number | ''>('')
    return <IntegerInput value={miles} onChangeText={setMiles} />
  }
  render(<Odometer />)
  // After the point the field shows '18500.', and the 7 typed behind it is dropped. Without the
  // kept point, the 7 would make it 185007.
  for (const key of '18500.7') type(field().value + key)
  fireEvent.blur(field())
  expect(field().value).toBe('18500')
  type('185001')
  expect(field().value).toBe('185001')
})

test('an amount grows by its last digit, and takes nothing but digits', () => {
  function Price() {
    const [cents, setCents] = useState(0)
    return <CurrencyInput value={cents} max={10_000_000} onValueChange={setCents} />
  }
  const {container} = render(<Price />)
  // Typed text, digits left in the field, amount shown. '50.' is not all digits and '100000000' is
  // above the maximum of 10000000 cents, so both leave the previous value.
  const steps = [
    ['0', '', '$0.00'],
    ['5', '5', '$0.05'],
    ['50', '50', '$0.50'],
    ['50.', '50', '$0.50'],
    ['500', '500', '$5.00'],
    ['150000', '150000', '$1,500.00'],
    ['10000000', '10000000', '$100,000.00'],
    ['100000000', '10000000', '$100,000.00'],
    ['', '', '$0.00'],
  ] as const
  for (const [typed, digits, amount] of steps) {
    type(typed)
    expect([field().value, container.textContent]).toEqual([digits, amount])
  }
})

test.each([-1, Number.NaN, Number.POSITIVE_INFINITY])('%d is no amount', value => {
  // React logs errors thrown while rendering; this keeps the expected ones out of the output.
  jest.spyOn(console, 'error').mockReturnValue()
  const draw = () => render(<CurrencyInput value={value} onValueChange={() => {}} />)
  expect(draw).toThrow('invalid value property')
})
