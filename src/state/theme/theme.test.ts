import {appearance} from '@/platform/appearance/appearance'
import type {ColorScheme} from '@/platform/appearance/appearance.types'
import * as operatingSystem from '@/platform/device/operatingSystem'
import {Logger} from '@/platform/logger/Logger'

import {type RootState, rootReducer} from '../rootReducer'
import {themeMigrations} from './reducer'
import {selectTheme} from './selectors'

const withSchemes = (preferred: ColorScheme | null, system: ColorScheme | null): RootState => ({
  ...rootReducer(undefined, {type: 'start'}),
  theme: {preference: {name: 'quorvel', colorScheme: preferred}},
  colorScheme: {data: system},
})

afterEach(() => jest.restoreAllMocks())

test.each([
  // On iOS the system adopts the preferred scheme, and reports it as its own.
  {isIOS: true, preferred: 'dark', system: 'light', theme: 'quorvel-light'},
  {isIOS: true, preferred: null, system: 'dark', theme: 'quorvel-dark'},
  {isIOS: false, preferred: 'dark', system: 'light', theme: 'quorvel-dark'},
  {isIOS: false, preferred: null, system: 'dark', theme: 'quorvel-dark'},
  {isIOS: false, preferred: null, system: null, theme: 'quorvel-light'},
] as const)('$preferred preferred, $system reported, iOS $isIOS: $theme', row => {
  jest.spyOn(operatingSystem, 'isIOS').mockReturnValue(row.isIOS)
  jest.spyOn(appearance, 'current').mockReturnValue(row.system)
  const report = jest.spyOn(Logger, 'error').mockImplementation(() => {})
  expect(selectTheme(withSchemes(row.preferred, row.system))).toBe(row.theme)
  expect(report).toHaveBeenCalledTimes(row.system ? 0 : 1)
})

test.each([
  ['quorvel-dark', 'dark'],
  ['quorvel-light', 'light'],
  ['another', null],
])('the old preference %s becomes %s', (preference, colorScheme) => {
  expect(themeMigrations[0]({preference})).toEqual({preference: {name: 'quorvel', colorScheme}})
})
