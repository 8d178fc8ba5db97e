import {type RefObject, useEffect} from 'react'

/** When the focused element of a layer is removed or can no longer be reached, what has taken its place inherits
 * the focus. The browser would give it to the page, and a screen reader would begin again at the top. */
export function useInheritedFocus(layer: RefObject<HTMLElement | null>) {
  useEffect(() => {
    const {current} = layer
    if (!current) return
    const onFocusOut = ({relatedTarget, target}: FocusEvent) => {
      if (relatedTarget || !(target instanceof Element)) return
      const name = current.ariaLabel
      const places = placesOf(target, current)
      // Until then, whoever has removed the element can say where the focus belongs.
      afterNextFrame(() => {
        if (document.activeElement !== document.body || isInReach(target)) return
        // Under another name it is another screen, and read as such.
        giveFocus(current.ariaLabel === name ? findHeir(places) : current)
      })
    }
    current.addEventListener('focusout', onFocusOut)
    return () => current.removeEventListener('focusout', onFocusOut)
  }, [layer])
}

const CONTROL = 'a, button, input, select, textarea, [tabindex="0"]'

interface Place {
  parent: Element
  index: number
}

/** Where an element and each of its ancestors stand, from the inside out. */
function placesOf(element: Element, end: Element): Place[] {
  const parent = element.parentElement
  if (!parent || element === end) return []
  return [{parent, index: [...parent.children].indexOf(element)}, ...placesOf(parent, end)]
}

/** An area: another control could be pressed by the same key once more. */
function findHeir(places: readonly Place[]): Element | undefined {
  const left = places.find(({parent}) => isInReach(parent))
  if (!left) return undefined
  const areas = [...left.parent.children].map(child => isInReach(child) && !child.matches(CONTROL))
  const next = areas.indexOf(true, left.index)
  return left.parent.children[next < 0 ? areas.lastIndexOf(true) : next] ?? left.parent
}

function giveFocus(heir: Element | undefined) {
  if (!(heir instanceof HTMLElement)) return
  if (!heir.hasAttribute('tabindex')) makeFocusable(heir)
  heir.focus({preventScroll: true})
}

/** Until the focus moves on. A ring belongs to controls, not to an area. */
function makeFocusable(area: HTMLElement) {
  area.tabIndex = -1
  area.style.outline = 'none'
  const restore = () => {
    area.removeAttribute('tabindex')
    area.style.removeProperty('outline')
  }
  area.addEventListener('blur', restore, {once: true})
}

const isInReach = (element: Element) => element.isConnected && !element.closest('[inert]')

const afterNextFrame = (act: () => void) => requestAnimationFrame(() => requestAnimationFrame(act))
