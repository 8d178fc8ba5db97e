import {vehicleId} from '../../simulator/seed/vehicles'
import {answerAlert} from './answerAlert'
import {address, open, useApplication, type Visit} from './application'

useApplication()

test.each<[Visit, string]>([
  [{href: '/', as: 'morgan'}, 'VehiclesScreen'],
  [{href: '/payment-failure', as: 'morgan'}, 'MyQuorvelAccountScreen'],
  [{href: '/weather-snapshot/W3', as: 'morgan'}, 'WeatherAlertTimelineScreen'],
  [{href: '/password-new?token=T'}, 'ResetPasswordScreen'],
  [{href: '/invitation?email=kim@quorvel.example'}, 'AuthenticationScreen'],
])('%j opens %s', async (visit, screen) => {
  const page = await open(visit)
  await page.getByTestId(screen).waitFor()
})

test.each([
  [
    '/invitation?email=kim@quorvel.example',
    'Log out to create another account?',
    'AuthenticationScreen',
  ],
  ['/password-new?token=T', 'Log out to set a new password?', 'ResetPasswordScreen'],
])('%s asks before it ends a session', async (href, question, screen) => {
  const page = await open({as: 'morgan', href})
  await answerAlert(page, question, 'Cancel')
  await page.getByRole('button', {name: 'Blue Comet'}).first().waitFor()

  await page.goto(address(href))
  await answerAlert(page, question, 'Log Out')
  await page.getByTestId(screen).waitFor()
})

test('an address opens a vehicle that the user has, and home for any other', async () => {
  const page = await open({as: 'morgan', href: `/${vehicleId('commuter')}/battery`})
  await page.getByTestId('BatteryStatusScreen').waitFor()

  await page.goto(address('/somebody-elses/battery'))
  await page.getByText('The vehicle you had selected is no longer available.').waitFor()
  await page.getByRole('button', {name: 'OK'}).click()
  await page.getByTestId('VehiclesScreen').waitFor()
})

test('stored vehicles that nobody can read do not keep the application from starting', async () => {
  const page = await open({as: 'morgan'})
  await page.addInitScript(() => {
    const vehicles = {version: -1, fields: {data: 7, sortedVehicleIds: 7}}
    localStorage.setItem('vehicles', JSON.stringify(vehicles))
  })
  await page.reload()
  await page.getByText('Blue Comet').first().waitFor()
})

test('a screen that cannot be loaded is there after another attempt, or another start', async () => {
  const page = await open({as: 'morgan'})
  await page.getByTestId('VehiclesScreen').waitFor()
  const code = '**/laterCode*.js'
  await page.route(code, route => route.abort())
  await page.goto(address('/weather-snapshot/W3'))
  await page.getByRole('button', {name: 'Cancel'}).click()
  await page.getByText('Whoops!').waitFor()
  await page.getByRole('button', {name: 'OK'}).click()

  await page.getByText('Quorvel could not be reached').waitFor()
  await page.unrouteAll({behavior: 'wait'})
  await page.getByRole('button', {name: 'Try Again'}).click()
  await page.getByTestId('WeatherAlertTimelineScreen').waitFor()
})

test('a live map that cannot be loaded is there after another attempt', async () => {
  const page = await open({as: 'morgan'})
  await page.getByTestId('VehiclesScreen').waitFor()
  await page.route('**/VehiclesView*.js', route => route.abort())
  await page.reload()
  await page.getByText('The map could not be loaded.').waitFor()
  await page.unrouteAll({behavior: 'wait'})
  await page.getByRole('button', {name: 'Try Again'}).click()
  await page.getByText('Blue Comet').first().waitFor()
})

const firstParts = [
  {
    name: 'the sign-in',
    as: undefined,
    part: 'input[type=email]',
    kilobytes: 350,
    later: '__shared',
  },
  {
    name: 'the live map',
    as: 'morgan',
    part: 'canvas ~ div [aria-label="Blue Comet"]',
    kilobytes: 700,
    later: 'laterCode',
  },
] as const

test.each(firstParts)(
  '$name stands before anything that can wait is there, with no more than $kilobytes kB of script',
  async ({as, kilobytes, later, part}) => {
    const page = await open({as})
    await page.route(`**/${later}*.js`, () => {})
    await page.reload({waitUntil: 'commit'})
    await page.locator(part).waitFor()
    const weight = await page.evaluate(() =>
      performance
        .getEntriesByType('resource')
        .filter(({name}) => name.endsWith('.js'))
        .reduce((sum, file) => sum + (file as PerformanceResourceTiming).encodedBodySize, 0),
    )
    expect(weight).toBeGreaterThan(700 * kilobytes)
    expect(weight).toBeLessThan(1000 * kilobytes)
  },
)
