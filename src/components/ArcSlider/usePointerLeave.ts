import type {RefObject} from 'react'

/** A phone's button counts a finger that leaves it as lifted. */
export const usePointerLeave = (_element: RefObject<unknown>, _onLeave: () => void) => {}
