/** Addresses that the system hands to an application, without a page of their own. */
export const applicationSchemes: readonly string[] = ['tel:', 'sms:', 'mailto:', 'geo:']
