/** In points: a finger that moves further is no tap. */
const TOLERANCE = 8

function on<Type extends keyof WindowEventMap>(
  types: readonly Type[],
  listener: (event: WindowEventMap[Type]) => void,
  {signal}: AbortController,
) {
  for (const type of types) window.addEventListener(type, listener, {capture: true, signal})
}

const stop = (event: Event) => event.stopPropagation()

function forbid(event: Event) {
  event.preventDefault()
  event.stopPropagation()
}

function copyOfTouch({changedTouches, targetTouches, touches, type}: TouchEvent) {
  return new TouchEvent(type, {
    ...{bubbles: true, cancelable: true, composed: true},
    changedTouches: [...changedTouches],
    targetTouches: [...targetTouches],
    touches: [...touches],
  })
}

/** Keeps a touch from whatever would answer to it, unless it turns out to be a drag: that begins belatedly then. The
 * browser itself scrolls in any case. */
export function withholdTouch(first: PointerEvent) {
  const end = new AbortController()
  const lifted = new AbortController()
  const finish = () => {
    end.abort()
    lifted.abort()
  }

  const beginnings: (() => void)[] = []
  const withhold = (event: Event, copy: Event) => {
    stop(event)
    // The speed of a drag is measured by it.
    Object.defineProperty(copy, 'timeStamp', {value: event.timeStamp})
    const {target} = event
    beginnings.push(() => target?.dispatchEvent(copy))
  }
  const begin = () => {
    finish()
    for (const repeat of beginnings) repeat()
  }

  withhold(first, new PointerEvent(first.type, first))
  window.addEventListener(
    'touchstart',
    event => {
      withhold(event, copyOfTouch(event))
      // The browser itself moves its sliders to the finger. This one stays until the next touch, also for a drag.
      if (event.target instanceof HTMLInputElement && event.target.type === 'range')
        event.preventDefault()
    },
    {capture: true, passive: false, signal: end.signal},
  )
  on(['mousedown'], event => withhold(event, new MouseEvent(event.type, event)), end)
  on(
    ['pointermove'],
    event => {
      const moved = Math.hypot(event.clientX - first.clientX, event.clientY - first.clientY)
      // A mouse that moves without a button has been released.
      if (event.buttons === 0) finish()
      else if (moved > TOLERANCE) begin()
      else stop(event)
    },
    end,
  )
  on(
    ['pointerup', 'pointercancel'],
    event => {
      stop(event)
      lifted.abort()
    },
    end,
  )
  // After the finger, the browser reports the same tap once more as that of a mouse.
  on(['touchmove', 'touchend', 'touchcancel', 'mousemove', 'mouseup'], stop, end)
  // A long press opens the browser's menu, and marks text.
  on(['contextmenu', 'selectstart'], forbid, lifted)
  // Two fingers are no tap.
  on(['pointerdown'], ({isPrimary}) => (isPrimary ? finish() : begin()), end)
}
