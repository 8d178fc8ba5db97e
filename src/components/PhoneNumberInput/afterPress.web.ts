let isPressed = false

for (const type of ['pointerdown', 'pointerup', 'pointercancel'] as const) {
  window.addEventListener(
    type,
    () => {
      isPressed = type === 'pointerdown'
    },
    {capture: true, passive: true},
  )
}

/** In a browser the end of a press is an event, however long the press lasts. */
export function afterPress(act: () => void): () => void {
  const end = new AbortController()
  const {signal} = end
  // The click comes right after the pointer is lifted.
  const actNext = () => {
    const timer = setTimeout(act)
    signal.addEventListener('abort', () => clearTimeout(timer))
  }
  if (isPressed) {
    for (const type of ['pointerup', 'pointercancel'] as const)
      window.addEventListener(type, actNext, {once: true, signal})
  } else actNext()
  return () => end.abort()
}
