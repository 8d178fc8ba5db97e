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

/** Puts the user's choice of a theme into effect where the application does not draw by itself. */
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
