import type {BottomSheet} from './bottomSheet.types'

/** The sheets whose providers are mounted, by name. */
export const BottomSheetContextRegistry = new Map<string, BottomSheet>()
