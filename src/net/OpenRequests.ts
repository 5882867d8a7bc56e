import { requestKinds } from "../../build/generated/requestKinds"
import type { ReplyName, Request } from "../base/wire/Protocol"
import { viewRequests } from "../core/viewRequests"

const HEART_BEAT = "login.heart_beat_c2s"
const REFUSAL = "error.error_info_s2c"

/**
 * Requests that the server hasn't answered yet. The protocol assigns a kind to each request: questions and reports are
 * sent again after a lost connection, and an action isn't sent twice while it is pending. An action that gets no reply
 * of its own is pending until the next heartbeat is answered.
 */
export class OpenRequests {
  #open: Request[] = []
  /** The request that the last refusal has ended. Undefined as soon as another request is sent. */
  #refused?: Request
  #lost: Request[] = []
  #isNewConnection = false

  /** Registers a request. Returns false if it must not be sent. */
  add(request: Request): boolean {
    const { name } = request
    const kind = requestKinds[name]
    if (kind === "question") viewRequests.add(request)
    else if (kind !== "many" && kind !== "text") {
      // Only the last request of this name counts: choosing A, then B, then A again sends all three.
      const last = this.#open.findLast(open => open.name === name)
      if (last && (kind === "single" || keyOf(last) === keyOf(request))) return false
    }
    this.#refused = undefined
    this.#open.push(request)
    return true
  }

  has(request: Pick<Request, "name" | "body">): boolean {
    return this.#open.some(open => keyOf(open) === keyOf(request))
  }

  /**
   * Removes the answered request. The server answers in order, so the reply to a heartbeat also ends all requests
   * before it. Other messages don't: many of them are sent without a request, for example after each victory.
   */
  settle(answer: ReplyName): void {
    if (answer === REFUSAL) {
      // It doesn't name the refused request. Only the oldest one has been handled for certain, and heartbeats are never
      // refused.
      if (this.#open[0]?.name !== HEART_BEAT) this.#refused = this.#open.shift()
      return
    }
    const request = answer.replace(/s2c$/, "c2s")
    // Some refused requests also get their reply. It must not end the next request of this name.
    if (request === this.#refused?.name) {
      this.#refused = undefined
      return
    }
    const index = this.#open.findIndex(({ name }) => name === request)
    if (index < 0) return
    if (request === HEART_BEAT) this.#open.splice(0, index + 1)
    else this.#open.splice(index, 1)
  }

  /** Called when a new connection opens. Requests of the previous connection get no reply any more. */
  onConnect(): void {
    this.#isNewConnection = true
    // Texts have probably arrived. Others would read them twice.
    const lost = this.#open.splice(0).filter(isNoText)
    const later = this.#lost.splice(0)
    for (const request of [...lost, ...later]) this.keepForLater(request)
  }

  /** Keeps a request that can't be sent now, if its kind allows sending it later. */
  keepForLater(request: Request): void {
    const kind = requestKinds[request.name]
    if (!kind || kind === "many" || kind === "single") return
    const isQuestion = kind === "question"
    if (isQuestion) viewRequests.add(request)
    if (!isQuestion || !this.#lost.some(lost => keyOf(lost) === keyOf(request))) this.#lost.push(request)
  }

  /**
   * Returns the requests to send after a reconnect: those of open screens first, then the lost ones. Requests that are
   * pending again are left out, and so are later pages of a list whose screen requests the first page.
   */
  takeUnsent(): readonly Request[] {
    if (!this.#lost.length && !this.#isNewConnection) return this.#lost
    const ofScreens = new Map(
      this.#isNewConnection ? viewRequests.all.map(question => [keyOf(question), question]) : [],
    )
    if (this.#isNewConnection) viewRequests.reconnects++
    this.#isNewConnection = false
    const lost = this.#lost.splice(0).filter(request => !ofScreens.has(firstPageOf(keyOf(request))))
    const pending = new Set(this.#open.filter(isNoText).map(keyOf))
    return [...ofScreens.values(), ...lost].filter(request => !pending.has(keyOf(request)))
  }
}

function isNoText({ name }: Request): boolean {
  return requestKinds[name] !== "text"
}

function keyOf({ name, body }: Pick<Request, "name" | "body">): string {
  return name + JSON.stringify(body)
}

function firstPageOf(key: string): string {
  return key.replace(/"page":\d+/g, '"page":1')
}
