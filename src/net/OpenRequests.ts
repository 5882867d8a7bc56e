import { requestKinds } from "../../build/generated/requestKinds"
import type { ReplyName, Request } from "../base/wire/Protocol"
import { screenQuestions } from "../core/screenQuestions"

const HEART_BEAT = "login.heart_beat_c2s"

/**
 * What the server was asked for and hasn't answered; the protocol says what kind of request each is. When the line breaks,
 * a window may wait for an answer, or the road: questions and reports go out again on the next line. And a second tap on
 * what is under way does nothing.
 */
export class OpenRequests {
  /**
   * Something is under way that may be answered by another name, or not at all. A heartbeat behind it finds out: its answer
   * tells that no earlier one is still to come.
   */
  needsHeartBeat = false
  #open: Request[] = []
  #lost: Request[] = []
  #isNewLine = false

  /** Whether a request may go out. */
  begin(request: Request): boolean {
    const { name } = request
    const kind = requestKinds[name]
    if (name === HEART_BEAT) this.needsHeartBeat = false
    else if (kind === "many" || kind === "text") return true
    else if (kind === "question") screenQuestions.note(request)
    else {
      // Whoever chooses this, that, and this again means it.
      const last = this.#open.findLast(open => open.name === name)
      if (last && (kind === "single" || keyOf(last) === keyOf(request))) return false
      this.needsHeartBeat = true
    }
    this.#open.push(request)
    return true
  }

  /** The server answers in order: what was asked before has had its answer, or gets none. */
  end(answer: ReplyName): void {
    if (!this.#open.length) return
    const request = answer.replace(/s2c$/, "c2s")
    this.#open.splice(0, this.#open.findIndex(({ name }) => name === request) + 1)
  }

  /** A new line begins; nothing more comes on the old one. */
  lose(): void {
    this.#isNewLine = true
    const lost = this.#open.splice(0)
    const later = this.#lost.splice(0)
    for (const request of [...lost, ...later]) this.miss(request)
  }

  /** There is no line for it now. */
  miss(request: Request): void {
    const kind = requestKinds[request.name]
    if (!kind || kind === "many" || kind === "single") return
    const isQuestion = kind === "question"
    if (isQuestion) screenQuestions.note(request)
    if (!isQuestion || !this.#lost.some(lost => keyOf(lost) === keyOf(request))) this.#lost.push(request)
  }

  /**
   * What the server still has to hear, as far as nobody has asked again meanwhile: what open screens ask first, then what
   * was lost. Lists that come in pages begin anew, so nobody needs their later ones.
   */
  takeLost(): readonly Request[] {
    if (!this.#lost.length && !this.#isNewLine) return this.#lost
    const ofScreens = new Map(this.#isNewLine ? screenQuestions.all.map(question => [keyOf(question), question]) : [])
    if (this.#isNewLine) screenQuestions.lines++
    this.#isNewLine = false
    const lost = this.#lost.splice(0).filter(request => !ofScreens.has(firstPageOf(keyOf(request))))
    const asked = new Set(this.#open.map(keyOf))
    return [...ofScreens.values(), ...lost].filter(request => !asked.has(keyOf(request)))
  }
}

function keyOf({ name, body }: Request): string {
  return name + JSON.stringify(body)
}

function firstPageOf(key: string): string {
  return key.replace(/"page":\d+/g, '"page":1')
}
