import {mapValues} from 'es-toolkit'

import type {
  BatchAnswer,
  BatchRequestItem,
  RequestConfig,
  RequestErrorPayload,
  ResponsePayload,
} from './actions'

interface Sendable {
  payload: {request: RequestConfig}
}

/** An item keeps the type of its request, from which that of its answer follows. */
type BatchItem<Asked> = Omit<BatchRequestItem, 'answer'> &
  (Asked extends {payload: {request: {answer: infer Reads}}} ? {answer: Reads} : unknown)

/** Sends what several actions ask for as one request. They are a list, or a record that names them: the answers
 * come in the same form. */
export const inOneBatch = <
  const Actions extends Readonly<Record<string, Sendable>> | readonly Sendable[],
>(
  actions: Actions,
) => ({
  url: '/batch' as const,
  method: 'POST',
  data: mapItems(actions, toItem) as unknown as {[Name in keyof Actions]: BatchItem<Actions[Name]>},
})

const toItem = ({payload: {request}}: Sendable): BatchRequestItem => {
  const {url, method = 'GET', params: query, data: body, answer} = request
  return {url, method, query, body, answer}
}

type Items<Item> = Readonly<Record<string, Item>> | readonly Item[]

const mapItems = <Item, Mapped>(items: Items<Item>, toMapped: (item: Item) => Mapped) =>
  isList(items) ? items.map(item => toMapped(item)) : mapValues(items, item => toMapped(item))

const isList = <Item>(items: Items<Item>): items is readonly Item[] => Array.isArray(items)

export function defaultValidateStatus(status: number) {
  return status < 400
}

/** Whether the answer to a batch is a success. By default every item has to be one. */
export function isBatchAccepted(
  {batchValidateStatus, batchValidateResponse = everyItemPasses}: RequestConfig,
  answer: ResponsePayload,
) {
  return batchValidateResponse(batchValidateStatus)(answer)
}

const everyItemPasses =
  (validateStatus = defaultValidateStatus) =>
  ({data}: ResponsePayload) =>
    listItems(data).every(({statusCode}) => validateStatus(statusCode))

/** The answers to a batch in the order of its items. */
export const listItems = (data: unknown): readonly BatchAnswer[] =>
  typeof data === 'object' ? Object.values({...data}) : []

/** Whether the session was refused. A batch itself always succeeds, and has a status for each item. */
export const isUnauthorized = ({data, response, status}: RequestErrorPayload) =>
  response?.status === 401 ||
  (status === 207 && listItems(data).some(({statusCode}) => statusCode === 401))
