import type {Coordinate, LonLat} from '../types'
import {CITY_CENTRE, createCity, layOutPark} from './city'
import {createRegion} from './region'
import {addressOn, type Crossing, findHouse, metresBetween, roads, type Street} from './roads'

/** Something that can be searched for. */
type Place = Coordinate & {description: string}

const MOST_FOUND = 5

const wordsOf = (text: string) =>
  text
    .toLowerCase()
    .split(/[\s,]+/)
    .filter(Boolean)
const place = ([longitude, latitude]: LonLat, description: string): Place => ({
  latitude,
  longitude,
  description,
})

/** The street on which the crossing lies between two others. */
function streetAlong({stretches: [first, ...others]}: Crossing): Street | undefined {
  return others.every(({street}) => street.name === first?.street.name) ? first?.street : undefined
}

/** By name, the points between the crossings of every street: first those near the centre. */
function listStreets() {
  const streets = new Map<string, {street: Street; points: Crossing[]}>()
  const fromCentre = (crossing: Crossing) => metresBetween(CITY_CENTRE, crossing)
  for (const crossing of [...roads()].sort((one, other) => fromCentre(one) - fromCentre(other))) {
    const street = streetAlong(crossing)
    if (!street) continue
    const known = streets.get(street.name)
    if (known) known.points.push(crossing)
    else streets.set(street.name, {street, points: [crossing]})
  }
  return [...streets.values()]
}

function createIndex() {
  const streets = listStreets()
  const named = [
    ...createRegion().towns.map(town =>
      place(
        town.place,
        town.name === 'Chicago' ? 'Chicago, IL 60601, USA' : `${town.name}, IL, USA`,
      ),
    ),
    ...createCity()
      .parks.map(layOutPark)
      .map(({middle, name}) => place(middle, `${name}, Chicago, IL, USA`)),
    ...streets.map(({street, points: [{latitude, longitude} = CITY_CENTRE]}) => ({
      latitude,
      longitude,
      description: `${street.name}, Chicago, IL, USA`,
    })),
  ]
  return {named, streets}
}

let index: ReturnType<typeof createIndex> | undefined

/** The places that match what was typed so far, the likeliest first. */
export function findPlaces(typed: string): Place[] {
  const {named, streets} = (index ??= createIndex())
  const [, number, rest = typed] = /^\s*(\d+)\s+(\D.*)$/.exec(typed) ?? []
  const words = wordsOf(rest)
  if (words.length === 0) return []
  const isMeant = (text: string) =>
    words.every(word => wordsOf(text).some(part => part.startsWith(word)))

  const houses = streets.flatMap(({street, points}) => {
    if (!number || !isMeant(`${street.name} Chicago IL`)) return []
    const house = firstOf(points, point => findHouse(point, Number(number)))
    return house ? [{...house, description: addressOn(street, house)}] : []
  })
  const found = houses.length > 0 ? houses : named.filter(({description}) => isMeant(description))
  return found.slice(0, MOST_FOUND)
}

function firstOf<Item, Found>(items: Item[], find: (item: Item) => Found | undefined) {
  for (const item of items) {
    const found = find(item)
    if (found !== undefined) return found
  }
  return undefined
}
