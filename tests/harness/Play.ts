import { explainPath } from "../../src/engine/paths"
import { clientDir } from "../../tools/files"
import type { Player } from "../../world/Player"
import { World, type WorldOptions } from "../../world/World"
import { DrivenTime } from "./DrivenTime"
import { dice } from "./realm"
import { TestClient } from "./TestClient"

/** Seconds of game time a step takes unless a test asks for finer ones. */
const FRAME = 1 / 30

/** A world with its clients, living by one clock that only `run` and `until` move. */
export class Play {
  readonly time = new DrivenTime()
  readonly clients: TestClient[] = []
  world!: World

  static async start(options: Partial<WorldOptions> = {}): Promise<Play> {
    const play = new Play()
    Math.random = dice()
    play.world = await World.start({ clientDir, clock: () => play.time.now, ...options })
    play.world.levers.set({ tutorial: false, offers: false, festivals: false })
    return play
  }

  /** Who came first. */
  get player(): Player {
    return [...this.world.sessions][0]!.player!
  }

  /** Whom an account that is in the game plays. */
  heroOf(account: string): Player {
    return [...this.world.sessions].find(({ player }) => player?.saved.uid === account)!.player!
  }

  join(device: TestClient["device"] = {}): TestClient {
    const client = new TestClient(this.time, this.world.address, device)
    this.clients.push(client)
    return client
  }

  async run(seconds: number, frame = FRAME): Promise<void> {
    for (let passed = 0; passed < seconds; passed += frame) await this.#step(frame)
  }

  /** Nobody of the realm's own people is there: they would chat, raid and fight on their own. */
  sendCastAway(): void {
    for (const member of this.world.people.bots) member.forcedOnline = false
  }

  /** Goes on until something is so, and fails when that takes longer than `limit` seconds of game time. */
  async until(what: string, isSo: () => unknown, limit = 60, step = FRAME): Promise<void> {
    for (let passed = 0; !isSo(); passed += step) {
      if (passed > limit) throw new Error(`Waited ${limit} s in vain: ${what}\n${this.#said()}`)
      await this.#step(step)
    }
  }

  async stop(): Promise<void> {
    for (const client of this.clients) client.close()
    await this.world.stop()
  }

  async #step(seconds: number): Promise<void> {
    this.time.advance(seconds * 1000)
    this.world.tick()
    for (const client of this.clients) await client.step()
  }

  #said(): string {
    return this.clients
      .flatMap(({ realm, sought, errors }) => {
        const fault = sought && `${sought}: ${explainPath(realm.shared["engine/scene"].sceneRoot, sought)}`
        return [fault, ...errors.slice(-8)]
      })
      .join("\n")
  }
}
