import { requestKinds } from "../../build/generated/requestKinds"
import type { ReplyName, Request } from "../base/wire/Protocol"
import { viewRequests } from "../core/viewRequests"

const HEART_BEAT = "login.heart_beat_c2s"

/**
 * Requests that the server hasn't answered yet. The protocol assigns a kind to each request: questions and reports are
 * sent again after a lost connection, and an action isn't sent twice while it is pending.
 */
export class OpenRequests {
  /**
   * An action is pending whose reply may have another name, or never come. The reply to a heartbeat that is sent after
   * the action shows that it is finished.
   */
  needsHeartBeat = false
  #open: Request[] = []
  #lost: Request[] = []
  #isNewConnection = false

  /** Registers a request. Returns false if it must not be sent. */
  add(request: Request): boolean {
    const { name } = request
    const kind = requestKinds[name]
    if (name === HEART_BEAT) this.needsHeartBeat = false
    else if (kind === "many" || kind === "text") return true
    else if (kind === "question") viewRequests.add(request)
    else {
      // Only the last request of this name counts: choosing A, then B, then A again sends all three.
      const last = this.#open.findLast(open => open.name === name)
      if (last && (kind === "single" || keyOf(last) === keyOf(request))) return false
      this.needsHeartBeat = true
    }
    this.#open.push(request)
    return true
  }

  has(request: Pick<Request, "name" | "body">): boolean {
    return this.#open.some(open => keyOf(open) === keyOf(request))
  }

  /**
   * Removes the answered request and all earlier ones: the server answers in order. With `isLost` the earlier ones stay,
   * and are sent again: the message may not be a reply, and after the loss of the connection no other will come.
   */
  settle(answer: ReplyName, isLost = false): void {
    if (!this.#open.length) return
    const request = answer.replace(/s2c$/, "c2s")
    const index = this.#open.findIndex(({ name }) => name === request)
    if (index >= 0) this.#open.splice(isLost ? index : 0, isLost ? 1 : index + 1)
  }

  /** Called when a new connection opens. Requests of the previous connection get no reply any more. */
  onConnect(): void {
    this.#isNewConnection = true
    const lost = this.#open.splice(0)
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
    const pending = new Set(this.#open.map(keyOf))
    return [...ofScreens.values(), ...lost].filter(request => !pending.has(keyOf(request)))
  }
}

function keyOf({ name, body }: Pick<Request, "name" | "body">): string {
  return name + JSON.stringify(body)
}

function firstPageOf(key: string): string {
  return key.replace(/"page":\d+/g, '"page":1')
}
