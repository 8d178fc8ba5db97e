import {act, fireEvent, render} from '@testing-library/react'
import {Provider} from 'react-redux'
import {createStore} from 'redux'

import {ping} from '@/state/apiHealth/actions'
import {createStatusAction} from '@/state/requests/actions'
import {createClearSuccessAction} from '@/state/requests/createSlice'
import {rootReducer} from '@/state/rootReducer'

import {VehicleImage} from './VehicleImage'

test('a drawing stands in for the picture until that can be loaded', () => {
  const store = createStore(rootReducer)
  const {container} = render(
    <Provider store={store}>
      <VehicleImage vehicleId="a" size={40} />
    </Provider>,
  )
  const picture = () => container.querySelector('img')!
  const hasDrawing = () => container.querySelector('svg') !== null
  const giveSignOfLife = () =>
    act(() => {
      const action = ping()
      store.dispatch(createStatusAction('SUCCESS', {action, payload: {}}))
      store.dispatch(createClearSuccessAction(action.type)(action))
    })

  const first = picture()
  giveSignOfLife()
  expect([hasDrawing(), picture() === first]).toEqual([false, true])
  fireEvent.error(first)
  expect(hasDrawing()).toBe(true)
  giveSignOfLife()
  expect(hasDrawing()).toBe(true)
  fireEvent.load(picture())
  expect(hasDrawing()).toBe(false)
})
