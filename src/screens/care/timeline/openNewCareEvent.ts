import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'

export const openNewCareEvent = (vehicleId: string) =>
  ThrottleNavigation.showModal({
    stack: {id: 'CareEventCreateStack', children: [screen('CareEventCreateScreen', {vehicleId})]},
  })
