/*
 * Shows the levels of the event and leads to the game, the guide and the pass. Opening draws the
 * cached state at once and requests fresh progress; the reply runs #showLevels, which unlocks
 * slots by day and then selects a level. Each selection is stored in the data cache, which the
 * game view also writes, and #showSelected redraws from it. If the event isn't running, the hub
 * closes and the game view takes its place.
 */
import { Texts } from "../../../../build/generated/texts"
import { DAY } from "../../../base/seconds"
import { ActivityState, ActivityType } from "../../../config/contract/activities"
import { MINING_PASS } from "../../../config/contract/tracks"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { RedPointType } from "../../../ui/red/RedPointType"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { confirm } from "../../shared/message/confirm"
import { Figure } from "../../shared/widgets/Figure"
import { runClock, timeLeftText } from "../common/clock"
import { runIfOpen } from "../common/gate"
import { ActivityMiningEventDefine, PASS_RED } from "./ActivityMiningDefine"

/**
 * Each number is both a key of the level config and the name of a slot node.
 */
const levels = [1, 2, 3, 4, 5]

/** The hub of the mining event: its levels, with the boss of the selected one. */
export class ActivityMiningView extends BaseView {
  override fullScreen = true
  readonly #data = ISN("ActivityMiningDataCache")
  readonly #control = ISN("ActivityMiningControl")
  #boss!: Figure

  override onInit(): void {
    this.#boss = new Figure(this, this.need("view/bossRoot/icon"))
    this.closesOn("title/btnClose")
    this.onClick("title/tips", () => ISN("ActivityDataCache").ShowSysTips(ActivityType.Mining))
    // Both buttons do the same: the game view works out from the progress whether to start,
    // continue or restart.
    for (const button of ["btnGo", "btnContinue"])
      this.onClick(`view/chooseList/${button}`, () =>
        runIfOpen(ActivityType.Mining, () => uiMgr.openView("ActivityMiningGameView", this.#selected)),
      )
    this.onClick("view/chooseList/btnCancel", () => {
      // The level is fixed before the dialog opens, so the restart applies to the one that was
      // named in the question.
      const level = this.#selected
      confirm(textWith(Texts.StartShaftOver, level), () => this.#control.send_24_129(level))
    })
    for (const level of levels) {
      this.onClick(`view/levelList/${level}/btn`, () => this.#select(level))
      this.onClick(`view/levelList/${level}/isLock`, () => {
        // A level outside the current group has no row here, so a tap on its lock shows nothing.
        const opens = this.#rowOf(level)?.open_time
        if (opens) tip(Texts.OpensOnDay, opens)
      })
    }
    this.onClick("bottom/btnGift", () => uiMgr.openView("ActivityMiningPassView", MINING_PASS))
    this.onClick("bottom/btnGuide", () => uiMgr.openView("ActivityMiningGuideView"))
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityMiningEventDefine.OnMiningInfoUpdate, this.#showLevels)
    this.addEvent(ActivityMiningEventDefine.OnMiningSettleUpdate, this.#showSelected)
    this.addRedPoint(PASS_RED, this.need("bottom/btnGift"), { x: 30, y: 30 }, RedPointType.Dot)
  }

  override onAfterOpen(): void {
    runClock(this, () => timeLeftText(ActivityType.Mining), "view/time/txtTime")
    // This draws what is cached, so the hub isn't left unset until the reply arrives.
    this.#showSelected()
    if (this.#activity) this.#control.send_24_126()
    else {
      tip(Texts.NotBegun)
      // If the event isn't running, the level's screen replaces the hub and stays empty.
      uiMgr.openView("ActivityMiningGameView", this.#selected)
      this.close()
    }
    // This runs whether or not the event has begun. The guide opens by itself only until
    // setOpenGuide has recorded it.
    if (this.#data.checkHasOpenGuide()) return
    uiMgr.openView("ActivityMiningGuideView")
    this.#data.setOpenGuide()
  }

  get #activity() {
    return ISN("ActivityDataCache").GetActivityInfo(ActivityType.Mining)
  }

  get #selected(): number {
    return this.#data.selectedLevel
  }

  #rowOf(level: number) {
    const row = configMining_level.getDataByKey(level)
    // Rows of other groups count as missing, which keeps their levels locked and unselectable.
    return row && row.group === this.#data.mainGroupId ? row : undefined
  }

  /** Shows which levels are unlocked, one more each day. A newly unlocked level is selected. */
  #showLevels(): void {
    if (this.#activity?.state !== ActivityState.Open) return
    const start = this.#activity.state_time.get(ActivityState.Open)?.start_time ?? 0
    // Days count from 1: 30 hours after the start gives floor(1.25) + 1 = 2, which unlocks levels
    // whose open_time is 2 or less.
    const day = Math.floor((TimeUtil.serverTime - start) / DAY) + 1
    let newest = 1
    for (const level of levels) {
      const row = this.#rowOf(level)
      const slot = this.need(`view/levelList/${level}`)
      const chapter = this.#data.getChapterData().get(level)
      const isLocked = !row || day < row.open_time
      need(slot, "isLock").active = isLocked
      need(slot, "btn").active = !isLocked
      need(slot, "isFinish").active = !!chapter?.finish
      // The level must also have progress data, so one that is due by date but unknown to the
      // cache isn't selected automatically.
      if (!isLocked && chapter) newest = level
    }
    // If the newest level was 2 and is now 3, level 3 is selected. If it is unchanged, the
    // player's own choice stays. The stored value may be updated only after this comparison.
    this.#select(newest === this.#data.newestLevel ? this.#selected : newest)
    this.#data.newestLevel = newest
  }

  #select(level: number): void {
    if (!this.#rowOf(level)) return
    this.#data.selectedLevel = level
    this.#showSelected()
  }

  #showSelected(): void {
    const row = this.#rowOf(this.#selected)
    const chapter = row && this.#data.getChapterData().get(this.#selected)
    // With rounds that end at 10, a cleared round of 7 is in progress, while 0 and 10 are not.
    const isInProgress = !!chapter?.round && chapter.round !== row?.round.at(-1)
    for (const level of levels) {
      const slot = this.need(`view/levelList/${level}`)
      need(slot, "btn/select").active = level === this.#selected
      for (const label of ["btn/Label", "isLock/Label"])
        need(slot, label, Label).text = textWith(Texts.ShaftNumber, level)
    }
    // A configured level without progress shows the notice that it isn't open, and none of the
    // action buttons.
    this.need("view/mentionTxt").active = !!row && !chapter
    this.need("view/mentionFinish").active = !!chapter?.finish
    // This covers both a level that hasn't been started and one whose last round is cleared.
    this.need("view/chooseList/btnGo").active = !!chapter && !isInProgress
    this.need("view/chooseList/btnContinue").active = isInProgress
    this.need("view/chooseList/btnCancel").active = isInProgress
    if (!row) return
    // The size is a percentage: 80 becomes a scale of 0.8.
    this.#boss.show(row.boss, row.boss_size / 100)
    this.#boss.play("hit")
  }
}
