import {externalApps} from '../externalApps/externalApps'
import {leavePrompt} from './leavePrompt'

test('the browser asks before changes are lost, but not when the user calls for help', async () => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation()
  leavePrompt.askWhile(() => true)
  const isAsked = () => !window.dispatchEvent(new Event('beforeunload', {cancelable: true}))
  expect(isAsked()).toBe(true)
  await externalApps.openUrl('tel:911')
  expect(isAsked()).toBe(false)
  jest.runAllTimers()
  expect(isAsked()).toBe(true)
})
