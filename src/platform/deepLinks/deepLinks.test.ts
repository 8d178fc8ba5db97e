import {Linking} from 'react-native'

import type {Push} from '../push/push.types'
import type {DeepLinks} from './deepLinks.types'

jest.mock('react-native-branch', () => ({}))
const {deepLinks: phoneLinks}: {deepLinks: DeepLinks} = jest.requireActual('./deepLinks.ts')

/** Loads the modules as in a page that was just opened at the address. */
function openPage(address: string): {deepLinks: DeepLinks; push: Push; isIOS: () => boolean} {
  window.history.replaceState(null, '', address)
  jest.resetModules()
  return {
    ...require('../push/push'),
    ...require('../device/operatingSystem'),
    ...require('./deepLinks'),
  }
}

afterEach(() => sessionStorage.clear())

test.each([
  ['/', null],
  ['/?os=ios&tablet=1', null],
  ['/65a/battery?os=ios', 'http://localhost/65a/battery'],
  ['/password-new?token=abc', 'http://localhost/password-new?token=abc'],
  ['/?intercom=1', 'http://localhost/?intercom=1'],
])('a page opened at %s was started with the link %s', async (address, link) => {
  expect(await openPage(address).deepLinks.readInitialUrl()).toBe(link)
})

test.each([
  ['quorvel://65a/battery', 'quorvel://65a/battery'],
  ['https://quorvel.app.link/Xy1', null],
  [null, null],
])('a phone that was asked to open %s starts with %s', async (address, link) => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(address)
  expect(await phoneLinks.readInitialUrl()).toBe(link)
})

test('the secret of a mailed link stays neither in the address bar nor in the browser', async () => {
  openPage('/password-new?token=abc')
  expect(window.location.href).toBe('http://localhost/')
  expect(JSON.stringify({...sessionStorage, ...localStorage})).not.toContain('abc')
})

test('development parameters of the address hold for the rest of the tab', () => {
  expect(openPage('/?os=ios').isIOS()).toBe(true)
  expect(openPage('/').isIOS()).toBe(true)
})

test('the notification that started the application is no link, and is told once', async () => {
  const message = {data: {href: '/65a/home'}}
  const {deepLinks, push} = openPage(`/?push=${encodeURIComponent(JSON.stringify(message))}`)
  expect(await deepLinks.readInitialUrl()).toBeNull()
  expect(await push.readInitialMessage()).toEqual(message)
  expect(await push.readInitialMessage()).toBeNull()
})

test('a start without link does not wait for the deep-link service', async () => {
  const {deepLinks} = openPage('/')
  const event = await new Promise(resolve => deepLinks.subscribe(resolve))
  expect(event).toEqual({error: null, params: {}, uri: null})
})
