import type {ScreenView} from './analytics.types'

/** No analytics service watches pages. The views are marked in the browser's own performance record, for
 * developers and tests. */
export async function sendScreenView(view: ScreenView): Promise<void> {
  performance.mark('screenView', {detail: view})
}
