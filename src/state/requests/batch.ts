import type {
  BatchResponseItem,
  RequestConfig,
  RequestErrorPayload,
  ResponsePayload,
} from './actions'

export function defaultValidateStatus(status: number) {
  return status < 400
}

/** Whether the answer to several requests in one counts as a success: by default, if each of them does. */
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

/** Whether the session was not accepted. A batch is answered in any case, and tells it of each item. */
export const isUnauthorized = ({data, response, status}: RequestErrorPayload) =>
  response?.status === 401 ||
  (status === 207 &&
    Array.isArray(data) &&
    data.some(({statusCode}: BatchResponseItem) => statusCode === 401))
