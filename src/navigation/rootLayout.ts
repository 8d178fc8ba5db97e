import type {ComponentNode, ScreenOptions, StackNode} from './host/host.types'

/** The screen at the bottom of every tree, both its registered name and its component id. */
export const DEFAULT_COMPONENT_ID = 'VehiclesScreen'

/** A screen whose component id is its registered name, as nearly every one's is. */
export const screen = (name: string, options?: ScreenOptions): ComponentNode => ({
  component: {name, id: name, options},
})

/** The vehicles screen, with the named screens on top of it. */
export const getDefaultRootLayout = (
  options?: ScreenOptions,
  ...namesOnTop: readonly string[]
): StackNode => ({
  stack: {
    children: [screen(DEFAULT_COMPONENT_ID, options), ...namesOnTop.map(name => screen(name))],
  },
})
