let latest = 0

// A busy page receives movements late. Measured by their arrival, a quick finger would seem to have stopped.
for (const type of ['pointerdown', 'pointermove', 'pointerup'] as const) {
  window.addEventListener(
    type,
    ({timeStamp}) => {
      latest = timeStamp
    },
    {capture: true, passive: true},
  )
}

export const inputTime = (): number => latest
