/** What code outside a sheet can do with it. */
export interface PresentableSheet {
  present: () => void
  dismiss: () => void
}

interface RegisteredSheet {
  getBottomSheetRef: () => {readonly current: PresentableSheet | null}
}

/** The sheets whose providers are mounted, by name. */
export const BottomSheetContextRegistry = new Map<string, RegisteredSheet>()
