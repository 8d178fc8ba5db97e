import {hide, preventAutoHideAsync} from 'expo-splash-screen'
import {useEffect} from 'react'

import {useShownDialog} from '../dialogs/waitingDialogs'

// By itself it goes with the first view, when the application does not know yet what to show.
void preventAutoHideAsync()

/** Leaves the phone's start picture on the screen until something takes its place: the first screen, or an alert. */
export function Splash({hasScreen}: {hasScreen: boolean}) {
  const hasAlert = useShownDialog() !== undefined
  const isOver = hasScreen || hasAlert
  useEffect(() => {
    // The phone puts a screen into the window in the frame after the one in which it has made its views.
    if (isOver) requestAnimationFrame(() => requestAnimationFrame(hide))
  }, [isOver])
  return null
}
