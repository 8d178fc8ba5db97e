/*
 * Follows a failure from Logger through the crash reporter to the request that would leave the
 * device, and checks the body of that request. The browser's Bugsnag takes the place of the native
 * one, so reports go through XMLHttpRequest, where a spy catches them.
 */
import {crashReporter} from '../crash/crash'
import {Logger} from './Logger'

jest.mock('../buildConfig/buildConfig', () => ({buildConfig: {BUGSNAG_API_KEY: 'given'}}))
// The phones' side, with the reporter of the browser in place of the native one.
jest.mock('../crash/crash', () => jest.requireActual('../crash/crash.ts'))
// The options given by the crash reporter are spread last, so they win over the defaults set here.
jest.mock('@bugsnag/react-native', () => {
  const {default: Bugsnag} = jest.requireActual('@bugsnag/browser')
  return {
    start: (options: object) =>
      Bugsnag.start({apiKey: '0'.repeat(32), autoTrackSessions: false, logger: null, ...options}),
    notify: Bugsnag.notify,
  }
})

test('reports handled and unhandled failures, with the user of the moment and without secrets', async () => {
  const showDeveloper = jest.spyOn(console, 'warn').mockImplementation(() => {})
  const send = jest.spyOn(XMLHttpRequest.prototype, 'send').mockImplementation(() => {})
  const nextReport = async () => {
    // The report is sent after notify has returned: without this wait, the last call could be
    // missing or belong to an earlier report.
    await new Promise(resolve => setTimeout(resolve, 10))
    return JSON.parse(String(send.mock.lastCall?.[0])).events[0]
  }
  // The reporter gets a function, not the object, so assigning user later changes the second
  // report without another start.
  let user = {}
  crashReporter.start(() => user)

  const failure = new Error('No answer from /activate?t=abc')
  Logger.error(failure)
  expect(showDeveloper).toHaveBeenCalledWith(failure)
  expect(await nextReport()).toMatchObject({
    severity: 'error',
    unhandled: false,
    user: {},
    exceptions: [{message: 'No answer from /activate?t=[hidden]'}],
  })

  user = {id: '65a', email: 'anna@quorvel.example', name: 'Anna Berg'}
  Logger.unhandledError(new Error('Stopped'))
  expect(await nextReport()).toMatchObject({severity: 'error', unhandled: true, user})
})
