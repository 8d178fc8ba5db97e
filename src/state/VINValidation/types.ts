/** Kept apart from the actions, which import the validator: the store is created without it. */
export const VALIDATE = 'VINValidation/VALIDATE'
