/*
 * Keeps the HUD of a boss fight in step with the running chapter. `onUpdate` refreshes the
 * countdown and the boss's bar and level, then compares the chapter's whole second with the one
 * kept from the update before; a change counts as one second in `GuildWarDataCache`. That cache
 * holds both the count and the flag for the tip, and `begin` resets neither, so they carry over
 * when the panel starts another fight.
 */
import { Texts } from "../../../../../build/generated/texts"
import { format } from "../../../../base/format"
import type { ChapterTeam20 } from "../../../../battle/chapter/ChapterTeam20"
import { RunState } from "../../../../battle/enums"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { tip } from "../../../../ui/text/tip"
import { BossBar } from "./BossBar"
import { FightPanel } from "./FightPanel"

/** Levels above this one are shown as infinite. */
const MAX_LEVEL = 100
/** Seconds in the fight after which the player gets a share of the reward. */
const REWARD_TIME = 30

/** Shows the level and hit points of the guild's boss, and the exit button. */
export class BattleTeam20Panel extends FightPanel {
  #bar!: BossBar
  /**
   * Compared only for inequality, so it doesn't matter whether the chapter's clock runs up or
   * down.
   */
  #second = 0

  override onInit(): void {
    this.#bar = new BossBar(this.need("boss"))
    this.onClick("btnExit", () => this.askToLeave(Texts.LeaveHunt))
  }

  override begin(): void {
    const level = this.#chapter?.config.level ?? 1
    // Without this, a second left from the fight before would differ from the new clock and the
    // first update would count at once.
    this.#second = this.#secondsLeft
    this.need("plate/txtTitle", Label).text = `${GetLanguage_UI(Texts.GuildPrey)} ${level}`
  }

  override onUpdate(): void {
    this.#showCountdown()
    const chapter = this.#chapter
    this.#bar.show(chapter?.boss)
    if (!chapter?.boss) return
    // `hpNum` counts lives from 0, so each life raises the level by one: config level 95 with
    // `hpNum` 5 shows 100, and with 6 the infinity sign.
    const level = chapter.boss.hpNum + chapter.config.level
    this.need("plate/txtLevel", Label).text = level > MAX_LEVEL ? "Lv.∞" : format("Lv.%s", level)
    const second = this.#secondsLeft
    // An update that skips several seconds adds just one to the count.
    if (second !== this.#second) this.#count()
    this.#second = second
  }

  get #chapter(): ChapterTeam20 | undefined {
    return battleMain.chapter as ChapterTeam20 | undefined
  }

  get #secondsLeft(): number {
    return Math.floor(this.#chapter?.chapterTime ?? 0)
  }

  /** Shows the seconds until the fight starts. */
  #showCountdown(): void {
    const isAhead = battleMain.runState === RunState.Wait
    this.need("ahead").active = isAhead
    if (!isAhead) return
    // A fraction is rounded up, so 0.2 seconds show as 1, and a start that has already passed
    // shows 0.
    const left = ISN("GuildWarDataCache").sratBattleTime - TimeUtil.serverTime
    this.need("ahead/seal/txtAhead", Label).text = String(Math.max(Math.ceil(left), 0))
  }

  #count(): void {
    const state = ISN("GuildWarDataCache")
    if (!state) return
    state.in_sec++
    // The count is raised first and 30 still returns here, so the tip comes with count 31. The
    // flag then keeps it from being repeated.
    if (state.popTips || state.in_sec <= REWARD_TIME) return
    state.popTips = true
    tip(Texts.ShareDone)
  }
}
