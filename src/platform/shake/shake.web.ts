import {now} from '../clock/clock'

/** In metres per second squared: somewhat more than the pull of the Earth. */
const SHAKEN = 13
/** One shake is several strokes, which all count as one within this time. */
const SHAKE_DURATION = 1000

type AskingMotionEvent = typeof DeviceMotionEvent & {
  requestPermission?: () => Promise<PermissionState>
}

/** Answers whether the user lets the application feel how the device is moved. iPhones ask him, but only at a press. */
export async function askToFeelShakes(): Promise<boolean> {
  // Pages with an insecure address have none.
  const motion: AskingMotionEvent | undefined = globalThis.DeviceMotionEvent
  return !motion?.requestPermission || (await motion.requestPermission()) === 'granted'
}

/** Calls the listener each time the device is shaken; answers with the way to stop. */
export function onShake(listener: () => void): () => void {
  let lastShake = 0
  const feel = ({acceleration}: DeviceMotionEvent) => {
    const force = Math.hypot(acceleration?.x ?? 0, acceleration?.y ?? 0, acceleration?.z ?? 0)
    if (force < SHAKEN || now() - lastShake < SHAKE_DURATION) return
    lastShake = now()
    listener()
  }
  window.addEventListener('devicemotion', feel)
  return () => window.removeEventListener('devicemotion', feel)
}
