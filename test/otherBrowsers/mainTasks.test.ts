import {join} from 'node:path'

import {PEOPLE} from '../../simulator/seed/people'
import {type RunningService, startService} from '../../simulator/service/startService'
import {PATIENCE} from '../browser/waiting'
import {openFirefox} from './firefox'
import {createHand} from './hand'
import type {Tab} from './Tab'
import {openWebKit} from './webkit'

const {FIREFOX, WEBKIT} = process.env
const browsers = [
  {name: 'Firefox', path: FIREFOX, start: openFirefox},
  {name: "Safari's engine", path: WEBKIT, start: openWebKit},
]

const NOTHING_NEW = JSON.stringify({version: -1, fields: {seenFeatures: ['weather']}})

let service: RunningService
let tab: Tab

beforeAll(async () => {
  service = await startService({staticFolder: join(__dirname, '../../dist')})
}, PATIENCE)
afterEach(() => tab?.close())
afterAll(() => service.close())

for (const {name, path, start} of browsers) {
  // Not every machine has them.
  const testIfThere = path ? test : test.skip
  testIfThere(
    `${name}: sign in, see a car drive, open its trips, leave a form with Back, and reload`,
    async () => {
      const address = `http://localhost:${service.port}`
      tab = await start(path!)
      const {fillIn, press, see} = createHand(tab)

      // The announcement of new features would lie over the map.
      await tab.open(`${address}/sim`)
      await tab.read(`localStorage.setItem('whatsNew', ${JSON.stringify(NOTHING_NEW)})`)
      await tab.open(address)
      await press('Sign in')
      await fillIn('Email', PEOPLE.morgan.identity.email)
      await fillIn('Password', PEOPLE.morgan.password)
      await press('Sign In')
      await see('Driving')

      // The application comes after another page, and nobody has touched it yet.
      await tab.open(`${address}/sim`)
      await tab.open(address)
      await press('Trips')
      await see('Trip Timeline')
      await tab.goBack()
      await press('Care')

      await press('Create Care Event')
      await fillIn('Service', 'Coolant')
      await tab.goBack()
      await see('Brake inspection')

      await tab.reload()
      await see('Brake inspection')
      await tab.goBack()
      await see('Driving')
    },
    5 * PATIENCE,
  )
}
