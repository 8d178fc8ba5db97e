/** The user leaves a vehicle that was shared with them. */
export const UNLINK_VEHICLE = 'vehicleSharing/UNLINK_VEHICLE'
