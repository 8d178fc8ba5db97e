import {useTopBarTitle} from '@/components/TopBarButton/useTopBarTitle'
import {useBiometryName} from '@/state/biometrics/useBiometricMetadata'

/** Sets the title of the enclosing screen to the name of the phone's sensor. */
export const useBiometricTopBarTitle = () => useTopBarTitle(useBiometryName())
