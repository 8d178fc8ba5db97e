import {toInsuranceRequest, toInsuranceValues} from './insuranceValues'

test('a card without dates runs for a year from now, and is sent without its empty fields', () => {
  jest.useFakeTimers({now: new Date(2024, 2, 5, 12)})
  const values = toInsuranceValues({company: 'Lakeshore Mutual', agentName: ''})
  const [start, expiration] = [2024, 2025].map(year => new Date(year, 2, 5, 12).toISOString())
  expect(toInsuranceRequest(values)).toEqual({
    company: 'Lakeshore Mutual',
    start,
    expiration,
    reminder: {
      name: 'insurance',
      active: false,
      lead_value: 1,
      lead_period: 'week',
      set_at: start,
      event_at: expiration,
    },
  })
})
