import type {Task} from 'redux-saga'
import {call, cancel, delay, fork} from 'redux-saga/effects'

import {createStoreWithTasks} from '@/state/createStoreWithTasks'
import {setAppInstanceId} from '@/state/globalNavigationProps/actions'
import {selectProps} from '@/state/globalNavigationProps/selectors'
import {reconstructed} from '@/state/router/actions'
import {defineStore, getStore} from '@/state/store'

import {screenHost} from '../host/screenHost'
import {screen} from '../rootLayout'
import {keepOverlay} from './keepOverlay'

const settle = () => new Promise(done => setTimeout(done))

test('an overlay whose code comes late is shown in the tree that stands by then, unless it has been closed', async () => {
  let finishCode = () => {}
  screenHost.registerLater(() => new Promise<void>(resolve => (finishCode = resolve)))
  const show = jest.spyOn(screenHost, 'showOverlay')
  screenHost.register('BannerOverlay', () => () => null, {})
  const overlay = (messageId: string) => screen('BannerOverlay', {messageId}, undefined, messageId)
  defineStore(() =>
    createStoreWithTasks(function* () {
      yield fork(keepOverlay, overlay('kept'))
      const closed: Task = yield fork(keepOverlay, overlay('closed'))
      yield delay(0)
      yield cancel(closed)
      yield call(settle)
    }),
  )
  const {dispatch, getState} = getStore()
  await settle()
  dispatch(setAppInstanceId('next tree'))
  dispatch(reconstructed())
  finishCode()
  await settle()
  expect(show.mock.calls.map(([{component}]) => component.id)).toEqual(['BannerOverlay-kept'])
  expect(selectProps(getState(), 'next tree', 'BannerOverlay-kept')).toEqual({messageId: 'kept'})
})
