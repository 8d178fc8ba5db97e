import {addressAt} from '../city/roads'
import {startTestService} from '../testClient'
import type {AlertMessage, Impact, Trip} from '../types'
import {seededTags} from './people'
import {vehicleId} from './vehicles'

const id = vehicleId('commuter')

/** The trips of the first days depend on the hour, and on where months and clocks change. */
describe.each([
  ['on a Wednesday afternoon', '2024-03-13T20:00:00.000Z'],
  ['in a Friday night', '2024-03-16T05:30:00.000Z'],
  ['just before a month ends', '2024-03-01T05:58:00.000Z'],
  ['just after a month has begun', '2024-03-01T06:02:00.000Z'],
  ['early on the first day of a month', '2024-03-01T08:15:00.000Z'],
  ['after the clocks went forward', '2024-03-10T08:30:00.000Z'],
  ['after the clocks went back', '2024-11-03T07:30:00.000Z'],
])('a service that starts %s', (_when, start) => {
  let test: Awaited<ReturnType<typeof startTestService>>
  let call: Awaited<ReturnType<typeof test.signIn>>
  beforeAll(async () => {
    test = await startTestService(start)
    call = await test.signIn('morgan')
  })
  afterAll(() => test.close())

  const fetchTrip = async (time: string | null) =>
    (await call<Trip>(`GET /vehicles/${id}/triplegs/summary?containsTime=${time}`)).body

  it('tells of drives what their trips show', async () => {
    const query = `channel=push&vehicleId=${id}&source=drive,geo&archived=false`
    const {body: messages} = await call<AlertMessage[]>(`GET /useraccounts/messages?${query}`)
    const aboutTrips = messages.filter(({content}) => content.data?.href?.includes('time='))
    for (const {content, type, created_at} of aboutTrips) {
      const {searchParams} = new URL(content.data?.href ?? '', test.address)
      const trip = await fetchTrip(searchParams.get('time'))
      const {tagIds} = test.service.data.trips.get(trip.id)!
      if (content.title === 'Entered Office quarter') expect(tagIds).toContain(seededTags.business)
      expect(trip.events).toContainEqual({
        timestamp: created_at,
        eventType: type,
        title: content.title,
        content: content.payload,
      })
    }
    expect(messages).toHaveLength(50)
    const kinds = new Set(messages.map(({type}) => type))
    expect([...kinds].sort()).toEqual([
      'GEO_FENCE',
      'HARD_BRAKING',
      'LOW_FUEL',
      'TIME_FENCE',
      'incident',
    ])
  })

  it('names the street on which an impact happened', async () => {
    const [impact] = [...test.service.data.impacts.values()]
    const {body} = await call<Impact>(`GET /vehicleevents/${impact!._id}?summary=true`)
    const {address, gps, obdSpeed} = body.impactSummary
    expect(address).toBe(addressAt(gps[2]!))
    expect(obdSpeed[0]! - obdSpeed[4]!).toBeGreaterThan(15)
    const {start, end} = await fetchTrip(body.eventDetails.timestamp)
    expect([start.address, end!.address]).not.toContain(address)
  })

  it('lets a car set off where it was parked, also for the trip in progress', () => {
    const trips = [...test.service.data.trips.values()].filter(trip => trip.vehicleId === id)
    const placeOf = ({latitude, longitude}: (typeof trips)[0]['points'][0]) => [latitude, longitude]
    const departures = trips.slice(1).map(({start, points}) => [start.address, placeOf(points[0])])
    const arrivals = trips
      .slice(0, -1)
      .map(({end, points}) => [end?.address, placeOf(points.at(-1)!)])
    expect(departures).toEqual(arrivals)
    expect(trips.at(-1)!.end).toBeUndefined()
  })
})
