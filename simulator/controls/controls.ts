import type {createJournal} from '../service/journal'
import type {Router} from '../service/router'
import type {createRules} from '../service/rules'
import type {Service} from '../service/Service'

export type Instruments = {
  journal: ReturnType<typeof createJournal>
  rules: ReturnType<typeof createRules>
  reset(seed?: number): void
  /** Sets the header by which the application reads the service's clock. */
  shiftDate(milliseconds: number): void
}

/** What tests and developers do to the service from outside; the application knows none of it. */
export function addControls({open}: Router, service: Service, {journal, reset}: Instruments) {
  open('POST /sim/reset', () => reset())
  open('GET /sim/journal', () => journal.entries())
}
