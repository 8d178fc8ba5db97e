import {intersection, without} from 'es-toolkit'
import {useCallback, useEffect, useState} from 'react'
import {type SharedValue, useSharedValue, withTiming} from 'react-native-reanimated'

import {easeOut} from '@/components/Motion/easings'
import type {AlertMessage} from '@/state/alerts/alertMessage'

export interface Selection {
  /** The ids of the selected notifications; null while none can be selected. */
  selected: readonly string[] | null
  /** From 0 to 1 while the check marks appear. */
  selecting: SharedValue<number>
  select: (ids: readonly string[] | null) => void
  toggle: (id: string) => void
}

export function useSelection(notifications: readonly AlertMessage[]): Selection {
  const [picked, select] = useState<readonly string[] | null>(null)
  const isSelecting = picked !== null
  // Some of them may have been removed.
  const selected =
    picked &&
    intersection(
      picked,
      notifications.map(({_id}) => _id),
    )
  const selecting = useSharedValue(0)
  useEffect(() => {
    selecting.set(withTiming(isSelecting ? 1 : 0, {duration: 250, easing: easeOut}))
  }, [isSelecting, selecting])

  const toggle = useCallback(
    (id: string) => select(ids => ids && (ids.includes(id) ? without(ids, id) : [...ids, id])),
    [],
  )
  return {selected, selecting, select, toggle}
}
