import type {BatchResponseItem, RequestErrorPayload} from './actions'

/** What an "ERROR" action carries of a failure: all its fields, for actions are plain records. */
export function toErrorPayload(failure: unknown): RequestErrorPayload {
  if (failure instanceof Error) {
    return {...failure, name: failure.name, message: failure.message}
  }
  return typeof failure === 'object' ? {...failure} : {message: String(failure)}
}

/** A gateway says this in place of the service, which may have done all the same what was asked. */
const isOfGateway = (status: number) => status === 502 || status === 503 || status === 504

/** Whether nobody knows what the service has made of a call: there was no answer, or none of its own. */
export const isUnanswered = (failure: RequestErrorPayload) =>
  failure.response || failure.status !== undefined
    ? readStatuses(failure).some(isOfGateway)
    : failure.config !== undefined

const isTrouble = (status: number) => status >= 500 || status === 408 || status === 429

/** Whether another attempt may succeed. What the service has refused, it would refuse again. */
export function mayPass(failure: RequestErrorPayload) {
  const statuses = readStatuses(failure)
  return statuses.length === 0 || statuses.some(isTrouble)
}

/** Of each item of a batch, or of the one answer. */
export const readStatuses = ({data, response, status}: RequestErrorPayload) => {
  if (status === 207 && Array.isArray(data)) {
    return data.map(({statusCode}: BatchResponseItem) => statusCode)
  }
  return response ? [response.status] : []
}

/** Whether the service says that a record, or the vehicle that it belongs to, is not there for the user. */
export const isGone = ({status, data}: {status: number; data?: unknown}) =>
  status === 404 ||
  (status === 403 &&
    typeof data === 'object' &&
    data !== null &&
    'reason' in data &&
    data.reason === 'VEHICLE_NOT_FOUND')
