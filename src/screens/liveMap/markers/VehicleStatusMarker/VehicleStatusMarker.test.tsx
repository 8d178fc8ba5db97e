import {TinyColor} from '@ctrl/tinycolor'
import {render} from '@testing-library/react'
import {act} from 'react'
import {Provider} from 'react-redux'

import {drawings} from '@/icons/drawings'
import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {fetchVehicle} from '@/state/vehicles/actions'
import {themes} from '@/themes/themes'

import {answered} from '../../../../../test/answered'
import {VehicleStatusMarker} from './VehicleStatusMarker'

interface Report {
  isRunning?: boolean
  heading?: number
  minutesAgo?: number
}

const {store} = createStoreWithTasks(function* () {})
let now = Date.UTC(2024, 2, 5, 14)

function report({heading, isRunning, minutesAgo = 0}: Report) {
  now += 3_600_000
  jest.setSystemTime(now)
  const lastUpdated = new Date(now - minutesAgo * 60_000).toISOString()
  const stats = {isRunning, lastUpdated, location: {value: {lat: 41, lon: -87, heading}}}
  const action = fetchVehicle({vehicleId: 'a'})
  act(() => store.dispatch(answered(action, {_id: 'a', stats})))
}

function draw(size?: number) {
  const {container} = render(
    <Provider store={store}>
      <VehicleStatusMarker vehicleId="a" size={size} pulsate={false} />
    </Provider>,
  )
  const find = (icon: 'headingArrow' | 'late') =>
    container.querySelector(`path[d="${drawings[icon].areas}"]`)?.closest('div')
  return {
    color: () => [...container.querySelectorAll('div')].map(colorOf).find(Boolean),
    isLate: () => Boolean(find('late')),
    direction: () => /rotate\((.*)deg\)/.exec(find('headingArrow')?.style.transform ?? '')?.[1],
  }
}

const colors = (['generic/blue', 'generic/green', 'generic/grey'] as const).map(name => ({
  name,
  value: new TinyColor(themes['quorvel-light'][name]).toRgbString(),
}))
const colorOf = (element: Element) => {
  const {backgroundColor} = getComputedStyle(element)
  return colors.find(({value}) => value === backgroundColor)?.name
}

beforeAll(() => {
  jest.useFakeTimers()
})

test.each<[string, Report, string, string | undefined, boolean]>([
  ['parked', {heading: 90}, 'generic/blue', '90', false],
  ['parked somewhere', {}, 'generic/blue', undefined, false],
  ['driving', {isRunning: true, heading: 90}, 'generic/green', '90', false],
  ['silent', {isRunning: true, heading: 90, minutesAgo: 6}, 'generic/grey', undefined, true],
])('a vehicle that is %s', (_, reported, color, direction, isLate) => {
  report(reported)
  const marker = draw()
  expect([marker.color(), marker.direction(), marker.isLate()]).toEqual([color, direction, isLate])
  // Too small for the mark.
  expect(draw(10).isLate()).toBe(false)
})

test('the arrow points to the first heading, and takes the shorter way to each other', () => {
  report({})
  const marker = draw()
  const directions = [350, 10, 350, undefined, 90].map(heading => {
    report({heading})
    return marker.direction()
  })
  expect(directions).toEqual(['350', '370', '350', undefined, '90'])
})
