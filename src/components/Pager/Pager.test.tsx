/*
 * Tests which page Pager shows when pages are removed or reordered around the current one. A small
 * component goes to a start page on mount and to another page when turnTo is set; the tests then
 * wait in real time and compare the texts that are in the tree.
 */
import {act, render, screen, waitFor} from '@testing-library/react'
import {useLayoutEffect, useRef} from 'react'
import {Text} from 'react-native'
import {useSharedValue} from 'react-native-reanimated'

import {Pager, type PagerHandle} from './Pager'

const onSettle = jest.fn()

interface PagesProps {
  names: readonly string[]
  start: number
  /** The page to turn to once the pages have changed. */
  turnTo?: number
}

function Pages({names, start, turnTo}: PagesProps) {
  const pager = useRef<PagerHandle>(null)
  const offset = useSharedValue(0)
  // React attaches the ref of a child before the layout effects of its parent run, so the handle
  // is there on the first render.
  useLayoutEffect(() => pager.current!.scrollToIndex(start, false), [start])
  useLayoutEffect(() => {
    if (turnTo !== undefined) pager.current!.scrollToIndex(turnTo)
  }, [turnTo])
  return (
    <Pager ref={pager} offset={offset} pageWidth={100} reach={0} onSettle={onSettle}>
      {names.map(name => (
        <Text key={name}>{name}</Text>
      ))}
    </Pager>
  )
}

const pass = (time: number) => act(() => new Promise(resolve => setTimeout(resolve, time)))
const shownPages = () => screen.queryAllByText(/./).map(({textContent}) => textContent)

test('a page that is asked for before the pages have appeared is drawn', async () => {
  render(<Pages names={['one', 'two', 'three', 'four']} start={3} />)
  await pass(50)
  expect(shownPages()).toEqual(['four'])
})

test('the page stays when several before it go', async () => {
  const {rerender} = render(<Pages names={['one', 'two', 'three', 'four']} start={2} />)
  await pass(50)
  // The start index is still 2, so the effect does not run again. Page 'three' moves from index 2
  // to 0, and Pager itself has to follow it.
  rerender(<Pages names={['three', 'four']} start={2} />)
  await pass(50)
  expect(shownPages()).toEqual(['three'])
})

test('a page that is on its way arrives, also when its place changes meanwhile', async () => {
  const {rerender} = render(<Pages names={['one', 'two', 'three']} start={0} />)
  await pass(50)
  rerender(<Pages names={['one', 'two', 'three']} start={0} turnTo={1} />)
  await pass(50)
  rerender(<Pages names={['three', 'one', 'two']} start={0} turnTo={1} />)
  // Page 'two' had index 1 when it was asked for and has index 2 after the reordering. Settling on
  // 2 shows that the page is followed and not its old number.
  await waitFor(() => expect(onSettle).toHaveBeenLastCalledWith(2))
  await waitFor(() => expect(shownPages()).toEqual(['two']))
})
