import {isEqual} from 'es-toolkit'
import type {SagaIterator} from 'redux-saga'

import {appearance} from '@/platform/appearance/appearance'
import {isIOS} from '@/platform/device/operatingSystem'
import {
  selectThemeColorSchemePreference,
  selectThemeNamePreference,
  selectThemePreference,
} from '@/state/theme/selectors'
import {takeLatestValueChange} from '@/state/valueChanges'

import {setDefaultOptions} from './setDefaultOptions'

/** Applies the user's theme to what the system and the screen host draw. */
export function* themeSagas(): SagaIterator<void> {
  if (isIOS()) {
    yield takeLatestValueChange(selectThemeColorSchemePreference, appearance.override)
    yield takeLatestValueChange(selectThemeNamePreference, themeNamePreference =>
      setDefaultOptions({themeNamePreference}),
    )
  } else {
    yield takeLatestValueChange(selectThemePreference, isEqual, ({name, colorScheme}) =>
      setDefaultOptions({themeNamePreference: name, themeColorSchemePreference: colorScheme}),
    )
  }
}
