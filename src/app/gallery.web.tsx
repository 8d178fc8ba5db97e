import {type ComponentType, lazy, Suspense} from 'react'

import {takeFromAddress} from '@/platform/device/launchAddress'

const Gallery = lazy(() => import('@/components/Gallery/Gallery'))

const SuspendedGallery = () => (
  <Suspense>
    <Gallery />
  </Suspense>
)

/** Every component of the kit, in place of the application: the address asks for it with `gallery=1`. */
export const gallery: ComponentType | null = takeFromAddress('gallery') ? SuspendedGallery : null
