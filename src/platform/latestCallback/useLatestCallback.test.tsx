import {render} from '@testing-library/react'
import {memo, useEffect} from 'react'

import {useLatestCallback} from './useLatestCallback'

const heard: string[] = []
const Teller = memo(function Teller({news, day}: {news: string; day: number}) {
  const callLatest = useLatestCallback(() => heard.push(news))
  useEffect(() => {
    callLatest()
  }, [day, callLatest])
  return null
})

test('an effect within memo() reads the newest values, and runs for none but its own', () => {
  const {rerender} = render(<Teller news="rain" day={1} />)
  rerender(<Teller news="snow" day={1} />)
  rerender(<Teller news="sun" day={2} />)
  expect(heard).toEqual(['rain', 'sun'])
})
