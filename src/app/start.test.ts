import {waitFor} from '@testing-library/react'

import {emit} from '@/navigation/host/hostEvents'
import {hostState} from '@/navigation/host/hostState'
import {crashReporter} from '@/platform/crash/crash'
import {LAUNCHED, LAUNCHING} from '@/state/app/actions'
import {REHYDRATED} from '@/state/persistence/actions'
import {RECONSTRUCT} from '@/state/router/actions'

import {start} from './start'

test('the start signals come once each and in order, and then the first screen', async () => {
  const leaveBreadcrumb = jest.spyOn(crashReporter, 'leaveBreadcrumb')
  start()
  // Android sends the event again when it has discarded the window.
  emit('applicationLaunched', undefined)
  emit('applicationLaunched', undefined)
  await waitFor(() => expect(hostState().tree.root).not.toBeNull())

  const signals = [LAUNCHING, REHYDRATED, LAUNCHED, RECONSTRUCT]
  const dispatched = leaveBreadcrumb.mock.calls.map(([type]) => type)
  expect(dispatched.filter(type => signals.includes(type))).toEqual(signals)
})
