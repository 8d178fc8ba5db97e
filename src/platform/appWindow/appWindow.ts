import {useEffect, useLayoutEffect} from 'react'

let isGone = false

/** When the user changes the size or the language of texts, Android takes the application's window away and gives it
 * another one. Everything that React has drawn unmounts meanwhile, although the user has closed nothing. Effects ask
 * when they are cleaned up, and layout effects too. */
export const isWindowGone = () => isGone

/** For what fills the window. */
export function useWindow() {
  // React cleans up layout effects first, and those of a parent before those of its children.
  useLayoutEffect(
    () => () => {
      isGone = true
    },
    [],
  )
  // When this runs, everything in the window has its effects.
  useEffect(() => {
    isGone = false
  }, [])
}
