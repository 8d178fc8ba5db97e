import {fireEvent, render, screen} from '@testing-library/react'
import {useState} from 'react'
import {Provider} from 'react-redux'
import {createStore} from 'redux'

import {rootReducer} from '@/state/rootReducer'

import {PhoneNumberTextInput} from './PhoneNumberTextInput'

test('a number that is typed again is given back as it was stored', () => {
  const heard: string[] = []
  function Field() {
    const [value, setValue] = useState('3125550123')
    const hear = (text: string) => {
      heard.push(text)
      setValue(text)
    }
    return <PhoneNumberTextInput value={value} onChangeText={hear} />
  }
  render(
    <Provider store={createStore(rootReducer)}>
      <Field />
    </Provider>,
  )
  const input = screen.getByRole<HTMLInputElement>('textbox')
  for (const text of ['+1 312-555-012', '+1 312-555-0123', '+1 312-555-0124']) {
    fireEvent.change(input, {target: {value: text}})
    expect(input.value).toBe(text)
  }
  expect(heard).toEqual(['+1 312-555-012', '3125550123', '+1 312-555-0124'])
})
