import type {ReactNode} from 'react'
import Svg, {Circle, G, Path, Rect} from 'react-native-svg'

import {roundedBox} from '@/icons/outlines'

/** The colours of a small map. Satellite pictures have no streets. */
interface MapLook {
  land: string
  park: string
  water: string
  street?: string
  highway?: string
}

const looks = {
  light: {
    land: '#EDEBE4',
    park: '#C9E4C0',
    water: '#AFD8F2',
    street: '#FFFFFF',
    highway: '#F9D67A',
  },
  dark: {
    land: '#2F3B4C',
    park: '#2F5450',
    water: '#17263C',
    street: '#4B5768',
    highway: '#8A7A5E',
  },
  satellite: {land: '#6E7B54', park: '#3F5B3A', water: '#2F4F66'},
  hybrid: {
    land: '#6E7B54',
    park: '#3F5B3A',
    water: '#2F4F66',
    street: '#E8E6DCB0',
    highway: '#F9D67A',
  },
} satisfies Record<string, MapLook>

const HIGHWAY = 'M-4 49C22 47 38 33 52 23S78 9 94 7'

interface MapTileProps {
  width: number
  height: number
  look: keyof typeof looks
  children?: ReactNode
}

/** A small map, 90 by 60 units, with an example of a map option in its middle. */
export function MapTile({children, height, look, width}: MapTileProps) {
  const {land, park, street, highway, water}: MapLook = looks[look]
  return (
    <Svg
      aria-hidden
      width={width}
      height={height}
      viewBox="0 0 90 60"
      preserveAspectRatio="xMidYMid slice"
    >
      <Rect width={90} height={60} fill={land} />
      <Path d={roundedBox(18, 4, 20, 16, 3)} fill={park} />
      <Path d="M50 62c1-12 8-16 18-18s17-6 24-12v30z" fill={water} />
      {!street && <Path d={FIELDS} fill="#FFFFFF" opacity={0.12} />}
      <G fill="none" strokeLinecap="round">
        {street && (
          <Path d="M-2 26L92 36M44-2L34 62M70-2L60 62M14-2L10 62" stroke={street} strokeWidth={3} />
        )}
        {highway && <Path d={HIGHWAY} stroke={highway} strokeWidth={5} />}
      </G>
      {children}
    </Svg>
  )
}

const FIELDS = `${roundedBox(44, 4, 14, 12, 1)}${roundedBox(4, 28, 18, 12, 1)}${roundedBox(62, 18, 20, 10, 1)}`

/** The phone's position with its accuracy. */
export const PhonePositionMark = () => (
  <>
    <Circle cx={45} cy={30} r={17} fill="#7F02D9" opacity={0.22} />
    <Circle cx={45} cy={30} r={7} fill="#7F02D9" stroke="#FFFFFF" strokeWidth={2.5} />
  </>
)

/** A road with the colours for traffic. */
export const Traffic = () => (
  <G fill="none" strokeWidth={5} strokeLinecap="round">
    <Path d={HIGHWAY} stroke="#81B81A" />
    <Path d="M35 35.5C42 31 47 26.5 52 23" stroke="#F5BD23" />
    <Path d="M52 23C56 20 60 17.2 64.5 14.8" stroke="#E92C3B" />
  </G>
)

/** A trip with the legend of its colours. */
export const SpeedLegend = () => (
  <>
    <G fill="none" strokeWidth={4} strokeLinecap="round" strokeLinejoin="round">
      <Path d="M24 52l4-24" stroke="#81B81A" />
      <Path d="M28 28l13 1.5" stroke="#F5BD23" />
      <Path d="M41 29.5L44.5 8" stroke="#E92C3B" />
    </G>
    <Path d={roundedBox(52, 22, 18, 30, 4)} fill="#FFFFFF" />
    <G strokeWidth={4} strokeLinecap="round">
      <Path d="M57 29h8" stroke="#E92C3B" />
      <Path d="M57 37h8" stroke="#F5BD23" />
      <Path d="M57 45h8" stroke="#81B81A" />
    </G>
  </>
)

/** The area of a weather alert, with a cloud. */
export const WeatherWarning = () => (
  <>
    <Path
      d="M22 14l26-9l22 13l-3 27l-25 9l-19-15z"
      fill="#FF6700"
      fillOpacity={0.3}
      stroke="#FF6700"
      strokeWidth={2}
      strokeLinejoin="round"
    />
    <Path
      d="M37 37.5a6.5 6.5 0 0 1-.5-13a9.5 9.5 0 0 1 18-1.5a7.3 7.3 0 0 1 .5 14.5z"
      fill="#FFFFFF"
    />
    <Path
      d="M47 29l-4.5 7h5l-4 7"
      fill="none"
      stroke="#E92C3B"
      strokeWidth={3}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </>
)
