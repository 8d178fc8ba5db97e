import {createObservable} from '@/platform/observable/createObservable'

/** In milliseconds: a map that never comes must not hold back the rest. */
const LONGEST_WAIT = 15_000

const phase = createObservable<'notExpected' | 'expected' | 'drawn'>('notExpected')

/** The live map when the application starts: it needs the network and the processor for itself. */
export const firstMap = {
  /** Somebody is signed in, and will see it. */
  expect() {
    if (phase.get() === 'notExpected') phase.set('expected')
  },
  tellDrawn: () => phase.set('drawn'),
  useIsDrawn: () => phase.useValue() === 'drawn',
  /** Answers at once if nobody waits for it. */
  whenDrawn: () =>
    new Promise<void>(resolve => {
      if (phase.get() !== 'expected') return resolve()
      const stopListening = phase.subscribe(() => {
        stopListening()
        resolve()
      })
      setTimeout(resolve, LONGEST_WAIT)
    }),
}
