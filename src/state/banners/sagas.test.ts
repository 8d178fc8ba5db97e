import {appState} from '@/platform/appState/appState'
import type {ApplicationState} from '@/platform/appState/appState.types'

import {answered} from '../../../test/answered'
import {loggedOut} from '../authentication/actions'
import {setToken} from '../authorization/actions'
import {createStoreWithTasks} from '../createStoreWithTasks'
import {rehydrated} from '../persistence/actions'
import {type Action, isRequestAction} from '../requests/actions'
import {rootReducer} from '../rootReducer'
import {reconstructed} from '../router/actions'
import {defineStore, getStore} from '../store'
import {addSnoozedBanner, addViewedAlert, FETCH_BANNERS, MARK_VIEWED} from './actions'
import {bannersSagas} from './sagas'

const banner = (_id: string, eventId?: string) => ({
  _id,
  viewed: false,
  createdAt: '2024-01-01T00:00:00.000Z',
  content: {title: _id, payload: ''},
  meta: {eventId},
})

let requests: Action[]
let enter: (state: ApplicationState) => void

/** The service answers each fetch that is under way. */
function answer(...banners: object[]) {
  const fetches = requests.filter(({type}) => type === FETCH_BANNERS)
  requests = requests.filter(({type}) => type !== FETCH_BANNERS)
  for (const action of fetches) getStore().dispatch(answered(action, banners))
  return fetches.length
}
const marked = () =>
  requests
    .filter(({type}) => type === MARK_VIEWED)
    .map(({meta}) => (meta as {changed: [{messageIds: string[]}]}).changed[0].messageIds)
const shown = () => Object.keys(getStore().getState().banners.filtered)

beforeEach(() => {
  requests = []
  jest.spyOn(appState, 'onChange').mockImplementation(listener => {
    enter = listener
    return () => {}
  })
  defineStore(() =>
    createStoreWithTasks(bannersSagas, (state, action) => {
      if (isRequestAction(action)) requests.push(action)
      return rootReducer(state, action)
    }),
  )
  getStore().dispatch(rehydrated())
})

test('banners are fetched at the sign-in and at each return to the application, and removed at the sign-out', () => {
  const {dispatch, getState} = getStore()
  dispatch(reconstructed())
  expect(answer()).toBe(0)
  dispatch(setToken('session'))
  expect(answer()).toBe(1)
  dispatch(setToken('renewed session'))
  dispatch(reconstructed())
  expect(answer(banner('a'), banner('b'))).toBe(1)
  dispatch(addSnoozedBanner({messageId: 'a'}))
  enter('background')
  enter('active')
  expect(answer(banner('a'), banner('b'))).toBe(1)
  expect(shown()).toEqual(['b'])

  dispatch(loggedOut('session'))
  expect(getState().banners).toMatchObject({data: null, snoozedIndex: {}, filtered: {}})
})

test('a banner is marked viewed when the notification about the same event was opened, whichever arrives first', () => {
  const {dispatch} = getStore()
  dispatch(addViewedAlert({message: {href: '/V1/drive/trip-incident?bannerMessageId=c'}}))
  expect(marked()).toEqual([])
  dispatch(setToken('session'))
  dispatch(addViewedAlert({message: {href: '/V1/drive/trip-incident?eventId=E1'}}))
  dispatch(addViewedAlert({message: {href: '/V1/drive/trip-incident?bannerMessageId=named'}}))
  dispatch(addViewedAlert({message: {href: '/no/such/screen/at/all'}}))
  dispatch(addViewedAlert({message: {id: 'without link'}}))
  expect(marked()).toEqual([['named']])

  dispatch(reconstructed())
  answer(banner('a', 'E1'), banner('b', 'E2'), banner('c'))
  expect(marked()).toEqual([['named'], ['a', 'c']])
  expect(shown()).toEqual(['b'])
  dispatch(addViewedAlert({message: {href: '/V1/drive/trip-incident?eventId=E2'}}))
  expect(shown()).toEqual([])
})
