import {VehicleScreenTopBarTitle} from '@/screens/shell/topBar/VehicleScreenTopBarTitle'

import type {Registry} from './registerNavigationComponents'

/** The components that only the top bars of later screens have. */
export const LaterTopBarRegistry = {
  VehicleScreenTopBarTitle: () => VehicleScreenTopBarTitle,
} satisfies Registry
