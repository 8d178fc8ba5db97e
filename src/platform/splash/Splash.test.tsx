import {act, cleanup, render} from '@testing-library/react'
import {hide, preventAutoHideAsync} from 'expo-splash-screen'

import {showWaitingAlert} from '../dialogs/waitingDialogs'
import {Splash} from './Splash'

jest.mock('expo-splash-screen')

test('the start picture stays until there is a screen or an alert', () => {
  jest.spyOn(window, 'requestAnimationFrame').mockImplementation(draw => {
    draw(0)
    return 0
  })
  expect(preventAutoHideAsync).toHaveBeenCalled()
  const {rerender} = render(<Splash hasScreen={false} />)
  expect(hide).not.toHaveBeenCalled()
  rerender(<Splash hasScreen />)
  expect(hide).toHaveBeenCalledTimes(1)

  cleanup()
  render(<Splash hasScreen={false} />)
  act(() => showWaitingAlert('Whoops!'))
  expect(hide).toHaveBeenCalledTimes(2)
})
