/*
 * Tries out the map by itself, on the gallery page that shows it, with mouse, keyboard and touch.
 * The page writes what the map reports into a status element, which news reads, and it has buttons
 * that let go of the followed vehicle or show a trip. The map follows a vehicle at first, so tests
 * that compare places of a marker press Release before they measure. The last tests change the
 * browser or its answers instead: other map makers, no WebGL, and a drawing context that is lost
 * and restored.
 */
import type {Page} from 'playwright-core'

import {address, open, useApplication} from './application'
import {useFinger} from './hands'
import {eventually, restingPlace} from './waiting'

useApplication()

async function openMap(motion = false): Promise<Page> {
  const page = await open({href: '/?gallery=Map', motion, paintsMaps: true})
  // The marker shows that the map is ready, so callers can act at once.
  await page.getByRole('button', {name: 'Trip start', exact: true}).waitFor()
  return page
}

/** Resolves with the map's report once there is one of that kind. */
const news = (page: Page, kind: 'Map' | 'Zoom') =>
  page.getByRole('status').filter({hasText: kind}).textContent()

test('zoom levels equal those of the phones, and the camera looks at the middle of the uncovered part', async () => {
  const page = await openMap()
  // The vehicle at -87.644 is followed at zoom 16; 60 points are kept free above and 120 below.
  const degreesPerPoint = 360 / (256 * 2 ** 16)
  // Beyond the circles that the other vehicles drive.
  await page.mouse.click(325, 392)
  // The press lies 130 points to the right of the middle, 325 − 195. At about 0.0000215 degrees
  // per point that is 0.00279 degrees, so the longitude should be near −87.64121. Its height is
  // the middle of the free part: from 60 to 844 − 120 = 724, which gives 392, so the latitude is
  // the vehicle's own. Four decimals allow for an error of about two points.
  const [, latitude, longitude] = (await news(page, 'Map'))?.split(' ') ?? []
  expect(Number(longitude)).toBeCloseTo(-87.644 + 130 * degreesPerPoint, 4)
  expect(Number(latitude)).toBeCloseTo(41.88, 4)
})

test('a press reaches the things on the map, and the map itself only beside them', async () => {
  const page = await openMap()
  await page.getByRole('button', {name: 'Release'}).click()
  const callout = page.getByText('Trip Start')
  const marker = page.getByRole('button', {name: 'Trip start', exact: true})
  await page.getByRole('button', {name: 'Trip', exact: true}).click()
  await marker.click()
  await callout.waitFor()
  // The latest report is still about the zoom: the press on the marker has not been passed on to
  // the map as well.
  await news(page, 'Zoom')

  await page.mouse.click(40, 700)
  await callout.waitFor({state: 'detached'})
  await news(page, 'Map')

  // The end of a drag is no press.
  const {x, y} = await restingPlace(marker)
  // The drag begins 9 pixels inside the marker's corner and covers 51 each way. More than 40 is
  // expected, which leaves some room for the distance at which a drag is recognised.
  await drag(page, {x: x + 9, y: y + 9}, {x: x + 60, y: y + 60})
  expect((await restingPlace(marker)).x).toBeGreaterThan(x + 40)
  expect(await callout.count()).toBe(0)

  await marker.press('Enter')
  await callout.waitFor()
  await marker.press('Escape')
  await callout.waitFor({state: 'detached'})
})

test('right after a press on a marker, one finger moves the map, and two zoom it', async () => {
  const page = await openMap()
  await page.getByRole('button', {name: 'Release'}).click()
  await page.getByRole('button', {name: 'Trip', exact: true}).click()
  const marker = page.getByRole('button', {name: 'Trip start', exact: true})
  const {height, width, x, y} = await restingPlace(marker)
  // Points on a diagonal through the marker's centre: from(20) lies 20 to the right of it and 20
  // below.
  const from = (points: number) => ({x: x + width / 2 + points, y: y + height / 2 + points})
  const {tap, touch} = await useFinger(page)
  await tap(from(0))
  await touch('touchStart', from(0), 100)
  await touch('touchMove', from(20), 120)
  await touch('touchMove', from(60), 140)
  // The finger has gone from 0 to 60, and the marker has to keep up with it to within half a
  // pixel.
  await eventually(async () => expect((await restingPlace(marker)).y).toBeCloseTo(y + 60, 0))
  await touch('touchEnd', [], 160)

  // The second word of the report is the level, so "Zoom 14.5" gives 14.5.
  const zoom = async () => Number((await news(page, 'Zoom'))?.split(' ')[1])
  const before = await zoom()
  await tap(from(60), 1000)
  await touch('touchStart', from(60), 1100)
  await touch('touchStart', [from(60), from(100)], 1120)
  await touch('touchMove', [from(60), from(120)], 1140)
  await touch('touchMove', [from(60), from(140)], 1160)
  // The fingers move from 40 to 80 apart on each axis. Twice the distance is twice the scale,
  // which is one zoom level more.
  await eventually(async () => expect(await zoom()).toBeCloseTo(before + 1, 0))
  await touch('touchEnd', [], 1180)
})

test.each([
  ['drag', (page: Page) => drag(page, {x: 195, y: 600}, {x: 100, y: 500})],
  ['wheel', (page: Page) => page.mouse.wheel(0, -300)],
  ['double click', (page: Page) => page.mouse.dblclick(195, 600)],
  ['keys', (page: Page) => page.locator('canvas').press('ArrowLeft')],
])('the user can take a map that follows a vehicle away with the %s', async (_way, move) => {
  const page = await openMap(true)
  // The page offers Release while the map follows, and Follow once it no longer does, so the two
  // names tell the state.
  await page.getByRole('button', {name: 'Release'}).waitFor()
  // The wheel acts where the pointer is, so the pointer has to be over the map first.
  await page.mouse.move(195, 600)
  await move(page)
  await page.getByRole('button', {name: 'Follow'}).waitFor()
})

test('a deployment’s own tiles are drawn, and their makers named', async () => {
  const page = await open({paintsMaps: true})
  await page.route('**/base-map', async route => {
    // The real description is fetched and only the attribution is replaced, so the map still loads
    // as usual.
    const description = await (await route.fetch()).json()
    const attribution = '© <a href="https://streets.example">Street People</a>'
    await route.fulfill({json: {...description, attribution}})
  })
  await page.goto(address('/?gallery=Map'))
  await page.getByText('© Street People').waitFor()
})

test('a browser that cannot draw maps says so, and the rest goes on', async () => {
  const page = await open()
  // Such a script runs before those of the next page that is loaded, so the map is opened only
  // afterwards.
  await page.addInitScript(() => {
    HTMLCanvasElement.prototype.getContext = () => null
  })
  await page.goto(address('/?gallery=Map'))
  await page.getByText('No map: this browser has no WebGL 2').first().waitFor()
})

test('the drawings of the map come back after its canvas has lost its memory', async () => {
  const page = await openMap()
  const presses = async () =>
    Number((await page.getByText(/^Area pressed/).textContent())?.replace(/\D/g, ''))
  // Presses until the counter changes. The second call, after the loss, therefore ends only when
  // the area has been drawn again and reacts.
  const pressArea = async () => {
    const before = await presses()
    // It can be pressed once it has been drawn.
    while ((await presses()) === before) {
      await page.mouse.click(260, 250)
      await page.waitForTimeout(200)
    }
  }
  await pressArea()
  await page.evaluate(() => {
    const canvas = document.querySelector<HTMLCanvasElement>('canvas.maplibregl-canvas')!
    const memory = canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!
    // A context can be restored only after the event of its loss has been handled, hence the
    // timer. Both listeners are in place before the loss is set off.
    canvas.addEventListener('webglcontextlost', () => setTimeout(() => memory.restoreContext()))
    const restored = new Promise(done => canvas.addEventListener('webglcontextrestored', done))
    memory.loseContext()
    // Replaces the event with nothing, as the result of evaluate is sent back to the test.
    return restored.then(() => {})
  })
  await pressArea()
})

/**
 * The steps in between let the map see a movement under way, and the button is let go right at the
 * end of it.
 */
async function drag(page: Page, from: {x: number; y: number}, to: {x: number; y: number}) {
  await page.mouse.move(from.x, from.y)
  await page.mouse.down()
  await page.mouse.move(to.x, to.y, {steps: 8})
  await page.mouse.up()
}
