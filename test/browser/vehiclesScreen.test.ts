import {vehicleId} from '../../simulator/seed/vehicles'
import {control, dropRules, journal, open, useApplication} from './application'
import {eventually, restingPlace} from './waiting'

useApplication()

const FAILURE = 'We are unable to fetch your vehicle.'

test('a user without vehicles is asked to add one, and a user with vehicles sees the map', async () => {
  const withoutVehicle = await open({as: 'noor'})
  await withoutVehicle.getByText('Enter your VIN').waitFor()

  const page = await open({as: 'sam'})
  await page.locator('canvas').waitFor()
  expect(await page.getByText('Enter your VIN').count()).toBe(0)
})

test('a vehicle that cannot be fetched is fetched again when the user comes back to the map', async () => {
  await control('rule', {method: 'POST', path: '/batch', status: 500})
  const page = await open({as: 'morgan'})
  await page.getByText(FAILURE).waitFor()
  await page.getByRole('button', {name: 'OK'}).click()
  expect(await page.locator('canvas').count()).toBe(0)
  await dropRules()

  await page.getByRole('button', {name: 'Search vehicles'}).click()
  await page.getByTestId('GarageScreen').waitFor()
  await page.goBack()
  await page.locator('canvas').waitFor()
})

test('messages about data that could not be loaded cover no control', async () => {
  await control('rule', {path: `/vehicles/${vehicleId('shared')}`, status: 400})
  const page = await open({as: 'morgan'})
  const button = (name: string) =>
    page.getByRole('button', {name, exact: true}).and(page.locator(':not([inert] *)'))
  await button('Search vehicles').click()
  await page.getByTestId('GarageScreen').getByText("Lena's Wagon").click()
  await page.getByText(FAILURE).waitFor()
  await button('OK').click()
  await button('Your vehicle could not be loaded. Try again').waitFor()
  const followed = ['Show my location', 'Show all vehicles', 'Follow the vehicle']
  for (const name of ['Map settings', ...followed]) await button(name).click({trial: true})

  await control('rule', {method: 'HEAD', path: '/ping', status: 500})
  const bar = await restingPlace(page.getByText('Your network is unstable.'))
  await button('Notifications').click()
  const {y, height} = await restingPlace(page.getByRole('toolbar').getByText('Settings'))
  expect(y + height).toBeLessThanOrEqual(bar.y)
})

test.each([
  ['the service was unwell', {status: 500}],
  [
    'the network answered with its own login page',
    {body: '<html>Welcome to the hotel</html>', headers: {'content-type': 'text/html'}},
  ],
])('the map comes by itself after a start at which %s', async (_, answer) => {
  await control('rule', {path: '/authentications/user-authorization', ...answer})
  await control('rule', {path: '/useraccounts', ...answer})
  const page = await open({as: 'morgan'})
  await page.getByText('Your vehicles could not be loaded.').waitFor()
  await dropRules()
  // The application notices this with its next ping.
  await page.locator('canvas').waitFor()
})

test.each([
  // Both the start and the map ask for it.
  ['its code', /map-library/, 2],
  ['its streets', /base-map/, 1],
])('a map that a bad network has left without %s gets it later', async (_, missing, attempts) => {
  const page = await open({as: 'morgan'})
  const context = page.context()
  await context.route(missing, route => route.abort())
  const failures: string[] = []
  context.on('requestfailed', request => {
    if (missing.test(request.url())) failures.push(request.url())
  })
  await page.reload()
  await eventually(() => expect(failures.length).toBeGreaterThanOrEqual(attempts))
  const isTile = (url: string) => /base-map\/\d/.test(url)
  const tile = context.waitForEvent('response', response => isTile(response.url()) && response.ok())
  await context.unroute(missing)
  await tile
})

test('the vehicle that is looked at comes with its neighbours, and it alone with an address', async () => {
  const page = await open({as: 'morgan'})
  await page.locator('canvas').waitFor()
  const batches = (await journal()).filter(({path}) => path === '/batch')
  const wishes = batches.map(({body}) =>
    (body as {query?: {reverseGeocodeAddress: boolean}}[]).map(
      ({query}) => query?.reverseGeocodeAddress,
    ),
  )
  expect(wishes).toContainEqual([true, false, false])
})

test('a session that has expired meanwhile ends at the sign-in, with one message', async () => {
  const page = await open({as: 'morgan'})
  await page.locator('canvas').waitFor()
  await control('session', {user: 'morgan@quorvel.example', expire: true})
  // Whatever the map still asks for may meet the end of the session before a press does.
  await page.reload()
  await page.getByText('session has expired').waitFor()
  await page.getByRole('button', {name: 'OK'}).click()
  await page.getByTestId('AuthenticationScreen').waitFor()
  expect(await page.getByText(FAILURE).count()).toBe(0)
})

test('a tablet that is turned and turned back still shows the head of the trip timeline', async () => {
  const page = await open({as: 'morgan', os: 'ios', size: 'tablet', href: '/?tablet=1'})
  await page.getByText('Trips', {exact: true}).first().click()
  const timeline = page.getByRole('region', {name: 'Trip Timeline'})
  const sheet = await timeline.elementHandle()
  const waitForHead = (isBelowTopBar: boolean) =>
    page.waitForFunction(
      given => (given.sheet!.getBoundingClientRect().top === 54) === given.isBelowTopBar,
      {sheet, isBelowTopBar},
    )
  await waitForHead(true)
  await page.setViewportSize({width: 768, height: 1024})
  await waitForHead(false)
  await page.setViewportSize({width: 1024, height: 768})
  await waitForHead(true)
})
