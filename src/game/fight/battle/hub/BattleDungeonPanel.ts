/*
 * Combines polling with events. Each update looks up the boss, the time and the chapter's id,
 * while battle events bring new waves and the damage. `#show` writes the title and the marks: at
 * the start, after a new wave, and when the id differs from the displayed one.
 */
import { Texts } from "../../../../../build/generated/texts"
import { format } from "../../../../base/format"
import { partsOfLevel } from "../../../../battle/chapter/chapterTables"
import { ChapterType, EventDefine, UnityType } from "../../../../battle/enums"
import type { BattleData } from "../../../../battle/runner/BattleData"
import type { Unit } from "../../../../battle/unit/Unit"
import type { UnitLivesBoss } from "../../../../battle/unit/UnitLivesBoss"
import { StringUtil } from "../../../../core/util/StringUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { BattleHubEvent } from "../BattleDefine"
import { BossBar } from "./BossBar"
import { FightPanel, timeLeft } from "./FightPanel"

/**
 * BattleHubView has the same number of marks. `#show` looks up each of them by name, so both must
 * change together.
 */
const MARKS = 5

/** Shows the dungeon's name, its current part or wave, and the boss's hit points. */
export class BattleDungeonPanel extends FightPanel {
  #bar!: BossBar
  #boss?: Unit
  #wave = 1
  /** The displayed chapter. It changes during a fight. */
  #shown = 0

  override onInit(): void {
    this.#bar = new BossBar(this.need("boss"))
  }

  override registerUpdateHandler(): void {
    this.addEvent(BattleHubEvent.FIGHT_LEFT, () => {
      this.#boss = undefined
    })
  }

  override begin(): void {
    this.#wave = 1
    battleEvent.on(EventDefine.WaveUpdate, this.#onWave, this)
    battleEvent.on(EventDefine.WorldBossRank, this.#showDamage, this)
    this.need("txtDamage").active = false
    this.#show()
  }

  override onUpdate(): void {
    // A dead boss is kept until its unit is destroyed. Only then is a living one searched for.
    if (!this.#boss || this.#boss.isDestroy)
      this.#boss = battleMain.unitMgr.entityList.find(({ kind, isDead }) => kind === UnityType.Boss && !isDead)
    this.#bar.show(this.#boss)
    this.need("plate/foot/txtTime", Label).text = timeLeft()
    if (this.#shown !== battleMain.data.chapterId) this.#show()
  }

  #onWave(wave: number): void {
    this.#wave = wave
    this.#show()
  }

  /** Shows the player's damage to the world boss. */
  #showDamage({ boss }: { boss: UnitLivesBoss }): void {
    const label = this.need("txtDamage", Label)
    label.node.active = true
    label.text = textWith(Texts.YourPart, StringUtil.GetNumString(boss.hurtNum))
  }

  #show(): void {
    const { data } = battleMain
    this.#shown = data.chapterId ?? 0
    this.need("plate/txtTitle", Label).text = titleOf(data)
    // In a strategy activity the marks count waves, in other modes the parts of the level.
    const [at, count] = data.chapterType === ChapterType.StrategyActivity ? [this.#wave, MARKS] : partOf(data)
    for (let step = 1; step <= MARKS; step++) {
      const mark = this.need(`plate/foot/mark${step}`, Sprite)
      // For part 3 of 4, marks 1 and 2 get "go", mark 3 "gold" and mark 4 "edge", and mark 5 is
      // hidden. A single part shows no marks at all.
      mark.node.active = count > 1 && step <= count
      mark.picture = `kit/knob-16/${step < at ? "go" : step === at ? "gold" : "edge"}`
    }
  }
}

function titleOf({ chapterType, chapterId = 0 }: BattleData): string {
  if (chapterType === ChapterType.StrategyActivity)
    return configStrategy_activity_chapter.getDataByKey(chapterId)?.name ?? ""
  const name = configChapter_type.getDataByKey(chapterType)?.name ?? ""
  // The world boss has no levels.
  if (chapterType === ChapterType.WorldBoss) return name
  const row = chapterDataCache.getConfig(chapterType)?.getDataByKey(chapterId)
  // Rows without a level show their index.
  return format("%s %s", name, row?.level ?? row?.index)
}

/** Returns the current part of a level and the number of parts. [1, 1] if there are more parts than marks. */
function partOf({ chapterType, chapterId = 0 }: BattleData): readonly [at: number, count: number] {
  const level = chapterDataCache.getConfig(chapterType)?.getDataByKey(chapterId)?.index ?? 0
  const parts = partsOfLevel(battleMain.tables, chapterType, level)
  // The second of three parts gives [2, 3]. An id that isn't among the parts gives 0 as the
  // current part, so no mark becomes gold.
  return parts.length > MARKS ? [1, 1] : [1 + parts.findIndex(({ id }) => id === chapterId), parts.length]
}
