import {browserHistory} from '../browserHistory/browserHistory'
import type {HistoryPlace} from '../browserHistory/browserHistory.types'
import {answerOtherPresses, backButton} from './backButton'

const historyMoved = () =>
  new Promise(resolve => window.addEventListener('popstate', resolve, {once: true}))

async function press() {
  const moved = historyMoved()
  history.back()
  await moved
}

const place = (subject: string, depth = 0): HistoryPlace => ({
  address: `/${subject}/${depth}`,
  subject,
  depth,
  owner: 'U1',
  content: subject,
})

test('before anybody has touched the page, its history stays as it was', () => {
  const {length} = history
  browserHistory.setPlace(place('V1'))
  expect([history.length, location.pathname]).toEqual([length, '/V1/0'])
  window.dispatchEvent(new Event('click'))
  expect(history.length).toBe(length + 1)
})

test('each press closes one thing, the latest listener first, and then leads to the vehicle before', async () => {
  const closed: string[] = []
  let screens = 2
  answerOtherPresses(() => {
    if (screens === 0) return false
    closed.push(`screen ${screens}`)
    browserHistory.setPlace(place('V2', --screens))
    return true
  })
  browserHistory.onReturn(async earlier => {
    closed.push(earlier.subject!)
    browserHistory.setPlace(earlier)
  })
  browserHistory.setPlace(place('V2'))
  browserHistory.setPlace(place('V2', 1))
  browserHistory.setPlace(place('V2', 2))
  const stop = backButton.onPress(() => {
    closed.push('sheet')
    stop()
    return true
  })

  const {length} = history
  const hasReturned = historyMoved()
  await press()
  // The sheet had no entry of its own: the one of the screen is still there.
  await hasReturned.then(historyMoved)
  expect([location.pathname, history.length]).toEqual(['/V2/2', length])
  await press()
  await press()
  expect(location.pathname).toBe('/V2/0')
  await press()
  expect(closed).toEqual(['sheet', 'screen 2', 'screen 1', 'V1'])
  expect(location.pathname).toBe('/V1/0')

  const moved = historyMoved()
  history.forward()
  await moved
  expect(location.pathname).toBe('/V2/0')
})

test('after the application has closed a screen by itself, the next press of Back has an effect', async () => {
  browserHistory.setPlace(place('V3', 3))
  const moved = historyMoved()
  browserHistory.setPlace(place('V3', 0))
  await moved
  await press()
  expect(location.pathname).toBe('/V2/0')
})

test('where a press finds no page to leave for, the next one closes something again', async () => {
  answerOtherPresses(() => false)
  while (history.state.trail.length > 0) await press()
  window.dispatchEvent(new Event('click'))
  const close = jest.fn(() => true)
  const stop = backButton.onPress(close)
  await press()
  stop()
  expect(close).toHaveBeenCalledTimes(1)
})
