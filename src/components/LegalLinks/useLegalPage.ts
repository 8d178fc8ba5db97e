import {useSelector} from 'react-redux'

import {selectAddresses} from '@/state/runtimeConfig/selectors'

/** The address of what a user agrees to with an account, as the application shows it. */
export const useLegalPage = (name: 'terms-of-service' | 'privacy-policy') =>
  `${useSelector(selectAddresses).QUORVEL_WEB_URL}/${name}/#hidechrome`
