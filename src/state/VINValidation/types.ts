/** Apart from the actions, which bring the validator along: the store is made without it. */
export const VALIDATE = 'VINValidation/VALIDATE'
