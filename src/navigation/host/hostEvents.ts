import type {HostEvents} from './host.types'

type EventName = keyof HostEvents
type Listeners = {[Name in EventName]: Set<(event: HostEvents[Name]) => void>}

const listeners: Listeners = {
  applicationLaunched: new Set(),
  commandCompleted: new Set(),
  buttonPressed: new Set(),
  searchTextChanged: new Set(),
  appeared: new Set(),
  disappeared: new Set(),
}

export function on<Name extends EventName>(
  name: Name,
  listener: (event: HostEvents[Name]) => void,
): () => void {
  listeners[name].add(listener)
  return () => {
    listeners[name].delete(listener)
  }
}

export function emit<Name extends EventName>(name: Name, event: HostEvents[Name]) {
  for (const listener of listeners[name]) listener(event)
}
