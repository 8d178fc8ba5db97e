import type {BareComponent, HostedComponent, ScreenOptions} from './host.types'

interface Registration {
  makeComponent: () => HostedComponent
  bare: BareComponent
  made?: HostedComponent
}

const registrations = new Map<string, Registration>()

export function register(name: string, makeComponent: () => HostedComponent, bare: BareComponent) {
  registrations.set(name, {makeComponent, bare})
}

function registration(name: string): Registration {
  const found = registrations.get(name)
  if (!found) throw new Error(`No component is registered as "${name}".`)
  return found
}

/** One component for all instances of the name, made when the first is drawn. */
export function registeredComponent(name: string): HostedComponent {
  const found = registration(name)
  found.made ??= found.makeComponent()
  return found.made
}

const noOptions: ScreenOptions = {}

export const staticOptions = (name: string): ScreenOptions =>
  registration(name).bare.navigationOptions ?? noOptions
