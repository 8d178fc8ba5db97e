import {sets} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {setPreference, type ThemePreference} from './actions'

interface ThemeState {
  preference: ThemePreference
}

const followSystem: ThemeState = {preference: {name: 'quorvel', colorScheme: null}}

export const themeReducer: SliceReducer<ThemeState> = createSlice({
  initialState: followSystem,
  cases: [sets(setPreference, 'preference')],
})

export const themeMigrations = {
  // The preference used to be the name of a theme.
  0: ({preference}: {preference?: unknown}): ThemeState => {
    switch (preference) {
      case 'quorvel-dark':
        return {preference: {name: 'quorvel', colorScheme: 'dark'}}
      case 'quorvel-light':
        return {preference: {name: 'quorvel', colorScheme: 'light'}}
      default:
        return followSystem
    }
  },
}
