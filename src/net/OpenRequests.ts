import type { Messages } from "../../build/generated/messages"
import type { ReplyName, RequestName } from "../base/wire/Protocol"

interface Request<K extends RequestName = RequestName> {
  readonly name: K
  readonly body: Messages[K]
  readonly json: boolean
}

/** They change nothing: they can be asked again without harm. */
const QUESTIONS = new RegExp(
  `_(${[
    ...["info", "list", "rank", "history", "report", "video", "others", "search", "search_teammate", "task_update"],
    ...["bundle_data", "buy_data", "party_figure", "guild_log", "gvg_hall", "cross_status", "marry_status"],
  ].join("|")})_c2s$`,
)
/** How fights and games went: the server waits for it, and takes it once. */
const REPORTS = /_(result|chapter_pass)_c2s$/
/** What they are about is there once. Kills are many, and look alike. */
const CLAIMS = /(?<!_kill)_(reward|claim|take|fetch|grab|claim_gift|pig_find|bird_point|wheel_spin)(_all)?_c2s$/
const HEART_BEAT = "login.heart_beat_c2s"

/**
 * What the server was asked for and hasn't answered. When the line breaks, a window may wait for it, or the road: questions
 * and reports go out again on the next line. And a second tap on a prize that is on its way claims nothing: the server
 * would only refuse.
 */
export class OpenRequests {
  #open: Request[] = []
  #lost: Request[] = []

  /** Whether a request may go out. The heartbeat's answer tells that no earlier one is still to come. */
  begin(request: Request): boolean {
    const { name } = request
    const isClaim = CLAIMS.test(name)
    if (isClaim && this.#open.some(open => open.name === name && keyOf(open) === keyOf(request))) return false
    if (isClaim || isLasting(request) || name === HEART_BEAT) this.#open.push(request)
    return true
  }

  /** The server answers in order: what was asked before has had its answer, or gets none. */
  end(answer: ReplyName): void {
    if (!this.#open.length) return
    // It doesn't say what it refuses.
    if (answer === "error.error_info_s2c") this.#open = this.#open.filter(({ name }) => !CLAIMS.test(name))
    const request = answer.replace(/s2c$/, "c2s")
    this.#open.splice(0, this.#open.findIndex(({ name }) => name === request) + 1)
  }

  /** A new line begins; nothing more comes on the old one. */
  lose(): void {
    const lost = this.#open.splice(0)
    const later = this.#lost.splice(0)
    for (const request of [...lost, ...later]) this.miss(request)
  }

  /** There is no line for it now. */
  miss(request: Request): void {
    if (!isLasting(request)) return
    const isKnown = QUESTIONS.test(request.name) && this.#lost.some(lost => keyOf(lost) === keyOf(request))
    if (!isKnown) this.#lost.push(request)
  }

  /** What the server still has to hear, as far as nobody has asked again meanwhile. */
  takeLost(): readonly Request[] {
    if (!this.#lost.length) return this.#lost
    const asked = new Set(this.#open.map(keyOf))
    return this.#lost.splice(0).filter(request => !asked.has(keyOf(request)))
  }
}

function isLasting({ name }: Request): boolean {
  return QUESTIONS.test(name) || REPORTS.test(name)
}

function keyOf({ name, body }: Request): string {
  return name + JSON.stringify(body)
}
