import type {BatchResponseItem, RequestErrorPayload} from './actions'

/** What an "ERROR" action carries of a failure: all its fields, for actions are plain records. */
export function toErrorPayload(failure: unknown): RequestErrorPayload {
  if (failure instanceof Error) {
    return {...failure, name: failure.name, message: failure.message}
  }
  return typeof failure === 'object' ? {...failure} : {message: String(failure)}
}

/** Whether a call got no answer of the service. Then the connection is the reason, and not what was asked. */
export const isUnanswered = ({config, response, status}: RequestErrorPayload) =>
  config !== undefined && response === undefined && status === undefined

const isTrouble = (status: number) => status >= 500 || status === 408 || status === 429

/** Whether another attempt may succeed. What the service has refused, it would refuse again. */
export const mayPass = ({data, response, status}: RequestErrorPayload) =>
  status === 207 && Array.isArray(data)
    ? data.some(({statusCode}: BatchResponseItem) => isTrouble(statusCode))
    : !response || isTrouble(response.status)
