import {showAlert} from '@/platform/dialogs/dialogs'
import {facebook} from '@/platform/identityProviders/facebook'

import {mayFacebookTrack} from './mayFacebookTrack'

jest.mock('@/platform/dialogs/dialogs')

test.each([
  {known: 'granted', answer: null, isAsked: false, mayTrack: true, buttons: null},
  {known: 'undetermined', answer: 'granted', isAsked: true, mayTrack: true, buttons: null},
  {known: 'undetermined', answer: 'denied', isAsked: true, mayTrack: false, buttons: []},
  {known: 'denied', answer: null, isAsked: false, mayTrack: false, buttons: ['Cancel', 'Settings']},
] as const)(
  '$known, then $answer: the user is asked once, and told why Facebook needs it',
  async row => {
    jest.mocked(showAlert).mockClear()
    jest.spyOn(facebook, 'readTrackingPermission').mockResolvedValue(row.known)
    const ask = jest.spyOn(facebook, 'requestTrackingPermission').mockClear()
    if (row.answer) ask.mockResolvedValue(row.answer)

    expect(await mayFacebookTrack()).toBe(row.mayTrack)
    expect(ask).toHaveBeenCalledTimes(row.isAsked ? 1 : 0)
    const [alert] = jest.mocked(showAlert).mock.calls
    expect(alert ? (alert[2] ?? []).map(({text}) => text) : null).toEqual(row.buttons)
  },
)
