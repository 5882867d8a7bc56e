import type { ReplyName, Request } from "../base/wire/Protocol"
import { screenQuestions } from "../core/screenQuestions"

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
  #isNewLine = false

  /** Whether a request may go out. The heartbeat's answer tells that no earlier one is still to come. */
  begin(request: Request): boolean {
    const { name } = request
    if (QUESTIONS.test(name)) screenQuestions.note(request)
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
    this.#isNewLine = true
    const lost = this.#open.splice(0)
    const later = this.#lost.splice(0)
    for (const request of [...lost, ...later]) this.miss(request)
  }

  /** There is no line for it now. */
  miss(request: Request): void {
    if (!isLasting(request)) return
    const isQuestion = QUESTIONS.test(request.name)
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
    this.#isNewLine = false
    const lost = this.#lost.splice(0).filter(request => !ofScreens.has(firstPageOf(keyOf(request))))
    const asked = new Set(this.#open.map(keyOf))
    return [...ofScreens.values(), ...lost].filter(request => !asked.has(keyOf(request)))
  }
}

function isLasting({ name }: Request): boolean {
  return QUESTIONS.test(name) || REPORTS.test(name)
}

function keyOf({ name, body }: Request): string {
  return name + JSON.stringify(body)
}

function firstPageOf(key: string): string {
  return key.replace(/"page":\d+/g, '"page":1')
}
