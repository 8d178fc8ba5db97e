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

/** The name of a direction, such as "North". */
export const degreesToDirection = (degrees: number) =>
  DIRECTIONS[Math.round(degrees / (360 / DIRECTIONS.length))] ?? 'North'
