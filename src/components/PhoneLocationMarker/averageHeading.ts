import {shortestTurn} from '@/components/Motion/shortestTurn'

/** The mean of some directions, to a whole degree. The mean of the numbers would be wrong: between 359 and 1
 * degrees lies north, not south. */
export function averageHeading(headings: readonly number[]) {
  const [newest = 0] = headings
  const turns = headings.map(heading => shortestTurn(newest, heading))
  const turn = turns.reduce((sum, each) => sum + each, 0) / headings.length
  return (Math.round(newest + turn) + 360) % 360
}
