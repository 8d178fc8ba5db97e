import {type RefObject, useEffect} from 'react'

/** When the focused element of a layer is removed or can no longer be reached, what has taken its place inherits
 * the focus. The browser would give it to the page, and a screen reader would begin again at the top. */
export function useInheritedFocus(layer: RefObject<HTMLElement | null>) {
  useEffect(() => {
    const {current} = layer
    if (!current) return
    // Only Chromium tells that an element loses the focus because it is removed. Others are asked after each change.
    let focused: Element | undefined
    const onFocusIn = ({target}: FocusEvent) => {
      if (target instanceof Element) focused = target
    }
    const replace = (lost: Element, name: string | null, places: readonly Place[]) =>
      // Until then, whoever has removed the element can say where the focus belongs.
      afterNextFrame(() => {
        if (document.activeElement !== document.body || isInReach(lost)) return
        // Under another name it is another screen, and read as such.
        giveFocus(current.ariaLabel === name ? findHeir(places) : current)
      })
    const onFocusOut = ({relatedTarget, target}: FocusEvent) => {
      if (!relatedTarget && target instanceof Element) {
        replace(target, current.ariaLabel, placesOf(target, current, []))
      }
      queueMicrotask(() => {
        const hasMovedOn = target === focused && focused && isInReach(focused)
        if (hasMovedOn) focused = undefined
      })
    }
    const observer = new MutationObserver(changes => {
      const lost = focused
      if (!lost || isInReach(lost)) return
      focused = undefined
      const renaming = changes.find(
        ({attributeName, target}) => target === current && attributeName === 'aria-label',
      )
      const name = renaming ? renaming.oldValue : current.ariaLabel
      replace(lost, name, placesOf(lost, current, changes))
    })
    current.addEventListener('focusin', onFocusIn)
    current.addEventListener('focusout', onFocusOut)
    observer.observe(current, {
      ...{subtree: true, childList: true},
      ...{attributeFilter: ['inert', 'aria-label'], attributeOldValue: true},
    })
    return () => {
      current.removeEventListener('focusin', onFocusIn)
      current.removeEventListener('focusout', onFocusOut)
      observer.disconnect()
    }
  }, [layer])
}

const CONTROL = 'a, button, input, select, textarea, [tabindex="0"]'

interface Place {
  parent: Element
  index: number
}

/** Where an element and each of its ancestors stand or stood, from the inside out. */
function placesOf(element: Element, end: Element, changes: readonly MutationRecord[]): Place[] {
  if (element === end) return []
  const removal = changes.findLast(({removedNodes}) => [...removedNodes].includes(element))
  const parent = removal?.target ?? element.parentElement
  if (!(parent instanceof Element)) return []
  const index = countUpTo((removal ?? element).previousSibling, parent, changes)
  return [{parent, index}, ...placesOf(parent, end, changes)]
}

/** How many of the elements up to a node are left. The node itself may have been removed after its neighbour. */
function countUpTo(node: Node | null, parent: Element, changes: readonly MutationRecord[]): number {
  if (!node) return 0
  if (node.parentNode === parent && node instanceof Element) {
    return [...parent.children].indexOf(node) + 1
  }
  const removal = changes.findLast(({removedNodes}) => [...removedNodes].includes(node))
  return countUpTo((removal ?? node).previousSibling, parent, changes)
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
