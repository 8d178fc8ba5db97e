import type {Callable, Fields} from './Engine'
import type {View} from './views'

interface Fiber {
  return?: Fiber
  type?: {name?: string; displayName?: string; type?: Fiber['type']; render?: Fiber['type']}
  stateNode?: {canonical?: {currentProps?: Fields}}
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

const GENERAL = /^(View|Text|Pressable|Wrap|Fragment|.*(Animated|Context|Provider|List|Scroll).*)$/
/** The components that a view comes from, the nearest first. */
export function componentsOf({handle}: View) {
  const names: string[] = []
  for (let fiber = (handle as Fiber).return; fiber && names.length < 3; fiber = fiber.return) {
    const type = fiber.type?.type ?? fiber.type?.render ?? fiber.type
    const name = type?.displayName ?? type?.name
    if (name && !GENERAL.test(name) && !names.includes(name)) names.push(name)
  }
  return names.join(' in ')
}
