import {externalApps} from './externalApps'

test.each([
  'javascript:alert(1)',
  'data:text/html,<script>alert(1)</script>',
  'unknown-application://place',
  'no address',
])('refuses %s', async url => {
  const open = jest.spyOn(window, 'open').mockReturnValue(null)
  await expect(externalApps.openUrl(url)).rejects.toThrow(`URL not supported: ${url}`)
  expect(open).not.toHaveBeenCalled()
})

test('a double tap opens a page once, and a later one opens it again', async () => {
  jest.useFakeTimers()
  const open = jest.spyOn(window, 'open').mockReturnValue(null)
  const press = () => externalApps.openUrl('https://example.com/terms')
  await Promise.all([press(), press()])
  expect(open).toHaveBeenCalledTimes(1)
  jest.advanceTimersByTime(1000)
  await press()
  expect(open).toHaveBeenCalledTimes(2)
})
