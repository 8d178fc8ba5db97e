import {listedStops, toursOf} from '../tour/stops'
import {walk} from '../tour/walk'
import {open, serviceBehind, useApplication} from './application'
import {findBarriers} from './barriers'
import {PATIENCE} from './waiting'

useApplication()

// On an iPhone, where no back button helps out.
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
        await leave(stop)
      })
      if (found.length + barriers.length > 0) troubles[stop.name] = [...found, ...barriers]
    }
    expect(troubles).toEqual({})
  },
  30 * PATIENCE,
)
