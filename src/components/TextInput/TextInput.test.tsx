import {act, fireEvent, render, screen} from '@testing-library/react'
import {createRef, useState} from 'react'

import {LabelText} from '@/components/TableView/LabelText'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {IsScreenFocusedContext} from '@/navigation/context/useIsScreenFocused'
import {userPause} from '@/platform/presses/userPause'

import {caretInFormatted} from './keepCaret.web'
import {PasswordInput} from './PasswordInput'
import {RightAlignedTextInput} from './RightAlignedTextInput'
import {TextInput, type TextInputHandle} from './TextInput'

const field = () => screen.getByRole<HTMLInputElement>('textbox')

test('blanks are saved as the blanks of the keyboard, whatever the field shows', () => {
  const saved: string[] = []
  function Nickname() {
    const [name, setName] = useState('Red Truck')
    saved.push(name)
    return (
      <TableViewCell>
        <LabelText>Nickname</LabelText>
        <RightAlignedTextInput value={name} onChangeText={setName} />
      </TableViewCell>
    )
  }
  render(<Nickname />)
  expect(field().value).toBe('Red\u00a0Truck')
  fireEvent.change(screen.getByRole('textbox', {name: 'Nickname'}), {
    target: {value: 'Red\u00a0Truck of Ana'},
  })
  expect(saved.at(-1)).toBe('Red Truck of Ana')
  expect(field().value).toBe('Red\u00a0Truck of Ana')
})

test('a focused field is blurred when another screen covers it', () => {
  const leave = jest.fn()
  const input = createRef<TextInputHandle>()
  const draw = (isScreenFocused: boolean) => (
    <IsScreenFocusedContext value={{isScreenFocused}}>
      <TextInput ref={input} onBlur={leave} />
    </IsScreenFocusedContext>
  )
  const {rerender} = render(draw(true))
  rerender(draw(false))
  expect(leave).not.toHaveBeenCalled()

  rerender(draw(true))
  act(() => field().focus())
  rerender(draw(false))
  expect(leave).toHaveBeenCalledTimes(1)
  expect(leave).toHaveBeenCalledWith({target: input.current})
})

test('who types is not interrupted', async () => {
  jest.useFakeTimers()
  await jest.advanceTimersByTimeAsync(2000)
  const goOn = jest.fn()
  render(<TextInput />)
  fireEvent.change(field(), {target: {value: 'A'}})
  void userPause().then(goOn)
  await jest.advanceTimersByTimeAsync(900)
  expect(goOn).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(200)
  expect(goOn).toHaveBeenCalled()
  jest.useRealTimers()
})

test('a password is hidden until the user shows it, whatever the caller sets', () => {
  render(<PasswordInput accessibilityLabel="Password" secureTextEntry={false} />)
  const password = screen.getByLabelText<HTMLInputElement>('Password')
  expect(password.type).toBe('password')
  fireEvent.click(screen.getByRole('button', {name: 'Show'}))
  expect(password.type).toBe('text')
  fireEvent.click(screen.getByRole('button', {name: 'Hide'}))
  expect(password.type).toBe('password')
})

// The bar marks the caret.
test.each([
  ['3125550123|', '+1 312-555-0123|'],
  ['+1 312|555-0123', '+1 312|-555-0123'],
  ['+1 312-5|55-0123', '+1 312-5|55-0123'],
  ['12,|345', '12|345'],
  ['#1fz|69f2', '#1f|69f2'],
  ['#a|1f69f2', '#a|1f69f'],
  ['Red |\u00a0Truck', 'Red\u00a0| Truck'],
])('%s becomes %s', (typed, shown) => {
  const caret = caretInFormatted(typed.replace('|', ''), typed.indexOf('|'), shown.replace('|', ''))
  expect(caret).toBe(shown.indexOf('|'))
})
