import {type ComponentType, createElement, lazy, Suspense} from 'react'

import {takeFromAddress} from '@/platform/device/launchAddress'

const Gallery = lazy(() => import('@/components/Gallery/Gallery'))

/** Every component of the kit, in place of the application: the address asks for it with `gallery=1`. */
export const gallery: ComponentType | null = takeFromAddress('gallery')
  ? () => createElement(Suspense, null, createElement(Gallery))
  : null
