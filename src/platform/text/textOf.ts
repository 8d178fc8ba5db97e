import {Children, isValidElement, type ReactNode} from 'react'

/** The text in an element, as far as its children contain it directly. */
export const textOf = (node: ReactNode): string =>
  Children.toArray(node)
    .map(child => {
      if (typeof child === 'string' || typeof child === 'number') return child
      return isValidElement<{children?: ReactNode}>(child) ? textOf(child.props.children) : ''
    })
    .filter(text => text !== '')
    .join(' ')
