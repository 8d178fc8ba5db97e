import {vehicleId} from '../seed/vehicles'
import {startTestService} from '../testClient'
import type {CondensedTrip, RoutePoint, Trip, TripDay} from '../types'
import {bandColour, colourRoute, limitColour} from './colouring'

const id = vehicleId('commuter')
let test: Awaited<ReturnType<typeof startTestService>>
let call: Awaited<ReturnType<typeof test.signIn>>
beforeAll(async () => {
  test = await startTestService()
  call = await test.signIn('morgan')
})
afterAll(() => test.close())

const point = (actualSpeed: number, postedSpeed = 30): RoutePoint => ({
  latitude: 41 + actualSpeed / 1000,
  longitude: -87,
  actualSpeed,
  postedSpeed,
  heading: 0,
  timestamp: '2024-03-05T14:00:05.000Z',
})

describe('a coloured route', () => {
  it('repeats the boundary point where the colour changes', () => {
    const [slow, quick, quicker, slowAgain] = [10, 40, 45, 12].map(speed => point(speed))
    const bands = [{speed: 30, color: 'red'}]
    expect(colourRoute([slow!, quick!, quicker!, slowAgain!], bandColour(bands, 'grey'))).toEqual([
      {key: 'grey', color: 'grey', paths: [[slow, quick]]},
      {key: 'red', color: 'red', paths: [[quick, quicker, slowAgain]]},
    ])
  })

  it.each([
    {speed: 30, posted: 30, colour: '#81b81a'},
    {speed: 40, posted: 30, colour: '#000000'},
    {speed: 41, posted: 30, colour: '#E92C3B'},
    {speed: 80, posted: 0, colour: '#1F69F2'},
  ])('is $colour at $speed mph where $posted are allowed', ({speed, posted, colour}) => {
    expect(limitColour(10)(point(speed, posted))).toBe(colour)
  })
})

const fetchMonths = () =>
  call<{months: {month: number; year: number}[]}>(
    `GET /vehicles/${id}/tripLegs/months?referenceFrame=-0500`,
  )

const fetchDays = async (year: number, month: number) => {
  const path = `/vehicles/${id}/drive/aggregated/${year}/${month - 1}`
  return (await call<{days: TripDay[]}>(`GET ${path}?referenceFrame=-0500`)).body.days
}

const fetchAllDays = async () => {
  const {months} = (await fetchMonths()).body
  return (await Promise.all(months.map(({year, month}) => fetchDays(year, month)))).flat()
}

it('lists months and days newest first, and leaves out a month without trips', async () => {
  const {months} = (await fetchMonths()).body
  expect(months.map(({month, year}) => `${year}-${month}`)).toEqual(['2024-3', '2024-2', '2023-12'])
  const times = (await fetchAllDays()).flatMap(day => day.trips.map(trip => trip.start.timeStamp))
  expect(times).toEqual([...times].sort().reverse())
})

it('cuts days by the offset asked for', async () => {
  // This trip began at 23:48 on the last of February, Chicago time, and ended in March.
  const began = '2024-03-01T05:48:00.000Z'
  const daysWithTrip = (days: TripDay[]) =>
    days.filter(day => day.trips.some(trip => trip.start.timeStamp === began)).map(day => day.id)
  expect(daysWithTrip(await fetchDays(2024, 2))).toEqual([])
  expect(daysWithTrip(await fetchDays(2024, 3))).toEqual(['day-2024-03-01'])
  const inWinterTime = `GET /vehicles/${id}/drive/aggregated/2024/1?referenceFrame=-0600`
  const {body} = await call<{days: TripDay[]}>(inWinterTime)
  expect(daysWithTrip(body.days)).toEqual(['day-2024-02-29'])
})

it('finds a trip by its very start, and forgets a deleted one everywhere', async () => {
  const trips = (await fetchAllDays()).flatMap(day => day.trips)
  const [, old] = trips as [CondensedTrip, CondensedTrip]
  const summary = `GET /vehicles/${id}/triplegs/summary?containsTime=${old.start.timeStamp}`
  const {body: trip} = await call<Trip>(`${summary}&speedlimit=true`)
  expect(trip.id).toBe(old._id)
  expect(trip.summary.speedLimits).not.toHaveLength(0)
  expect(trip.summary).not.toHaveProperty('route')

  const statistics = () => call<{count: number}>(`GET /vehicles/${id}/drive/aggregate`)
  const {count} = (await statistics()).body
  await call(`DELETE /vehicles/${id}/triplegs/${old._id}`)
  expect((await call(summary)).status).toBe(404)
  expect((await statistics()).body.count).toBe(count - 1)
  expect((await fetchAllDays()).flatMap(day => day.trips)).toHaveLength(trips.length - 1)
})

it('shows a tag at the trip and its day until the tag is deleted', async () => {
  const tag = {name: 'Lake', color: '#00aaff', createdDate: '2024-03-13T20:00:00.000Z'}
  const {body: created} = await call<Record<string, typeof tag>>('POST /useraccounts/tags/', tag)
  const [tagId = ''] = Object.keys(created)
  const [trip] = (await fetchAllDays())[0]!.trips
  await call(`POST /vehicles/${id}/triplegs/${trip!._id}/tags`, {id: tagId, ...tag})
  const tagged = async () => {
    const [day] = await fetchAllDays()
    return [day!.tagIds.includes(tagId), day!.trips[0]!.tagIds.includes(tagId)]
  }
  expect(await tagged()).toEqual([true, true])
  await call(`DELETE /useraccounts/tags/${tagId}`)
  expect(await tagged()).toEqual([false, false])
})
