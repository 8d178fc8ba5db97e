import type {BatchResponseItem, RequestConfig, ResponsePayload} from './actions'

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
    (data ?? []).every(({statusCode}) => validateStatus(statusCode))
