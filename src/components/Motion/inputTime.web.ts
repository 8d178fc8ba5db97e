let latest = 0

// A busy page hears of a movement long after it. Seen from there, a quick finger would have come to rest.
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
