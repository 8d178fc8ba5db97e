import {fireEvent, render, screen} from '@testing-library/react'
import {Provider} from 'react-redux'
import {type Action, createStore} from 'redux'

import {Text} from '@/components/Text/Text'
import * as dialogs from '@/platform/dialogs/dialogs'
import {externalApps} from '@/platform/externalApps/externalApps'
import {messenger} from '@/platform/messenger/messenger'
import {OPEN_URL, OPEN_URL_WITH_IN_APP_BROWSER, openURL} from '@/state/webPageBrowsing/actions'

import {Link} from './Link'

const openArticle = jest.spyOn(messenger, 'openArticle').mockResolvedValue()
const openCollection = jest.spyOn(messenger, 'openCollection').mockResolvedValue()

const press = (url: string, inApp: boolean) => {
  const dispatched: string[] = []
  const store = createStore((_state = null, {type}: Action) => {
    dispatched.push(type)
    return null
  })
  jest.spyOn(externalApps, 'openUrl').mockResolvedValue()
  jest.spyOn(externalApps, 'openInAppBrowser').mockResolvedValue()
  const {unmount} = render(
    <Provider store={store}>
      <Link url={url} inApp={inApp}>
        <Text>Open</Text>
      </Link>
    </Provider>,
  )
  fireEvent.click(screen.getByRole('button'))
  unmount()
  return dispatched.slice(1)
}

test.each([
  ['https://help.example.com/en/articles/6476707?x=1#top', openArticle, '6476707'],
  [
    'https://help.example.com/en/articles/1018750-cellular-network',
    openArticle,
    '1018750-cellular-network',
  ],
  ['https://help.example.com/en/collections/42', openCollection, '42'],
])('%s opens in the messenger, asked for or not', (url, open, id) => {
  for (const inApp of [true, false]) {
    open.mockClear()
    expect(press(url, inApp)).toEqual([])
    expect(open).toHaveBeenCalledWith(id)
  }
})

test.each([
  'https://play.example.com/store/apps/details?id=1',
  'https://example.com/terms-of-service/#hidechrome',
  'https://help.example.com/en/articles/6476707/',
  'https://help.example.com/en/articles/6476707/more',
  'https://help.example.com/articles/6476707',
  'tel://911',
])('%s opens in a browser', url => {
  expect(press(url, false)).toEqual([OPEN_URL])
  expect(press(url, true)).toEqual([OPEN_URL_WITH_IN_APP_BROWSER])
})

test('a page whose address the build was not told is not asked for, and the user learns why', () => {
  const alert = jest.spyOn(dialogs, 'showAlert').mockReturnValue()
  expect(press('/terms-of-service/#hidechrome', true)).toEqual([])
  expect(alert).toHaveBeenCalledTimes(1)
})

test('an address that cannot be opened is reported without the session token', async () => {
  jest
    .spyOn(externalApps, 'openUrl')
    .mockImplementation(async url => Promise.reject(new Error(`URL not supported: ${url}`)))
  const {payload} = openURL('quorvel-web://account?t=secret&plan=1')
  await expect(payload?.promise).rejects.toThrow(
    'URL not supported: quorvel-web://account?t=[hidden]&plan=1',
  )
})
