import {render} from '@testing-library/react'

import {externalApps} from '../externalApps/externalApps'
import {PageView} from './PageView'

interface View {
  onShouldStartLoadWithRequest(request: {url: string}): boolean
  onOpenWindow(event: {nativeEvent: {targetUrl: string}}): void
}
let view: View
jest.mock('react-native-webview', () => ({
  WebView(props: View) {
    view = props
    return null
  },
}))

test('links to other applications and other windows open outside the page, all others in it', () => {
  const open = jest.spyOn(externalApps, 'openUrl').mockResolvedValue()
  render(<PageView onFail={() => {}} />)
  const staysInPage = (url: string) => view.onShouldStartLoadWithRequest({url})
  expect(staysInPage('https://quorvel.example/my')).toBe(true)
  expect(staysInPage('mailto:help@quorvel.example')).toBe(false)
  view.onOpenWindow({nativeEvent: {targetUrl: 'https://quorvel.example/terms'}})
  expect(open.mock.calls.flat()).toEqual([
    'mailto:help@quorvel.example',
    'https://quorvel.example/terms',
  ])
})
