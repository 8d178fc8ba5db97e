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

/** The browser tells when a press ends, however long it is held. */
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
