import {needed, number, record} from '../readers'
import type {BatchAnswer, BatchRequestItem, RequestConfig} from './actions'
import {defaultValidateStatus} from './batch'

type Asked = Pick<RequestConfig, 'answer' | 'data' | 'method' | 'url'>

/** Reads what an answer holds as the request declares it: from here on, its types are true. Returns undefined if it
 * holds something else. `content` is undefined if the answer is empty. */
export function readAnswer(asked: Asked, status: number, content: unknown) {
  if (!defaultValidateStatus(status)) return {data: asked.answer ? undefined : (content ?? '')}
  const data = asked.url === '/batch' ? readItems(asked.data, content) : readData(asked, content)
  return data === undefined ? undefined : {data}
}

function readData({answer, method = 'GET'}: Asked, content: unknown) {
  if (answer) return answer(content)
  if (method.toUpperCase() === 'GET' && !isData(content)) return undefined
  return content === undefined ? '' : content
}

/** Data is a record or a list. A text or a number would later be read as an empty list. */
const isData = (content: unknown) => typeof content === 'object' && content !== null

/** Each item is read as the answer to a request of its own. An unreadable one counts as lost. */
function readItems(asked: unknown, answers: unknown) {
  if (!Array.isArray(answers)) return undefined
  const items = Object.entries<BatchRequestItem>({...(asked as object)}).map(
    ([name, item], index) => [name, readItem(item, answers[index])] as const,
  )
  return Array.isArray(asked) ? items.map(([, item]) => item) : Object.fromEntries(items)
}

const answerToItem = record({statusCode: needed(number), data: (value: unknown) => value})

function readItem(asked: BatchRequestItem, answer: unknown): BatchAnswer {
  const {statusCode, data: content} = answerToItem(answer) ?? {statusCode: 502}
  if (!defaultValidateStatus(statusCode)) return {statusCode, refusal: content}
  const data = readData(asked, content)
  return data === undefined ? {statusCode: 502, refusal: content} : {statusCode, data}
}
