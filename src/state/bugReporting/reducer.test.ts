import {migrate} from '../persistence/migrate'
import {bugReportingMigrations} from './reducer'

test('shaking is switched off once, and a choice made afterwards stays', async () => {
  const fields = {shakeToInvoke: true, another: 1}
  const start = (version: number) => migrate({version, fields}, 0, bugReportingMigrations)
  expect(await start(-1)).toEqual({shakeToInvoke: false, another: 1})
  expect(await start(0)).toEqual(fields)
})
