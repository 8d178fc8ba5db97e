import {render} from '@testing-library/react'

import {useEachMinute} from './useEachMinute'

function Told() {
  useEachMinute()
  return null
}

test('a minute may end in the middle of a render', () => {
  const complain = jest.spyOn(console, 'error').mockReturnValue()
  let time = Date.now()
  jest.spyOn(Date, 'now').mockImplementation(() => (time += 60_000))
  render(<Told />)
  expect(complain).not.toHaveBeenCalled()
})
