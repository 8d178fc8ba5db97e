import {type ComponentType, createElement, lazy, Suspense} from 'react'

import {takeFromAddress} from '@/platform/device/launchAddress'

const Gallery = lazy(async () => ({
  default: (await import('../registry/laterCode')).gallery().Gallery,
}))

const asked = takeFromAddress('gallery')

/** The gallery, if the address asks for it: `gallery=1` shows everything, a name such as `gallery=Map` one
 * exhibit that needs the whole screen. */
export const gallery: ComponentType | null = asked
  ? () => createElement(Suspense, null, createElement(Gallery, {name: asked}))
  : null
