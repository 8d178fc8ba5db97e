/** Handles presses on elements of the map. The map itself can tell a press from the end of a drag, which
 * browsers report as a click too. */
export interface Presses {
  /** Returns the function that removes the listener. */
  on(element: Element, press: () => void): () => void
  isPressable(target: EventTarget | null): boolean
  /** Does what a click on the element does. Returns false if the element is not part of the map. */
  deliver(target: EventTarget | null): boolean
  /** Closes the callout that was open before: there is only one at a time. */
  openCallout(close: () => void): void
  closeCallout(): void
}

export function createPresses(pane: Element): Presses {
  const listeners = new Map<Element, () => void>()
  let closeOpen = () => {}
  /** What happens when the nearest element around it that can be pressed is. */
  function pressOf(target: Element) {
    for (let element: Element | null = target; element; element = element.parentElement) {
      const press = listeners.get(element)
      if (press) return press
    }
    return undefined
  }
  return {
    on(element, press) {
      listeners.set(element, press)
      return () => listeners.delete(element)
    },
    isPressable: target => target instanceof Element && pressOf(target) !== undefined,
    deliver(target) {
      if (!(target instanceof Element) || !pane.contains(target)) return false
      pressOf(target)?.()
      return true
    },
    openCallout(close) {
      if (close !== closeOpen) closeOpen()
      closeOpen = close
    },
    closeCallout() {
      closeOpen()
      closeOpen = () => {}
    },
  }
}
