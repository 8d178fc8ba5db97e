/*
 * Checks the options that reach the host state after the theme's colours are merged over the
 * defaults. Each case pairs a system and a preferred scheme with the themes expected under a light
 * and a dark appearance.
 */
import {isIOS} from '@/platform/device/operatingSystem'
import {themes} from '@/themes/themes'

import {hostState} from '../host/hostState'
import {setDefaultOptions} from './setDefaultOptions'

jest.mock('@/platform/device/operatingSystem', () => ({
  ...jest.requireActual('@/platform/device/operatingSystem'),
  isIOS: jest.fn(() => false),
}))

const {'quorvel-light': light, 'quorvel-dark': dark} = themes

// On Android a chosen scheme fills both slots, so 'dark' gives dark twice; null leaves each slot
// its own theme.
test.each([
  {system: 'Android', colorScheme: 'dark', expected: [dark, dark]},
  {system: 'Android', colorScheme: null, expected: [light, dark]},
  // The system reports what the user chose, and the host follows that.
  {system: 'iOS', colorScheme: 'dark', expected: [light, dark]},
] as const)('$system with $colorScheme preferred', ({system, colorScheme, expected}) => {
  // The defaults were loaded while the mock still answered false, so the iOS case expects portrait
  // too.
  jest.mocked(isIOS).mockReturnValue(system === 'iOS')
  setDefaultOptions({themeNamePreference: 'quorvel', themeColorSchemePreference: colorScheme})
  const [inLight, inDark] = expected
  expect(hostState().defaultOptions).toMatchObject({
    topBar: {
      background: {color: {light: inLight['header/modal'], dark: inDark['header/modal']}},
      title: {color: '#ffffff'},
    },
    layout: {
      backgroundColor: {light: inLight['background/screen'], dark: inDark['background/screen']},
      orientation: ['portrait'],
    },
  })
})
