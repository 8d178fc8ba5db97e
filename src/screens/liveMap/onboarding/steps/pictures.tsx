/*
 * Draws the pictures of the onboarding steps as SVG, with colours from the theme. All but the
 * driver's view are composed inside Picture, which gives them one canvas of 260 by 200 units and
 * scales it to the space of the parent. Device, Waves and Badge are the shared parts and place
 * themselves in these units. Later elements cover earlier ones, so the order within a picture
 * matters. The drawings are hidden from screen readers, so what they tell has to be in the text
 * beside them as well.
 */
import type {ReactNode} from 'react'
import Svg, {Circle, G, LinearGradient, Mask, Path, Rect, Stop, Text} from 'react-native-svg'

import {drawings} from '@/icons/drawings'
import {roundedBox} from '@/icons/outlines'
import {DEVICE_HEIGHT, DEVICE_WIDTH, DeviceFront} from '@/images/Device'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

/**
 * These are units of the viewBox, not points on the screen. Device and Waves derive their middle
 * from them, (130, 100), but many coordinates below are plain numbers for this canvas and would
 * not follow a change.
 */
const WIDTH = 260
const HEIGHT = 200

/**
 * Shapes inherit the round line ends and joins from the group and the absent fill from the root,
 * so one without a fill of its own is only an outline.
 */
const Picture = ({children}: {children: ReactNode}) => (
  <Svg aria-hidden width="100%" height="100%" viewBox={`0 0 ${WIDTH} ${HEIGHT}`} fill="none">
    <G strokeLinecap="round" strokeLinejoin="round">
      {children}
    </G>
  </Svg>
)

/**
 * All lengths are in units of the picture. There is no height, as it follows from the width.
 */
interface DeviceProps {
  /** The horizontal position of its middle. */
  x?: number
  y?: number
  width?: number
  light?: string
}

/**
 * Places the device by its middle. With x at 118 and a width of 140, `left` is 118 - 70 = 48, so
 * the device reaches from 48 to 188.
 */
function Device({x = WIDTH / 2, y = HEIGHT / 2, width = 92, light}: DeviceProps) {
  const scale = width / DEVICE_WIDTH
  const left = x - width / 2
  const top = y - (DEVICE_HEIGHT * scale) / 2
  // The scale applies to the drawing first and the translation after it, so `left` and `top` are
  // in units of the picture and must not be scaled themselves.
  return (
    <G transform={`translate(${left} ${top}) scale(${scale})`}>
      <DeviceFront light={light} />
    </G>
  )
}

interface BadgeProps {
  color: string
  /** An SVG path within 24 by 24 units. */
  sign: string
}

/** A badge at the corner of the device that shows its status. */
function Badge({color, sign}: BadgeProps) {
  const theme = useTheme()
  // The middle of the circle lies at (156 + 28, 116 + 28) = (184, 144) in the picture. The 24
  // units of the sign grow to 36 and begin at 10, so their middle is 10 + 18 = 28 as well. The
  // outline in the colour of the card sets the badge off from the device.
  return (
    <G transform="translate(156 116)">
      <Circle cx={28} cy={28} r={28} fill={color} stroke={theme['surface/card']} strokeWidth={4} />
      <Path
        d={sign}
        transform="translate(10 10) scale(1.5)"
        stroke={theme['generic/white']}
        strokeWidth={2}
      />
    </G>
  )
}

/** The signal of the device. */
const Waves = ({color}: {color: string}) => (
  <G stroke={color} strokeWidth={3}>
    {[68, 82, 96].map((radius, index) => (
      <Circle key={radius} cx={WIDTH / 2} cy={HEIGHT / 2} r={radius} opacity={0.8 - index * 0.3} />
    ))}
  </G>
)

/**
 * The device sits 12 units left of the middle to make room for the clock, whose filled disc covers
 * its corner. The blue sector runs from twelve o'clock to two o'clock, 60 degrees or ten minutes.
 * The outline and hands come last so that the sector does not cover them.
 */
export function DeviceAndTenMinutes() {
  const theme = useTheme()
  return (
    <Picture>
      <Device width={140} x={118} light={theme['generic/blue']} />
      <Circle cx={186} cy={146} r={40} fill={theme['surface/card']} />
      <Path d="M186 146V112A34 34 0 0 1 215.4 129z" fill={theme['generic/blue']} />
      <G stroke={theme['text/label']} strokeWidth={4}>
        <Circle cx={186} cy={146} r={40} />
        <Path d="M186 118V146L207 134" />
      </G>
    </Picture>
  )
}

/**
 * The words are part of the drawing. `textAnchor` centres each of them on x 130, and STOP
 * overrides the colour that the group gives to the other two.
 */
export function EngineButton() {
  const theme = useTheme()
  const lineColor = theme['text/label']
  return (
    <Picture>
      <Circle
        cx={130}
        cy={100}
        r={92}
        fill={theme['surface/card']}
        stroke={lineColor}
        strokeWidth={4}
      />
      <Circle cx={130} cy={100} r={74} stroke={lineColor} strokeWidth={2} />
      <Path d={roundedBox(115, 50, 30, 8, 4)} fill={theme['generic/red']} />
      <G fontFamily={fonts.helveticaNowBold} textAnchor="middle" fill={lineColor}>
        <Text x={130} y={88} fontSize={17}>
          ENGINE
        </Text>
        <Text x={130} y={118} fontSize={25} fill={theme['text/body']}>
          STOP
        </Text>
        <Text x={130} y={141} fontSize={17}>
          START
        </Text>
      </G>
    </Picture>
  )
}

/**
 * The pins of the port are dashes of no length, which show as dots of 6 units only because Picture
 * sets round line ends. The upper line is 95 units long and holds eight of them, at 0, 13.5 and so
 * on up to 94.5.
 */
export function DeviceAndPort() {
  const theme = useTheme()
  const lineColor = theme['text/label']
  return (
    <Picture>
      <Path
        d="M72 8H188A10 10 0 0 1 198 19L191 51A10 10 0 0 1 181 59H79A10 10 0 0 1 69 51L62 19A10 10 0 0 1 72 8z"
        fill={theme['surface/card']}
        stroke={lineColor}
        strokeWidth={4}
      />
      <G stroke={lineColor} strokeWidth={6}>
        <Path d="M83 25H178" strokeDasharray="0 13.5" />
        <Path d="M90 42H171" strokeDasharray="0 13.5" />
      </G>
      <Path
        d="M66 106V78M56 87L66 77L76 87M194 106V78M184 87L194 77L204 87"
        stroke={theme['generic/blue']}
        strokeWidth={5}
      />
      <Device y={141} width={112} />
    </Picture>
  )
}

/**
 * The waves have radii of 68, 82 and 96 and fade outwards with opacities of 0.8, 0.5 and 0.2. With
 * half its stroke the outermost reaches 97.5 units from the middle, just within the 100 that the
 * canvas has above and below.
 */
export function DeviceOnTheRoad() {
  const theme = useTheme()
  return (
    <Picture>
      <Waves color={theme['generic/green']} />
      <Device light={theme['generic/green']} />
    </Picture>
  )
}

/**
 * The path of the sign draws a letter P.
 */
export function DeviceInParkedCar() {
  const theme = useTheme()
  return (
    <Picture>
      <Waves color={theme['generic/grey']} />
      <Device />
      <Badge color={theme['generic/blue']} sign="M9 20V4H13.5A4.5 4.5 0 0 1 13.5 13H9" />
    </Picture>
  )
}

export function ReportingDevice() {
  const theme = useTheme()
  return (
    <Picture>
      <Waves color={theme['generic/blue']} />
      <Device light={theme['generic/blue']} />
    </Picture>
  )
}

/**
 * At this width the device ends at 130 + 70 = 200, and the badge spans 156 to 212, so it overlaps
 * the right edge.
 */
export function SilentDevice() {
  const theme = useTheme()
  return (
    <Picture>
      <Device width={140} />
      <Badge color={theme['generic/grey']} sign={drawings.idling.lines} />
    </Picture>
  )
}

export function WorkingDevice() {
  const theme = useTheme()
  return (
    <Picture>
      <Device width={140} light={theme['generic/green']} />
      <Badge color={theme['generic/green']} sign="M5 12.5l4.5 4.5L19 7" />
    </Picture>
  )
}

/** The road seen from the driver's seat, with more landscape for a wide card. It fades out where the text
 * begins. */
export function DriversView() {
  const theme = useTheme()
  const lineColor = theme['text/label']
  // The viewBox is fitted whole, at the top and centred on x 175, where the road vanishes. A wider
  // card shows more at the sides, which is why the landscape and the mask both reach from -450 to
  // 800. The gradient spans the 210 units of the mask, so the fading begins at about 160 and ends
  // at about 200.
  return (
    <Svg
      aria-hidden
      width="100%"
      height="100%"
      viewBox="35 0 280 210"
      preserveAspectRatio="xMidYMin meet"
      fill="none"
    >
      <LinearGradient id="fading" x1={0} y1={0} x2={0} y2={1}>
        <Stop offset={0.76} stopColor="white" />
        <Stop offset={0.95} stopColor="white" stopOpacity={0} />
      </LinearGradient>
      <Mask id="dashboard" maskUnits="userSpaceOnUse" x={-450} y={0} width={1250} height={210}>
        <Rect x={-450} y={0} width={1250} height={210} fill="url(#fading)" />
      </Mask>
      <G mask="url(#dashboard)">
        <Path
          d="M-450 94L-330 68L-210 90L-120 74L0 96L58 72L116 92L184 66L254 88L350 70L450 94L560 72L680 92L800 76V170H-450z"
          fill={theme['border/primary']}
          opacity={0.6}
        />
        <Path d="M166 90H184L290 170H60z" fill={theme['surface/card']} />
        <Path
          d="M175 96V104M175 114V126M175 138V154"
          stroke={lineColor}
          strokeWidth={3}
          strokeLinecap="round"
        />
        <Path
          d="M-450 172Q175 116 800 172V215H-450z"
          fill={theme['surface/card']}
          stroke={lineColor}
          strokeWidth={3}
        />
        <Circle cx={76} cy={214} r={66} stroke={lineColor} strokeWidth={10} />
      </G>
    </Svg>
  )
}
