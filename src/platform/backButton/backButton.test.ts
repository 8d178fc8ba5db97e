import {answerOtherPresses, backButton, expectBackPresses} from './backButton'

const historyMoved = () =>
  new Promise(resolve => window.addEventListener('popstate', resolve, {once: true}))

async function press() {
  const moved = historyMoved()
  history.back()
  await moved
}

test('each press of the browser’s button closes one thing, the latest listener first', async () => {
  const closed: string[] = []
  let screens = 2
  answerOtherPresses(() => {
    if (screens === 0) return false
    closed.push(`screen ${screens}`)
    expectBackPresses(--screens)
    return true
  })
  expectBackPresses(screens)
  const stop = backButton.onPress(() => {
    closed.push('sheet')
    stop()
    return true
  })

  await press()
  await press()
  await press()
  expect(closed).toEqual(['sheet', 'screen 2', 'screen 1'])
})

test('the address stays the one that the page was opened at', async () => {
  const opened = location.href
  expectBackPresses(3)
  expect(location.href).toBe(opened)
  // What the application closes itself leaves no press without an effect behind.
  const moved = historyMoved()
  expectBackPresses(1)
  await moved
  expect(history.state).toEqual({backPresses: 1})
})
