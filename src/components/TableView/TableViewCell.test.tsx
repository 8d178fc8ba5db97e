import {TinyColor} from '@ctrl/tinycolor'
import {fireEvent, render, screen, waitFor} from '@testing-library/react'
import {TextInput} from 'react-native'

import {themes} from '@/themes/themes'
import {ThemeNameContext} from '@/themes/useTheme'

import {LabelText} from './LabelText'
import {TableViewCell} from './TableViewCell'
import {TableViewCellWithSwitchAndDisclosureIndicator} from './TableViewCellWithSwitchAndDisclosureIndicator'

test('a row with a switch opens its editor, while the switch only switches', async () => {
  const open = jest.fn()
  const turn = jest.fn()
  const draw = (loading = false) => (
    <TableViewCellWithSwitchAndDisclosureIndicator
      value
      loading={loading}
      onPress={open}
      onValueChange={turn}
    >
      <LabelText>Curfew</LabelText>
    </TableViewCellWithSwitchAndDisclosureIndicator>
  )
  const {rerender} = render(draw())
  const control = screen.getByRole<HTMLInputElement>('switch', {name: 'Curfew'})
  fireEvent.click(control)
  expect(turn).toHaveBeenCalledWith(false)
  expect(open).not.toHaveBeenCalled()

  fireEvent.click(screen.getByRole('button', {name: 'Curfew'}))
  expect(open).toHaveBeenCalledTimes(1)

  rerender(draw(true))
  expect(control.disabled).toBe(false)
  await waitFor(() => expect(control.disabled).toBe(true))
})

test('a pressable row leaves the touches of an input to the input', () => {
  const press = jest.fn()
  render(
    <TableViewCell accessible={false} onPress={press}>
      <LabelText>Name</LabelText>
      <TextInput />
    </TableViewCell>,
  )
  fireEvent.click(screen.getByRole('textbox'))
  expect(press).not.toHaveBeenCalled()
  fireEvent.click(screen.getByText('Name'))
  expect(press).toHaveBeenCalledTimes(1)
})

test('the dark theme writes in dark on a row that is painted in a light colour', () => {
  const {'quorvel-light': light, 'quorvel-dark': dark} = themes
  render(
    <ThemeNameContext value="quorvel-dark">
      <TableViewCell backgroundColor={dark['generic/amber']}>
        <LabelText>Odometer</LabelText>
      </TableViewCell>
      <TableViewCell backgroundColor={dark['surface/cell-selected']}>
        <LabelText>Color</LabelText>
      </TableViewCell>
    </ThemeNameContext>,
  )
  const colors = ['Odometer', 'Color'].map(text => getComputedStyle(screen.getByText(text)).color)
  expect(colors.map(color => new TinyColor(color).toHexString())).toEqual([
    light['text/body'].toLowerCase(),
    dark['text/body'].toLowerCase(),
  ])
})
