/** In milliseconds. */
const LENGTH_OF_A_PRESS = 250

/** Acts when the press that is under way has done what it does. The answer calls it off. */
export function afterPress(act: () => void): () => void {
  const timer = setTimeout(act, LENGTH_OF_A_PRESS)
  return () => clearTimeout(timer)
}
