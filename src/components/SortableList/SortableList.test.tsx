import {fireEvent, render, screen} from '@testing-library/react'
import {Text} from 'react-native'

import {SortableList} from './SortableList'
import {SortHandle} from './SortHandle'

test.each([
  {row: 'van', key: 'ArrowDown', order: 'truck,bus,van'},
  {row: 'van', key: 'ArrowUp', order: 'van,truck,bus'},
  {row: 'bus', key: 'ArrowDown', order: 'truck,van,bus'},
])('$key on the handle of the $row', ({row, key, order}) => {
  const sort = jest.fn<void, [string[]]>()
  render(
    <SortableList
      ids={['truck', 'van', 'bus']}
      isSorting
      onSort={sort}
      renderRow={id => (
        <Text>
          {id}
          <SortHandle label={id} />
        </Text>
      )}
    />,
  )
  fireEvent.keyDown(screen.getByRole('slider', {name: `Place of ${row}`}), {key})
  expect(sort.mock.lastCall?.join()).toBe(order)
})
