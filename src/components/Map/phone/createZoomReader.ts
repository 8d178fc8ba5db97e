/** The part by which the visible span has to change. The map's own calculation is off by less. */
const LEAST_CHANGE = 0.001

/** The phones' map does not report its zoom, and takes a while to answer. Returns the function to call whenever it has
 * moved, which reads the zoom only if the map shows more or less of the world than before. */
export function createZoomReader() {
  let visible = 0
  let known = 0
  let isReading = false
  return async (longitudeDelta: number, read: () => Promise<void>) => {
    visible = longitudeDelta
    if (isReading) return
    isReading = true
    try {
      // The map may zoom on before it answers.
      while (Math.abs(visible - known) > known * LEAST_CHANGE) {
        known = visible
        await read()
      }
    } finally {
      isReading = false
    }
  }
}
