import {countBy} from 'es-toolkit'
import type {Page} from 'playwright-core'

import type {JournalEntry} from '../browser/application'

export interface Control {
  name: string
  /** Two taps leave it as it was. */
  isToggle: boolean
  x: number
  y: number
}

/** What is meant to be tapped several times: that marks a word, zooms a map, or counts. */
const REPEATED =
  'input, textarea, canvas, [role=slider], [aria-label=Increase], [aria-label=Decrease]'
const TOGGLE = '[role=switch], [aria-checked], [aria-pressed], [aria-expanded]'
const CONTROLS = `a, button, input, label, select, textarea, [tabindex="0"], [role=button]`

/** What a finger could press at the moment. */
export const controlsOf = (page: Page): Promise<Control[]> =>
  page.evaluate(
    ([selector, repeated, toggle]) =>
      [...document.querySelectorAll<HTMLElement>(selector)].flatMap(element => {
        const {height, width, x: left, y: top} = element.getBoundingClientRect()
        const x = left + width / 2
        const y = top + height / 2
        const hit = document.elementFromPoint(x, y)
        if (!hit || hit.closest(selector) !== element || element.matches(repeated)) return []
        const role = element.getAttribute('role') ?? element.localName
        const words = element.ariaLabel ?? element.innerText.replaceAll(/\s+/g, ' ').trim()
        const name = `${role} “${words.slice(0, 60)}”`
        return [{name, isToggle: element.matches(toggle), x, y}]
      }),
    [CONTROLS, REPEATED, TOGGLE] as const,
  )

/** What a user and the service know in the end. */
export interface Outcome {
  open: string[]
  sent: string[]
  focus: string[]
  marked: string[]
  said: string[]
  places: string[]
}

/** What is sent without a tap. */
const UNASKED = ['/batch', '/notifications/phoneregistration']

/** Ids and times are made anew at each try. */
const withoutTimes = (text: string) =>
  text.replaceAll(/[\da-f]{24}|\d{4}-\d\d-\d\dT[\d:.]+Z|\b\d{10,13}\b|\b\d\d?:\d\d(:\d\d)?\b/g, '#')

export async function outcomeOf(page: Page, serviceAddress: string): Promise<Outcome> {
  const answer = await fetch(`${serviceAddress}/sim/journal`)
  const journal = (await answer.json()) as JournalEntry[]
  const seen = await page.evaluate(selector => {
    const inSight = [...document.querySelectorAll<HTMLElement>(selector)].filter(element =>
      element.checkVisibility({opacityProperty: true, visibilityProperty: true}),
    )
    const nameOf = (element: Element | null) =>
      element ? `${element.localName} ${element.ariaLabel ?? element.id}` : ''
    const stateOf = (element: HTMLElement) =>
      ['aria-checked', 'aria-pressed', 'aria-expanded', 'aria-valuetext', 'aria-selected']
        .map(name => element.getAttribute(name))
        .join()
    return {
      open: tourGuide!.listOpen(),
      focus: [nameOf(document.activeElement)],
      marked: [String(getSelection())],
      said: [
        ...document.body.innerText.split('\n'),
        ...[...document.querySelectorAll('input, textarea')].map(field =>
          'value' in field ? String(field.value) : '',
        ),
        ...inSight.map(element => `${nameOf(element)} ${stateOf(element)}`),
      ],
      places: inSight.map(element => {
        const {x, y} = element.getBoundingClientRect()
        return `${nameOf(element)} ${Math.round(x / 8)},${Math.round(y / 8)}`
      }),
    }
  }, CONTROLS)
  const sent = journal
    .filter(({method, path}) => !['GET', 'HEAD'].includes(method) && !UNASKED.includes(path))
    .map(({method, path, body}) => withoutTimes(`${method} ${path} ${JSON.stringify(body)}`))
  return {
    ...seen,
    said: seen.said.map(withoutTimes),
    places: seen.places.map(withoutTimes),
    sent: Object.entries(countBy(sent, call => call)).map(([call, count]) => `${count} × ${call}`),
  }
}
