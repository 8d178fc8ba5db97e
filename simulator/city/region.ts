import {createNamedRandom, type Random} from '../service/random'
import type {LonLat} from '../types'
import {CITY_CENTRE, ringRoad} from './city'

/** What a map shows of the country around the city when the user zooms out. No vehicle drives there. */
type Town = {name: string; class: 'city' | 'town'; place: LonLat}
type Highway = {name: string; class: 'motorway' | 'trunk'; coordinates: LonLat[]}

const TOWN_NAMES = (
  'Alderford Brackenridge Cloverdale Dunmere Eastwick Fernhollow Galeport Hawthorn Ivybridge ' +
  'Jasperton Kestrel Larkfield Marlow Northgate Oakhaven Pinecrest Queensbury Redwater Silverton ' +
  'Thornbury Umberly Valleyford Westerly Yarrow Ashcombe Bluff Calder Drayton Elmsworth Fairmile'
).split(' ')

const at = (east: number, north: number): LonLat => [
  CITY_CENTRE.longitude + east,
  CITY_CENTRE.latitude + north,
]

const distance = ([x, y]: LonLat, [toX, toY]: LonLat) => Math.hypot((toX - x) * 0.75, toY - y)

/** The lake's western shore runs past the city. */
const LAKE_CENTRE = at(0.8, 0.3)
function createLake(): LonLat[] {
  const shore = Array.from({length: 90}, (_, corner): LonLat => {
    const angle = (corner / 90) * 2 * Math.PI
    const bay = 1 + 0.07 * Math.sin(angle * 5) + 0.04 * Math.sin(angle * 11 + 1)
    return [
      LAKE_CENTRE[0] + 0.62 * bay * Math.cos(angle),
      LAKE_CENTRE[1] + 1.25 * bay * Math.sin(angle),
    ]
  })
  return [...shore, ...shore.slice(0, 1)]
}

const isOnLand = ([longitude, latitude]: LonLat) =>
  Math.hypot((longitude - LAKE_CENTRE[0]) / 0.75, (latitude - LAKE_CENTRE[1]) / 1.45) > 1

/** Wide enough for all towns. Beyond it lies the sea, so that the end of the map is not visible. */
const COAST = {east: 6, north: 4.2}
function createCoast(): LonLat[] {
  const shore = Array.from({length: 240}, (_, corner): LonLat => {
    const angle = (corner / 240) * 2 * Math.PI
    const bay =
      1 +
      0.07 * Math.sin(angle * 3 + 2) +
      0.03 * Math.sin(angle * 13) +
      0.015 * Math.sin(angle * 31)
    return at(COAST.east * bay * Math.cos(angle), COAST.north * bay * Math.sin(angle))
  })
  return [...shore, ...shore.slice(0, 1)]
}

/** Leaves out what is beyond the coast, however deep its bays are. */
const isInland = ([longitude, latitude]: LonLat) =>
  Math.hypot(
    (longitude - CITY_CENTRE.longitude) / COAST.east,
    (latitude - CITY_CENTRE.latitude) / COAST.north,
  ) < 0.9

function createTowns(random: Random): Town[] {
  const towns: Town[] = []
  for (const name of TOWN_NAMES) {
    let place = at(0, 0)
    const isTooNear = () => towns.some(town => distance(town.place, place) < 0.45)
    for (let tries = 0; tries < 200; tries++) {
      place = at((random() - 0.5) * 7, (random() - 0.5) * 5)
      if (isOnLand(place) && distance(place, at(0, 0)) > 0.3 && !isTooNear()) break
    }
    towns.push({name, place, class: towns.length % 6 === 0 ? 'city' : 'town'})
  }
  return towns
}

function bend(from: LonLat, to: LonLat, sideways: number, steps = 12): LonLat[] {
  return Array.from({length: steps + 1}, (_, step): LonLat => {
    const part = step / steps
    const aside = sideways * Math.sin(part * Math.PI)
    const [east, north] = [to[0] - from[0], to[1] - from[1]]
    return [from[0] + east * part - north * aside, from[1] + north * part + east * aside]
  })
}

const nearest = (places: LonLat[], to: LonLat) =>
  places.reduce((best, place) => (distance(place, to) < distance(best, to) ? place : best))

function createHighways(towns: Town[], random: Random): Highway[] {
  const ring = ringRoad()
  const places = [at(0, 0), ...towns.map(town => town.place)]
  const highways: Highway[] = [{name: 'City Ring', class: 'motorway', coordinates: ring}]
  const isOpen = new Set<string>()
  for (const [index, place] of places.entries()) {
    const neighbours = places
      .map((other, number) => ({number, other, far: distance(place, other)}))
      .filter(({number}) => number !== index)
      .sort((one, other) => one.far - other.far)
    for (const {number, other} of neighbours.slice(0, index === 0 ? 5 : 2)) {
      const ends = [index, number].sort((a, b) => a - b).join()
      if (isOpen.has(ends)) continue
      isOpen.add(ends)
      const start = index === 0 ? nearest(ring, other) : place
      const coordinates = bend(start, other, (random() - 0.5) * 0.25)
      if (!coordinates.every(isOnLand)) continue
      const isMain = index < 9
      highways.push({
        name: `${isMain ? 'Interstate' : 'Route'} ${10 + highways.length * 3}`,
        class: isMain ? 'motorway' : 'trunk',
        coordinates,
      })
    }
  }
  return highways
}

function createWood(random: Random): LonLat[] {
  const [east, north] = [(random() - 0.5) * 3, (random() - 0.5) * 2.4]
  const width = 0.02 + random() * 0.07
  const edge = Array.from({length: 18}, (_, corner): LonLat => {
    const angle = (corner / 18) * 2 * Math.PI
    const reach = width * (0.7 + random() * 0.5)
    return at(east + reach * Math.cos(angle), north + 0.6 * reach * Math.sin(angle))
  })
  return [...edge, ...edge.slice(0, 1)]
}

export function createRegion() {
  const random = createNamedRandom('region')
  const towns = createTowns(random)
  const woods = Array.from({length: 70}, () => createWood(random)).filter(
    wood => wood.every(isOnLand) && wood.every(place => distance(place, at(0, 0)) > 0.08),
  )
  const borders = [
    ...[-4.2, -1.1, 1.9, 4.6].map((east, index) =>
      bend(at(east, -6), at(east + index * 0.2, 6), 0.01 * (index - 1.5), 120),
    ),
    bend(at(-8, -2.3), at(8, -2.1), 0.01, 120),
  ]
  return {
    lake: {name: 'Lake Heron', centre: LAKE_CENTRE, ring: createLake()},
    towns: [{name: 'Chicago', class: 'city' as const, place: at(0, 0)}, ...towns],
    woods,
    highways: createHighways(towns, random),
    borders: borders.map(border => border.filter(isInland)),
    coast: createCoast(),
  }
}
