/** The snapshot for a time: the last one taken by then, or else the first. */
export function findSnapshotIndex(times: readonly number[], time: number) {
  'worklet'
  let first = 0
  let last = times.length - 1
  while (first < last) {
    const middle = Math.ceil((first + last) / 2)
    if (times[middle]! <= time) first = middle
    else last = middle - 1
  }
  return first
}
