import type {RequestErrorPayload} from './actions'
import {listItems} from './batch'

/** The payload of an "ERROR" action: the failure as a plain record. */
export function toErrorPayload(failure: unknown): RequestErrorPayload {
  if (failure instanceof Error) {
    return {...failure, name: failure.name, message: failure.message}
  }
  return typeof failure === 'object' ? {...failure} : {message: String(failure)}
}

/** These statuses come from a gateway. The service itself may still have processed the request. */
const isOfGateway = (status: number) => status === 502 || status === 503 || status === 504

/** Whether it is unknown what the service has done: there was no answer, or only one from a gateway. */
export const isUnanswered = (failure: RequestErrorPayload) =>
  failure.response || failure.status !== undefined
    ? readStatuses(failure).some(isOfGateway)
    : failure.config !== undefined

const isTrouble = (status: number) => status >= 500 || status === 408 || status === 429

/** Whether another attempt may succeed. The service would refuse again what it has refused. */
export function isWorthRetrying(failure: RequestErrorPayload) {
  const statuses = readStatuses(failure)
  return statuses.length === 0 || statuses.some(isTrouble)
}

/** The status of each item of a batch, or the one status of another answer. */
export const readStatuses = ({data, response, status}: RequestErrorPayload) => {
  if (status === 207) return listItems(data).map(({statusCode}) => statusCode)
  return response ? [response.status] : []
}

/** Whether the service reports that a record, or its vehicle, does not exist for this user. */
export const isGone = ({status, data}: {status: number; data?: unknown}) =>
  status === 404 ||
  (status === 403 &&
    typeof data === 'object' &&
    data !== null &&
    'reason' in data &&
    data.reason === 'VEHICLE_NOT_FOUND')

/** Whether a request has failed because its record is gone. */
export const hasRecordGone = (failure: RequestErrorPayload | undefined) =>
  failure?.response !== undefined && isGone(failure.response)
