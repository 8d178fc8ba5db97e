import type {BareComponent, HostedComponent, ScreenOptions} from './host.types'

interface Registration {
  makeComponent: () => HostedComponent
  bare: Pick<BareComponent, 'navigationOptions'>
  made?: HostedComponent
}

const registrations = new Map<string, Registration>()

export function register(
  name: string,
  makeComponent: Registration['makeComponent'],
  bare: Registration['bare'],
) {
  registrations.set(name, {makeComponent, bare})
}

let fetchCode: (() => Promise<unknown>) | undefined
let fetching: Promise<unknown> | undefined

/** Names code that registers more components. The first screen does not wait for it. */
export function registerLater(fetch: () => Promise<unknown>) {
  fetchCode = fetch
}

/** Answers when every component is registered. After a failure the code can be fetched again. */
export async function fetchRemainingComponents() {
  fetching ??= fetchCode?.()
  try {
    await fetching
    fetchCode = undefined
  } finally {
    fetching = undefined
  }
}

export class UnknownComponent extends Error {}

export function registration(name: string): Registration {
  const found = registrations.get(name)
  if (!found) throw new UnknownComponent(`No component is registered as "${name}".`)
  return found
}

/** One component for all instances of the name, made when the first is drawn. */
export function registeredComponent(name: string): HostedComponent {
  const found = registration(name)
  found.made ??= found.makeComponent()
  return found.made
}

const noOptions: ScreenOptions = {}

/** None for a component that is not registered yet. */
export const staticOptions = (name: string): ScreenOptions =>
  registrations.get(name)?.bare.navigationOptions ?? noOptions
