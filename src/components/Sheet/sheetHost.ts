import {createContext} from 'react'

import type {BottomSheetStack} from './bottomSheetStack'

/** A screen or overlay that can have sheets. Their stack is made for the first of them, so that a browser shows the sign-in
 * before it has loaded the code for animations. */
export interface SheetHost {
  componentId: string | undefined
  stack?: BottomSheetStack
}

export const SheetHostContext = createContext<SheetHost | undefined>(undefined)
