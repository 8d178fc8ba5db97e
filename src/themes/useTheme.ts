import {createContext, useContext} from 'react'

import {type Theme, type ThemeName, themes} from './themes'

/** Draws a part of the screen in a theme of its own, whatever the user's choice. */
export const ThemeNameContext = createContext<ThemeName>('quorvel-light')

/** The tokens of the theme that the component is drawn in. */
export const useTheme = (): Theme => themes[useContext(ThemeNameContext)]
