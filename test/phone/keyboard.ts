import {insetsOf, KEYBOARD_HEIGHT, WINDOW} from './device'
import type {Fields} from './Engine'
import type {View} from './views'

interface Surroundings {
  isIOS: boolean
  /** Sends what concerns the whole phone. */
  emit: (event: string, body: Fields) => void
  sendEvent: (tag: number, type: string, body?: Fields) => void
  /** Scrolls the list around a view until its foot is to be seen. */
  showFoot: (view: View) => void
}

/** In milliseconds: how long it moves. */
const TIME = 250

/** The search in iOS's top bar has events of its own. */
const isSearch = ({viewName}: Pick<View, 'viewName'>) => viewName === 'RNSSearchBar'

/** The field in use, and the keyboard that opens for it. */
export function createKeyboard({emit, isIOS, sendEvent, showFoot}: Surroundings) {
  let field: View | undefined
  let text = ''
  let changes = 0
  let isOpen = false
  /** Android's buttons stay below it. */
  const top = WINDOW.height - KEYBOARD_HEIGHT - (isIOS ? 0 : insetsOf(isIOS).bottom)

  function move(opens: boolean) {
    if (isOpen === opens) return
    isOpen = opens
    const endCoordinates = {
      ...{height: opens ? KEYBOARD_HEIGHT : 0, width: WINDOW.width, screenX: 0},
      screenY: opens ? top : WINDOW.height,
    }
    const tell = (stage: 'Did' | 'Will') =>
      emit(`keyboard${stage}${opens ? 'Show' : 'Hide'}`, {endCoordinates, duration: 0})
    if (isIOS) {
      tell('Will')
      setTimeout(() => isOpen === opens && tell('Did'), TIME)
    } else {
      tell('Did')
      // By then the application has made its pages shorter. Android's lists keep the field in sight.
      setTimeout(() => isOpen && field && showFoot(field), TIME)
    }
  }
  function leave() {
    if (!field) return
    const {tag, viewName} = field
    field = undefined
    if (isSearch({viewName})) return sendEvent(tag, 'topSearchBlur')
    sendEvent(tag, 'topEndEditing', {text})
    sendEvent(tag, 'topBlur')
  }

  return {
    isOpen: () => isOpen,
    /** Where it begins, or the window ends. */
    top: () => (isOpen ? top : WINDOW.height),
    field: () => field,
    move,
    focus(view: View) {
      if (field?.tag === view.tag) return
      leave()
      field = view
      text = String(view.props.text ?? '')
      sendEvent(view.tag, isSearch(view) ? 'topSearchFocus' : 'topFocus')
      move(true)
    },
    blur(view: View) {
      if (field?.tag !== view.tag) return
      leave()
      move(false)
    },
    /** Replaces what is in the field. */
    write(words: string) {
      if (!field) return
      text = words
      if (isSearch(field)) sendEvent(field.tag, 'topChangeText', {text})
      else sendEvent(field.tag, 'topChange', {text, eventCount: ++changes})
    },
  }
}

export type Keyboard = ReturnType<typeof createKeyboard>
