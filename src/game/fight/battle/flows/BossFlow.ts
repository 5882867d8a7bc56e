import type { KV } from "../../../../../build/generated/messages"
import type { ChapterSolo } from "../../../../battle/chapter/ChapterSolo"
import { ChapterType, EventDefine } from "../../../../battle/enums"
import type { UnitLivesBoss } from "../../../../battle/unit/UnitLivesBoss"
import { DungeonFlow } from "./DungeonFlow"

const [LAYERS, DAMAGE] = [1, 2]
/** Seconds between two words of how much has been done. */
const RANKING = 1

/** A boss with many lives: what counts is how many are gone. */
export class BossFlow extends DungeonFlow {
  #time = 0

  override onUpdate(dt: number): void {
    if (this.battle.data.chapterType !== ChapterType.WorldBoss) return
    this.#time += dt
    if (this.#time < RANKING) return
    this.#time = 0
    this.battle.emit(EventDefine.WorldBossRank, this)
  }

  get boss(): UnitLivesBoss {
    return (this.battle.chapter as ChapterSolo).boss
  }

  protected override get args(): KV[] {
    const { hpNum, hurtNum } = this.boss
    return [
      { k: LAYERS, v: hpNum },
      { k: DAMAGE, v: hurtNum },
    ]
  }
}
