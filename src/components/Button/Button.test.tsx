import {fireEvent, render, screen} from '@testing-library/react'

import {Button} from './Button'
import {TextButton} from './TextButton'

test.each([
  [
    'a button',
    <Button key="" onPress={press}>
      Save
    </Button>,
    1,
  ],
  [
    'a disabled button',
    <Button key="" disabled onPress={press}>
      Save
    </Button>,
    0,
  ],
  [
    'a busy button',
    <Button key="" loading onPress={press}>
      Save
    </Button>,
    0,
  ],
  [
    'a busy text button',
    <TextButton key="" loading onPress={press}>
      Save
    </TextButton>,
    1,
  ],
])('%s keeps its name', (_what, button, presses) => {
  pressed = 0
  render(button)
  fireEvent.click(screen.getByRole('button', {name: 'Save'}))
  expect(pressed).toBe(presses)
})

let pressed = 0
function press() {
  pressed += 1
}

const color = (text: string) => getComputedStyle(screen.getByText(text)).color

test('the style of a button says how its label looks', () => {
  const red = {color: 'rgb(255, 0, 0)'}
  render(
    <>
      <Button style={[{borderWidth: 1}, red]}>Outlined</Button>
      <TextButton style={red}>Record</TextButton>
      <TextButton style={[red, {color: 'rgb(0, 0, 255)'}]}>List</TextButton>
    </>,
  )
  expect(['Outlined', 'Record', 'List'].map(color)).toEqual([red.color, red.color, red.color])
})
