import type {Page} from 'playwright-core'

import {vehicleId} from '../../simulator/seed/vehicles'
import {STORM} from '../../simulator/seed/weather'
import {
  address,
  control,
  open,
  pressAsServiceRecovers,
  serviceBehind,
  useApplication,
} from './application'
import {holdBack} from './holdBack'
import {returnTo} from './returnTo'
import {eventually, restingPlace} from './waiting'

useApplication()

const TIMELINE = '/weather-alerts/aggregate-view/*'

const button = (page: Page, name: string | RegExp) => page.getByRole('button', {name, exact: true})
const vehiclesOnMap = (page: Page) => page.locator('canvas ~ div img')

async function openStorm() {
  const page = await open({href: `/weather-snapshot/${STORM}`, as: 'morgan'})
  const slider = page.getByRole('slider', {name: 'Time'})
  // From now on it receives changes of the alert.
  await eventually(() =>
    expect(serviceBehind().realtime.subscribers(`weather.${STORM}.updated`)).toBe(1),
  )
  return {page, slider}
}

/** Waits until the storm's name stands in the middle of the map, or does not. */
const waitForStorm = (page: Page, isInMiddle: boolean) =>
  eventually(async () => {
    const {x, width} = (await page.getByLabel('Severe Thunderstorm Warning').boundingBox())!
    expect(Math.abs(x + width / 2 - 195) < 40).toBe(isInMiddle)
  })

test('the storm is replayed by thumb and keys, and the camera follows it until the user moves the map', async () => {
  const {page, slider} = await openStorm()
  await page.getByText('Severe', {exact: true}).waitFor()
  await vehiclesOnMap(page).nth(1).waitFor()
  await waitForStorm(page, true)
  await page.setViewportSize({width: 844, height: 390})
  // The sheet leaves the map less room.
  await eventually(async () => {
    const details = await page.getByRole('region', {name: 'Details'}).boundingBox()
    for (const vehicle of await vehiclesOnMap(page).all()) {
      const {y, height} = (await vehicle.boundingBox())!
      expect(y + height / 2).toBeLessThan(details!.y)
    }
  })
  await page.setViewportSize({width: 390, height: 844})
  await waitForStorm(page, true)

  const {x, y, width, height} = await restingPlace(slider)
  await page.mouse.move(x + width - 10, y + height / 2)
  await page.mouse.down()
  await page.mouse.move(x - 20, y + height / 2, {steps: 8})
  await page.mouse.up()
  await page.getByText('Moderate', {exact: true}).waitFor()
  await vehiclesOnMap(page).first().waitFor({state: 'detached'})
  await waitForStorm(page, true)

  await page.mouse.move(195, 250)
  await page.mouse.down()
  await page.mouse.move(100, 250, {steps: 8})
  await page.mouse.up()
  await slider.press('Shift+ArrowRight')
  await page.getByText('Severe', {exact: true}).waitFor()
  await waitForStorm(page, false)
  await button(page, 'Follow the alert').click()
  await waitForStorm(page, true)
})

test('news of the storm can be fetched, once more if that fails, and come into view', async () => {
  const {page, slider} = await openStorm()
  await slider.press('Shift+ArrowLeft')
  await page.getByText('Moderate', {exact: true}).waitFor()

  // What has come while the user was away does not take him from the moment that he looks at.
  await control('weather', {id: STORM})
  await button(page, 'Refresh').and(page.locator(':not([aria-disabled=true])')).waitFor()
  await returnTo(page)
  const refresh = page.locator('[role=button][aria-disabled=true]', {hasText: 'Refresh'})
  await refresh.waitFor()
  await page.getByText('Moderate', {exact: true}).waitFor()

  await control('weather', {id: STORM})
  // After a failure that may pass, the application would try again by itself.
  await control('rule', {method: 'GET', path: TIMELINE, status: 400, times: 1})
  const failure = page.waitForResponse(answer => answer.status() === 400)
  await button(page, 'Refresh').click()
  await failure
  await button(page, 'Refresh').click()
  await page.getByText('Severe', {exact: true}).waitFor()
  await refresh.waitFor()
})

test('an alert that was issued just now has no past yet, and then a short one', async () => {
  const timeline = serviceBehind().data.weatherTimelines.get(STORM)!
  const [latest] = timeline.snapshots.splice(0).reverse()
  // Nothing new comes with what the screen may still ask for by itself.
  await control('rule', {method: 'GET', path: TIMELINE, body: timeline})
  const {page, slider} = await openStorm()
  await page.getByText('No Timeline Yet').waitFor()

  timeline.snapshots.push(latest!)
  timeline.expireDate = latest!.timestamp
  serviceBehind().realtime.toWeather(STORM)
  await pressAsServiceRecovers(button(page, 'Refresh'))
  await slider.press('ArrowLeft')
  await page.getByText('Severe', {exact: true}).waitFor()
})

test('an alert lacks its vehicles, or is gone, and the list says when it could not be loaded', async () => {
  const {data} = serviceBehind()
  const {vehicleDetails: _, ...timeline} = data.weatherTimelines.get(STORM)!
  await control('rule', {method: 'GET', path: TIMELINE, body: timeline})
  const {page} = await openStorm()
  await page.getByText('Severe', {exact: true}).waitFor()
  expect(await page.getByText('Affected Vehicles').count()).toBe(0)

  await control('rule', {method: 'GET', path: TIMELINE, status: 404})
  await page.reload()
  await page.getByText('Alert No Longer Available').waitFor()
  expect(await button(page, 'Try Again').count()).toBe(0)

  await control('rule', {path: '/weather-alerts/geo-json-search', status: 400})
  await page.goto(address('/'))
  await button(page, 'Map settings').click()
  await button(page, 'NWS Alerts, new').click()
  await button(page, 'Close').click()
  await button(page, 'Weather alerts').click()
  await page.getByText('The weather alerts could not be loaded.').waitFor()
  await pressAsServiceRecovers(button(page, 'Try Again'))
  await page.getByText('Severe Thunderstorm Warning').waitFor()
})

test('where alerts overlap the user chooses between them, the topmost first', async () => {
  const alerts = [...serviceBehind().data.weatherAlerts.values()]
  const [storm, flood] = alerts
  flood!.geometry = storm!.geometry
  // A card that went at once would have the next screen taken for a second press.
  const page = await open({as: 'morgan', motion: true})
  await button(page, 'Map settings').click()
  await button(page, 'NWS Alerts, new').click()
  await button(page, 'Close').click()
  await button(page, /^Weather alerts: /).waitFor()
  await button(page, 'NWS Alerts, new').waitFor({state: 'detached'})
  await page.mouse.click(60, 330)
  await page.getByText('Overlapping NWS Alerts').waitFor()
  const cards = button(page, /^(Flash|Severe)/)
  await eventually(async () => {
    const names = await cards.getByText(/Warning$/).allInnerTexts()
    expect(names).toEqual(['Flash Flood Warning', 'Severe Thunderstorm Warning'])
  })
  await cards.last().click()
  await page.getByRole('slider', {name: 'Time'}).waitFor()
})

test('the announcement shows no switch before it knows the settings of all vehicles', async () => {
  const page = await open({
    as: 'morgan',
    showsWhatsNew: true,
    href: `/${vehicleId('commuter')}/battery`,
  })
  // The page of the battery needs the settings of its own vehicle alone.
  await page.getByText('Notification Settings').waitFor()
  const letGo = await holdBack(page, /drive-alerts\?(?!.*vehicleId)/)
  await button(page, 'Close').click()
  await button(page, /^Receive NWS Alerts/).click()
  await page.getByLabel('Loading the settings').waitFor()
  expect(await page.getByRole('switch', {name: '2015 Ford F-150'}).count()).toBe(0)
  letGo()
  await page.getByRole('switch', {name: '2015 Ford F-150'}).waitFor()
})

test('the announcement switches what the service takes, and is closed for good', async () => {
  const page = await open({as: 'morgan', showsWhatsNew: true})
  const isOn = (name: string, state: boolean) =>
    page.getByRole('switch', {name, exact: true, checked: state}).waitFor()
  const dismissFailure = async () => {
    await page.getByText('Update Failed').waitFor()
    await button(page, 'OK').click()
  }
  await button(page, /^Receive NWS Alerts/).click()
  await isOn('Blue Comet', true)

  await control('rule', {method: 'PATCH', path: '/drive-alerts/*', status: 500, times: 1})
  await page.getByRole('switch', {name: 'Blue Comet'}).click()
  await dismissFailure()
  await isOn('Blue Comet', true)

  await control('rule', {method: 'PUT', path: '/drive-alerts/weather', status: 500, times: 1})
  await button(page, 'Enable All').click()
  await dismissFailure()
  await isOn('2015 Ford F-150', false)
  await button(page, 'Enable All').click()
  await isOn('2015 Ford F-150', true)

  await button(page, 'Back').click()
  await button(page, 'Close').click()
  await page.waitForFunction(() => localStorage.getItem('whatsNew')?.includes('weather'))
})
