import {isEqual} from 'es-toolkit'
import {createContext, type ReactNode, useState} from 'react'
import {initialWindowMetrics, SafeAreaListener} from 'react-native-safe-area-context'

import type {Insets} from './safeArea.types'

export const WindowInsetsContext = createContext<Insets>({top: 0, right: 0, bottom: 0, left: 0})

/** Surrounds the whole application on a phone. A push message can start it before there is a window: then it is drawn
 * as soon as the window has told its edges. */
export function WindowInsetsProvider({children}: {children: ReactNode}) {
  const [insets, setInsets] = useState(initialWindowMetrics?.insets)
  return (
    <SafeAreaListener
      onChange={({insets: told}) => setInsets(known => (isEqual(known, told) ? known : told))}
    >
      {insets && <WindowInsetsContext value={insets}>{children}</WindowInsetsContext>}
    </SafeAreaListener>
  )
}
