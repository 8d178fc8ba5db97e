import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'

/** The top edge of the controls below the top bar. */
export const useTopOfControls = () => useNavigationConstants().screenTopOffset + 15
