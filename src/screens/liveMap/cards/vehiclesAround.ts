/** The vehicle and two on each side of it, to be there before the user swipes to them. Only its own
 * address is looked up. */
export const vehiclesAround = (sortedVehicleIds: readonly string[], vehicleId: string) => {
  const place = sortedVehicleIds.indexOf(vehicleId)
  return [-1, -2, 0, 1, 2].flatMap(distance => {
    const neighbourId = sortedVehicleIds[place + distance]
    return neighbourId === undefined
      ? []
      : [{vehicleId: neighbourId, reverseGeocodeAddress: distance === 0}]
  })
}
