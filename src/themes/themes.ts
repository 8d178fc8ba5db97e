import {mapValues} from 'es-toolkit'

import {darkMap, lightMap, type MapStyleRule} from './mapStyles'
import {type PaletteColor, palette} from './palette'

type Color = PaletteColor | `#${string}`

/** The light and dark value of each token: a palette colour, or a hex colour with six digits. Other forms are
 * not allowed, because callers append two digits for the opacity. */
const colors = {
  'background/screen': ['neutral/light-900', 'neutral/dark-700'],
  'background/modal': ['neutral/light-900', 'neutral/dark-700'],
  'border/primary': ['neutral/light-700', 'neutral/dark-600'],
  'border/secondary': ['primary/default', 'primary/default'],
  'button/card-map': ['primary/light-900', 'neutral/dark-900'],
  'button/card-map-underlay-color': ['neutral/light-400', 'neutral/dark-600'],
  'button/disabled': ['neutral/light-100', 'neutral/light-100'],
  'button/map': ['primary/default', 'primary/default'],
  'button/primary': ['primary/default', 'primary/default'],
  'button/secondary': ['primary/default', 'neutral/white'],
  'button/primary-text': ['neutral/white', 'neutral/white'],
  'button/secondary-text': ['primary/default', 'neutral/white'],
  'button/stats': ['neutral/light-900', 'neutral/dark-800'],
  'button/vehicle-screen/menu': ['primary/light-900', 'primary/light-900'],
  'control/handle-line': ['neutral/light-700', 'neutral/dark-500'],
  'header/impact': ['generic/orange', 'generic/orange'],
  'header/modal': ['primary/default', 'neutral/dark-800'],
  'header/payment-failure': ['generic/blue', 'generic/blue'],
  'header/search': ['neutral/white', 'neutral/dark-800'],
  'header/text-title': ['neutral/white', 'neutral/white'],
  'generic/amber': ['generic/amber', 'generic/amber'],
  'generic/black': ['neutral/black', 'neutral/black'],
  'generic/blue': ['generic/blue', 'generic/blue'],
  'generic/green': ['generic/green', 'generic/green'],
  'generic/green-lighter': ['generic/green-lighter', 'generic/green-lighter'],
  'generic/grey': ['neutral/default', 'neutral/default'],
  'generic/light-dark': ['neutral/white', 'neutral/dark-800'],
  'generic/orange': ['generic/orange', 'generic/orange'],
  'generic/red': ['generic/red', 'generic/red'],
  'generic/white': ['neutral/white', 'neutral/white'],
  'marker/border': ['neutral/light-700', 'neutral/dark-700'],
  'marker/primary': ['primary/dark-300', 'primary/dark-300'],
  'marker/impact': ['generic/orange', 'generic/orange'],
  'marker/impact-proximity': ['generic/amber', 'generic/amber'],
  'selectable/default/selected': ['primary/default', 'primary/default'],
  'selectable/default/unselected': ['neutral/white', 'neutral/dark-800'],
  'selectable/radio/border': ['neutral/light-700', 'neutral/dark-600'],
  'selectable/radio/unselected': ['neutral/white', 'neutral/dark-800'],
  'selectable/segmented-control/disabled': ['neutral/light-900', 'neutral/dark-800'],
  'selectable/segmented-control/disabled-text': ['neutral/light-500', 'neutral/dark-500'],
  'selectable/segmented-control/unselected': ['neutral/white', 'neutral/dark-800'],
  'selectable/toggle/active': ['generic/green', 'generic/green'],
  'selectable/toggle/handle': ['neutral/white', 'neutral/white'],
  'selectable/toggle/inactive': ['neutral/default', 'neutral/dark-800'],
  'skeleton/start': ['neutral/light-900', 'neutral/dark-600'],
  'skeleton/stop': ['neutral/light-500', 'neutral/dark-800'],
  'surface/activation/bottom': ['neutral/white', 'neutral/dark-700'],
  'surface/activation/bottom-success': ['neutral/white', 'neutral/dark-700'],
  'surface/activation/top': ['primary/light-900', 'neutral/dark-700'],
  'surface/activation/top-success': ['generic/green', 'generic/green'],
  'surface/bottom-sheet': ['neutral/white', 'neutral/dark-800'],
  'surface/bottom-sheet-separator': ['neutral/light-900', 'neutral/dark-900'],
  'surface/barcode': ['neutral/dark-700', 'neutral/dark-700'],
  'surface/callout': ['neutral/white', 'neutral/dark-900'],
  'surface/card': ['neutral/white', 'neutral/dark-800'],
  'surface/card-map': ['neutral/white', 'neutral/dark-800'],
  'surface/cell': ['neutral/white', 'neutral/dark-800'],
  'surface/cell-selected': ['primary/light-700', 'primary/dark-500'],
  /** The background of a new notification; a read one has `surface/cell`. */
  'surface/cell-viewed': ['primary/light-900', 'primary/dark-700'],
  'surface/input': ['neutral/white', 'neutral/dark-800'],
  'surface/multi-select-action': ['primary/default', 'primary/dark-800'],
  'surface/segmented-controller': ['neutral/white', 'neutral/dark-700'],
  'surface/status': ['neutral/white', 'neutral/dark-700'],
  'surface/tooltip': ['neutral/dark-900', 'neutral/dark-900'],
  'surface/notification-screen-icon': ['primary/dark-200', 'primary/dark-200'],
  'text/body': ['neutral/dark-700', 'neutral/white'],
  'text/body-2': ['neutral/dark-300', 'neutral/light-500'],
  'text/inactive': ['neutral/dark-300', 'neutral/light-500'],
  'text/interactive': ['primary/default', 'primary/light-600'],
  'text/label': ['neutral/dark-400', 'neutral/light-400'],
  'text/link': ['primary/default', 'primary/light-600'],
  'text/placeholder': ['neutral/default', 'neutral/default'],
  'text/side-menu': ['primary/dark-300', 'primary/light-500'],
  'icon/faceid': ['primary/light-400', 'primary/light-400'],
  'icon/trip-map/default': ['primary/default', 'neutral/white'],
  'icon/trip-map/selected': ['neutral/white', 'neutral/white'],
  'icon/alerts': ['neutral/dark-700', 'neutral/white'],
  'icon/side-menu': ['primary/dark-300', 'primary/light-400'],
  'icon/map-alerts': ['neutral/dark-700', 'neutral/white'],
  'logo/default': ['primary/default', 'neutral/white'],
  'arc/default': ['neutral/dark-500', 'neutral/dark-500'],
  'weather-timeline/affected': ['primary/default', 'primary/default'],
  'weather-timeline/not-affected': ['#BFCAF4', '#BFCAF4'],
  'nws-logo': ['#7AA3F0', '#7AA3F0'],
  deviceStatusBar: ['neutral/white', 'neutral/dark-500'],
  deviceStatusBarBorder: ['neutral/light-500', 'neutral/black'],
  vehiclesScreenBackgroundColor: [
    lightMap.CUSTOM_MAP_STYLE_BACKGROUND_COLOR,
    darkMap.CUSTOM_MAP_STYLE_BACKGROUND_COLOR,
  ],
  severeWeatherDefaultColor: ['generic/beige', 'neutral/white'],
  webViewBackground: ['#2A3141', '#2A3141'],
  'map-settings/active-button-border': ['primary/light-600', 'primary/light-600'],
  'map-settings/button-border': ['neutral/light-400', 'neutral/dark-400'],
} satisfies Record<string, readonly [Color, Color]>

/** The words for the appearance of platform controls. */
const styleWords = {
  'surface/action-sheet/style': ['light', 'dark'],
  'blurview/blur-type': ['light', 'dark'],
  'blurview/map-empty-state': ['light', 'dark'],
  /** The colour of the status bar's content, which has to contrast with the screen. */
  vehicleScreenStatusBarStyle: ['dark', 'light'],
  'datetimepicker/variant': ['light', 'dark'],
  'appearance/default': ['light', 'dark'],
} as const

/** Names of the photographs in `src/images`. */
const photographs = {
  'blurmap/android': ['blurred-map-light', 'blurred-map-dark'],
} as const

/** Names of drawings in `src/images`. */
const pictures = {
  'icon-source/fuel': ['fuel', 'fuel-dark'],
  'icon-source/battery': ['battery', 'battery-dark'],
  'icon-source/engine': ['engine', 'engine-dark'],
  'icon-source/obd': ['obd', 'obd-dark'],
  'icon-source/road': ['road', 'road-dark'],
  'icon-source/care': ['care', 'care-dark'],
  'icon-source/bell': ['bell', 'bell-dark'],
  'map-settings/weather': ['weather', 'weather-dark'],
  'map-settings/device-location': ['device-location', 'device-location-dark'],
  'map-settings/speed-legend': ['speed-legend', 'speed-legend-dark'],
  'map-settings/traffic': ['traffic', 'traffic-dark'],
  'map-settings/road-map': ['standard-map', 'standard-map-dark'],
} as const

export type ColorToken = keyof typeof colors
export type ThemePicture = (typeof pictures)[keyof typeof pictures][number]

export type Theme = Readonly<
  Record<ColorToken, string> &
    Record<keyof typeof styleWords, 'light' | 'dark'> &
    Record<keyof typeof photographs, (typeof photographs)[keyof typeof photographs][number]> &
    Record<keyof typeof pictures, ThemePicture> & {map: readonly MapStyleRule[]}
>

export type ThemeName = 'quorvel-light' | 'quorvel-dark'

export const themes: Readonly<Record<ThemeName, Theme>> = {
  'quorvel-light': createTheme(0, lightMap.CUSTOM_MAP_STYLE),
  'quorvel-dark': createTheme(1, darkMap.CUSTOM_MAP_STYLE),
}

function createTheme(variant: 0 | 1, map: readonly MapStyleRule[]): Theme {
  return {
    ...mapValues(colors, values => toHex(values[variant])),
    ...mapValues(styleWords, values => values[variant]),
    ...mapValues(photographs, values => values[variant]),
    ...mapValues(pictures, values => values[variant]),
    map,
  }
}

function toHex(color: Color): string {
  return isPaletteColor(color) ? palette[color] : color
}

function isPaletteColor(color: Color): color is PaletteColor {
  return color in palette
}
