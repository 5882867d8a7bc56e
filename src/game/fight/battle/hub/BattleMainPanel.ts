import { format } from "../../../../base/format"
import { REPEATS } from "../../../../battle/chapter/ChapterMain"
import { UnityType } from "../../../../battle/enums"
import type { Unit } from "../../../../battle/unit/Unit"
import { BOSS_PART } from "../../../../config/contract/fights"
import type { Row } from "../../../../config/Tables"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { stageName } from "../../../../ui/text/stageName"
import { EasingMethod } from "../../../../ui/tween/EasingMethod"
import { BattleHubEvent } from "../BattleDefine"
import { BossBar } from "./BossBar"
import { FightPanel } from "./FightPanel"

const MARKS = 5
/** Horizontal position beside the screen. */
const AWAY = 640

/** Shows the stage of the main chapter, its parts and the boss's hit points. */
export class BattleMainPanel extends FightPanel {
  #bar!: BossBar
  #boss?: Unit
  /** Whether a boss in this part has still to be announced. */
  #announcesBoss = false
  #time = 0

  override onInit(): void {
    this.#bar = new BossBar(this.need("boss"))
    this.onClick("btnBoss", () => this.#fightBoss())
    // The tutorial about calling the boss points at the plate, because the button isn't always there.
    this.onClick("plate", () => this.need("btnBoss").active && this.#fightBoss())
  }

  override registerUpdateHandler(): void {
    this.addEvent(BattleHubEvent.PART_CHANGED, () => {
      this.#announcesBoss = true
      this.after(0, () => this.begin())
    })
    this.addEvent(BattleHubEvent.FIGHT_LEFT, () => {
      this.#boss = undefined
      this.#announcesBoss = false
      this.need("btnBoss").active = false
    })
  }

  override begin(): void {
    const row = this.#row
    if (!row) return
    this.need("plate/txtStage", Label).text = format("%s %s-%s", stageName(row.level), row.chapter, row.section)
    const parts = this.#partsOf(row)
    const at = parts.findIndex(({ id }) => id === row.id)
    for (let i = 0; i < MARKS; i++) {
      const mark = this.need(`plate/mark${i + 1}`, Sprite)
      const isBoss = i === MARKS - 1
      const colour = i < at ? "go" : i === at ? "gold" : isBoss ? "danger" : "edge"
      mark.picture = isBoss ? `kit/glyph-26/${colour}/daemon-skull` : `kit/knob-16/${colour}`
    }
    // If the tables don't know the current part, no boss follows the repeated one.
    this.need("btnBoss").active = battleMain.data.chapterMode === REPEATS && !ISN("ChapterControl").standIn
  }

  override onUpdate(dt: number): void {
    this.#time += dt
    const button = this.need("btnBoss")
    if (button.active) button.setScale(1 + 0.04 * Math.sin(this.#time * 5))
    this.#showBoss()
  }

  get #row(): Row<"Chapter"> | undefined {
    return chapterDataCache.getChapterConfig(battleMain.data.chapterId ?? 0)
  }

  #partsOf({ id, index }: Row<"Chapter">): readonly Row<"Chapter">[] {
    return chapterDataCache.getChapterConfigInfo(id).getDataByList("index", index) ?? []
  }

  #showBoss(): void {
    const isHere = this.#row?.part_type === BOSS_PART
    if (!isHere) this.#boss = undefined
    else this.#boss ??= battleMain.unitMgr.entityList.find(({ kind }) => kind === UnityType.Boss)
    if (this.#boss && this.#announcesBoss) {
      this.#announcesBoss = false
      this.#announce()
    }
    const isAnnounced = this.need("alarm").active
    const boss = isAnnounced || this.#boss?.isDead ? undefined : this.#boss
    this.#bar.show(boss)
    // The boss's bar replaces the stage's plate, because riders would overlap both.
    this.need("plate").active = !isAnnounced && !boss
  }

  /** Shows a ribbon that announces the boss, then removes it. */
  #announce(): void {
    const ribbon = this.need("alarm")
    const slide = (from: number, to: number, seconds: number) =>
      this.addTween(from, to, seconds, (_, x) => {
        ribbon.x = x
      })
    ribbon.active = true
    ribbon.x = AWAY
    audioMgr.playSound("bossfight")
    slide(AWAY, 0, 0.3).easing(EasingMethod.BACK_OUT).start()
    slide(0, -AWAY, 0.25)
      .easing(EasingMethod.QUAD_IN)
      .delay(1.1)
      .call(() => {
        ribbon.active = false
      })
      .start()
  }

  /** Requests the boss's part, which the player has lost or skipped before. */
  #fightBoss(): void {
    const row = this.#row
    const boss = row && this.#partsOf(row).at(-1)
    if (!boss || chapterDataCache.currentLoadType) return
    // The server must receive the result of this part before the request for the next one.
    battleMain.flow?.reportOnce()
    ISN("ChapterControl").reqEnterChapter(boss.id)
    battleMain.enterChapter(boss.bossModel)
  }
}
