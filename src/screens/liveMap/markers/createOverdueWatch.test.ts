import {createOverdueWatch} from './createOverdueWatch'

test('something is overdue from the first look on that finds it so, until there is a sign of life', () => {
  jest.useFakeTimers()
  let isOverdue = false
  const changes: boolean[] = []
  const watch = createOverdueWatch(
    () => isOverdue,
    change => changes.push(change),
  )
  watch.startIn(3000)
  jest.advanceTimersByTime(3000)
  isOverdue = true
  jest.advanceTimersByTime(999)
  expect(changes).toEqual([false])
  jest.advanceTimersByTime(1)
  expect(changes).toEqual([false, true])

  watch.startIn(3000)
  jest.advanceTimersByTime(2999)
  watch.stop()
  jest.advanceTimersByTime(10_000)
  expect(changes).toEqual([false, true, false, false])
})
