import {createContext, useContext} from 'react'

import {appearance} from '@/platform/appearance/appearance'
import {Logger} from '@/platform/logger/Logger'

import {type Theme, type ThemeName, themes} from './themes'

/** The theme of a part of the screen. Every screen gets the user's choice. */
export const ThemeNameContext = createContext<ThemeName>('quorvel-light')

/** The tokens of the current theme. */
export function useTheme(): Theme {
  const name = useContext(ThemeNameContext)
  return name in themes ? themes[name] : replaceUnknown(name)
}

/** An unknown name, stored by another version of the application, must not leave the user without colours. */
function replaceUnknown(mapping: string) {
  Logger.error(
    new Error(
      `useTheme: ${JSON.stringify({getColorScheme: appearance.current(), mapping, themes})}`,
    ),
  )
  return themes['quorvel-light']
}
