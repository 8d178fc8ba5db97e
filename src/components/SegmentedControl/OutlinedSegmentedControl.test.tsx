import {fireEvent, render, screen} from '@testing-library/react'

import {OutlinedSegmentedControl} from './OutlinedSegmentedControl'

test('a disabled segment is not chosen, but its press is heard', () => {
  const events: string[] = []
  render(
    <OutlinedSegmentedControl
      values={[{label: 'Bands'}, {label: 'Limit', disabled: true}]}
      onChange={({label}, index) => events.push(`chose ${label} ${index}`)}
      onPress={({label}, index) => events.push(`pressed ${label} ${index}`)}
    />,
  )
  fireEvent.click(screen.getByRole('button', {name: 'Bands', pressed: true}))
  fireEvent.click(screen.getByRole('button', {name: 'Limit'}))
  expect(events).toEqual(['chose Bands 0', 'pressed Bands 0', 'pressed Limit 1'])
})
