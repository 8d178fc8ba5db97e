const DIRECTIONS = [
  'North',
  'Northeast',
  'East',
  'Southeast',
  'South',
  'Southwest',
  'West',
  'Northwest',
] as const

/** Where a heading leads, in words. */
export const degreesToDirection = (degrees: number) =>
  DIRECTIONS[Math.round(degrees / (360 / DIRECTIONS.length))] ?? 'North'
