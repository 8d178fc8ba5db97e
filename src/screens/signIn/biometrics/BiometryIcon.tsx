import type {IconName} from '@/icons/drawings'
import {Icon} from '@/icons/Icon'
import type {BiometryType} from '@/platform/biometrics/biometrics.types'
import {useBiometricMetadata} from '@/state/biometrics/useBiometricMetadata'
import {useTheme} from '@/themes/useTheme'

interface Look {
  name: IconName
  /** Widths in points. */
  button: number
  picture: number
}

const looks: Readonly<Record<BiometryType, Look>> = {
  FaceID: {name: 'faceId', button: 23, picture: 136},
  TouchID: {name: 'touchId', button: 24, picture: 130.56},
  Biometrics: {name: 'biometrics', button: 24, picture: 136},
  Passcode: {name: 'shield', button: 24, picture: 136},
}

/** The icon of the phone's sensor; nothing on a phone without one. */
export function BiometryIcon({size}: {size: 'button' | 'picture'}) {
  const theme = useTheme()
  const {biometryType} = useBiometricMetadata()
  if (!biometryType) return null
  const look = looks[biometryType]
  return (
    <Icon
      name={look.name}
      size={look[size]}
      color={theme['icon/faceid']}
      lineWidth={size === 'picture' ? 5 : undefined}
    />
  )
}
