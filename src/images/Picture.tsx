import type {ComponentProps, ReactElement, ReactNode} from 'react'

import type {IconName} from '@/icons/drawings'
import {Icon} from '@/icons/Icon'
import {palette} from '@/themes/palette'
import type {ThemePicture} from '@/themes/themes'

import {MapTile, PhonePositionMark, SpeedLegend, Traffic, WeatherWarning} from './MapTile'

/** Satellite pictures are the same in both themes. */
export type PictureName = ThemePicture | 'satellite-map' | 'hybrid-map'

interface Size {
  width: number
  height: number
}

interface PictureProps extends Size {
  name: PictureName
}

/** Draws the picture that a theme's token names. */
export const Picture = ({name, ...size}: PictureProps) => pictures[name](size)

type Draw = (size: Size) => ReactElement

const icon =
  (name: IconName, color: string): Draw =>
  ({width}) => <Icon name={name} size={width} color={color} />

const onLight = (name: IconName) => icon(name, palette['primary/dark-300'])
const onDark = (name: IconName) => icon(name, palette['primary/light-600'])

const map =
  (look: ComponentProps<typeof MapTile>['look'], children?: ReactNode): Draw =>
  size => (
    <MapTile {...size} look={look}>
      {children}
    </MapTile>
  )

const pictures: Record<PictureName, Draw> = {
  fuel: onLight('fuel'),
  'fuel-dark': onDark('fuel'),
  battery: onLight('battery'),
  'battery-dark': onDark('battery'),
  engine: onLight('engine'),
  'engine-dark': onDark('engine'),
  obd: onLight('obd'),
  'obd-dark': onDark('obd'),
  road: onLight('road'),
  'road-dark': onDark('road'),
  care: onLight('care'),
  'care-dark': onDark('care'),
  bell: onLight('bell'),
  'bell-dark': onDark('bell'),
  weather: map('light', <WeatherWarning />),
  'weather-dark': map('dark', <WeatherWarning />),
  'device-location': map('light', <PhonePositionMark />),
  'device-location-dark': map('dark', <PhonePositionMark />),
  'speed-legend': map('light', <SpeedLegend />),
  'speed-legend-dark': map('dark', <SpeedLegend />),
  traffic: map('light', <Traffic />),
  'traffic-dark': map('dark', <Traffic />),
  'standard-map': map('light'),
  'standard-map-dark': map('dark'),
  'satellite-map': map('satellite'),
  'hybrid-map': map('hybrid'),
}
