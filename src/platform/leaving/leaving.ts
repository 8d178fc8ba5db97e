import type {Leaving} from './leaving.types'

/** A phone puts the application into the background without ending it, so nothing is lost. */
export const leaving: Leaving = {
  askWhile() {},
  withoutAsking: leave => leave(),
}
