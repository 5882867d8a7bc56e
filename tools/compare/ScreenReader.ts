/*
 * Forks showScreens.ts in the folder of a build and talks to it by messages: the list of features
 * comes first, then one reply per name sent. Replies don't say which request they belong to, so a
 * reader must finish one `read` before the next.
 */
import { type ChildProcess, fork } from "node:child_process"
import { once } from "node:events"
import type { Screens } from "./Screens"

/** A child process that opens the screens of the build in a folder. */
export class ScreenReader {
  readonly #process: ChildProcess
  readonly #exit: Promise<unknown[]>
  /** Names of the build's features. */
  readonly features: Promise<string[]>

  constructor(private readonly folder: string) {
    this.#process = fork("tools/compare/showScreens.ts", { cwd: folder })
    this.#exit = once(this.#process, "exit")
    this.features = this.#receive()
  }

  async read(feature: string): Promise<Screens> {
    // Otherwise the list of features could be taken for the reply.
    await this.features
    this.#process.send(feature)
    return this.#receive(feature)
  }

  stop(): void {
    if (this.#process.connected) this.#process.disconnect()
  }

  async #receive<T>(feature = "all features"): Promise<T> {
    // An exit yields a code or null instead of an object, so a crashed child causes the error
    // below rather than endless waiting.
    const [answer] = await Promise.race([once(this.#process, "message"), this.#exit])
    if (typeof answer !== "object" || !answer)
      throw new Error(`${this.folder}: the screens of ${feature} could not be opened`)
    return answer as T
  }
}
