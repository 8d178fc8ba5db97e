export const SingleVehicleBottomSheet = () => null
