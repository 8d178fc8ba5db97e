/** Where each finger came down, with all that encloses it. */
const paths = new Map<number, readonly EventTarget[]>()

/** When an element disappears under a finger, the browser sends the rest of the touch to whatever lies below. From now
 * on it goes to what has enclosed the element: a gesture there would otherwise wait for its end for ever. */
export function keepTouches() {
  window.addEventListener(
    'pointerdown',
    event => void paths.set(event.pointerId, event.composedPath()),
    true,
  )
  for (const type of ['pointerup', 'pointercancel'] as const)
    window.addEventListener(type, ({pointerId}) => void paths.delete(pointerId), true)
  window.addEventListener(
    'lostpointercapture',
    ({pointerId, target}) => {
      if (target !== document) return
      const isLeft = (node: EventTarget): node is Element =>
        node instanceof Element && node.isConnected
      paths.get(pointerId)?.find(isLeft)?.setPointerCapture(pointerId)
    },
    true,
  )
}
