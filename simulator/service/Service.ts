import type {Drives} from '../driving/drives'
import type {Clock} from './clock'
import type {Data} from './data'
import type {Random} from './random'
import type {Realtime} from './realtime'
import type {Router} from './router'
import type {Tokens} from './tokens'

/** What every endpoint works with. `data` is replaced on a reset: read it again in each call. */
export type Service = {
  readonly clock: Clock
  readonly tokens: Tokens
  readonly realtime: Realtime
  readonly drives: Drives
  /** Milliseconds by which the `date` header, the service's clock for the application, is off. */
  dateShift: number
  /** Whether users get notifications without a control being used. Tests switch this off. */
  isLively: boolean
  data: Data
  random: Random
  createId: () => string
  /** The current time, but always later than the one before, so that messages of the same moment have an order. */
  createMoment: () => number
}

/** The endpoints of one subject, added to the router at the start. */
export type Family = (routes: Router, service: Service) => void
