import Svg, {Circle, ClipPath, G, Path, Rect} from 'react-native-svg'

import {roundedBox} from '@/icons/outlines'
import {themes} from '@/themes/themes'

interface ThemePreviewProps {
  /** `system` shows one half in each. */
  appearance: 'light' | 'dark' | 'system'
  width: number
  height: number
}

/** A preview of a theme: the map, a driving vehicle and its card. */
export const ThemePreview = ({appearance, height, width}: ThemePreviewProps) => (
  <Svg
    aria-hidden
    width={width}
    height={height}
    viewBox="0 0 94 194"
    preserveAspectRatio="xMidYMid slice"
  >
    <Screen scheme={appearance === 'dark' ? 'dark' : 'light'} />
    {appearance === 'system' && (
      <>
        <ClipPath id="half">
          <Path d="M94 0v194H0z" />
        </ClipPath>
        <G clipPath="url(#half)">
          <Screen scheme="dark" />
        </G>
      </>
    )}
  </Svg>
)

const streets = {light: '#FFFFFF', dark: '#38414E'}
const park = {light: '#C9E4C0', dark: '#263C3F'}

function Screen({scheme}: {scheme: 'light' | 'dark'}) {
  const theme = themes[`quorvel-${scheme}`]
  const line = theme['border/primary']
  return (
    <>
      <Rect width={94} height={194} fill={theme.vehiclesScreenBackgroundColor} />
      <Path d={roundedBox(56, 34, 30, 26, 4)} fill={park[scheme]} />
      <Path
        d="M-4 44L98 74M30-4L14 140M98 20L-4 112M72-4L50 140"
        stroke={streets[scheme]}
        strokeWidth={5}
      />
      <Path
        d="M20 104L24 77L46 64"
        fill="none"
        stroke={theme['generic/blue']}
        strokeWidth={4}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Circle
        cx={46}
        cy={64}
        r={8}
        fill={theme['generic/blue']}
        stroke="#FFFFFF"
        strokeWidth={2.5}
      />
      <Path d="M0 0h94v26H0z" fill={theme['header/modal']} />
      <Path
        d="M34 17h26"
        stroke={theme['header/text-title']}
        strokeWidth={4}
        strokeLinecap="round"
      />
      <Path d={roundedBox(6, 122, 82, 64, 8)} fill={theme['surface/card-map']} />
      <Circle cx={21} cy={137} r={8} fill={theme['button/card-map']} />
      <G strokeWidth={4} strokeLinecap="round">
        <Path d="M36 134h32" stroke={theme['text/body']} />
        <Path d="M36 142h20" stroke={line} />
      </G>
      {[13, 38, 63].map(x => (
        <Path key={x} d={roundedBox(x, 156, 18, 18, 6)} fill={theme['button/card-map']} />
      ))}
    </>
  )
}
