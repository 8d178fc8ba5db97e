import {Children, cloneElement, isValidElement, type ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'

interface SpaceEvenlyProps {
  direction?: 'vertical' | 'horizontal'
  spacing: number
  children?: ReactNode
}

/** Keeps its children apart, without a container of its own. Only the first place has no space before
 * it, whether or not something stands there. */
export const SpaceEvenly = ({children, direction = 'vertical', spacing}: SpaceEvenlyProps) =>
  Children.map(children, (child, index) => {
    if (index === 0 || !isValidElement<{style?: StyleProp<ViewStyle>}>(child)) return child
    const space = direction === 'vertical' ? {marginTop: spacing} : {marginLeft: spacing}
    return cloneElement(child, {style: [space, child.props.style]})
  })
