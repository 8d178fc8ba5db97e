import {createRandom} from '../service/random'
import type {Coordinate, LonLat} from '../types'

/**
 * A city of its own: streets on a warped grid, a river, parks, buildings and names. The vehicles
 * drive on these streets, and the browser draws the same ones as its map.
 */
export const CITY_CENTRE: Coordinate = {latitude: 41.88, longitude: -87.65}
export const CITY_TIME_ZONE = 'America/Chicago'

const HALF_WIDTH = 5000
const BLOCK = 120
const METRES_PER_DEGREE = 111_320
const STREET_NAMES = (
  'Maple Birch Harbour Mill Station Orchard Chapel Willow Foundry Quarry Lantern Meadow Cedar ' +
  'Abbey Granary Weaver Linden Falcon Juniper Copper Bridge Heron Saddler Thistle Walnut Ferry ' +
  'Beacon Hazel Tanner Violet Rowan Anchor Cooper Sorrel Kiln Laurel Garnet Poplar Hollow Summit'
).split(' ')

export type RoadClass = 'street' | 'secondary' | 'primary' | 'motorway'
export type Road = {name: string; class: RoadClass; coordinates: LonLat[]}
/** Bounded by the streets of these numbers. */
type Block = {west: number; south: number; east: number; north: number}
type Area = {name: string; ring: LonLat[]}
type City = {roads: Road[]; river: Area & {line: LonLat[]}; parks: Block[]}

/** Metres east and north of the centre, bent a little so that no street is quite straight. */
function place(x: number, y: number): LonLat {
  const east = x + 140 * Math.sin(y / 900) + 60 * Math.sin(x / 420 + y / 700)
  const north = y + 120 * Math.sin(x / 1100 + 1) + 50 * Math.cos(y / 380 - x / 900)
  const {latitude, longitude} = CITY_CENTRE
  const shrink = Math.cos((latitude * Math.PI) / 180)
  return [longitude + east / (METRES_PER_DEGREE * shrink), latitude + north / METRES_PER_DEGREE]
}

const riverAt = (x: number) => 900 * Math.sin(x / 1500) - 700

function steps(from: number, to: number, step: number) {
  return Array.from({length: Math.floor((to - from) / step) + 1}, (_, index) => from + index * step)
}

/** The highway around the city, where those from the country end. */
export const ringRoad = () =>
  steps(0, 72, 1).map(step => {
    const angle = (step / 36) * Math.PI
    // The distance from the centre: a shape between a circle and a square.
    const away = 5150 / (Math.abs(Math.cos(angle)) ** 6 + Math.abs(Math.sin(angle)) ** 6) ** (1 / 6)
    return place(away * Math.cos(angle), away * Math.sin(angle))
  })

const closed = (ring: LonLat[]): LonLat[] => [...ring, ...ring.slice(0, 1)]

/** From the hills to the lake. */
function createRiver() {
  const along = steps(-60_000, 19_000, 100)
  const north = along.map(x => place(x, riverAt(x) + 55))
  const south = along.map(x => place(x, riverAt(x) - 55)).reverse()
  return {
    name: 'Heron River',
    ring: closed([...north, ...south]),
    line: along.map(x => place(x, riverAt(x))),
  }
}

export function layOutPark({west, south, east, north}: Block, index: number) {
  const kerb = 8
  const quarters = [0, 0.25, 0.5, 0.75, 1]
  const x = (part: number) => (west + (east - west) * part) * BLOCK
  const y = (part: number) => (south + (north - south) * part) * BLOCK
  return {
    name: `${STREET_NAMES[(index * 7) % STREET_NAMES.length]} Park`,
    middle: place(x(0.5), y(0.5)),
    ring: closed([
      ...quarters.map(part => place(x(part), y(0) + kerb)),
      ...quarters.map(part => place(x(1) - kerb, y(part))),
      ...quarters.map(part => place(x(1 - part), y(1) - kerb)),
      ...quarters.map(part => place(x(0) + kerb, y(1 - part))),
    ]),
  }
}

/** The places of the buildings in a block, as fractions of its size. */
const lots: readonly (readonly [across: number, up: number])[][] = [
  [
    [0.28, 0.28],
    [0.72, 0.28],
    [0.28, 0.72],
    [0.72, 0.72],
  ],
  [
    [0.26, 0.5],
    [0.72, 0.28],
    [0.72, 0.72],
  ],
  [
    [0.3, 0.3],
    [0.7, 0.3],
    [0.5, 0.74],
  ],
]

const classOf = (line: number): RoadClass =>
  line % 12 === 0 ? 'primary' : line % 4 === 0 ? 'secondary' : 'street'

function nameOf(line: number, isVertical: boolean) {
  const name = STREET_NAMES[Math.abs(line * 5 + (isVertical ? 3 : 0)) % STREET_NAMES.length]
  if (classOf(line) === 'street') return `${name} ${isVertical ? 'St' : 'Ln'}`
  return `${name} ${isVertical ? 'Ave' : 'Rd'}`
}

export function createCity(): City {
  const random = createRandom(7)
  const blocks = Math.floor(HALF_WIDTH / BLOCK)
  const parkBlocks = Array.from({length: 26}, (): Block => {
    const west = Math.round((random() * 2 - 1) * blocks)
    const south = Math.round((random() * 2 - 1) * blocks)
    return {
      west,
      south,
      east: west + 2 + Math.floor(random() * 3),
      north: south + 1 + Math.floor(random() * 3),
    }
  })
  const isPark = (x: number, y: number) => parkBlocks.some(isInBlock(x, y))

  /** Small streets end at parks and at the river, and sometimes at random, as in a real city. */
  const isBlocked = (x: number, y: number, isVertical: boolean) =>
    random() < 0.12 ||
    (isPark(x, y) && (isVertical ? isPark(x - 1, y) : isPark(x, y - 1))) ||
    Math.abs(y * BLOCK - riverAt(x * BLOCK)) < 130

  const roads: Road[] = []
  for (const line of steps(-blocks, blocks, 1)) {
    for (const isVertical of [true, false]) {
      const road = {class: classOf(line), name: nameOf(line, isVertical)}
      let coordinates: LonLat[] = []
      const finish = () => {
        if (coordinates.length > 1) roads.push({...road, coordinates})
        coordinates = []
      }
      const point = (along: number) =>
        isVertical ? place(line * BLOCK, along * BLOCK) : place(along * BLOCK, line * BLOCK)
      for (const along of steps(-blocks, blocks - 1, 1)) {
        const [x, y] = isVertical ? [line, along] : [along, line]
        if (road.class === 'street' && isBlocked(x, y, isVertical)) {
          finish()
          continue
        }
        if (coordinates.length === 0) coordinates.push(point(along))
        coordinates.push(point(along + 0.5), point(along + 1))
      }
      finish()
    }
  }
  roads.push({
    class: 'motorway',
    name: 'Quarry Parkway',
    coordinates: steps(-HALF_WIDTH, HALF_WIDTH, 80).map(x =>
      place(x, x * 0.55 + 500 * Math.sin(x / 1700)),
    ),
  })

  return {roads, river: createRiver(), parks: parkBlocks}
}

const isInBlock = (x: number, y: number) => (park: Block) =>
  x >= park.west && x < park.east && y >= park.south && y < park.north

/** Between the streets of every block that has neither park nor river. */
export function createBuildings({parks}: City): LonLat[][] {
  const random = createRandom(11)
  const blocks = Math.floor(HALF_WIDTH / BLOCK)
  const buildings: LonLat[][] = []
  for (const x of steps(-blocks, blocks - 1, 1)) {
    for (const y of steps(-blocks, blocks - 1, 1)) {
      if (parks.some(isInBlock(x, y))) continue
      if (Math.abs((y + 0.5) * BLOCK - riverAt((x + 0.5) * BLOCK)) < 190) continue
      for (const [across, up] of lots[Math.floor(random() * lots.length)] ?? []) {
        const width = 22 + random() * 22
        const depth = 22 + random() * 24
        const west = (x + across) * BLOCK - width / 2
        const south = (y + up) * BLOCK - depth / 2
        buildings.push(
          closed([
            place(west, south),
            place(west + width, south),
            place(west + width, south + depth),
            place(west, south + depth),
          ]),
        )
      }
    }
  }
  return buildings
}
