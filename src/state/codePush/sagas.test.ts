import {buildConfig} from '@/platform/buildConfig/buildConfig'
import {deviceInformation} from '@/platform/device/deviceInformation'
import {showAlert} from '@/platform/dialogs/dialogs'
import {externalApps} from '@/platform/externalApps/externalApps'
import {Logger} from '@/platform/logger/Logger'
import {updates} from '@/platform/updates/updates'

import {createStoreWithTasks} from '../createStoreWithTasks'
import {isProductionApp} from '../runtimeConfig/tiers'
import {defineStore, getStore} from '../store'
import {sync} from './actions'
import {codePushSagas} from './sagas'

jest.mock('@/platform/dialogs/dialogs')
jest.mock('../runtimeConfig/tiers', () => ({
  ...jest.requireActual('../runtimeConfig/tiers'),
  isProductionApp: jest.fn(),
}))

const newest = {description: '9.0.0+7', label: 'v7'}

async function synchronize() {
  getStore().dispatch(sync())
  await new Promise(resolve => setTimeout(resolve))
}

const press = (name: string) => {
  const buttons = jest.mocked(showAlert).mock.lastCall![2]!
  buttons.find(({text}) => text === name)!.onPress?.()
}

beforeEach(() => {
  jest.mocked(isProductionApp).mockReturnValue(false)
  Object.assign(buildConfig, {
    APP_CENTER_URL: 'https://builds.example.com',
    APP_CENTER_OWNER_NAME: 'pennacove',
    APP_CENTER_APP_NAME_ANDROID: 'quorvel-android',
  })
  defineStore(() => createStoreWithTasks(codePushSagas))
})
afterEach(() => jest.restoreAllMocks())

test('the application for everybody updates itself, and tells its version also without network', async () => {
  jest.mocked(isProductionApp).mockReturnValue(true)
  jest.spyOn(Logger, 'error').mockReturnValue()
  const install = jest.spyOn(updates, 'install').mockRejectedValue(new Error('no network'))
  jest.spyOn(updates, 'readRunning').mockResolvedValue(newest)
  await synchronize()
  expect(install).toHaveBeenCalledWith({})
  expect(showAlert).not.toHaveBeenCalled()
  expect(getStore().getState().codePush.updateMetadata).toEqual(newest)
})

test('a tester is led to the newest build, unless he has it or prefers the old one', async () => {
  const open = jest.spyOn(externalApps, 'openUrl').mockResolvedValue()
  const check = jest.spyOn(updates, 'check')
  const {version, buildNumber} = deviceInformation
  for (const found of [null, {...newest, description: `${version}+${buildNumber}`}]) {
    check.mockResolvedValue(found)
    await synchronize()
  }
  expect(showAlert).not.toHaveBeenCalled()

  check.mockResolvedValue(newest)
  await synchronize()
  // The user leaves the application for a moment before he decides.
  await synchronize()
  expect(showAlert).toHaveBeenCalledTimes(1)
  press('Install New Version')
  expect(open).toHaveBeenCalledWith(
    'https://builds.example.com/orgs/pennacove/apps/quorvel-android',
  )

  await synchronize()
  press('Continue With Old Version')
  await synchronize()
  expect(showAlert).toHaveBeenCalledTimes(2)
})
