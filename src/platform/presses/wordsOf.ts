import {Children, type ComponentProps, isValidElement, type ReactNode} from 'react'
import type {Pressable} from 'react-native'

const textOf = (node: ReactNode): string =>
  Children.toArray(node)
    .map(child => {
      if (!isValidElement<{children?: ReactNode}>(child)) return String(child)
      const {children} = child.props
      return typeof children === 'function' ? '' : textOf(children)
    })
    .join(' ')

/** Browsers also tell whether the mouse is over it. */
const atRest = {pressed: false, hovered: false}

/** What a control says, after its id, which changes where the same words act on something else. Switches and the like
 * have no words here: they do the same, whatever they say. */
export function wordsOf({
  accessibilityLabel,
  'aria-checked': checked,
  'aria-label': label = accessibilityLabel,
  children,
  id = '',
  role,
}: ComponentProps<typeof Pressable>): string {
  if (checked !== undefined || role === 'switch' || role === 'checkbox' || role === 'radio')
    return ''
  return `${id} ${label ?? textOf(typeof children === 'function' ? children(atRest) : children)}`
}
