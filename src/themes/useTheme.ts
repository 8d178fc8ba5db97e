import {createContext, useContext} from 'react'

import {appearance} from '@/platform/appearance/appearance'
import {Logger} from '@/platform/logger/Logger'

import {type Theme, type ThemeName, themes} from './themes'

/** The theme in which a part of the screen is drawn. Every screen is given the user's choice. */
export const ThemeNameContext = createContext<ThemeName>('quorvel-light')

/** The tokens of the theme that the component is drawn in. */
export function useTheme(): Theme {
  const name = useContext(ThemeNameContext)
  return name in themes ? themes[name] : replaceUnknown(name)
}

/** A name that another version of the application has stored must not leave the user without colours. */
function replaceUnknown(mapping: string) {
  Logger.error(
    new Error(
      `useTheme: ${JSON.stringify({getColorScheme: appearance.current(), mapping, themes})}`,
    ),
  )
  return themes['quorvel-light']
}
