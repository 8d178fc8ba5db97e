/** Presses on what stands on the map as elements. The map tells them from the end of a drag, which the
 * browser reports as a click too. */
export interface Presses {
  /** Answers with the way to stop. */
  on(element: Element, press: () => void): () => void
  /** Does what a click on the element does. False: it is no part of the pane. */
  deliver(target: EventTarget | null): boolean
  /** There is one callout at a time: the one before is closed. */
  openCallout(close: () => void): void
  closeCallout(): void
}

export function createPresses(pane: Element): Presses {
  const listeners = new Map<Element, () => void>()
  let closeOpen = () => {}
  return {
    on(element, press) {
      listeners.set(element, press)
      return () => listeners.delete(element)
    },
    deliver(target) {
      if (!(target instanceof Element) || !pane.contains(target)) return false
      for (let element: Element | null = target; element; element = element.parentElement) {
        const press = listeners.get(element)
        if (!press) continue
        press()
        break
      }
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
