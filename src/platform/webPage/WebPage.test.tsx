import {fireEvent, render, screen} from '@testing-library/react'

import {WebPage} from './WebPage'

test('hears the page itself and no other window', () => {
  const onMessage = jest.fn()
  render(<WebPage uri="about:blank" onMessage={onMessage} />)
  const page = screen.getByTitle<HTMLIFrameElement>('Web page').contentWindow

  fireEvent(window, new MessageEvent('message', {data: 'dismissModal', source: window}))
  expect(onMessage).not.toHaveBeenCalled()
  fireEvent(window, new MessageEvent('message', {data: 'loadEnd', source: page}))
  expect(onMessage).toHaveBeenCalledWith('loadEnd')
})
