import type {BottomSheet} from './bottomSheet.types'

/** The sheets with a mounted provider, by name. */
export const BottomSheetContextRegistry = new Map<string, BottomSheet>()
