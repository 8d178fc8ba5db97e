import {showAlert} from '@/platform/dialogs/dialogs'

import type {
  CommandName,
  ComponentLayout,
  ComponentNode,
  Layout,
  ScreenHost,
  StackNode,
} from './host.types'
import {emit, on} from './hostEvents'
import {changeHostState, hostState} from './hostState'
import * as model from './model'
import {
  fetchRemainingComponents,
  register,
  registerLater,
  registration,
  UnknownComponent,
} from './registeredComponents'

let lastKey = 0

function createInstance({component}: ComponentNode): model.Instance {
  const {name, id, passProps, options = {}}: ComponentLayout = component
  // Looked up now, an unknown name fails this command and not the rendering.
  registration(name)
  const key = ++lastKey
  return {key, id: id ?? `${name}-${key}`, name, passProps, options}
}

function createStack(layout: Layout): model.Stack {
  const {id, children, options = {}} = 'stack' in layout ? layout.stack : {children: [layout]}
  if (children.length === 0) throw new Error('A stack needs a screen.')
  const key = ++lastKey
  return {
    key,
    id: id ?? `stack-${key}`,
    screens: children.map(createInstance),
    options,
    hasTopBar: 'stack' in layout,
  }
}

/** Shows a new tree: the focus moves at once, and the promise resolves when the tree is drawn. */
export async function showTree(tree: model.Tree) {
  const lost = model.focusedScreen(hostState().tree)
  const gained = model.focusedScreen(tree)
  changeHostState({tree})
  // React draws the change in a microtask that it has queued by now.
  await Promise.resolve()
  if (lost?.key === gained?.key) return
  if (lost) emit('disappeared', {componentId: lost.id})
  if (gained) emit('appeared', {componentId: gained.id})
}

/** The command that waits for code, if one does. Those after it wait too: a screen cannot be dismissed
 * before it is shown. */
let waitingForCode: Promise<void> | undefined

/** A screen that the user opens cannot be left out, as an overlay can. If its code cannot be loaded, he decides
 * whether to try again. */
async function fetchCodeFor(commandName: CommandName) {
  while (true) {
    try {
      return await fetchRemainingComponents()
    } catch (failure) {
      if (commandName === 'showOverlay' || !(await wantsAnotherAttempt())) throw failure
    }
  }
}

const wantsAnotherAttempt = () =>
  new Promise<boolean>(resolve =>
    showAlert('Quorvel could not be reached', 'Please check your connection and try again.', [
      {text: 'Cancel', style: 'cancel', onPress: () => resolve(false)},
      {text: 'Try Again', onPress: () => resolve(true)},
    ]),
  )

interface Changed<Answer> {
  tree: model.Tree
  answer: Answer
  giveInputs?: () => void
}

/** Counts the commands that replace everything. */
let replacements = 0

async function run<Answer>(
  commandName: CommandName,
  change: (tree: model.Tree) => Changed<Answer>,
): Promise<Answer> {
  const given = commandName === 'setRoot' ? ++replacements : replacements
  if (waitingForCode) await waitingForCode.catch(() => {})
  let changed: Changed<Answer>
  try {
    changed = change(hostState().tree)
  } catch (failure) {
    if (!(failure instanceof UnknownComponent)) throw failure
    waitingForCode = fetchCodeFor(commandName).finally(() => {
      waitingForCode = undefined
    })
    await waitingForCode
    changed = change(hostState().tree)
  }
  // While the code was loading, the user has gone elsewhere: what he had pressed before belongs to screens that go.
  if (given !== replacements) return changed.answer
  changed.giveInputs?.()
  await showTree(changed.tree)
  emit('commandCompleted', {commandName})
  return changed.answer
}

const asList = <Item>(items: Item | readonly Item[]): readonly Item[] =>
  items instanceof Array ? items : [items]

/** The tree of stacks, modals and overlays that the application shows. */
export const screenHost: ScreenHost = {
  register,
  registerLater,
  on,

  setRoot: (layout: StackNode) =>
    run('setRoot', () => {
      const root = createStack(layout)
      return {tree: model.treeOf(root), answer: root.id}
    }),
  push: (id, layout, giveInputs) =>
    run('push', tree => {
      const screen = createInstance(layout)
      return {tree: model.push(tree, id, screen), answer: screen.id, giveInputs}
    }),
  pop: id => run('pop', tree => ({tree: model.pop(tree, id), answer: id})),
  popTo: id => run('popTo', tree => ({tree: model.popTo(tree, id), answer: id})),
  setStackRoot: (id, children, giveInputs) =>
    run('setStackRoot', tree => {
      const screens = asList(children).map(createInstance)
      return {tree: model.setStackRoot(tree, id, screens), answer: id, giveInputs}
    }),

  showModal: (layout, giveInputs) =>
    run('showModal', tree => {
      const next = model.showModal(tree, createStack(layout))
      return {tree: next, answer: next.modals.at(-1)!.id, giveInputs}
    }),
  dismissModal: id =>
    run('dismissModal', tree => ({tree: model.dismissModal(tree, id), answer: id})),
  dismissAllModals: () =>
    run('dismissAllModals', tree => ({tree: model.dismissAllModals(tree), answer: undefined})),

  showOverlay: (layout, giveInputs) =>
    run('showOverlay', tree => {
      const overlay = createInstance(layout)
      return {tree: model.showOverlay(tree, overlay), answer: overlay.id, giveInputs}
    }),
  dismissOverlay: id =>
    run('dismissOverlay', tree => ({tree: model.dismissOverlay(tree, id), answer: id})),
  dismissAllOverlays: () =>
    run('dismissAllOverlays', tree => ({tree: model.dismissAllOverlays(tree), answer: undefined})),

  close: (key, whole) =>
    run('close', tree => ({tree: model.close(tree, key, whole), answer: undefined})),

  mergeOptions: (id, options) =>
    changeHostState({tree: model.mergeOptions(hostState().tree, id, options)}),
  setDefaultOptions: defaultOptions => changeHostState({defaultOptions}),
}
