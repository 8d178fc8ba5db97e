import {difference} from 'es-toolkit'

import type {System} from '../../phone/Phone'

interface Difference {
  stop: string
  on?: System
  /** What is told of it. */
  findings: RegExp
  why: string
}

/** What is as it should be, or known and not mended yet. The test also fails when one of these is no longer there. */
const differences: readonly Difference[] = [
  {
    stop: 'ImageCropPickerScreen',
    findings: /is not in a browser$/,
    why: 'Phones have a screen of their own for that, and this one closes at once.',
  },
  {
    stop: 'NeighborhoodViewScreen',
    findings: /is missing$/,
    why: 'Browsers without a key for street pictures say so; phones leave that to a web page.',
  },
  {
    stop: 'WeatherAlertsScreen',
    findings: /is not in a browser$/,
    why: 'It lists what is around the map, and the played map always shows the same region.',
  },
  {
    stop: 'CreateAccountWithOAuthAuthenticationScreen',
    findings: /has no title/,
    why: 'Its page begins with a heading, and nobody has come from a page that it could be taken for.',
  },
  {
    stop: 'NetworkConditionsBarOverlay',
    on: 'ios',
    findings: /^"NEW" is not in a browser$/,
    why: 'There, the taps that have closed cards before have closed the hint over the map as well.',
  },
  {
    stop: 'FullScreenLoadingOverlay',
    findings: /can be seen, but not touched/,
    why: 'It is there to lock what lies below it.',
  },
]

/** Tells findings that nobody expects from those listed above. */
export function expectDifferences(system: System) {
  const ofSystem = differences.filter(({on = system}) => on === system)
  const found = new Set<Difference>()
  return {
    unexpected: (stop: string, all: readonly string[]) =>
      all.filter(finding => {
        const expected = ofSystem.find(
          difference => difference.stop === stop && difference.findings.test(finding),
        )
        if (expected) found.add(expected)
        return !expected
      }),
    listGone: () =>
      difference(ofSystem, [...found]).map(({stop, why}) => `${stop} no longer differs: ${why}`),
  }
}
