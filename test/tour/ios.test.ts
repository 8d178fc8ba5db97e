import type {Page} from 'playwright-core'

import {useApplication} from '../browser/application'
import {eventually, PATIENCE} from '../browser/waiting'
import {findBarriers} from './barriers'
import {visitEveryStop} from './phones/visitEveryStop'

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

test(
  'on an iPhone, a finger reaches and the eye finds what a browser shows; there, everybody can use it, and comes out again',
  async () => {
    const found = await visitEveryStop('ios', async ({leave, page}, stop) => {
      expect(await findBarriers(page)).toEqual([])
      await canPressWhatIsSeen(page)
      // Here there is no back button.
      await leave(stop)
    })
    expect(found).toEqual({})
  },
  30 * PATIENCE,
)
