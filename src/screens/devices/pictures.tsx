import type {ReactNode} from 'react'
import Svg, {Path} from 'react-native-svg'

import {DEVICE_HEIGHT, DEVICE_OUTLINE, DEVICE_WIDTH, DeviceBack, DeviceFront} from '@/images/Device'
import {useTheme} from '@/themes/useTheme'

interface PictureProps {
  width: number
}

/** A drawing of the device, or one in the same size that lies over it. */
export const DevicePicture = ({children, width}: PictureProps & {children: ReactNode}) => (
  <Svg
    aria-hidden
    width={width}
    height={(width * DEVICE_HEIGHT) / DEVICE_WIDTH}
    viewBox={`0 0 ${DEVICE_WIDTH} ${DEVICE_HEIGHT}`}
    fill="none"
  >
    {children}
  </Svg>
)

export function DeviceBeingScanned({width}: PictureProps) {
  const theme = useTheme()
  return (
    <DevicePicture width={width}>
      <DeviceBack />
      <Path
        d="M24 84V76A6 6 0 0 1 30 70H38M138 70H146A6 6 0 0 1 152 76V84M152 106V114A6 6 0 0 1 146 120H138M38 120H30A6 6 0 0 1 24 114V106M14 95H162"
        stroke={theme['generic/blue']}
        strokeWidth={4}
        strokeLinecap="round"
      />
    </DevicePicture>
  )
}

interface NumberOnDeviceProps extends PictureProps {
  /** The number of digits that the user has to type, from the end. */
  digits: number
}

/** Shows where the device's number is printed. */
export const NumberOnDevice = ({digits, width}: NumberOnDeviceProps) => (
  <DevicePicture width={width}>
    <DeviceBack markedDigits={digits} />
  </DevicePicture>
)

interface ScannerFrameProps {
  stroke: string
  strokeOpacity?: number
  /** The colour around the device. */
  dimming: string
}

/** Covers the camera's picture, with an opening in the shape of the device. */
export const ScannerFrame = ({dimming, stroke, strokeOpacity = 0.5}: ScannerFrameProps) => (
  <DevicePicture width={DEVICE_WIDTH}>
    <Path
      d={`M0 0H${DEVICE_WIDTH}V${DEVICE_HEIGHT}H0z${DEVICE_OUTLINE}`}
      fill={dimming}
      fillRule="evenodd"
    />
    <Path
      d={DEVICE_OUTLINE}
      transform="translate(3 3) scale(0.966)"
      stroke={stroke}
      strokeOpacity={strokeOpacity}
      strokeWidth={6}
    />
  </DevicePicture>
)

/** The device with its lights on, once it is found. */
export function DeviceFound() {
  const theme = useTheme()
  return (
    <DevicePicture width={DEVICE_WIDTH}>
      <DeviceFront light={theme['generic/green']} />
    </DevicePicture>
  )
}
