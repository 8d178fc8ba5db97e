import type {RefObject} from 'react'

/** A phone's buttons count a finger that has left as lifted. */
export const usePointerLeave = (_element: RefObject<unknown>, _onLeave: () => void) => {}
