import {type RefObject, useLayoutEffect, useRef} from 'react'
import type {ViewInstance} from 'react-native'

const nameOf = (control: Element) => control.getAttribute('aria-label') ?? control.textContent

/** When a page is turned, moves the focus to the same control of the next page, to the one from which that page was
 * left, or to the pager. */
export function useKeptFocus(pager: RefObject<ViewInstance | null>, currentIndex: number) {
  const leftFrom = useRef(new Set<Element>())
  useLayoutEffect(() => {
    const element: unknown = pager.current
    const focused = document.activeElement
    if (!(element instanceof HTMLElement) || !focused) return
    if (!element.contains(focused) || !focused.closest('[inert]')) return
    const controls = element.querySelectorAll<HTMLElement>('[role=button], button')
    const inReach = [...controls].filter(control => !control.closest('[inert]'))
    const next =
      inReach.find(control => nameOf(control) === nameOf(focused)) ??
      inReach.find(control => leftFrom.current.has(control))
    leftFrom.current = new Set([...leftFrom.current].filter(control => control.isConnected))
    leftFrom.current.add(focused)
    ;(next ?? element).focus({preventScroll: true})
  }, [currentIndex, pager])
}
