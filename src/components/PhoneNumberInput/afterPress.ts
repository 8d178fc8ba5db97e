/** In milliseconds. */
const LENGTH_OF_A_PRESS = 250

/** Calls back once the current press has had its effect. Returns the function that cancels this. */
export function afterPress(act: () => void): () => void {
  const timer = setTimeout(act, LENGTH_OF_A_PRESS)
  return () => clearTimeout(timer)
}
