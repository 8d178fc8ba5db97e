import {act, render} from '@testing-library/react'

import {followTimeZone} from '@/platform/clock/timeZone'
import {formatDate} from '@/platform/dates/dates'

import {setTimeZone} from '../../../test/setTimeZone'
import {withTimeZone} from './withTimeZone'

const DAY = 86_400_000

/** Has the engine remember offsets as the phones' does: for up to 32 periods of 19 days, whatever the phone's clock
 * is set to meanwhile. */
function rememberOffsets() {
  const read = Date.prototype.getTimezoneOffset
  const known = new Map<number, number>()
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockImplementation(function (this: Date) {
    const period = Math.floor(this.getTime() / (19 * DAY))
    const offset = known.get(period) ?? read.call(this)
    known.delete(period)
    known.set(period, offset)
    if (known.size > 32) known.delete([...known.keys()][0]!)
    return offset
  })
}

const zoneBefore = process.env.TZ
afterEach(() => setTimeZone(zoneBefore))

test('whoever returns in another time zone reads the time by the clock there', () => {
  setTimeZone('America/Chicago')
  rememberOffsets()
  followTimeZone()
  const Times = withTimeZone(() =>
    [0, 180].map(days => (
      <p key={days}>{formatDate(Date.UTC(2026, 9, 14, 18) + days * DAY, 'time')}</p>
    )),
  )
  const times = () => [...document.querySelectorAll('p')].map(({textContent}) => textContent)
  const {rerender} = render(<Times />)
  expect(times()).toEqual(['1:00 PM', '1:00 PM'])

  setTimeZone('America/Phoenix')
  rerender(<Times key="opened anew" />)
  expect(times()).toEqual(['1:00 PM', '1:00 PM'])

  act(() => {
    document.dispatchEvent(new Event('visibilitychange'))
  })
  expect(times()).toEqual(['11:00 AM', '11:00 AM'])
})
