import {type ComponentType, createElement, lazy, Suspense} from 'react'

import {takeFromAddress} from '@/platform/device/launchAddress'

const Gallery = lazy(async () => ({
  default: (await import('../registry/laterCode')).gallery().Gallery,
}))

const asked = takeFromAddress('gallery')

/** Every component of the kit, in place of the application: the address asks for it with `gallery=1`, or for
 * one that needs the whole screen with its name, such as `gallery=Map`. */
export const gallery: ComponentType | null = asked
  ? () => createElement(Suspense, null, createElement(Gallery, {name: asked}))
  : null
