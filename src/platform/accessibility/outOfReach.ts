/** For what is drawn but not to be used at the moment: no keyboard and no screen reader gets there. */
export const outOfReach = {
  inert: true,
  accessibilityElementsHidden: true,
  importantForAccessibility: 'no-hide-descendants',
} as const
