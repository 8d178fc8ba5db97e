import type {HapticStrength} from './haptics.types'

const milliseconds: Record<HapticStrength, number> = {light: 10, medium: 20, heavy: 40}

/** Lets the user feel a touch, on devices whose browser can. */
export function playHaptic(strength: HapticStrength) {
  // Before the first touch of a page, browsers refuse to vibrate and log a warning.
  if (navigator.userActivation?.hasBeenActive) navigator.vibrate?.(milliseconds[strength])
}
