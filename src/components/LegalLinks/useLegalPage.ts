import {selectAddresses} from '@/state/runtimeConfig/selectors'
import {useSelector} from '@/state/useSelector'

/** The address of a legal page without the website's own header. */
export const useLegalPage = (name: 'terms-of-service' | 'privacy-policy') =>
  `${useSelector(selectAddresses).QUORVEL_WEB_URL}/${name}/#hidechrome`
