import {Children, isValidElement, type ReactNode} from 'react'

/** What is written in it, as far as its elements hold the words themselves. */
export const textOf = (node: ReactNode): string =>
  Children.toArray(node)
    .map(child => {
      if (typeof child === 'string' || typeof child === 'number') return child
      return isValidElement<{children?: ReactNode}>(child) ? textOf(child.props.children) : ''
    })
    .filter(text => text !== '')
    .join(' ')
