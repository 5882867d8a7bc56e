import { deployment } from "../base/deployment"
import { type HttpAnswer, type HttpCall, platform } from "./platform"
import { logNative } from "./shell"

/** `code` is 0 on success; then there is a text. */
type OnAnswer = (code: number, text?: string) => void

export const HttpCode = { Ok: 0, Network: 101, Timeout: 102, Empty: 500 } as const

/** The time limit of a request, in milliseconds. */
const TIMEOUT = 5000
/** Additional time for each byte that is sent, in milliseconds: slow networks upload 10 kB per second. */
const TIME_PER_BYTE = 0.1

interface Pending {
  method: "GET" | "POST"
  url: string
  data?: string
  onMsg?: OnAnswer
  tries: number
  tried: number
  retriesErrors?: boolean
  call?: HttpCall
}

const pending = new Map<number, Pending>()
let lastId = 0

/**
 * Sends HTTP requests for texts. Failing status codes are retried. `retriesErrors` also retries connection errors and
 * timeouts.
 */
export const HttpClient = {
  /** Returns an id for `abort`, from 1. */
  get(url: string, onMsg?: OnAnswer, tries = 3, retriesErrors = false): number {
    return start({ method: "GET", url, onMsg, tries, tried: 0, retriesErrors })
  },

  post(url: string, data: string, onMsg?: OnAnswer, tries = 3, retriesErrors = false): number {
    return start({ method: "POST", url, data, onMsg, tries, tried: 0, retriesErrors })
  },

  abort(id: number): void {
    const request = pending.get(id)
    pending.delete(id)
    request?.call?.abort()
  },

  abortAll(): void {
    for (const id of [...pending.keys()]) HttpClient.abort(id)
  },
}

function start(request: Pending): number {
  const id = ++lastId
  pending.set(id, request)
  send(id, request)
  return id
}

function send(id: number, request: Pending): void {
  request.tried++
  const { url, method, data } = request
  const timeoutMs = TIMEOUT + (data?.length ?? 0) * TIME_PER_BYTE
  request.call = platform.http({ url, method, body: data, timeoutMs }, answer => {
    if (pending.get(id) !== request) return
    if ((request.retriesErrors || !answer.failure) && !isAnswered(answer) && request.tried < request.tries) {
      logNative(`http请求失败，重试${request.tried + 1}次\n${withoutSecrets(url)}`)
      send(id, request)
      return
    }
    pending.delete(id)
    request.onMsg?.(codeOf(answer), isAnswered(answer) ? answer.text : undefined)
  })
}

/** Whether the response has a usable text. Status 400 counts: its text explains the error. */
function isAnswered({ status }: HttpAnswer): boolean {
  return status >= 200 && status <= 400
}

function codeOf(answer: HttpAnswer): number {
  if (answer.failure) return answer.failure === "timeout" ? HttpCode.Timeout : HttpCode.Network
  if (isAnswered(answer)) return answer.text ? HttpCode.Ok : HttpCode.Empty
  return answer.status || HttpCode.Empty
}

const secretName = /^(ticket|p_key|suidSignStr|token|oauth_token)$/
/** The player's secret path at the moments service. */
const secretFolder = /\/m\/[\da-f]+\//

/** Whether values of this name must not be logged. */
export function isSecret(name: string): boolean {
  return secretName.test(name)
}

/** Removes the query, which can name the player, and masks the secrets in an address, for logs. */
function withoutSecrets(url: string): string {
  return url.replace(/\?.*/s, "").replace(deployment.monitorKey, "***").replace(secretFolder, "/m/***/")
}
