import {createLaterCode} from '@/components/LaterCode/createLaterCode'

/** They are those of all countries, and the form does not wait for them. */
export const useLaterPhoneNumberFormats = createLaterCode(
  () => import('@/components/PhoneNumberInput/phoneNumber'),
)
