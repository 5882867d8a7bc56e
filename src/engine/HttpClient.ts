import { deployment } from "../base/deployment"
import { printLogErr } from "../base/log"
import { type HttpAnswer, type HttpCall, platform } from "./platform"

/** 0 for a good answer; then there is a text. */
type OnAnswer = (code: number, text?: string) => void

export const HttpCode = { Ok: 0, Network: 101, Timeout: 102, Empty: 500 } as const

interface Pending {
  method: "GET" | "POST"
  url: string
  data?: string
  onMsg?: OnAnswer
  tries: number
  tried: number
  call?: HttpCall
}

const pending = new Map<number, Pending>()
let lastId = 0

/**
 * Requests for texts. An answer with a failing status is asked for again; no connection and no answer in time are told at
 * once, unless nobody listens.
 */
export const HttpClient = {
  /** Gives back an id by which the request can be aborted, from 1. */
  get(url: string, onMsg?: OnAnswer, tries = 3): number {
    return start({ method: "GET", url, onMsg, tries, tried: 0 })
  },

  post(url: string, data: string, onMsg?: OnAnswer, tries = 3): number {
    return start({ method: "POST", url, data, onMsg, tries, tried: 0 })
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
  request.call = platform.http({ url, method, body: data }, answer => {
    if (pending.get(id) !== request) return
    const code = codeOf(answer)
    const mayRetry = !isAnswered(answer) && (!answer.failure || !request.onMsg)
    if (code !== HttpCode.Ok && mayRetry && request.tried < request.tries) {
      printLogErr(`http请求失败，重试${request.tried + 1}次\n${hideSecrets(url)}`)
      send(id, request)
      return
    }
    pending.delete(id)
    request.onMsg?.(code, isAnswered(answer) ? answer.text : undefined)
  })
}

/** 400 comes with a text that tells what was wrong. */
function isAnswered({ status }: HttpAnswer): boolean {
  return status >= 200 && status <= 400
}

function codeOf(answer: HttpAnswer): number {
  if (answer.failure) return answer.failure === "timeout" ? HttpCode.Timeout : HttpCode.Network
  if (isAnswered(answer)) return answer.text ? HttpCode.Ok : HttpCode.Empty
  return answer.status || HttpCode.Empty
}

const secrets = "ticket|p_key|suidSignStr|token|oauth_token"
const secretName = new RegExp(`^(${secrets})$`)
const secretValue = new RegExp(`\\b(${secrets})=[^&\\s]*`, "g")
/** The player's own address at the moments service. */
const secretFolder = /\/m\/[\da-f]+\//

/** Whether a value of this name must not stand in a log. */
export function isSecret(name: string): boolean {
  return secretName.test(name)
}

/** An address or body as it may stand in a log. */
function hideSecrets(text: string): string {
  return text.replace(deployment.monitorKey, "***").replace(secretValue, "$1=***").replace(secretFolder, "/m/***/")
}
