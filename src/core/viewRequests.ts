import type { Request } from "../base/wire/Protocol"

/**
 * The requests that open screens sent while they opened. After a lost connection they are sent again, to receive the
 * changes since then.
 */
class ViewRequests {
  /** How often the requests were sent again. */
  reconnects = 0
  readonly #byScreen = new Map<object, Request[]>()
  /** The requests of the screen that is opening. */
  #current: Request[] | null = null

  /** Opens a screen and records its requests. */
  record(screen: object, open: () => void): void {
    const outer = this.#current
    this.#current = []
    this.#byScreen.set(screen, this.#current)
    try {
      open()
    } finally {
      this.#current = outer
    }
  }

  remove(screen: object): void {
    this.#byScreen.delete(screen)
  }

  add(request: Request): void {
    this.#current?.push(request)
  }

  /** Replaces recorded requests of the same name, for example after the player turned a page. */
  replace(request: Request, screen?: object): void {
    const lists = screen ? [this.#byScreen.get(screen) ?? []] : this.#byScreen.values()
    for (const requests of lists)
      for (const [i, { name }] of requests.entries()) if (name === request.name) requests[i] = request
  }

  get all(): readonly Request[] {
    return [...this.#byScreen.values()].flat()
  }
}

export const viewRequests = new ViewRequests()
