import {TIME_TO_SEE} from '../presses/timeToSee'

/** Has a second tap on a link do nothing: the page would open twice, since the first one takes a moment to appear. */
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
