const RADIANS = Math.PI / 180

/** The mean of some directions, to a whole degree. Just west and just east of north it is north, where
 * the mean of the numbers would be south. */
export function averageHeading(headings: readonly number[]) {
  const east = headings.reduce((sum, heading) => sum + Math.sin(heading * RADIANS), 0)
  const north = headings.reduce((sum, heading) => sum + Math.cos(heading * RADIANS), 0)
  return (Math.round(Math.atan2(east, north) / RADIANS) + 360) % 360
}
