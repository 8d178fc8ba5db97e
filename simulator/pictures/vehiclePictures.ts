import type {VehicleDocument} from '../types'
import {type Colour, type Painter, paintPng} from './png'

type Point = readonly [x: number, y: number]
export type Avatar = NonNullable<VehicleDocument['avatar']>

/** Side views, drawn in a square; the wheels are the same for all. */
const BODIES = {
  sedan: [
    [0.06, 0.62],
    [0.08, 0.5],
    [0.26, 0.46],
    [0.38, 0.33],
    [0.64, 0.33],
    [0.77, 0.46],
    [0.92, 0.5],
    [0.94, 0.62],
  ],
  suv: [
    [0.06, 0.64],
    [0.07, 0.46],
    [0.24, 0.42],
    [0.33, 0.27],
    [0.84, 0.27],
    [0.92, 0.45],
    [0.94, 0.64],
  ],
  truck: [
    [0.05, 0.64],
    [0.06, 0.46],
    [0.2, 0.43],
    [0.29, 0.28],
    [0.52, 0.28],
    [0.55, 0.44],
    [0.94, 0.44],
    [0.95, 0.64],
  ],
} satisfies Record<string, Point[]>
export type Body = keyof typeof BODIES
const WHEELS: Point[] = [
  [0.26, 0.64],
  [0.75, 0.64],
]
const isBody = (name: string): name is Body => name in BODIES
const CLEAR: Colour = [0, 0, 0, 0]
const LARGEST = 1024

export const templateUrl = (body: Body) => `/emblems/${body}`

function isInside(outline: readonly Point[], x: number, y: number) {
  let inside = false
  let [beforeX, beforeY] = outline.at(-1) ?? [0, 0]
  for (const [cornerX, cornerY] of outline) {
    const crosses = cornerY > y !== beforeY > y
    if (crosses && x < ((beforeX - cornerX) * (y - cornerY)) / (beforeY - cornerY) + cornerX) {
      inside = !inside
    }
    beforeX = cornerX
    beforeY = cornerY
  }
  return inside
}

function isVehicle(body: Body, x: number, y: number) {
  const toWheel = Math.min(...WHEELS.map(([wheelX, wheelY]) => Math.hypot(x - wheelX, y - wheelY)))
  return toWheel < 0.08 || (toWheel > 0.1 && isInside(BODIES[body], x, y))
}

const readColour = (text: string): Colour => {
  const value = Number.parseInt(text.slice(1), 16)
  return [(value >> 16) & 255, (value >> 8) & 255, value & 255, 1]
}

const inCircle =
  (paint: Painter): Painter =>
  (x, y) =>
    Math.hypot(x - 0.5, y - 0.5) <= 0.5 ? paint(x, y) : CLEAR

const rendered = new Map<string, Buffer>()

/** Many vehicles look alike, and the map asks for all of them at once. */
function paintOnce(name: string, {width, height, isRound}: Size, paint: Painter) {
  const pixels = (length: number) => Math.min(LARGEST, Math.max(1, Math.round(length)))
  const key = [name, pixels(width), pixels(height), isRound].join(' ')
  const known = rendered.get(key)
  if (known) return known
  if (rendered.size > 500) rendered.clear()
  const picture = paintPng(pixels(width), pixels(height), isRound ? inCircle(paint) : paint)
  rendered.set(key, picture)
  return picture
}

export type Size = {width: number; height: number; isRound: boolean}

const bodyOf = (url: string): Body => {
  const name = url.split('/').at(-1) ?? ''
  return isBody(name) ? name : 'sedan'
}

/** The bare emblem, for the application to colour. */
export const paintTemplate = (url: string, size: Size) =>
  paintOnce(`template ${bodyOf(url)}`, size, (x, y) =>
    isVehicle(bodyOf(url), x, y) ? [0, 0, 0, 1] : CLEAR,
  )

export function paintAvatar(
  {templateUrl: url, foregroundColor, backgroundColor}: Avatar,
  size: Size,
) {
  const foreground = readColour(foregroundColor)
  const background = readColour(backgroundColor)
  const body = bodyOf(url)
  // The emblem keeps clear of the edge, which a round picture cuts off.
  const shrink = (value: number) => (value - 0.5) / 0.76 + 0.5
  return paintOnce([body, foregroundColor, backgroundColor].join(' '), size, (x, y) =>
    isVehicle(body, shrink(x), shrink(y)) ? foreground : background,
  )
}

/** Stands in for a photo: the vehicle on a road at dusk. */
export const paintPhoto = (size: Size) =>
  paintOnce('photo', size, (x, y) => {
    if (isVehicle('suv', x, y - 0.08))
      return y < 0.52 && y > 0.38 ? [190, 214, 230, 1] : [168, 44, 40, 1]
    if (y > 0.7) return [74, 78, 86, 1]
    if (y > 0.55 - 0.06 * Math.sin(x * 9)) return [70, 104, 78, 1]
    return [245 - y * 120, 190 - y * 60, 150 + y * 90, 1]
  })

/** An uploaded photo keeps its own form; only a frame around it can make it round. */
export function frameInCircle(type: string, photo: Buffer, {width, height}: Size) {
  const content = `data:${type};base64,${photo.toString('base64')}`
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 1 1"><clipPath id="circle"><circle cx=".5" cy=".5" r=".5"/></clipPath><image href="${content}" width="1" height="1" preserveAspectRatio="xMidYMid slice" clip-path="url(#circle)"/></svg>`
}
