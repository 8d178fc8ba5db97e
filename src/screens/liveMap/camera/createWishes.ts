/** The camera often has to wait: for a sheet to rest, for the map's padding, for the phone's position. Of several
 * wishes that wait, only the latest is granted. Each call is a new wish, and returns whether it is still wanted. */
export function createWishes() {
  let latest = 0
  return () => {
    latest += 1
    const own = latest
    return () => own === latest
  }
}
