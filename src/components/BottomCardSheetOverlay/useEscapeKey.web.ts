import {useEffect, useEffectEvent} from 'react'

/** For what covers the whole window, so that no one else can be meant, wherever the focus is. */
export function useEscapeKey(onPress: () => void) {
  const press = useEffectEvent(onPress)
  useEffect(() => {
    const onKeyDown = ({defaultPrevented, key}: KeyboardEvent) => {
      if (key === 'Escape' && !defaultPrevented) press()
    }
    window.addEventListener('keydown', onKeyDown)
    return () => window.removeEventListener('keydown', onKeyDown)
  }, [])
}
