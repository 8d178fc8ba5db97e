import {array, mixed, object, string} from 'yup'

import type {createGaps} from './gaps'
import {read} from './input'
import type {createJournal} from './journal'
import type {createOtherForms} from './otherForms'
import {Query} from './query'
import {type Incoming, Reply, type Router} from './router'
import type {createRules} from './rules'
import {badRequest, ServiceError} from './ServiceError'

/** A rule asked to close the connection without an answer. */
export class ConnectionCut extends Error {}

const CONTROLS = /^\/sim(\/|$)/

const machineOf = (address = '') => address.replace(/^\w+:\/\/|:\d+$/g, '')

/** Whether the call comes from a page of another origin, which browsers declare. Pages from this address never
 * need that. */
const isFromOtherPage = ({headers: {host, origin}}: Incoming) =>
  origin !== undefined && !['localhost', '127.0.0.1', machineOf(host)].includes(machineOf(origin))

const batchSchema = array(
  object({
    url: string().required(),
    method: string().required(),
    query: object().nullable(),
    body: mixed().nullable(),
  }),
).required()

export const parseAddress = (address: string) => {
  const [path = '', ...search] = address.split('?')
  return {path, query: Query.fromAddress(search.join('?'))}
}

const toReply = (failure: unknown) => {
  if (failure instanceof ConnectionCut) throw failure
  if (failure instanceof ServiceError) return new Reply(failure.body, failure.status)
  console.error(failure)
  return new Reply({message: 'The service failed'}, 500)
}

type Instruments = {
  journal: ReturnType<typeof createJournal>
  rules: ReturnType<typeof createRules>
  gaps: ReturnType<typeof createGaps>
  otherForms: ReturnType<typeof createOtherForms>
}

/** Answers single calls and batches: rules and journal apply to both in the same way. */
export function createDispatch(
  router: Router,
  {journal, rules, gaps, otherForms}: Instruments,
  untilReset: () => AbortSignal,
) {
  /** A delayed call must not continue after a reset and change the data of the next test. */
  const wait = async (delay: number) => {
    const reset = untilReset()
    await rules.wait(delay)
    if (reset.aborted) throw new ConnectionCut()
  }

  const answerOne = async (call: Incoming, isBatchItem: boolean): Promise<Reply> => {
    if (CONTROLS.test(call.path)) {
      return isFromOtherPage(call)
        ? new Reply({message: 'The controls are not for other pages'}, 403)
        : router.answer(call).catch(toReply)
    }
    const entry = journal.note(call, isBatchItem)
    const rule = rules.take(call.method, call.path)
    if (rule?.delay) await wait(rule.delay)
    if (rule?.cut) throw new ConnectionCut()
    const isForced = rule !== undefined && (rule.status !== undefined || rule.body !== undefined)
    const reply = isForced
      ? new Reply(rule.body ?? {}, rule.status ?? 200)
      : await answerItself(call, isBatchItem).catch(toReply)
    if (rule?.lost) throw new ConnectionCut()
    entry.status = reply.status
    return rule?.headers
      ? new Reply(reply.body, reply.status, {...reply.headers, ...rule.headers})
      : reply
  }

  const answerItself = async (call: Incoming, isBatchItem: boolean) => {
    if (call.method !== 'POST' || call.path !== '/batch') {
      const {body, headers, status} = otherForms.apply(call, await router.answer(call))
      return new Reply(gaps.apply(call, body), status, headers)
    }
    if (isBatchItem) throw badRequest('A batch holds no batch')
    return answerBatch(call)
  }

  const answerBatch = async (batch: Incoming) => {
    const items = read(batchSchema, batch.body)
    const answers: {statusCode: number; data: unknown}[] = []
    const headers: Record<string, string> = {}
    // One after the other, since a later item may rely on what an earlier one wrote.
    for (const item of items) {
      const {path, query} = parseAddress(item.url)
      const reply = await answerOne(
        {
          method: item.method.toUpperCase(),
          path,
          query: query.with(item.query ?? {}),
          headers: batch.headers,
          body: item.body,
        },
        true,
      )
      Object.assign(headers, reply.headers)
      answers.push({statusCode: reply.status, data: reply.body})
    }
    return new Reply(answers, 207, headers)
  }

  return (call: Incoming) => answerOne(call, false)
}
