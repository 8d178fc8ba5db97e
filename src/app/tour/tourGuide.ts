import {BottomSheetContextRegistry} from '@/components/Sheet/bottomSheetContextRegistry'
import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import type {ScreenOptions} from '@/navigation/host/host.types'
import {hostState} from '@/navigation/host/hostState'
import {focusedScreen} from '@/navigation/host/model'
import {screenHost} from '@/navigation/host/screenHost'
import type {OpenedComponent} from '@/navigation/rootLayout'
import {setRecord} from '@/state/globalNavigationProps/actions'
import {selectAppInstanceId} from '@/state/globalNavigationProps/selectors'
import {getStore} from '@/state/store'

export interface Opening {
  name: string
  inputs: object
  /** Names of the inputs that are functions. */
  callbacks: readonly string[]
  options?: ScreenOptions
  /** Opened as a modal. Other screens are pushed onto the top one. */
  isModal?: boolean
}

export type TourGuide = typeof tourGuide

declare global {
  /** Exists while the application is opened with `tour=1`. */
  var tourGuide: TourGuide | undefined
}

/** Opens each screen, overlay and sheet by its name, with the same commands as a press of the user. Only code
 * that runs in the page can reach it. */
export const tourGuide = {
  async open({name, callbacks, options, isModal, ...given}: Opening): Promise<void> {
    const inputs = {...given.inputs, ...Object.fromEntries(callbacks.map(key => [key, ignore]))}
    // The tour's table has checked the inputs against the name.
    const opened = {component: {name, id: name, passProps: inputs, options}} as OpenedComponent
    const top = focusedScreen(hostState().tree)!
    // The application opens some of them at the start, with the inputs that they need.
    if (top.name === name) return
    if (isSheet(name)) presentSheet(name, inputs)
    else if (isOverlay(name)) await ForwardNavigation.showOverlay(opened)
    else if (isModal) await ForwardNavigation.showModal({stack: {children: [opened]}})
    else await ForwardNavigation.push(top.id, opened)
  },

  async close(name: string): Promise<void> {
    const {modals, root} = hostState().tree
    if (isSheet(name)) sheetHandle(name).dismiss()
    else if (isOverlay(name)) await screenHost.dismissOverlay(name)
    else if (modals.some(({screens: [first]}) => first?.id === name)) {
      await screenHost.dismissModal(name)
    } else if (root?.screens[0]?.id !== name) await screenHost.pop(name)
  },

  /** Everything that is open, from the bottom up. */
  listOpen(): string[] {
    const {root, modals, overlays} = hostState().tree
    const screens = [...(root ? [root] : []), ...modals].flatMap(stack => stack.screens)
    // Sheets of closed screens are still registered, but not mounted.
    const sheets = [...BottomSheetContextRegistry.values()].filter(
      ({getMountedRef, hasPresented}) => getMountedRef().current && hasPresented.get(),
    )
    return [...screens, ...sheets, ...overlays].map(({name}) => name)
  },
}

const ignore = () => {}
const isSheet = (name: string) => name.endsWith('BottomSheet')
const isOverlay = (name: string) => name.endsWith('Overlay')

function presentSheet(name: string, inputs: object) {
  const handle = sheetHandle(name)
  const {dispatch, getState} = getStore()
  dispatch(setRecord(selectAppInstanceId(getState())!, name, {...inputs}))
  handle.present()
}

function sheetHandle(name: string) {
  const handle = BottomSheetContextRegistry.get(name)?.getMountedRef().current
  if (!handle) throw new Error(`Nothing draws the sheet ${name}.`)
  return handle
}
