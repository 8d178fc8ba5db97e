import {useEffect} from 'react'

import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {screenHost} from '@/navigation/host/screenHost'
import {screen} from '@/navigation/rootLayout'
import {Logger} from '@/platform/logger/Logger'

const OVERLAY = 'FullScreenLoadingOverlay'

/** The number of callers that need the overlay. */
let callers = 0

/** Covers the whole application with a spinner for as long as something is under way that nothing may
 * interfere with. It goes with the outcome, and with the calling component.
 *
 *     const skipping = useRequest({…})
 *     useBusyOverlay(skipping.isSending)
 */
export function useBusyOverlay(isBusy: boolean) {
  useEffect(() => {
    if (!isBusy) return
    callers += 1
    ForwardNavigation.showOverlay(screen(OVERLAY)).catch(Logger.error)
    return () => {
      callers -= 1
      if (callers === 0) void screenHost.dismissOverlay(OVERLAY)
    }
  }, [isBusy])
}
