import {renderHook} from '@testing-library/react'

import {useOnReturnAfterAbsence} from './useOnReturnAfterAbsence'

function show(visibilityState: DocumentVisibilityState) {
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(visibilityState)
  document.dispatchEvent(new Event('visibilitychange'))
}

test.each([
  ['after a while', true, 40_001, 1],
  ['after a moment', true, 40_000, 0],
  ['to another sheet', false, 60_000, 0],
])('the user returns %s', (_, isOnTop, time, calls) => {
  jest.useFakeTimers()
  const onReturn = jest.fn()
  renderHook(() => useOnReturnAfterAbsence({isOnTop: {get: () => isOnTop}}, onReturn))
  show('hidden')
  jest.advanceTimersByTime(time)
  show('visible')
  expect(onReturn).toHaveBeenCalledTimes(calls)
})
