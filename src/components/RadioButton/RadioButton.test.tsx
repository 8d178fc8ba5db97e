import {fireEvent, render, screen, waitFor} from '@testing-library/react'
import {Profiler} from 'react'

import {AnimatedCheckedValueProvider} from '@/components/AnimatedCheckedValue/AnimatedCheckedValueProvider'

import {RadioButton} from './RadioButton'

test('choosing one leaves the others, and draws none of them anew', async () => {
  const choose = jest.fn()
  const draw = jest.fn()
  render(
    <Profiler id="choices" onRender={draw}>
      <AnimatedCheckedValueProvider>
        <RadioButton value={7} label="Last 7 days" onPress={choose} />
        <RadioButton value="7" label="Seven" />
        <RadioButton value={null} label="Custom Range" onPress={choose} />
      </AnimatedCheckedValueProvider>
    </Profiler>,
  )
  const hasDot = (button: HTMLElement) => {
    const dot = button.firstElementChild?.lastElementChild
    return dot instanceof HTMLElement && dot.style.opacity === '1'
  }
  const chosen = () =>
    screen
      .getAllByRole('button')
      .filter(hasDot)
      .map(({textContent}) => textContent)
  const press = (name: string) => fireEvent.click(screen.getByRole('button', {name}))
  expect(chosen()).toEqual([])

  const draws = draw.mock.calls.length
  press('Last 7 days')
  await waitFor(() => expect(chosen()).toEqual(['Last 7 days']))
  press('Custom Range')
  await waitFor(() => expect(chosen()).toEqual(['Custom Range']))
  expect(draw).toHaveBeenCalledTimes(draws)
  expect(choose.mock.calls).toEqual([[{value: 7}], [{value: null}]])
})
