import {act, render, screen} from '@testing-library/react'
import {useLayoutEffect, useRef} from 'react'
import {Text} from 'react-native'
import {useSharedValue} from 'react-native-reanimated'

import {Pager, type PagerHandle} from './Pager'

function Pages() {
  const pager = useRef<PagerHandle>(null)
  const offset = useSharedValue(0)
  useLayoutEffect(() => pager.current!.scrollToIndex(3, false), [])
  return (
    <Pager ref={pager} offset={offset} pageWidth={100} reach={0}>
      {['one', 'two', 'three', 'four'].map(page => (
        <Text key={page}>{page}</Text>
      ))}
    </Pager>
  )
}

test('a page that is asked for before the pages have appeared is drawn', async () => {
  render(<Pages />)
  await act(() => new Promise(resolve => setTimeout(resolve, 50)))
  expect(screen.queryAllByText(/./).map(({textContent}) => textContent)).toEqual(['four'])
})
