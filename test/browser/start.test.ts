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

test('an address opens a vehicle that the user has, and home for any other', async () => {
  const page = await open({as: 'morgan'})
  await page.waitForFunction(() =>
    performance.getEntriesByType('resource').some(({name}) => name.includes('/user-authorization')),
  )
  await page.reload()
  const [, second] = await page.evaluate(
    () => JSON.parse(localStorage.getItem('vehicles')!).fields.sortedVehicleIds,
  )
  await page.goto(address(`/${second}/battery`))
  await page.getByTestId('BatteryStatusScreen').waitFor()

  await page.goto(address('/somebody-elses/battery'))
  await page.getByText('The vehicle you had selected is no longer available.').waitFor()
  await page.getByRole('button', {name: 'OK'}).click()
  await page.getByTestId('VehiclesScreen').waitFor()
})

test('a screen that cannot be loaded has the application start again once the user knows', async () => {
  const page = await open({as: 'morgan'})
  await page.getByTestId('VehiclesScreen').waitFor()
  const code = '**/registerRemainingComponents*.js'
  await page.route(code, route => route.abort())
  await page.goto(address('/weather-snapshot/W3'))
  await page.getByText('Whoops!').waitFor()

  await page.unroute(code)
  await page.getByRole('button', {name: 'OK'}).click()
  await page.getByTestId('WeatherAlertTimelineScreen').waitFor()
})
