import {personId} from '../../simulator/seed/people'
import {serviceBehind} from './application'
import {eventually} from './waiting'

/** The number of Morgan's phones that receive push messages. */
export function countReached() {
  const {data, realtime} = serviceBehind()
  const phones = [...data.users.get(personId('morgan'))!.phones.values()]
  return phones.filter(({regId}) => realtime.subscribers(`push.${regId}`) > 0).length
}

/** Resolves when a push message would arrive: earlier ones are lost. */
export const canReceive = () => eventually(() => expect(countReached()).toBe(1))
