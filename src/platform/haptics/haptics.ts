import {ImpactFeedbackStyle, impactAsync} from 'expo-haptics'

import type {Impact} from './haptics.types'

const styles: Record<Impact, ImpactFeedbackStyle> = {
  light: ImpactFeedbackStyle.Light,
  medium: ImpactFeedbackStyle.Medium,
  heavy: ImpactFeedbackStyle.Heavy,
}

/** Lets the user feel a touch. Nothing waits for it, and a phone that cannot do it stays still. */
export function playImpact(impact: Impact) {
  impactAsync(styles[impact]).catch(() => {})
}
