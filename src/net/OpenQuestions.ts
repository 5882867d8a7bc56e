import type { Messages } from "../../build/generated/messages"
import type { ReplyName, RequestName } from "../base/wire/Protocol"

interface Question<K extends RequestName = RequestName> {
  readonly name: K
  readonly body: Messages[K]
  readonly json: boolean
}

/** Requests that change nothing: they can be asked again without harm. */
const ASKS = /_(info|list|rank|history|report|others|search|search_teammate|task_update|bundle_data|buy_data)_c2s$/
const HEART_BEAT = "login.heart_beat_c2s"

/**
 * What the server was asked and hasn't answered. When the line breaks, a window may wait for it; so it is asked again on
 * the next line.
 */
export class OpenQuestions {
  #open: Question[] = []
  #lost: Question[] = []

  /** A request goes out. The heartbeat's answer tells that no other is still to come. */
  ask(question: Question): void {
    if (ASKS.test(question.name) || question.name === HEART_BEAT) this.#open.push(question)
  }

  /** The server answers in order: what was asked before has had its answer, or gets none. */
  answer(name: ReplyName): void {
    if (!this.#open.length) return
    const request = name.replace(/s2c$/, "c2s")
    this.#open.splice(0, this.#open.findIndex(question => question.name === request) + 1)
  }

  /** A new line begins; nothing more comes on the old one. */
  lose(): void {
    this.#lost.push(...this.#open.splice(0).filter(({ name }) => name !== HEART_BEAT))
  }

  /** What the old line took with it, as far as nobody has asked again meanwhile. */
  takeLost(): readonly Question[] {
    if (!this.#lost.length) return this.#lost
    const key = ({ name, body }: Question) => name + JSON.stringify(body)
    const known = new Set(this.#open.map(key))
    return this.#lost.splice(0).filter(question => !known.has(key(question)) && known.add(key(question)))
  }
}
