import type {CareEventRecord} from '@/state/careEvents/actions'

import {createTimeline} from './timeline'

const NOW = new Date(2024, 5, 15, 12)

const event = (name: string, ...date: [number, number, number, number?]) =>
  ({displayName: name, dueDate: new Date(...date).toISOString()}) as CareEventRecord

test.each([
  {
    about: 'years are those of the phone, and hold what is due in them',
    events: [
      event('brakes', 2025, 0, 1, 0),
      event('oil', 2024, 5, 15, 18),
      event('wipers', 2023, 11, 31, 23),
      event('tires', 2024, 5, 15, 8),
    ],
    timeline: '2023 wipers 2024 tires today oil 2025 brakes',
  },
  {
    about: 'the current year stands also when all is past',
    events: [event('filter', 2022, 3, 1), event('oil', 2021, 3, 1)],
    timeline: '2021 oil 2022 filter 2024 today',
  },
  {
    about: 'what is due this very moment follows today, in the order in which it is known',
    events: [event('oil', 2024, 5, 15, 12), event('filter', 2024, 5, 15, 12)],
    timeline: '2024 today oil filter',
  },
])('$about', ({events, timeline}) => {
  const words = createTimeline(events, NOW.getTime()).map(entry =>
    entry.kind === 'event'
      ? entry.event.displayName
      : entry.kind === 'year'
        ? entry.year
        : entry.kind,
  )
  expect(words.join(' ')).toBe(timeline)
})
