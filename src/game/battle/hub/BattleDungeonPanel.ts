/*
 * Keeps the title, the time and the boss bar of a dungeon fight up to date. The title changes only
 * at the start and with each wave, while the time and the boss are looked at in every update. The
 * boss is searched for among the units and then remembered until it is destroyed or the fight is
 * left.
 */
import { format } from "../../../base/format"
import { ChapterType, EventDefine, UnityType } from "../../../battle/enums"
import type { BattleData } from "../../../battle/runner/BattleData"
import type { Unit } from "../../../battle/unit/Unit"
import { Label } from "../../../engine/Label"
import { BattleHubEvent } from "../BattleDefine"
import { BossBar } from "./BossBar"
import { FightPanel, timeLeft } from "./FightPanel"

/** In a fight of the game of plans. */
const WAVES = 5

/** Which dungeon is fought in, how far it has come, and its boss. */
export class BattleDungeonPanel extends FightPanel {
  #bar!: BossBar
  #boss?: Unit
  #wave = 1

  override onInit(): void {
    this.#bar = new BossBar(this.need("boss"))
  }

  override registerUpdateHandler(): void {
    this.addEvent(BattleHubEvent.FIGHT_LEFT, () => {
      this.#boss = undefined
    })
  }

  override begin(): void {
    // Set back before the title is written, since `#showTitle` reads it.
    this.#wave = 1
    battleEvent.on(EventDefine.WaveUpdate, this.#onWave, this)
    this.#showTitle()
  }

  override onUpdate(): void {
    // A remembered boss that is dead but not yet destroyed is kept. Only the search for a new one
    // skips the dead.
    if (!this.#boss || this.#boss.isDestroy)
      this.#boss = battleMain.unitMgr.entityList.find(({ kind, isDead }) => kind === UnityType.Boss && !isDead)
    // Also called without a boss, so that the bar learns that there is none.
    this.#bar.show(this.#boss)
    this.need("plate/txtTime", Label).text = timeLeft()
  }

  #onWave(wave: number): void {
    this.#wave = wave
    this.#showTitle()
  }

  #showTitle(): void {
    this.need("plate/txtTitle", Label).text = titleOf(battleMain.data, this.#wave)
  }
}

function titleOf({ chapterType, chapterId = 0 }: BattleData, wave: number): string {
  // Only this type shows the wave: wave 2 gives the chapter's name followed by 2/5.
  if (chapterType === ChapterType.StrategyActivity)
    return format("%s  %s/%s", configStrategy_activity_chapter.getDataByKey(chapterId)?.name, wave, WAVES)
  const name = configChapter_type.getDataByKey(chapterType)?.name ?? ""
  // There is only one of it.
  if (chapterType === ChapterType.WorldBoss) return name
  return format("%s %s", name, chapterDataCache.getConfig(chapterType)?.getDataByKey(chapterId)?.index)
}
