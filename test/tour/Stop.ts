import type {VehicleName} from '../../simulator/seed/garage'
import type {Data} from '../../simulator/service/data'
import type {LaterTopBarRegistry} from '../../src/app/registry/laterTopBarComponents'
import type {NavigationComponentRegistry} from '../../src/app/registry/topBarComponents'
import type {ScreenOptions} from '../../src/navigation/host/host.types'
import type {ComponentInputs, ComponentName} from '../../src/state/globalNavigationProps/inputs'
import type {Person} from '../browser/session'

/** What the simulated service holds, for inputs that name a record of it. */
export interface Seeded {
  vehicleId(name: VehicleName): string
  careEventId(displayName: string): string
  /** Everything, for ids that are made anew at every start. */
  data: Data
}

interface Way {
  /** Distinguishes it from other pictures of the same screen. */
  caption?: string
  /** Who is signed in: Morgan, who has vehicles of every kind, unless it says otherwise. */
  as?: Person | 'nobody'
  /** The screen from which it is opened, if it needs that screen's data. */
  over?: ComponentName
  /** Shown as a modal. Other screens are pushed onto the one that is there. */
  isModal?: boolean
  /** What its opener adds, such as a title or the button that closes it. */
  options?: ScreenOptions
  /** The button that closes it, unless that is named Back, Close, Cancel or Done. Null if there is none. */
  closedBy?: string | null
  /** It is there only when its camera has a picture. */
  hasCamera?: boolean
  /** Its indicator turns for as long as it is open. */
  isBusy?: boolean
}

export type Stop<Name extends ComponentName = ComponentName> = Way &
  (object extends ComponentInputs[Name]
    ? {inputs?: (seeded: Seeded) => ComponentInputs[Name]}
    : {inputs: (seeded: Seeded) => ComponentInputs[Name]})

/** Components that only appear in the top bars of others have no stop of their own. */
type ToldApart = Exclude<
  ComponentName,
  keyof typeof NavigationComponentRegistry | keyof typeof LaterTopBarRegistry
>

/** One stop for each screen, or several for one that has several sides. */
export type Stops = {readonly [Name in ToldApart]: Stop<Name> | readonly Stop<Name>[]}

/** For components whose only input is a vehicle. */
export const about = (name: VehicleName) => ({
  inputs: ({vehicleId}: Seeded) => ({vehicleId: vehicleId(name)}),
})
