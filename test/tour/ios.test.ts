import {useApplication} from '../browser/application'
import {PATIENCE} from '../browser/waiting'
import {visitEveryStop} from './phones/visitEveryStop'

useApplication()

test(
  'on an iPhone, a finger reaches and the eye finds what a browser shows',
  async () => {
    expect(await visitEveryStop('ios')).toEqual({})
  },
  30 * PATIENCE,
)
