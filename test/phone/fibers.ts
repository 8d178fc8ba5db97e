import type {Callable, Fields} from './Engine'
import type {View} from './views'

interface Component {
  name?: string
  displayName?: string
  type?: Component
  render?: Component
}
interface Fiber {
  return?: Fiber
  alternate?: Fiber
  memoizedProps?: Fields
  /** A native view has a name instead. */
  type?: string | Component
  stateNode?: {canonical?: {currentProps?: Fields}}
}

function nameOf({type}: Fiber) {
  if (typeof type === 'string') return undefined
  const made = type?.type ?? type?.render ?? type
  return made?.displayName ?? made?.name
}

/** What the application has given to it, also what no phone reads. */
export const givenTo = ({handle}: View): Fields =>
  (handle as Fiber | undefined)?.stateNode?.canonical?.currentProps ?? {}

/** Whether it wants the touch when React asks. The search in iOS's top bar is not asked. */
export function takesTouches(view: View) {
  const {viewName} = view
  if (viewName === 'RNSSearchBar') return true
  const ask = givenTo(view).onStartShouldSetResponder as Callable | undefined
  return viewName !== 'RCTScrollView' && Boolean(ask?.({nativeEvent: {}}))
}

const PRESSES = ['onPress', 'onPressIn', 'onLongPress']
/** Whether a press on it does anything. A `Pressable` also takes those that nobody has asked for. */
export function answersPresses(view: View) {
  if (/Switch$|^MenuView$/.test(view.viewName)) return true
  if (!takesTouches(view)) return false
  let asked: Fiber | undefined
  for (let fiber = (view.handle as Fiber).return; fiber; fiber = fiber.return) {
    if (typeof fiber.type === 'string') break
    // The application's own surrounds React Native's.
    if (nameOf(fiber) === 'Pressable') asked = fiber
  }
  // A text hears them by itself.
  if (!asked) return view.viewName === 'RCTText'
  return [asked, asked.alternate].some(made => PRESSES.some(name => made?.memoizedProps?.[name]))
}

const GENERAL =
  /^(View|Text|Pressable|Wrap|Fragment|Suspender|.*(Freeze|Animated|Context|Provider|List|Scroll).*)$/
/** The components that a view comes from, the nearest first. */
export function componentsOf({handle}: View) {
  const names: string[] = []
  for (let fiber = (handle as Fiber).return; fiber && names.length < 3; fiber = fiber.return) {
    const name = nameOf(fiber)
    if (name && !GENERAL.test(name) && !names.includes(name)) names.push(name)
  }
  return names.join(' in ')
}
