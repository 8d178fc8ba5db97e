import type {Leaving} from './leaving.types'

/** A phone puts an application away without ending it. */
export const leaving: Leaving = {
  askWhile() {},
  withoutAsking: leave => leave(),
}
