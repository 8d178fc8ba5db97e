import {ImpactFeedbackStyle, impactAsync} from 'expo-haptics'

import type {HapticStrength} from './haptics.types'

const styles: Record<HapticStrength, ImpactFeedbackStyle> = {
  light: ImpactFeedbackStyle.Light,
  medium: ImpactFeedbackStyle.Medium,
  heavy: ImpactFeedbackStyle.Heavy,
}

/** Lets the user feel a touch. Nothing waits for it, and a phone that cannot do it stays still. */
export function playHaptic(strength: HapticStrength) {
  impactAsync(styles[strength]).catch(() => {})
}
