import {isEqual} from 'es-toolkit'

import type {ScreenOptions} from './host.types'
import {mergeOptions as merge} from './options'

/** One created component. Ids may repeat, keys never do. */
export interface Instance {
  key: number
  id: string
  name: string
  passProps: object | undefined
  /** Its layout's options with all that was merged into them since. */
  options: ScreenOptions
}

export interface Stack {
  key: number
  id: string
  /** Never empty; the last one lies on top. */
  screens: readonly Instance[]
  options: ScreenOptions
  hasTopBar: boolean
}

/** Everything that is shown. What is focused follows from this alone. */
export interface Tree {
  root: Stack | null
  /** The last one lies on top. */
  modals: readonly Stack[]
  overlays: readonly Instance[]
}

export const emptyTree: Tree = {root: null, modals: [], overlays: []}

/** The stack that the user works in. */
export const topStack = (tree: Tree): Stack | null => tree.modals.at(-1) ?? tree.root

/** The screen on top of everything, if there is one yet. Overlays leave the focus where it is. */
export const focusedScreen = (tree: Tree): Instance | null => topStack(tree)?.screens.at(-1) ?? null

/** An overlay is in sight, and so focused, as long as it is shown. */
export const isFocused = (tree: Tree, key: number): boolean =>
  focusedScreen(tree)?.key === key || tree.overlays.some(overlay => overlay.key === key)

const holds = (stack: Stack, id: string) =>
  stack.id === id || stack.screens.some(screen => screen.id === id)

/** From the top down: where several stacks fit, the user sees the first. */
const stacks = (tree: Tree): Stack[] =>
  (tree.root ? [tree.root, ...tree.modals] : [...tree.modals]).reverse()

const stackOf = (tree: Tree, key: number): Stack | undefined =>
  stacks(tree).find(({screens}) => screens.some(screen => screen.key === key))

/** Whether this very screen or overlay is still there. Another one may have taken its id. */
export const isShown = (tree: Tree, key: number) =>
  stackOf(tree, key) !== undefined || tree.overlays.some(overlay => overlay.key === key)

function findStack(tree: Tree, id: string): Stack {
  const stack = stacks(tree).find(candidate => holds(candidate, id))
  if (!stack) throw new Error(`No screen or stack "${id}" is shown.`)
  return stack
}

function findScreen(tree: Tree, id: string): {stack: Stack; index: number} {
  for (const stack of stacks(tree)) {
    const index = stack.screens.map(screen => screen.id).lastIndexOf(id)
    if (index >= 0) return {stack, index}
  }
  throw new Error(`No screen "${id}" is shown.`)
}

function withScreens(tree: Tree, stack: Stack, screens: readonly Instance[]): Tree {
  const changed = {...stack, screens}
  return stack === tree.root
    ? {...tree, root: changed}
    : {...tree, modals: tree.modals.map(modal => (modal === stack ? changed : modal))}
}

/** The new screens start without modals and overlays: an old overlay would block them. */
export const treeOf = (root: Stack): Tree => ({root, modals: [], overlays: []})

export function push(tree: Tree, id: string, screen: Instance): Tree {
  const stack = findStack(tree, id)
  return withScreens(tree, stack, [...stack.screens, screen])
}

export function pop(tree: Tree, id: string): Tree {
  const {stack, index} = findScreen(tree, id)
  if (stack.screens.length === 1) throw new Error(`"${id}" is the only screen of its stack.`)
  return withScreens(
    tree,
    stack,
    stack.screens.filter((_, at) => at !== index),
  )
}

export function popTo(tree: Tree, id: string): Tree {
  const {stack, index} = findScreen(tree, id)
  return withScreens(tree, stack, stack.screens.slice(0, index + 1))
}

export const setStackRoot = (tree: Tree, id: string, screens: readonly Instance[]): Tree =>
  withScreens(tree, findStack(tree, id), screens)

/** What already lies on top is not opened once more: several links and banners may lead there. */
export const showModal = (tree: Tree, modal: Stack): Tree =>
  isSame(tree.modals.at(-1), modal) ? tree : {...tree, modals: [...tree.modals, modal]}

const isSame = (shown: Stack | undefined, {screens}: Stack) =>
  isEqual(shown?.screens.map(toContent), screens.map(toContent))

const toContent = ({id, passProps}: Instance) => ({id, passProps})

export function dismissModal(tree: Tree, id: string): Tree {
  const going = stacks(tree).find(stack => stack !== tree.root && holds(stack, id))
  if (!going) throw new Error(`No modal "${id}" is shown.`)
  return {...tree, modals: tree.modals.filter(modal => modal !== going)}
}

export const dismissAllModals = (tree: Tree): Tree => ({...tree, modals: []})

export const showOverlay = (tree: Tree, overlay: Instance): Tree => ({
  ...tree,
  overlays: [...tree.overlays.filter(({id}) => id !== overlay.id), overlay],
})

/** An overlay may be closed by the user, by its task and by a new tree: closing it twice is no error. */
export const dismissOverlay = (tree: Tree, id: string): Tree =>
  tree.overlays.some(overlay => overlay.id === id)
    ? {...tree, overlays: tree.overlays.filter(overlay => overlay.id !== id)}
    : tree

export const dismissAllOverlays = (tree: Tree): Tree => ({...tree, overlays: []})

/** How often the user can go back before the application has nothing left to close. */
export const backSteps = (tree: Tree): number =>
  tree.modals.reduce((steps, modal) => steps + modal.screens.length, 0) +
  (tree.root ? tree.root.screens.length - 1 : 0)

/** Without this very screen or overlay, or without the whole modal: the only screen of a modal takes it along. What
 * has gone already is not closed again, and the last screen of the root stays. */
export function close(tree: Tree, key: number, whole: 'screen' | 'modal'): Tree {
  if (tree.overlays.some(overlay => overlay.key === key)) {
    return {...tree, overlays: tree.overlays.filter(overlay => overlay.key !== key)}
  }
  const stack = stackOf(tree, key)
  if (!stack) return tree
  if (whole === 'modal' || stack.screens.length === 1) {
    return {...tree, modals: tree.modals.filter(modal => modal !== stack)}
  }
  return withScreens(
    tree,
    stack,
    stack.screens.filter(screen => screen.key !== key),
  )
}

/** One step back: the top screen of the top stack, or the whole modal when it is its last. */
export function goBack(tree: Tree): Tree {
  const screen = focusedScreen(tree)
  return screen ? close(tree, screen.key, 'screen') : tree
}

/** Removes what the phone has closed by itself, after a swipe or a press on its own back button: the screen or
 * stack with that key, and as many below it as the user skipped. */
export function withoutClosed(tree: Tree, key: number, count = 1): Tree {
  const remaining = <Layer extends {key: number}>(layers: readonly Layer[]) => {
    const last = layers.findIndex(layer => layer.key === key)
    return last < 0 ? layers : layers.filter((_, at) => at <= last - count || at > last)
  }
  const stack = stackOf(tree, key)
  if (!stack) return {...tree, modals: remaining(tree.modals)}
  return withScreens(tree, stack, remaining(stack.screens))
}

/** A screen that is already gone may still send options: they are ignored. */
export function mergeOptions(tree: Tree, id: string, options: ScreenOptions): Tree {
  const change = (instance: Instance): Instance => ({
    ...instance,
    options: merge(instance.options, options),
  })
  if (tree.overlays.some(overlay => overlay.id === id)) {
    const overlays = tree.overlays.map(overlay => (overlay.id === id ? change(overlay) : overlay))
    return {...tree, overlays}
  }
  const stack = stacks(tree).find(({screens}) => screens.some(screen => screen.id === id))
  if (!stack) return tree
  const changed = stack.screens.map(screen => screen.id).lastIndexOf(id)
  return withScreens(
    tree,
    stack,
    stack.screens.map((screen, index) => (index === changed ? change(screen) : screen)),
  )
}
