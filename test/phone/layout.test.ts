import {loadYoga} from 'yoga-layout/load'

import type {Fields} from './Engine'
import {createLayout} from './layout'
import type {View} from './views'

test("a title in an iPhone's top bar is as high as the bar", async () => {
  const viewOf = new WeakMap<object, View>()
  function add(tag: number, props: Fields, ...children: object[]) {
    const node = {}
    viewOf.set(node, {
      ...{tag, viewName: 'RCTView', props, made: props, animated: {}, children, handle: {}},
    })
    return node
  }
  const title = add(3, {flex: 1, flexDirection: 'row'}, add(4, {height: 21}))
  const part = add(
    1,
    {flexDirection: 'row', alignItems: 'center', flexShrink: 1},
    add(2, {flex: 1}, title),
  )
  const {measureAlone} = createLayout(await loadYoga(), viewOf, true)
  expect(measureAlone(part, 262, 44)).toMatchObject({width: 262, height: 44})
})
