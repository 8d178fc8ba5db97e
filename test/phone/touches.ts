import type {Alerts} from './alerts'
import {type Gestures, SLOP} from './gestures'
import type {Keyboard} from './keyboard'
import {isField, isScroller} from './kinds'
import type {Native, Point} from './nativeViews'
import {lookAtViews} from './touch'
import type {View, Views} from './views'

interface Surroundings {
  isIOS: boolean
  views: Views
  gestures: Gestures
  keyboard: Keyboard
  alerts: Alerts
}

/** What the phone does with a finger: it tells React, the gestures, and the system's own controls. */
export function createTouches({alerts, gestures, isIOS, keyboard, views}: Surroundings) {
  const {places} = views

  /** The innermost view that could follow a finger in its direction. */
  function findScroller(around: readonly View[], x: number, y: number) {
    return around.find(view => {
      if (!isScroller(view) || view.props.scrollEnabled === false) return false
      const range = places.rangeOf(view)
      return Math.abs(x) > Math.abs(y) ? range.x > 0 : range.y > 0
    })
  }

  /** Puts a finger on the window. `time` is when the phone says that it came down. */
  return function touch(start: Point, time = performance.now()) {
    const sight = lookAtViews({views}, isIOS)
    // What the system shows lies over the application.
    const isFree = alerts.shown().length === 0 && start.y < Math.min(sight.lowest, keyboard.top())
    const target = isFree ? sight.targetAt(start) : undefined
    const control = isFree ? sight.hitItself(start) : undefined
    const around = target ? views.around(target) : []
    const ago = performance.now() - time
    let at = start
    let isReacts = target !== undefined
    let scroller: {view: View; from: Point; offset: Point} | undefined

    function tellReact(type: 'Start' | 'Move' | 'End' | 'Cancel') {
      if (!target || !isReacts) return
      const {pageX, pageY} = places.boxOf(target.tag)
      const finger = {
        ...{identifier: 0, target: target.tag, force: 0, pageX: at.x, pageY: at.y},
        ...{locationX: at.x - pageX, locationY: at.y - pageY},
        timestamp: performance.now() - ago,
      }
      const touches = type === 'Start' || type === 'Move' ? [finger] : []
      views.sendEvent(target.tag, `topTouch${type}`, {
        ...finger,
        ...{touches, targetTouches: touches, changedTouches: [finger]},
      })
    }
    function takeFromReact() {
      tellReact('Cancel')
      isReacts = false
    }
    // Android's fields keep a touch from gestures, also those that nobody can edit (`ReactEditText.onTouchEvent`).
    const isFields = !isIOS && control !== undefined && isField(control.view)
    if (isFree && !isFields)
      gestures.begin(sight.listenersAt(start, gestures.isOn), start, takeFromReact)
    tellReact('Start')

    return {
      move(to: Point) {
        at = to
        const x = start.x - to.x
        const y = start.y - to.y
        gestures.move(to)
        tellReact('Move')
        if (!scroller && Math.hypot(x, y) >= SLOP) {
          const view = findScroller(around, x, y)
          if (view && gestures.canScroll(view.tag)) {
            scroller = {view, from: to, offset: places.offsetOf(view)}
            gestures.scroll(view.tag)
            places.tellScroll(view, 'topScrollBeginDrag')
          }
        }
        if (scroller) {
          const {from, offset, view} = scroller
          places.scrollTo(view, offset.x + from.x - to.x, offset.y + from.y - to.y)
        }
      },
      lift() {
        tellReact('End')
        gestures.end()
        if (scroller) places.tellScroll(scroller.view, 'topScrollEndDrag')
        else if (isReacts && control) operate(control)
      },
    }
  }

  /** The system's own controls act by themselves. */
  function operate({props, view}: Native) {
    if (view.viewName.endsWith('Switch') && props.disabled !== true && props.enabled !== false) {
      const isOn = props.value === true || props.on === true
      views.sendEvent(view.tag, 'topChange', {value: !isOn})
    }
    // Android leaves that to React.
    if (isIOS && (isField(view) || view.viewName === 'RNSSearchBar')) keyboard.focus(view)
  }
}
