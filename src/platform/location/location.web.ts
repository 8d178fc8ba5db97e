import type {Location, LocationPermission, PhonePosition} from './location.types'

const statuses = {granted: 'granted', denied: 'denied', prompt: 'undetermined'} as const

const toPosition = ({
  coords: {latitude, longitude, accuracy},
}: GeolocationPosition): PhonePosition => ({latitude, longitude, accuracy})

/** Some versions of Safari tell that the user has still to be asked, whatever he has answered. */
let answered: 'granted' | 'denied' | undefined

const find = (options?: PositionOptions) =>
  new Promise<PhonePosition>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      position => {
        answered = 'granted'
        resolve(toPosition(position))
      },
      ({code, message, PERMISSION_DENIED}) => {
        if (code === PERMISSION_DENIED) answered = 'denied'
        reject(new Error(message))
      },
      options,
    )
  })

async function readPermission(): Promise<LocationPermission> {
  const {state} = await navigator.permissions.query({name: 'geolocation'})
  const told = state === 'prompt' ? answered : state
  return {status: statuses[told ?? 'prompt'], accuracy: 'fine'}
}

/** In degrees clockwise from the north, whichever way the screen is turned. */
function readHeading(event: DeviceOrientationEvent): number | null {
  if ('webkitCompassHeading' in event && typeof event.webkitCompassHeading === 'number') {
    return event.webkitCompassHeading
  }
  if (event.alpha === null || !event.absolute) return null
  return (360 - event.alpha + window.screen.orientation.angle) % 360
}

export const location: Location = {
  isEnabled: async () => 'geolocation' in navigator,
  readPermission,
  async requestPermission() {
    // Browsers ask for permission only when a position is requested.
    await find().catch(() => {})
    return readPermission()
  },
  async readLastKnownPosition() {
    const {status} = await readPermission()
    if (status !== 'granted') return null
    return find({maximumAge: Number.POSITIVE_INFINITY, timeout: 0}).catch(() => null)
  },
  readPosition: () => find(),
  watchPosition(listener) {
    const watch = navigator.geolocation.watchPosition(
      position => listener(toPosition(position)),
      () => {},
      {enableHighAccuracy: true},
    )
    return () => navigator.geolocation.clearWatch(watch)
  },
  watchHeading(listener) {
    const report = (event: DeviceOrientationEvent) => listener(readHeading(event))
    // Safari reports the compass through an event of its own.
    const name =
      'ondeviceorientationabsolute' in window ? 'deviceorientationabsolute' : 'deviceorientation'
    window.addEventListener(name, report)
    return () => window.removeEventListener(name, report)
  },
}
