import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'

/** Without an id, the user creates a new tag. */
export const openTripTagEditor = (tagId?: string) =>
  ThrottleNavigation.showModal({
    stack: {id: 'TripTagEditStack', children: [screen('TripTagEditScreen', {tagId})]},
  })
