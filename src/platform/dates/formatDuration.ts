const units = [
  {word: 'hour', seconds: 3600},
  {word: 'minute', seconds: 60},
  {word: 'second', seconds: 1},
]

/** The two largest units that a time fills, such as "1 hour 2 minutes" or "45 seconds". */
export function formatDuration(milliseconds: number) {
  const seconds = Math.round(milliseconds / 1000)
  // From an hour on, seconds are left out.
  const isLong = seconds >= 3600
  let rest = isLong ? Math.round(seconds / 60) * 60 : seconds
  const parts: string[] = []
  for (const unit of units) {
    const count = Math.floor(rest / unit.seconds)
    rest -= count * unit.seconds
    if (count > 0) parts.push(`${count} ${unit.word}${count === 1 ? '' : 's'}`)
  }
  return parts.join(' ') || '0 seconds'
}
