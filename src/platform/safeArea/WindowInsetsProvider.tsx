import {isEqual} from 'es-toolkit'
import {createContext, type ReactNode, useState} from 'react'
import {initialWindowMetrics, SafeAreaListener} from 'react-native-safe-area-context'

import type {Insets} from './safeArea.types'

export const WindowInsetsContext = createContext<Insets>({top: 0, right: 0, bottom: 0, left: 0})

/** Provides the insets of the window to the whole application on a phone. A push message can start the
 * application before there is a window: the content is drawn once the insets are known. */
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
