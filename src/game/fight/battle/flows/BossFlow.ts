import type { KV } from "../../../../../build/generated/messages"
import type { ChapterSolo } from "../../../../battle/chapter/ChapterSolo"
import { ChapterType, EventDefine } from "../../../../battle/enums"
import type { UnitLivesBoss } from "../../../../battle/unit/UnitLivesBoss"
import { BossResult } from "../../../../config/contract/fights"
import { DungeonFlow } from "./DungeonFlow"

/** Seconds between two updates of the damage display. */
const UPDATE_INTERVAL = 1

/** A boss with several lives. The result includes the lives it has lost and the damage. */
export class BossFlow extends DungeonFlow {
  #time = 0

  override onUpdate(dt: number): void {
    if (this.battle.data.chapterType !== ChapterType.WorldBoss) return
    this.#time += dt
    if (this.#time < UPDATE_INTERVAL) return
    this.#time = 0
    this.battle.emit(EventDefine.WorldBossRank, this)
  }

  get boss(): UnitLivesBoss {
    return (this.battle.chapter as ChapterSolo).boss
  }

  protected override get args(): KV[] {
    const { hpNum, hurtNum } = this.boss
    return [
      { k: BossResult.Lives, v: hpNum },
      { k: BossResult.Damage, v: hurtNum },
    ]
  }
}
