/*
 * Reports progress instead of the result: the length of the chapter's boss list minus `left`, so
 * 10 entries with 3 left send 7.
 */
import type { ChapterTowerDef } from "../../../../battle/chapter/ChapterTowerDef"
import { FightFlow } from "./FightFlow"

/** A tower defence in which the player sends the monsters. */
export class TowerDefFlow extends FightFlow {
  protected override readonly music = "nizhuan_bgm"

  override leave(): void {
    super.leave()
    ISN("ActivityReverseControl").backToChapters()
  }

  protected override report(): void {
    const { left, config } = this.battle.chapter as ChapterTowerDef
    ISN("ActivityReverseControl").send_24_111(this.battle.data.chapterId ?? 0, config.bossList.length - left)
  }
}
