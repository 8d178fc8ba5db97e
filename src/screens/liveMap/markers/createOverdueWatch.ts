const LOOK_INTERVAL = 1000

/** Checks repeatedly whether something is overdue. `startIn` sets when that begins. */
export function createOverdueWatch(
  isOverdue: () => boolean,
  onChange: (isOverdue: boolean) => void,
) {
  let next: ReturnType<typeof setTimeout> | undefined
  function look() {
    if (isOverdue()) onChange(true)
    else next = setTimeout(look, LOOK_INTERVAL)
  }
  function stop() {
    clearTimeout(next)
    onChange(false)
  }
  return {
    stop,
    startIn(delay: number) {
      stop()
      next = setTimeout(look, delay)
    },
  }
}
