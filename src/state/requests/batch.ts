import type {
  BatchResponseItem,
  RequestConfig,
  RequestErrorPayload,
  ResponsePayload,
} from './actions'

export function defaultValidateStatus(status: number) {
  return status < 400
}

/** Whether the answer to a batch is a success. By default every item has to be one. */
export function isBatchAccepted(
  {batchValidateStatus, batchValidateResponse = everyItemPasses}: RequestConfig,
  answer: ResponsePayload,
) {
  return batchValidateResponse(batchValidateStatus)(answer as ResponsePayload<BatchResponseItem[]>)
}

const everyItemPasses =
  (validateStatus = defaultValidateStatus) =>
  ({data}: ResponsePayload<BatchResponseItem[]>) =>
    Array.isArray(data) && data.every(({statusCode}) => validateStatus(statusCode))

/** Whether the session was refused. A batch itself always succeeds, and has a status for each item. */
export const isUnauthorized = ({data, response, status}: RequestErrorPayload) =>
  response?.status === 401 ||
  (status === 207 &&
    Array.isArray(data) &&
    data.some(({statusCode}: BatchResponseItem) => statusCode === 401))
