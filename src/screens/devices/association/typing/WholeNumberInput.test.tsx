/*
 * Checks when the input for the whole number reports it, starting from six digits that were typed
 * before.
 */
import {fireEvent, render, screen} from '@testing-library/react'
import {Provider} from 'react-redux'
import {createStore} from 'redux'

import {rootReducer} from '@/state/rootReducer'

import {WholeNumberInput} from './WholeNumberInput'

// The pasted number stands in front of the old digits: 15 + 6 = 21, of which the first 15 count.
// Sixteen digits are ignored.
test.each([
  ['the digits in front', '350457791777303', '350457791777303'],
  ['a whole number that was pasted there', '350457791777303777303', '350457791777303'],
  ['one digit', '3777303', undefined],
  ['a digit too many', '3504577917773031', undefined],
])('%s', (_what, text, completed) => {
  const complete = jest.fn()
  render(
    <Provider store={createStore(rootReducer)}>
      <WholeNumberInput lastDigits="777303" onComplete={complete} />
    </Provider>,
  )
  fireEvent.change(screen.getByRole('textbox'), {target: {value: text}})
  // Also proves that a complete number is reported just once.
  expect(complete.mock.calls).toEqual(completed ? [[completed]] : [])
})
