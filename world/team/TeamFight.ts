/*
 * Plays a team's whole battle on the server inside the constructor and afterwards only answers
 * questions about it. The seed, chapter and hero snapshots that fed the simulation are kept, and
 * the start message hands the same ones to the clients. The simulated length, compared with the
 * world clock, tells whether the fight still counts as running.
 */
import type { Messages, PetInfo, RoleSnapshot } from "../../build/generated/messages"
import type { ChapterTeam3 } from "../../src/battle/chapter/ChapterTeam3"
import { partsOfLevel } from "../../src/battle/chapter/chapterTables"
import { ChapterType } from "../../src/battle/enums"
import { BattleMainServer } from "../../src/battle/runner/BattleMainServer"
import { fightOf } from "../../src/battle/runner/fightOf"
import { FighterExt } from "../../src/config/contract/fighters"
import { newSeed } from "../chance"
import { setPets } from "../features/pet"
import type { Player } from "../Player"
import { snapshotFor } from "../presets"
import type { World } from "../World"

/** A fight of a team. It is simulated at its start, and every client shows the same result. */
export class TeamFight {
  /** 0: won. */
  readonly result: number
  /** Remaining defence of the gate. */
  readonly defence: number
  readonly chapterId: number
  readonly #seed = newSeed()
  readonly #roles: RoleSnapshot[]
  readonly #began: number
  readonly #milliseconds: number

  constructor(
    readonly world: World,
    readonly level: number,
    heroes: readonly Player[],
    petOf: (hero: Player) => readonly PetInfo[],
  ) {
    this.#began = world.now()
    // The level needs at least one part, or reading the id throws before anything is simulated.
    this.chapterId = partsOfLevel(world.tables, ChapterType.Team3, level)[0]!.id
    this.#roles = heroes.map((hero, i) => {
      // Positions follow the order of the heroes from 1, and this list replaces the snapshot's own
      // ext.
      const snapshot = { ...snapshotFor(hero, ChapterType.Team3), ext: [{ k: FighterExt.Position, v: i + 1 }] }
      setPets(world, snapshot, petOf(hero))
      return snapshot
    })
    const fight = new BattleMainServer(world.tables, this.#seed)
    fight.start(fightOf(world.tables, ChapterType.Team3, this.chapterId, this.#seed, this.#roles))
    this.result = fight.runToEnd()
    this.defence = Math.max((fight.chapter as ChapterTeam3).defence, 0)
    // Frame time is in seconds: 600 frames of 0.05 give 30,000 ms.
    this.#milliseconds = fight.frameCount * fight.frameTime * 1000
  }

  /** Whether clients still show the fight. */
  get isRunning(): boolean {
    return this.world.now() < this.#began + this.#milliseconds
  }

  get start(): Messages["team.team_combat_s2c"] {
    // Computed at each read, so a message built 4 seconds after the start carries 4000.
    const pass_ms = this.world.now() - this.#began
    return { dun_id: this.chapterId, random_seed: this.#seed, pass_ms, roles: this.#roles }
  }
}
