/*
 * Renders the picker, changes the given colour from outside, and then picks the first colour again
 * with its swatch.
 */
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react'

import {createListeningStore} from '../../../test/createListeningStore'
import {NavigationSurroundings} from '../../../test/NavigationSurroundings'
import {ColorPicker} from './ColorPicker'
import {type PickedColor, usePickedColor} from './usePickedColor'

const [blue, red] = ['#1F69F2', '#CF0A2C']
let picked: PickedColor

function Picker({color}: {color: string}) {
  picked = usePickedColor(color)
  return <ColorPicker color={picked} />
}

test('a colour that somebody else has changed can be changed back', async () => {
  const store = createListeningStore()
  const draw = (color: string) => (
    <NavigationSurroundings store={store} appInstanceId="app" componentId="TripTagEditScreen">
      <Picker color={color} />
    </NavigationSurroundings>
  )
  const {rerender} = render(draw(blue))
  await act(async () => rerender(draw(red)))
  // An unchanged colour is read exactly as it was given, capitals included, while a picked one
  // comes back in small letters.
  await waitFor(() => expect(picked.readHex()).toBe(red))
  // The controls must stand at red by now. If they were still at blue, this press would change
  // none of their positions, no reaction would write, and the colour would stay red.
  fireEvent.click(screen.getByRole('button', {name: 'Blue'}))
  await waitFor(() => expect(picked.readHex()).toBe(blue.toLowerCase()))
})
