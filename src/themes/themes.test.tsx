import {renderHook} from '@testing-library/react'

import {Logger} from '@/platform/logger/Logger'

import {type ThemeName, themes} from './themes'
import {ThemeNameContext, useTheme} from './useTheme'

test('both themes have the same tokens, with colours that take two alpha digits', () => {
  const {'quorvel-light': light, 'quorvel-dark': dark} = themes
  expect(Object.keys(dark)).toEqual(Object.keys(light))
  for (const theme of [light, dark]) {
    const colors = Object.values(theme).filter(
      value => typeof value === 'string' && value.startsWith('#'),
    )
    expect(colors.length).toBeGreaterThan(80)
    expect(colors.filter(color => !/^#[\da-f]{6}$/i.test(String(color)))).toEqual([])
  }
})

test('a theme that does not exist is reported, and drawn in the light one', () => {
  const report = jest.spyOn(Logger, 'error').mockImplementation(() => {})
  const {result} = renderHook(useTheme, {
    wrapper: ({children}) => (
      <ThemeNameContext value={'quorvel-sepia' as ThemeName}>{children}</ThemeNameContext>
    ),
  })
  expect(result.current).toBe(themes['quorvel-light'])
  expect(String(report.mock.calls[0]?.[0])).toMatch(/useTheme: .*"mapping":"quorvel-sepia"/)
})
