import {type RefObject, useLayoutEffect} from 'react'
import type {View} from 'react-native'

const nameOf = (control: Element) => control.getAttribute('aria-label') ?? control.textContent

/** When a page is turned, moves the focus to the same control of the next page, or to the pager. */
export function useKeptFocus(pager: RefObject<View | null>, currentIndex: number) {
  useLayoutEffect(() => {
    const element: unknown = pager.current
    const focused = document.activeElement
    if (!(element instanceof HTMLElement) || !focused) return
    if (!element.contains(focused) || !focused.closest('[inert]')) return
    const controls = element.querySelectorAll<HTMLElement>('[role=button], button')
    const isSame = (control: HTMLElement) =>
      !control.closest('[inert]') && nameOf(control) === nameOf(focused)
    ;([...controls].find(isSame) ?? element).focus({preventScroll: true})
  }, [currentIndex, pager])
}
