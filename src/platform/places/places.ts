import type {Places} from './places.types'

/** A phone has no addresses, and begins at home. */
export const places: Places = {
  readKept: () => null,
  tell() {},
  onReturn() {},
  forget() {},
}
