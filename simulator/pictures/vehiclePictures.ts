import type {VehicleDocument} from '../types'
import {type Colour, type Painter, paintPng} from './png'

type Point = readonly [x: number, y: number]
type Avatar = NonNullable<VehicleDocument['avatar']>

/** Side views, drawn in a square: the outline, then the windows. The wheels are the same for all. */
const BODIES = {
  sedan: [
    '.03,.6 .04,.52 .08,.485 .24,.455 .3,.41 .37,.36 .43,.34 .6,.34 .67,.355 .79,.44 .92,.465 .96,.5 .97,.6',
    '.3,.45 .37,.39 .42,.375 .48,.375 .48,.45',
    '.515,.375 .6,.375 .65,.39 .73,.45 .515,.45',
  ],
  suv: [
    '.03,.6 .04,.48 .08,.445 .23,.42 .32,.31 .37,.285 .86,.285 .9,.31 .95,.44 .96,.6',
    '.3,.415 .36,.34 .39,.325 .5,.325 .5,.415',
    '.535,.325 .68,.325 .68,.415 .535,.415',
    '.715,.325 .84,.325 .88,.415 .715,.415',
  ],
  truck: [
    '.03,.6 .04,.475 .08,.445 .22,.425 .3,.315 .35,.29 .52,.29 .55,.315 .57,.43 .95,.43 .965,.46 .965,.6',
    '.285,.42 .35,.34 .38,.33 .5,.33 .52,.42',
  ],
} satisfies Record<string, string[]>
export type Body = keyof typeof BODIES
const WHEELS: Point[] = [
  [0.23, 0.6],
  [0.76, 0.6],
]
const readOutline = (text: string): Point[] =>
  text.split(' ').map(corner => {
    const [x = 0, y = 0] = corner.split(',').map(Number)
    return [x, y]
  })
const SHAPES = new Map(
  Object.entries(BODIES).map(([body, outlines]) => {
    const [outline = [], ...windows] = outlines.map(readOutline)
    return [body, {outline, windows}]
  }),
)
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

const toNearestWheel = (x: number, y: number) =>
  Math.min(...WHEELS.map(([wheelX, wheelY]) => Math.hypot(x - wheelX, y - wheelY)))

function isVehicle(body: Body, x: number, y: number) {
  const toWheel = toNearestWheel(x, y)
  if (toWheel < 0.1) return toWheel < 0.075 && toWheel > 0.03
  const shape = SHAPES.get(body)
  return (
    shape !== undefined &&
    isInside(shape.outline, x, y) &&
    !shape.windows.some(window => isInside(window, x, y))
  )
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

/** Painted once per look: many vehicles look alike, and the map requests all pictures at once. */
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

/** An emblem keeps clear of the edge, which a round picture cuts off. */
const isEmblem = (body: Body, x: number, y: number) => {
  const enlarge = (value: number) => (value - 0.5) / 0.76 + 0.5
  return isVehicle(body, enlarge(x), enlarge(y))
}

/** The bare emblem, for the application to colour. */
export const paintTemplate = (url: string, size: Size) =>
  paintOnce(`template ${bodyOf(url)}`, size, (x, y) =>
    isEmblem(bodyOf(url), x, y) ? [0, 0, 0, 1] : CLEAR,
  )

export function paintAvatar(
  {templateUrl: url, foregroundColor, backgroundColor}: Avatar,
  size: Size,
) {
  const foreground = readColour(foregroundColor)
  const background = readColour(backgroundColor)
  const body = bodyOf(url)
  return paintOnce([body, foregroundColor, backgroundColor].join(' '), size, (x, y) =>
    isEmblem(body, x, y) ? foreground : background,
  )
}

/** Stands in for a photo: the vehicle on a road at dusk. */
export const paintPhoto = (size: Size) =>
  paintOnce('photo', size, (x, y) => {
    if (toNearestWheel(x, y - 0.08) < 0.09) return [36, 38, 42, 1]
    if (isVehicle('suv', x, y - 0.08)) return [168, 44, 40, 1]
    if (y > 0.7) return [74, 78, 86, 1]
    if (y > 0.55 - 0.06 * Math.sin(x * 9)) return [70, 104, 78, 1]
    return [245 - y * 120, 190 - y * 60, 150 + y * 90, 1]
  })

/** An uploaded photo keeps its own form; only a frame around it can make it round. */
export function frameInCircle(type: string, photo: Buffer, {width, height}: Size) {
  const content = `data:${type};base64,${photo.toString('base64')}`
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 1 1"><clipPath id="circle"><circle cx=".5" cy=".5" r=".5"/></clipPath><image href="${content}" width="1" height="1" preserveAspectRatio="xMidYMid slice" clip-path="url(#circle)"/></svg>`
}
