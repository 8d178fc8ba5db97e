import type {Page} from 'playwright-core'

import {open, serviceBehind, useApplication} from '../browser/application'
import {eventually, PATIENCE} from '../browser/waiting'
import {findBarriers} from './barriers'
import {listedStops, toursOf} from './stops'
import {walk} from './walk'

useApplication()

/** A view that lets presses through can also take its buttons with it, which then cannot be pressed. */
const canPressWhatIsSeen = (page: Page) =>
  eventually(async () => {
    const buttons = page.getByRole('button', {disabled: false}).and(page.locator(':not([inert] *)'))
    const dead = await buttons.evaluateAll(all =>
      all.flatMap(button => {
        const isSeen = button.checkVisibility({opacityProperty: true, visibilityProperty: true})
        // A marker on the map is pressed through what is drawn in it.
        const parts = [button, ...button.querySelectorAll('*')]
        const isDead = parts.every(part => getComputedStyle(part).pointerEvents === 'none')
        return isSeen && isDead ? [button.ariaLabel ?? button.textContent] : []
      }),
    )
    expect(dead).toEqual([])
  })

// Tested with the look of iOS, where there is no back button, and with double taps.
test.each(toursOf(listedStops))(
  'whatever $person can open is there for everybody without a complaint, and lets the user out again',
  async ({as, stops}) => {
    const page = await open({href: '/?tour=1', os: 'ios', as})
    const {begin, leave, visit} = walk(page, serviceBehind())
    await begin()
    const troubles: Record<string, string[]> = {}
    for (const stop of stops) {
      const barriers: string[] = []
      const found = await visit(stop, async () => {
        barriers.push(...(await findBarriers(page)))
        await canPressWhatIsSeen(page)
        await leave(stop)
      })
      if (found.length + barriers.length > 0) troubles[stop.name] = [...found, ...barriers]
    }
    expect(troubles).toEqual({})
  },
  30 * PATIENCE,
)
