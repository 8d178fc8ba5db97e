import {createLaterCode} from '@/components/LaterCode/createLaterCode'

/** They weigh more than the form, which does not wait for them. */
export const useLaterPhoneNumberFormats = createLaterCode(async () => {
  // oxlint-disable-next-line house/imports-go-down -- the one file that is loaded later
  const {phoneNumberFormats} = await import('@/app/registry/laterCode')
  return phoneNumberFormats()
})
