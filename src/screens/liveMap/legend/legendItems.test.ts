import {createPreferredUnits} from '@/state/preferredUnits/preferredUnits'
import {themes} from '@/themes/themes'

import {toBandItems, toLimitItems} from './legendItems'

const [imperial, metric] = [createPreferredUnits('imperial'), createPreferredUnits('metric')]
const theme = themes['quorvel-light']
const {'generic/black': black, 'generic/blue': blue, 'generic/green': green} = theme
const red = theme['generic/red']

test.each([
  ['without bands', [], imperial, ['#9e9e9e 0 mph']],
  [
    'with bands that begin at a speed',
    [
      {speed: 10, color: 'red'},
      {speed: 30, color: 'green'},
    ],
    imperial,
    ['green 30 mph', 'red 10 mph', '#9e9e9e 0 mph'],
  ],
  [
    'with bands for all speeds',
    [
      {speed: 0, color: 'blue'},
      {speed: 45, color: 'red'},
    ],
    metric,
    ['red 72 km/h', 'blue 0 km/h'],
  ],
])('%s', (_, bands, units, items) => {
  expect(toBandItems(bands, units).map(({color, label}) => `${color} ${label}`)).toEqual(items)
})

test.each([
  [5, [`${red} 5 mph over`, `${black} 0-5 mph over`]],
  [0, [`${red} 0 mph over`]],
])('the legend of a speed limit exceeded by %i mph', (threshold, items) => {
  const all = toLimitItems(threshold, imperial, theme).map(({color, label}) => `${color} ${label}`)
  expect(all).toEqual([...items, `${blue} Unavailable`, `${green} Under limit`])
})
