import {useEffect, useRef, useState} from 'react'

import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {appState} from '@/platform/appState/appState'
import {APP_INACTIVE_TIME_THRESHOLD} from '@/platform/appState/inactivity'
import {now} from '@/platform/clock/clock'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

/** Calls back when the user returns after a while to the sheet that is on top. */
export function useOnReturnAfterAbsence(
  {isOnTop}: Pick<BottomSheet, 'isOnTop'>,
  onReturn: () => void,
) {
  const handleReturn = useLatestCallback(onReturn)
  const [createdAt] = useState(now)
  const leftAt = useRef(createdAt)
  useEffect(
    () =>
      appState.onChange(state => {
        if (!isOnTop.get()) return
        if (state !== 'active') leftAt.current = now()
        else if (now() - leftAt.current > APP_INACTIVE_TIME_THRESHOLD) handleReturn()
      }),
    [handleReturn, isOnTop],
  )
}
