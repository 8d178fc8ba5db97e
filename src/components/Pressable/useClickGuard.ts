import type {RefObject} from 'react'

/** On a phone, the end of a drag is not a press. */
export const useClickGuard = (_element: RefObject<unknown>) => {}
