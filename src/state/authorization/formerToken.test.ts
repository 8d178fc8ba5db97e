import {Logger} from '@/platform/logger/Logger'

import {migrate} from '../persistence/migrate'
import {authorizationMigrations} from './formerToken'

const restore = (stored: Parameters<typeof migrate>[0]) =>
  migrate(stored, -1, authorizationMigrations)

test.each([
  {left: JSON.stringify(JSON.stringify('head.claims.signature')), data: 'head.claims.signature'},
  {left: null, data: null},
  {left: '"null"', data: null},
  {left: 'head.claims.signature', data: null, isReported: true},
])('a first start finds $left', async ({left, data, isReported = false}) => {
  const report = jest.spyOn(Logger, 'error').mockImplementation(() => {})
  localStorage.clear()
  if (left) localStorage.setItem('quorvel/user.token', left)
  expect(await restore(null)).toEqual({data})
  expect(report).toHaveBeenCalledTimes(isReported ? 1 : 0)

  // Later starts do not read it again: a user who has signed out since stays signed out.
  expect(await restore({version: -1, fields: {data: null}})).toEqual({data: null})
  report.mockRestore()
})
