import type { Request } from "../base/wire/Protocol"

/**
 * What open screens have asked the server as they opened. After a broken line it is asked again, since nobody knows what
 * has happened meanwhile.
 */
class ViewRequests {
  /** How often everything was asked again. */
  reconnects = 0
  readonly #byScreen = new Map<object, Request[]>()
  #asked: Request[] | null = null

  /** Opens a screen, and keeps what it asks meanwhile until it closes. */
  record(screen: object, open: () => void): void {
    const outer = this.#asked
    this.#asked = []
    this.#byScreen.set(screen, this.#asked)
    try {
      open()
    } finally {
      this.#asked = outer
    }
  }

  remove(screen: object): void {
    this.#byScreen.delete(screen)
  }

  add(question: Request): void {
    this.#asked?.push(question)
  }

  /** Changes what screens, or one of them, ask again: they have gone on to something else since they opened. */
  replace(question: Request, screen?: object): void {
    const lists = screen ? [this.#byScreen.get(screen) ?? []] : this.#byScreen.values()
    for (const asked of lists)
      for (const [i, { name }] of asked.entries()) if (name === question.name) asked[i] = question
  }

  get all(): readonly Request[] {
    return [...this.#byScreen.values()].flat()
  }
}

export const viewRequests = new ViewRequests()
