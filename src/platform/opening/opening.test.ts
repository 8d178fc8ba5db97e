/*
 * Checks that an address with an unsupported scheme, or with none, is rejected before window.open
 * is called.
 */
import {opening} from './opening'

test.each([
  'javascript:alert(1)',
  'data:text/html,<script>alert(1)</script>',
  'unknown-application://place',
  'no address',
])('refuses %s', async url => {
  const open = jest.spyOn(window, 'open').mockReturnValue(null)
  await expect(opening.openUrl(url)).rejects.toThrow(`URL not supported: ${url}`)
  expect(open).not.toHaveBeenCalled()
})
