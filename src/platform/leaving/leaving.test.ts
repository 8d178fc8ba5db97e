import {opening} from '../opening/opening'
import {leaving} from './leaving'

test('who would lose something is asked, unless he calls for help', async () => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation()
  leaving.askWhile(() => true)
  const isAsked = () => !window.dispatchEvent(new Event('beforeunload', {cancelable: true}))
  expect(isAsked()).toBe(true)
  await opening.openUrl('tel:911')
  expect(isAsked()).toBe(false)
  jest.runAllTimers()
  expect(isAsked()).toBe(true)
})
