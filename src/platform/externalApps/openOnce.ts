import {TIME_TO_SEE} from '../presses/timeToSee'

/** Ignores a second tap on a link. The page takes a moment to appear and would open twice. */
export function openOnce<Rest extends unknown[]>(
  open: (url: string, ...rest: Rest) => Promise<void>,
): typeof open {
  let latest = {url: '', time: 0, opened: Promise.resolve()}
  return (url, ...rest) => {
    const time = Date.now()
    if (url !== latest.url || time - latest.time >= TIME_TO_SEE) {
      latest = {url, time, opened: open(url, ...rest)}
    }
    return latest.opened
  }
}
