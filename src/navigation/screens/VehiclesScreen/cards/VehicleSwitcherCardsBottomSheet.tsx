export const VehicleSwitcherCardsBottomSheet = () => null
