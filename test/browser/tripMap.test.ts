import {maxBy} from 'es-toolkit'
import type {Page} from 'playwright-core'

import {vehicleId} from '../../simulator/seed/vehicles'
import type {Trip, TripSummary} from '../../simulator/types'
import type {MapPoint} from '../../src/components/Map/map.types'
import type {Coordinate} from '../../src/state/vehicles/vehicle'
import {control, open, report, useApplication} from './application'
import {eventually, restingPlace} from './waiting'

useApplication()

/** Half of the screen is the sheet's. */
const FREE_HEIGHT = 422

async function openTrips(page: Page) {
  await page.getByRole('button', {name: 'Trips', exact: true}).first().click()
  await page.getByRole('button', {name: /Started/, pressed: true}).waitFor()
}

/** The next finished trip that comes with its route in colours. */
const waitForSummary = (page: Page, colouring: 'bands' | 'speedLimits') =>
  new Promise<TripSummary>(resolve => {
    page.on('response', async answer => {
      if (!answer.url().includes('/batch')) return
      // An aborted call has no answer.
      const [trip]: [{data?: Trip}?] = await answer.json().catch(() => [])
      const {inProgress, summary} = trip?.data ?? {}
      if (!inProgress && summary?.[colouring]) resolve(summary)
    })
  })

async function middleOf(page: Page, name: string): Promise<MapPoint> {
  const {x, y, width, height} = await restingPlace(page.getByRole('button', {name, exact: true}))
  return {x: x + width / 2, y: y + height / 2}
}

/** Answers with the way to find places on the screen, by the markers at both ends of the trip. In a town the map is
 * flat. */
async function readMap(page: Page, {startCoordinate, endCoordinate}: TripSummary) {
  const [start, end] = [await middleOf(page, 'Trip Start'), await middleOf(page, 'Trip End')]
  const toFlat = ({latitude, longitude}: Coordinate): MapPoint => ({
    x: longitude * Math.cos((startCoordinate.latitude * Math.PI) / 180),
    y: -latitude,
  })
  const [from, to] = [toFlat(startCoordinate), toFlat(endCoordinate!)]
  const scale =
    Math.hypot(end.x - start.x, end.y - start.y) / Math.hypot(to.x - from.x, to.y - from.y)
  return (place: Coordinate): MapPoint => {
    const {x, y} = toFlat(place)
    return {x: start.x + (x - from.x) * scale, y: start.y + (y - from.y) * scale}
  }
}

/** The colours of the screen at some places, each as red, green and blue. */
async function readColors(page: Page, places: MapPoint[]): Promise<number[][]> {
  const picture = (await page.screenshot()).toString('base64')
  // Runs in the page as it is written here, without the compiler's helpers.
  return page.evaluate(`
    new Promise(resolve => {
      const image = new Image()
      image.onload = () => {
        const drawing = document.createElement('canvas').getContext('2d')
        Object.assign(drawing.canvas, {width: image.width, height: image.height})
        drawing.drawImage(image, 0, 0)
        const read = ({x, y}) => Array.from(drawing.getImageData(x, y, 1, 1).data.slice(0, 3))
        resolve(${JSON.stringify(places)}.map(read))
      }
      image.src = 'data:image/png;base64,${picture}'
    })`)
}

/** Whether a place has the colour, or is darker by the shadow of the top bar. */
function isShadeOf(drawn: number[], color: string) {
  const parts = [1, 3, 5].map(start => Number.parseInt(color.slice(start, start + 2), 16))
  const brightest = Math.max(...parts)
  // Black has no shades.
  const light = brightest === 0 ? 1 : Math.max(...drawn) / brightest
  return light > 0.4 && parts.every((part, index) => Math.abs(part * light - drawn[index]!) < 8)
}

/** Waits until a route can be seen in its colours, and answers with its places on the screen. Up to two thirds of it
 * may lie below markers and other stretches. */
async function waitForRoute(page: Page, summary: TripSummary, colouring: 'bands' | 'speedLimits') {
  const points = summary[colouring]!.flatMap(({color, paths}) =>
    paths.flat().map(point => ({...point, color})),
  )
  return eventually(async () => {
    const places = points.map(await readMap(page, summary))
    const colors = await readColors(page, places)
    const shown = points.filter(({color}, index) => isShadeOf(colors[index]!, color))
    expect(shown.length).toBeGreaterThan(points.length / 3)
    return places
  })
}

/** The place of a route that is farthest from all that can be pressed beside it. */
async function findClearPlace(page: Page, places: MapPoint[]): Promise<MapPoint> {
  const buttons = await page
    .getByRole('button')
    .evaluateAll(all => all.map(button => button.getBoundingClientRect().toJSON() as DOMRect))
  const room = ({x, y}: MapPoint) =>
    Math.min(
      ...buttons.map(({bottom, left, right, top}) =>
        Math.hypot(Math.max(left - x, 0, x - right), Math.max(top - y, 0, y - bottom)),
      ),
    )
  return maxBy(places, room)!
}

test('a finished trip is drawn in sight, tells of its points and of its colours', async () => {
  const page = await open({as: 'morgan', paintsMaps: true})
  await openTrips(page)
  await page
    .getByRole('button', {name: /\d miles/, expanded: false})
    .first()
    .click()
  const summarised = waitForSummary(page, 'bands')
  await page
    .getByRole('button', {name: /^[\d.]+ mi.*M to /})
    .first()
    .click()
  const summary = await summarised
  const places = await waitForRoute(page, summary, 'bands')
  for (const {x, y} of places) {
    expect(x).toBeGreaterThan(0)
    expect(x).toBeLessThan(390)
    expect(y).toBeGreaterThan(56)
    expect(y).toBeLessThan(FREE_HEIGHT)
  }

  const {x, y} = await findClearPlace(page, places)
  await page.mouse.click(x, y + 15)
  const callout = page.getByText(/^Vehicle Speed: \d+ MPH$/)
  await callout.waitFor()
  await page.mouse.click(100, FREE_HEIGHT - 40)
  await callout.waitFor({state: 'detached'})

  await page.getByRole('button', {name: 'Show the whole trip', pressed: false}).click()
  const legend = page.getByRole('button', {name: 'Speed legend'})
  await legend.click()
  const recoloured = waitForSummary(page, 'speedLimits')
  await page.getByRole('button', {name: 'Limit'}).click()
  await page.getByText('Under limit').waitFor()
  await legend.click()
  await waitForRoute(page, await recoloured, 'speedLimits')
})

/** Whether the line behind the vehicle becomes longer frame by frame, and not with a report only. */
const lineGrows = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<boolean>(resolve => {
        const measure = () => {
          const lines = document.querySelectorAll<SVGPolylineElement>('canvas ~ div polyline')
          return lines[lines.length - 1]?.getTotalLength() ?? 0
        }
        const end = performance.now() + 10_000
        let length = measure()
        let growingFrames = 0
        const look = () => {
          const next = measure()
          if (next > length) growingFrames += 1
          length = next
          if (growingFrames > 3) resolve(true)
          else if (performance.now() > end) resolve(false)
          else requestAnimationFrame(look)
        }
        look()
      }),
  )

test('a line grows behind the vehicle, and its colours are those of speeds until the trip ends', async () => {
  const page = await open({as: 'morgan', motion: true, paintsMaps: true})
  await openTrips(page)
  const id = vehicleId('commuter')
  await control('drive', {vehicleId: id, action: 'pause'})
  await report(id, 0, 41.86)
  let reports = 0
  await eventually(async () => {
    // Two within one frame would be one jump: it drives on until they are not.
    reports += 1
    await report(id, 5 * reports, 41.86 + 0.0015 * reports)
    expect(await lineGrows(page)).toBe(true)
  })

  await page.getByRole('button', {name: 'Speed legend'}).click()
  await page.getByRole('button', {name: 'Limit'}).click()
  await page.getByText('Processed at end of trip').waitFor()
})

const TOP_BAR_HEIGHT = {android: 56, ios: 44}

test.each(['android', 'ios'] as const)(
  'all vehicles come into sight while the cards make room for them on %s',
  async os => {
    const page = await open({as: 'morgan', os, motion: true})
    const far = page.locator('canvas ~ div [aria-label="2015 Ford F-150"]')
    const button = page.getByRole('button', {name: 'Show all vehicles'})
    await button.click()
    await page.getByRole('button', {name: 'Show all vehicles', pressed: true}).waitFor()
    await eventually(async () => {
      const {x, y} = (await far.boundingBox())!
      expect(x > 0 && x < 390 && y > TOP_BAR_HEIGHT[os] && y < 844 - 170).toBe(true)
    })
  },
)
