import {useEffect} from 'react'

/** For what covers the whole window: the key counts wherever the focus is. */
export function useEscapeKey(onPress: (() => void) | false) {
  useEffect(() => {
    if (!onPress) return
    const onKeyDown = ({defaultPrevented, key}: KeyboardEvent) => {
      if (key === 'Escape' && !defaultPrevented) onPress()
    }
    window.addEventListener('keydown', onKeyDown)
    return () => window.removeEventListener('keydown', onKeyDown)
  }, [onPress])
}
