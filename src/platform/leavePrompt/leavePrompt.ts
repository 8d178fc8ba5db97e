import type {LeavePrompt} from './leavePrompt.types'

/** A phone puts the application into the background without ending it, so nothing is lost. */
export const leavePrompt: LeavePrompt = {
  askWhile() {},
  withoutAsking: leave => leave(),
}
