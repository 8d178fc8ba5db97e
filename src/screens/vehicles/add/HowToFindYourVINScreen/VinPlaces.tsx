import type {ReactNode} from 'react'
import Svg, {Circle, G, Path, Rect, Text} from 'react-native-svg'

import {roundedBox} from '@/icons/outlines'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

const WIDTH = 310
const HEIGHT = 150

/** Provides the theme's colours for the drawings. */
function Picture({children}: {children: ReactNode}) {
  const theme = useTheme()
  return (
    <Svg aria-hidden width="100%" height="100%" viewBox={`0 0 ${WIDTH} ${HEIGHT}`}>
      <Rect width={WIDTH} height={HEIGHT} rx={8} fill={theme['surface/input']} />
      <G stroke={theme['text/label']} strokeWidth={2} strokeLinecap="round" strokeLinejoin="round">
        {children}
      </G>
    </Svg>
  )
}

/** A VIN on the drawing. */
function Vin({x, y}: {x: number; y: number}) {
  const theme = useTheme()
  return (
    <G stroke="none">
      <Path d={roundedBox(x, y, 128, 22, 5)} fill={theme['generic/blue']} />
      <Text
        x={x + 64}
        y={y + 15}
        textAnchor="middle"
        fontSize={10}
        fontFamily={fonts.helveticaNowBold}
        fill={theme['generic/white']}
      >
        1HGCM82633A004352
      </Text>
    </G>
  )
}

const Sheet = ({outline}: {outline: string}) => {
  const theme = useTheme()
  return <Path d={outline} fill={theme['surface/card']} />
}

/** Seen from the driver's seat: the number is in the near corner of the windscreen. */
export const VinOnVehicle = () => (
  <Picture>
    <Sheet outline="M66 22Q155 8 244 22L276 104Q155 88 34 104z" />
    <Path d="M34 104Q155 88 276 104L290 132M34 104L20 132" fill="none" />
    <Path d="M68 150a38 38 0 0 1 76 0M106 112v22" fill="none" />
    <Path d="M226 84L190 42M250 86L206 36" fill="none" opacity={0.4} />
    <Vin x={52} y={72} />
  </Picture>
)

export const VinOnInsuranceCard = () => (
  <Picture>
    <Sheet outline={roundedBox(60, 18, 190, 114, 10)} />
    <Path d="M60 46h190M76 32h54M76 62h76M76 76h48M176 62h58" fill="none" />
    <Circle cx={232} cy={32} r={5} fill="none" />
    <Vin x={76} y={94} />
  </Picture>
)

export const VinOnPaperwork = () => (
  <Picture>
    <Sheet outline="M112 20L218 10L230 138L124 148z" />
    <Sheet outline="M76 12H186L206 32V150H76z" />
    <Path d="M186 12V32H206M92 32h58M92 48h98M92 62h98M92 112h98M92 126h70" fill="none" />
    <Vin x={77} y={78} />
  </Picture>
)
