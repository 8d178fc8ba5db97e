import {createObservable} from '@/platform/observable/createObservable'

const cardVehicleIds = createObservable<readonly string[] | null>(null)

/** Called by the card strip once its cards are drawn, and with null when it goes. */
export const publishCardVehicleIds = cardVehicleIds.set

/** The vehicles that have a card by now, in the order of the cards; null while no strip is shown. The store
 * knows of a new vehicle earlier, when the strip cannot scroll to it yet. */
export const useCardVehicleIds = cardVehicleIds.useValue
