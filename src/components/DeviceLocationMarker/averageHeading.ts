import {shortestTurn} from '@/components/Motion/shortestTurn'

/** The mean of some directions, to a whole degree. Between those just west and just east of north lies
 * north, where the mean of the numbers would be south. */
export function averageHeading(headings: readonly number[]) {
  const [newest = 0] = headings
  const turns = headings.map(heading => shortestTurn(newest, heading))
  const turn = turns.reduce((sum, each) => sum + each, 0) / headings.length
  return (Math.round(newest + turn) + 360) % 360
}
