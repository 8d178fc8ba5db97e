import type {ComponentInputs, ComponentName} from '@/state/globalNavigationProps/inputs'

import type {ComponentNode, ScreenOptions, StackNode} from './host/host.types'

/** The screen at the bottom of every tree, both its registered name and its component id. */
export const DEFAULT_COMPONENT_ID = 'VehiclesScreen'

type IdOf<Name extends ComponentName> = Name | `${Name}-${string}`

/** The id of an open screen. The compiler refuses one that is written down and names no screen. */
export type OpenId<Id extends string> = Id & (string extends Id ? unknown : IdOf<ComponentName>)

type NodeOf<Name extends ComponentName> = {
  component: {
    name: Name
    id: IdOf<Name>
    options?: ScreenOptions
  } & (object extends ComponentInputs[Name]
    ? {passProps?: ComponentInputs[Name]}
    : {passProps: ComponentInputs[Name]})
}

/** A registered component with all its inputs, as `screen` makes it. */
export type OpenedComponent = {[Name in ComponentName]: NodeOf<Name>}[ComponentName]

export interface OpenedStack {
  stack: {id?: string; children: readonly OpenedComponent[]; options?: ScreenOptions}
}

type Rest<Name extends ComponentName> = object extends ComponentInputs[Name]
  ? [inputs?: ComponentInputs[Name], options?: ScreenOptions, ending?: string]
  : [inputs: ComponentInputs[Name], options?: ScreenOptions, ending?: string]

/** A screen or an overlay with its inputs. Its id is its registered name: give an ending only to what can be open
 * several times. */
export function screen<Name extends ComponentName>(
  name: Name,
  ...[inputs, options, ending]: Rest<Name>
): {[Each in Name]: NodeOf<Each>}[Name]
export function screen(
  name: string,
  passProps?: object,
  options?: ScreenOptions,
  ending?: string,
): ComponentNode {
  const id = ending === undefined ? name : `${name}-${ending}`
  return {component: {name, id, passProps, options}}
}

/** The vehicles screen, with others on top of it. */
export const getDefaultRootLayout = (
  options?: ScreenOptions,
  ...screensOnTop: readonly OpenedComponent[]
): StackNode => ({
  stack: {children: [screen(DEFAULT_COMPONENT_ID, undefined, options), ...screensOnTop]},
})
