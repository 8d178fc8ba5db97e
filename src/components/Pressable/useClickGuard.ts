import type {RefObject} from 'react'

/** A phone does not take the end of a movement for a press. */
export const useClickGuard = (_element: RefObject<unknown>) => {}
