import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'

/** Where the controls below the top bar begin. */
export const useTopOfControls = () => useNavigationConstants().screenTopOffset + 15
