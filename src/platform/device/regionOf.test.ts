import {regionOf} from './regionOf'

test.each([
  ['en-IN', 'IN'],
  ['en_IN', 'IN'],
  ['en_US@calendar=buddhist', 'US'],
  ['zh-Hant-TW', 'TW'],
  ['zh_CN_#Hans', 'CN'],
  ['de', undefined],
  [undefined, undefined],
])('%s is of %s', (locale, region) => {
  expect(regionOf(locale)).toBe(region)
})
