import {fireEvent, screen as page, waitFor} from '@testing-library/react'
import {isEqual} from 'es-toolkit'

import {close, control, fetchAgain, open, stops, textsIn} from '../../../test/answers/openedScreens'
import {drawnShapes} from '../../../test/playedMap'

const setOtherForms = (areUsed: boolean) => control('other-forms', {areUsed})
afterEach(() => setOtherForms(false))

/** What the page tells, and the lines and areas on its maps, once the screens before have slid out. */
async function listShown() {
  for (let before: string[] = []; ; ) {
    const shapes = [...drawnShapes.values()].map(shape => JSON.stringify(shape))
    const shown = [...textsIn(document.body), ...shapes]
    if (isEqual(shown, before)) return shown
    before = shown
    await new Promise(resolve => setTimeout(resolve, 400))
  }
}

test.each([
  'IncidentDetectionScreen',
  'ShareVehicleScreen',
  'SpeedBandsScreen',
  'WeatherAlertTimelineScreen',
])('%s shows the same when the service answers in another form', async name => {
  const stop = stops.find(one => one.name === name)!
  const showWith = async (areUsed: boolean) => {
    await setOtherForms(areUsed)
    await fetchAgain(await open(stop))
    const shown = await listShown()
    await close(stop)
    return shown
  }
  const usual = await showWith(false)
  const other = await showWith(true)
  expect(usual.filter(part => !other.includes(part))).toEqual([])
})

test('who has full access keeps it, also if the service sends no role', async () => {
  const stop = stops.find(({name}) => name === 'ShareVehicleUserScreen')!
  await setOtherForms(true)
  await fetchAgain(await open(stop))
  const save = () => page.getByRole<HTMLButtonElement>('button', {name: 'Save'})
  await waitFor(() => expect(save().disabled).toBe(true))
  fireEvent.click(page.getByRole('button', {name: 'View Only'}))
  await waitFor(() => expect(save().disabled).toBe(false))
  await close(stop)
})
