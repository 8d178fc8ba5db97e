import {type Crossing, roads} from './roads'

/** How many stretches away a destination is from each crossing, by the number of the crossing. */
export type Distances = Int32Array

const UNREACHABLE = 1_000_000

const known = new Map<Crossing, Distances>()

/** Kept for each destination, as the city does not change. */
export function distancesTo(destination: Crossing): Distances {
  const found = known.get(destination)
  if (found) return found
  const distances = new Int32Array(roads().length).fill(UNREACHABLE)
  distances[destination.number] = 0
  const reached = [destination]
  // The loop also comes to those that it adds.
  for (const {number, stretches} of reached) {
    for (const {to} of stretches) {
      if (distances[to.number] !== UNREACHABLE) continue
      distances[to.number] = (distances[number] ?? 0) + 1
      reached.push(to)
    }
  }
  known.set(destination, distances)
  return distances
}
