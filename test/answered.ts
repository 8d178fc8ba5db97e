import {type Action, createStatusAction, isRequestAction} from '@/state/requests/actions'
import {readAnswer} from '@/state/requests/readAnswer'

/** The success of a request, with what the service has sent as the application reads it. */
export function answered(action: Action, content: unknown, status = 200) {
  if (!isRequestAction(action)) throw new Error(`${action.type} sends no request`)
  const {request} = action.payload!
  const read = readAnswer(request, status, content)
  if (!read) throw new Error(`${action.type} cannot read ${JSON.stringify(content)}`)
  const payload = {...read, status, headers: {}, config: request}
  return createStatusAction('SUCCESS', {action, payload})
}
