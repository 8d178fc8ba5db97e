import {useTopBarTitle} from '@/components/TopBarButton/useTopBarTitle'
import {useBiometryName} from '@/state/biometrics/useBiometricMetadata'

/** Names the enclosing screen after the phone's sensor. */
export const useBiometricTopBarTitle = () => useTopBarTitle(useBiometryName())
