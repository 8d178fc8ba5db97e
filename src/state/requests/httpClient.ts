import axios, {type AxiosResponse} from 'axios'
import {isEqual, isNil, omitBy} from 'es-toolkit'

import {buildConfig} from '@/platform/buildConfig/buildConfig'
import {isAndroid} from '@/platform/device/operatingSystem'
import {Logger} from '@/platform/logger/Logger'
import {redact} from '@/platform/redaction/redaction'

import {getStore} from '../store'
import type {
  BatchRequestItem,
  BatchResponseItem,
  RequestConfig,
  RequestErrorPayload,
  ResponsePayload,
} from './actions'
import {defaultValidateStatus} from './batch'
import {getCodeBundleId} from './codeBundleId'

export const HTTP_TIMEOUT = 15_000

export type CallSettings = Pick<
  RequestConfig,
  | 'data'
  | 'headers'
  | 'method'
  | 'params'
  | 'readsAnswer'
  | 'readsText'
  | 'timeout'
  | 'url'
  | 'validateStatus'
> & {signal?: AbortSignal}

/** A call that the service refused, or that never got an answer. */
export class HttpFailure extends Error implements RequestErrorPayload {
  override readonly name = 'HttpFailure'

  constructor(
    message: string,
    readonly code: string | undefined,
    readonly config: RequestConfig,
    readonly response?: RequestErrorPayload['response'],
  ) {
    super(message)
  }
}

const UNREADABLE = 'ERR_UNREADABLE'

export const isCancelledRequest = (failure: unknown) =>
  failure instanceof HttpFailure && failure.code === 'ERR_CANCELED'

interface Answer {
  text: string
  /** Undefined unless the text is JSON. */
  content: unknown
}

const transport = axios.create({
  headers: {
    accept: 'application/json',
    'content-type': 'application/json',
    appid: buildConfig.APP_ID,
  },
  paramsSerializer: {serialize: serializeQuery},
  // Without a body, the content type would be removed.
  transformRequest: body => (body === undefined ? null : JSON.stringify(body)),
  transformResponse: (text: string): Answer => ({text, content: parse(text)}),
  transitional: {clarifyTimeoutError: true},
})

/** Calls the service at its current address. Every failure is reported to the service, except cancellations and
 * ended sessions. */
export async function httpClient<Data = unknown>(
  settings: CallSettings,
): Promise<ResponsePayload<Data>> {
  try {
    return await send(settings)
  } catch (failure) {
    if (
      failure instanceof HttpFailure &&
      !isCancelledRequest(failure) &&
      failure.response?.status !== 401
    ) {
      void report(failure)
    }
    throw failure
  }
}

async function send<Data>(call: CallSettings): Promise<ResponsePayload<Data>> {
  const {signal, readsAnswer = isReading(call), readsText = false, ...settings} = call
  const {timeout = HTTP_TIMEOUT} = settings
  const limit = limitTime(timeout, signal)
  try {
    const codeBundleId = await getCodeBundleId()
    const config = {
      ...omitBy(settings, isNil),
      url: settings.url,
      baseURL: getStore().getState().runtimeConfig.data.API_URL,
      headers: {...omitBy(settings.headers ?? {}, isNil), 'asset-version': codeBundleId},
      params: {...settings.params, v: codeBundleId},
      timeout,
    }
    const toPayload = ({data, status, headers}: AxiosResponse<Answer>) => ({
      data: (data.content === undefined ? data.text : data.content) as Data,
      status,
      headers: Object.fromEntries(
        Object.entries(headers).map(([name, value]) => [name.toLowerCase(), String(value)]),
      ),
      config,
    })
    try {
      const answer = await transport.request<Answer>({...config, signal: limit.signal})
      if (!isFromService(answer, readsAnswer, readsText)) {
        throw new HttpFailure('The answer is not one of the service', UNREADABLE, config)
      }
      const payload = toPayload(answer)
      return call.url === '/batch'
        ? {...payload, data: readItems(call.data, payload.data)}
        : payload
    } catch (failure) {
      if (!axios.isAxiosError<Answer>(failure)) throw failure
      if (limit.isExceeded()) {
        throw new HttpFailure(`timeout of ${timeout}ms exceeded`, 'ETIMEDOUT', config)
      }
      const {code, message, response} = failure
      throw new HttpFailure(message, code, config, response && toPayload(response))
    }
  } finally {
    limit.clear()
  }
}

const isReading = ({url, method = 'GET'}: CallSettings) =>
  method.toUpperCase() === 'GET' || url === '/batch'

/** A network with a login page answers every call with that page, mostly with a success status. */
function isFromService(
  {data: {text, content}, status}: AxiosResponse<Answer>,
  readsAnswer: boolean,
  readsText: boolean,
) {
  if (text && content === undefined) return false
  return !readsAnswer || !defaultValidateStatus(status) || (readsText ? !!text : isData(content))
}

/** Data is a record or a list. A text or a number would later be read as an empty list. */
const isData = (content: unknown) => typeof content === 'object' && content !== null

/** Each item of a batch is checked in the same way. An invalid one counts as lost. */
function readItems<Data>(asked: unknown, answers: Data) {
  if (!Array.isArray(asked) || !Array.isArray(answers)) return answers
  const items: readonly BatchRequestItem[] = asked
  return answers.map((answer: BatchResponseItem, index) =>
    items[index]?.method === 'GET' &&
    defaultValidateStatus(answer.statusCode) &&
    !isData(answer.data)
      ? {...answer, statusCode: 502}
      : answer,
  ) as Data
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

/** Android's own time limit only covers connecting: a missing answer would be awaited for ever. */
function limitTime(timeout: number, cancellation: AbortSignal | undefined) {
  if (!isAndroid()) return {signal: cancellation, isExceeded: () => false, clear() {}}

  const aborter = new AbortController()
  let isExceeded = false
  const abort = () => aborter.abort()
  const timer = setTimeout(() => {
    isExceeded = true
    abort()
  }, timeout)
  if (cancellation?.aborted) abort()
  cancellation?.addEventListener('abort', abort)
  return {
    signal: aborter.signal,
    isExceeded: () => isExceeded,
    clear() {
      clearTimeout(timer)
      cancellation?.removeEventListener('abort', abort)
    },
  }
}

async function report({name, message, code, config, response}: HttpFailure) {
  const {data: _body, ...call} = config
  const description = redact({name, message, code, status: response?.status ?? null, config: call})
  try {
    await send({
      url: '/log',
      method: 'POST',
      data: {
        source: `App ${await getCodeBundleId()}`,
        method: 'error',
        message: JSON.stringify(description),
      },
    })
  } catch (failure) {
    const isOffline =
      failure instanceof HttpFailure &&
      ['ETIMEDOUT', 'ERR_NETWORK', UNREADABLE].includes(failure.code ?? '')
    if (!isOffline) Logger.error(failure)
  }
}

/** A list becomes one value, joined by commas. Absent values and empty lists are left out. */
function serializeQuery(params: Record<string, unknown>) {
  return Object.entries(params)
    .filter(([, value]) => !isNil(value) && !isEqual(value, []))
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&')
}
