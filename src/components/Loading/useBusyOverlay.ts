import {useEffect} from 'react'

import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {screenHost} from '@/navigation/host/screenHost'
import {useSaving} from '@/navigation/host/unsavedChanges'
import {screen} from '@/navigation/rootLayout'
import {Logger} from '@/platform/logger/Logger'

const OVERLAY = 'FullScreenLoadingOverlay'

/** The number of callers that need the overlay. */
let callers = 0

/** Covers the whole application with a spinner while `isBusy` is true, so that no press can interfere with a
 * request. The spinner also goes when the calling component unmounts.
 *
 *     const skipping = useRequest({…})
 *     useBusyOverlay(skipping.isSending)
 */
export function useBusyOverlay(isBusy: boolean) {
  useSaving(isBusy)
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
