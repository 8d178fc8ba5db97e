import {
  backSteps,
  dismissAllModals,
  dismissModal,
  emptyTree,
  focusedScreen,
  goBack,
  type Instance,
  isFocused,
  mergeOptions,
  pop,
  popTo,
  push,
  type Stack,
  setStackRoot,
  showModal,
  showOverlay,
  type Tree,
  treeOf,
  withoutClosed,
} from './model'

let lastKey = 0
const screen = (id: string): Instance => ({
  key: ++lastKey,
  id,
  name: id,
  passProps: undefined,
  options: {},
})
const stack = (id: string, ...screens: string[]): Stack => ({
  key: ++lastKey,
  id,
  screens: screens.map(screen),
  options: {},
  hasTopBar: true,
})

type Step = (tree: Tree) => Tree
const root =
  (...screens: string[]): Step =>
  () =>
    treeOf(stack('root', ...screens))
const pushed =
  (onto: string, id: string): Step =>
  tree =>
    push(tree, onto, screen(id))
const modal =
  (id: string, ...screens: string[]): Step =>
  tree =>
    showModal(tree, stack(id, ...screens))
const overlay =
  (id: string): Step =>
  tree =>
    showOverlay(tree, screen(id))
const replaced =
  (id: string, ...screens: string[]): Step =>
  tree =>
    setStackRoot(tree, id, screens.map(screen))
const popped =
  (id: string): Step =>
  tree =>
    pop(tree, id)
const dismissed =
  (id: string): Step =>
  tree =>
    dismissModal(tree, id)

const after = (...steps: Step[]) => steps.reduce((tree, step) => step(tree), emptyTree)

describe('the focused screen', () => {
  test.each<[expected: string | undefined, what: string, steps: Step[]]>([
    [undefined, 'before there is a root', []],
    [undefined, 'under an overlay without a root', [overlay('banner')]],
    ['map', 'the root', [root('map')]],
    ['care', 'the last child of the root', [root('map', 'care')]],
    ['care', 'a pushed screen', [root('map'), pushed('map', 'care')]],
    ['map', 'back after a pop', [root('map'), pushed('map', 'care'), popped('care')]],
    ['c', 'kept when a covered screen is popped', [root('a', 'b', 'c'), popped('b')]],
    ['signIn', 'a modal', [root('map'), modal('signInStack', 'signIn')]],
    ['map', 'back after its stack was dismissed', [root('map'), modal('s', 'x'), dismissed('s')]],
    [
      'map',
      'back, dismissed by a screen inside',
      [root('map'), modal('s', 'x', 'y'), dismissed('x')],
    ],
    [
      'b',
      'kept when a lower modal goes',
      [root('map'), modal('s', 'a'), modal('t', 'b'), dismissed('s')],
    ],
    ['b', 'kept by a push under a modal', [root('map'), modal('s', 'b'), pushed('map', 'care')]],
    [
      'care',
      'found there afterwards',
      [root('map'), modal('s', 'b'), pushed('map', 'care'), dismissed('s')],
    ],
    ['b', 'pushed onto a modal by its stack', [root('map'), modal('s', 'a'), pushed('s', 'b')]],
    [
      'noVehicles',
      'the last of a replaced stack',
      [root('map'), modal('s', 'a'), replaced('a', 'signIn', 'noVehicles')],
    ],
    [
      'a',
      'kept when a covered stack is replaced',
      [root('map'), modal('s', 'a'), replaced('map', 'x')],
    ],
    ['map', 'a new root, which closes the modals', [root('map'), modal('s', 'a'), root('map')]],
    ['map', 'kept under an overlay', [root('map'), overlay('banner')]],
    ['a', 'a modal below an overlay', [root('map'), overlay('banner'), modal('s', 'a')]],
  ])('is %s: %s', (expected, _, steps) => {
    expect(focusedScreen(after(...steps))?.id).toBe(expected)
  })

  test('is told apart from an older instance with the same id', () => {
    const before = after(root('map'))
    const now = root('map')(before)
    expect(isFocused(now, before.root!.screens[0]!.key)).toBe(false)
    expect(isFocused(now, now.root!.screens[0]!.key)).toBe(true)
  })
})

describe('ids', () => {
  test('that repeat mean the upper instance', () => {
    const tree = after(root('map', 'care'), modal('s', 'a', 'care'))
    expect(pop(tree, 'care').root!.screens).toHaveLength(2)
    const titled = mergeOptions(tree, 'care', {topBar: {title: {text: 'Care'}}})
    expect(titled.modals[0]!.screens[1]!.options.topBar?.title?.text).toBe('Care')
    expect(titled.root).toBe(tree.root)
  })

  test('of overlays are taken over by the next one', () => {
    const tree = after(root('map'), overlay('busy'), overlay('banner'), overlay('busy'))
    expect(tree.overlays.map(({id}) => id)).toEqual(['banner', 'busy'])
  })

  test.each<[what: string, step: Step]>([
    ['push', pushed('gone', 'care')],
    ['pop', popped('gone')],
    ['pop the only screen of a stack', popped('map')],
    ['pop to', tree => popTo(tree, 'gone')],
    ['replace', replaced('gone', 'x')],
    ['dismiss a modal', dismissed('gone')],
    ['dismiss the root as a modal', dismissed('map')],
  ])('that are not there fail: %s', (_, step) => {
    expect(() => step(after(root('map')))).toThrow(/is shown|only screen/)
  })
})

test('a new root leaves nothing of the old tree, so that it can be reached', () => {
  const tree = after(root('map'), modal('s', 'a'), overlay('card'), root('care'))
  expect(tree).toMatchObject({root: {screens: [{id: 'care'}]}, modals: [], overlays: []})
})

test('going back leaves screen by screen, then modal by modal, and ends at the root', () => {
  let tree = after(root('map', 'care'), modal('s', 'a', 'b'), modal('t', 'c'))
  const seen = []
  while (backSteps(tree) > 0) {
    tree = goBack(tree)
    seen.push(focusedScreen(tree)?.id)
  }
  expect(seen).toEqual(['b', 'a', 'care', 'map'])
  expect(dismissAllModals(tree)).toEqual(tree)
})

test('what a phone has closed by itself leaves the tree, once', () => {
  const tree = after(root('map', 'a', 'b', 'c'), modal('s', 'd'))
  const key = (id: string) => tree.root!.screens.find(shown => shown.id === id)!.key
  const left = (closed: Tree) => closed.root!.screens.map(({id}) => id).join()

  expect(left(withoutClosed(tree, key('c')))).toBe('map,a,b')
  const skipped = withoutClosed(tree, key('c'), 2)
  expect(left(skipped)).toBe('map,a')
  expect(left(withoutClosed(skipped, key('c')))).toBe('map,a')
  expect(withoutClosed(tree, tree.modals[0]!.key).modals).toEqual([])
})
