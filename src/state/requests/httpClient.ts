import axios, {type AxiosResponse} from 'axios'
import {isEqual, isNil, omit, omitBy} from 'es-toolkit'

import {buildConfig} from '@/platform/buildConfig/buildConfig'
import {isAndroid} from '@/platform/device/operatingSystem'
import {Logger} from '@/platform/logger/Logger'
import {redact} from '@/platform/redaction/redaction'

import type {RequestConfig, RequestErrorPayload, ResponsePayload} from './actions'
import {listItems} from './batch'
import {getCodeBundleId} from './codeBundleId'
import {readConnection} from './connection'
import {readAnswer} from './readAnswer'

export const HTTP_TIMEOUT = 15_000

export type CallSettings = Pick<
  RequestConfig,
  'answer' | 'data' | 'headers' | 'method' | 'params' | 'timeout' | 'url' | 'validateStatus'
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

const transport = axios.create({
  headers: {
    accept: 'application/json',
    'content-type': 'application/json',
    appid: buildConfig.APP_ID,
  },
  paramsSerializer: {serialize: serializeQuery},
  // Without a body, the content type would be removed.
  transformRequest: body => (body === undefined ? null : JSON.stringify(body)),
  transformResponse: readContent,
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
  const {signal, ...settings} = omit(call, ['answer'])
  const {timeout = HTTP_TIMEOUT} = settings
  const limit = limitTime(timeout, signal)
  try {
    const codeBundleId = await getCodeBundleId()
    const config = {
      ...omitBy(settings, isNil),
      url: settings.url,
      baseURL: readConnection().address,
      headers: {...omitBy(settings.headers ?? {}, isNil), 'asset-version': codeBundleId},
      params: {...settings.params, v: codeBundleId},
      timeout,
    }
    const toPayload = (data: unknown, {status, headers}: AxiosResponse<unknown>) => ({
      data: data as Data,
      status,
      headers: Object.fromEntries(
        Object.entries(headers).map(([name, value]) => [name.toLowerCase(), String(value)]),
      ),
      config,
    })
    try {
      const answer = await transport.request<unknown>({
        ...config,
        // The items of a batch may have names.
        data: call.url === '/batch' ? listItems(call.data) : call.data,
        signal: limit.signal,
      })
      const read = isPage(answer.data) ? undefined : readAnswer(call, answer.status, answer.data)
      if (!read) throw new HttpFailure('The answer is not one of the service', UNREADABLE, config)
      return toPayload(read.data, answer)
    } catch (failure) {
      if (!axios.isAxiosError<unknown>(failure)) throw failure
      if (limit.isExceeded()) {
        throw new HttpFailure(`timeout of ${timeout}ms exceeded`, 'ETIMEDOUT', config)
      }
      const {code, message, response} = failure
      throw new HttpFailure(
        message,
        code,
        config,
        response && toPayload(response.data ?? '', response),
      )
    }
  } finally {
    limit.clear()
  }
}

/** Not every answer is JSON: the service may say "OK", or write an address without quotes. Undefined if it is empty. */
function readContent(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return text.trim() || undefined
  }
}

/** A network with a login page answers every call with that page, mostly with a success status. */
const isPage = (content: unknown) => typeof content === 'string' && content.startsWith('<')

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
