/** Props for what is drawn but cannot be used at the moment: the keyboard and screen readers skip it. */
export const outOfReach = {
  inert: true,
  accessibilityElementsHidden: true,
  importantForAccessibility: 'no-hide-descendants',
} as const
