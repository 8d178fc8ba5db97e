export type HapticStrength = 'light' | 'medium' | 'heavy'
