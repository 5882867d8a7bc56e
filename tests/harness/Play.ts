import { explainPath } from "../../src/engine/paths"
import { clientDir } from "../../tools/files"
import type { Player } from "../../world/Player"
import { World, type WorldOptions } from "../../world/World"
import { DrivenTime } from "./DrivenTime"
import { dice } from "./realm"
import { TestClient } from "./TestClient"

/** Default frame time in seconds. */
const FRAME = 1 / 30

/** A local world and its clients. They share a clock that only `run` and `until` advance. */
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

  /** The player who logged in first. */
  get player(): Player {
    return [...this.world.sessions][0]!.player!
  }

  /** Returns the player of an account that is online. */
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

  /** Takes all bots offline, so that they don't chat, raid or fight during the test. */
  sendBotsOffline(): void {
    for (const member of this.world.people.bots) member.forcedOnline = false
  }

  /** Advances the game until a condition is met. Throws an error after `limit` seconds of game time. */
  async until(what: string, condition: () => unknown, limit = 60, step = FRAME): Promise<void> {
    for (let passed = 0; !condition(); passed += step) {
      if (passed > limit) throw new Error(`Waited ${limit} s for ${what}\n${this.#describeClients()}`)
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

  /** Returns the node path that each client used last, with the reason why it isn't shown, and the last errors. */
  #describeClients(): string {
    return this.clients
      .flatMap(({ realm, lastPath, errors }) => {
        const reason = lastPath && `${lastPath}: ${explainPath(realm.shared["engine/scene"].sceneRoot, lastPath)}`
        return [reason, ...errors.slice(-8)]
      })
      .join("\n")
  }
}
