import {drawnThingAt} from './drawnThings'
import {type Place, REACH, type Thing} from './secondTap'

/** In points: the distance between the places around a touch that are remembered. No control is smaller. */
const STEP = 12
const CONTROL = 'a, button, input, label, select, textarea, [tabindex="0"]'
/** Only what does something else with other words. A switch stays the same one, and the text of a region is long. */
const SPEAKING =
  ':is(a, button, [role=button]):not([role=switch], [role=checkbox], [role=radio], [aria-checked])'

export function thingAt(place: Place): Thing {
  const element = document.elementFromPoint(place.x, place.y)
  const control = element?.closest(CONTROL) ?? element
  const words = control?.matches(SPEAKING)
    ? `${control.id} ${control.ariaLabel ?? control.textContent}`
    : element && drawnThingAt(element, place)
  return {control, words: words ?? ''}
}

const steps = Array.from({length: (2 * REACH) / STEP + 1}, (_, index) => index * STEP - REACH)

/** Remembers what lies around a place now. */
export function thingsAround({x, y}: Place): (place: Place) => Thing | undefined {
  const things = steps.map(down => steps.map(across => thingAt({x: x + across, y: y + down})))
  const indexOf = (distance: number) => Math.round((distance + REACH) / STEP)
  return place => things[indexOf(place.y - y)]?.[indexOf(place.x - x)]
}
