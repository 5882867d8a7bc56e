/*
 * Drives the page of one trial. Opening picks the trial by its index; #show then reads the record
 * from the chapter cache, finds the current stage, and decides which rewards, notices and buttons
 * appear. The record, the stage and the quick pass level stay in fields for the click handlers.
 * These send requests or open other views, and the page is drawn anew when a dungeon update
 * arrives. A change of the privilege cards redraws just the reset button and what depends on the
 * cards.
 */
import { Texts } from "../../../../build/generated/texts"
import { CardType } from "../../../config/contract/privileges"
import { TrialKey } from "../../../config/contract/trials"
import { textWith } from "../../../core/util/textWith"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { ChapterEventDefine } from "../../fight/chapter/ChapterEventDefine"
import { tryBossFight } from "../../shared/bossFight"
import { mapPicture } from "../../shared/mapPicture"
import { confirm } from "../../shared/message/confirm"
import { showRules } from "../../shared/message/showRules"
import { GoodsCell } from "../../shared/widgets/GoodsCell"
import { PrivilegeEventDefine } from "../../trade/privilege/PrivilegeDefine"
import { showStageBoss } from "./showStageBoss"
import {
  capOf,
  extensionOf,
  hasCard,
  nameOfStage,
  quickPassOf,
  stageOf,
  type TrialRecord,
  type TrialStage,
} from "./trialStages"

/** Fight modes by trial, from 1. */
const modes = [0, 28, 29, 30]
/**
 * These are the numbers of the tabs as well as the indices into modes.
 */
const TRIALS = [1, 2, 3]
/** The height of the other buttons in the panel. */
const BUTTONS = { aboveReset: -39, alone: -79 }
/** Text colour of the reset button with a privilege card. */
const NORMAL = 0xffffff
/** Text colour of the reset button without a privilege card. */
const HINT = 0xffe27a

/** A reward. Those for the first victory have marks for a cleared stage. */
class RewardCell extends GoodsCell<WingDungeonView> {
  /**
   * The base class fills the cell first, then the marks follow the view's isCleared. A cell may
   * lack these nodes, so a missing one is skipped.
   */
  override onRender(goods: readonly number[]): void {
    super.onRender(goods)
    for (const name of ["mask", "received"]) {
      const mark = this.node.find(name)
      if (mark) mark.active = this.view.isCleared
    }
  }
}

/** A trial: its current stage, the rewards, and buttons to fight, to pass known stages quickly and to start again. */
export class WingDungeonView extends BaseView {
  declare openArgs: [index?: number]
  override fullScreen = true
  #trial = 0
  #info: TrialRecord | undefined
  #stage: TrialStage | undefined
  #fastLevel = 0
  /** Whether the current stage has been cleared before. */
  isCleared = false
  /** The last received `TrialKey.CapFrom`. Updates may leave it out. */
  #capFrom = 0
  /**
   * Holds the list for the first victory, then the daily one. #show assigns the rewards by this
   * order.
   */
  readonly #rewards: UIList<RewardCell>[] = []

  override onInit(): void {
    for (const kind of ["first", "daily"]) {
      const list = this.addList(`panel/rewards/${kind}/scroll`, RewardCell, { atOnce: true })
      list.lackCenter = true
      this.#rewards.push(list)
    }
    this.onClick("btnRule", () => showRules(Texts.WingTrialRules))
    this.onClick("btnBoss", () => this.#info && uiMgr.openView("WingDungeonBossView", this.#info))
    this.onClick("panel/buttons/btnFight", () => {
      // The stage is the one last found by #show, so without a current stage the click does
      // nothing.
      if (this.#stage) tryBossFight(this.#stage, this.#stage.part_type, this.#stage.level)
    })
    this.onClick("panel/buttons/btnFast", () => {
      if (this.#info) uiMgr.openView("WingDungeonFastView", this.#info, this.#fastLevel)
    })
    this.onClick("panel/btnReset", () => this.#reset())
  }

  override registerUpdateHandler(): void {
    this.addEvent(ChapterEventDefine.DUNGEON_UPDATE, this.#show)
    this.addEvent(PrivilegeEventDefine.PRIVILEGE_CARD_UPDATE, this.#showReset)
  }

  override onAfterOpen(): void {
    // Without an index the trial is 0, which has no fight mode, so the page shows neither panel
    // nor boss.
    const [index = 0] = this.openArgs
    this.#trial = index
    for (const trial of TRIALS) this.need(`tabs/tab${trial}`).active = trial === index
    this.#show()
  }

  override onBeforeClose(): void {
    // The last CapFrom serves as a fallback in #show, so it must not carry over to another trial
    // if this view is opened again.
    this.#trial = this.#fastLevel = this.#capFrom = 0
    this.#info = this.#stage = undefined
  }

  #show(): void {
    // Trial 2 gives mode 29. Mode 0 counts as no trial, and the cache is not asked.
    const mode = modes[this.#trial]
    const info = mode ? chapterDataCache.getDungeonInfoByID(mode) : undefined
    this.#info = info
    this.#stage = info && stageOf(info.type, info.cur_level)
    // Comes before the early return, so that a missing stage hides the panel and the boss of an
    // earlier one.
    this.need("panel").active = this.need("stage").active = !!this.#stage
    if (!info || !this.#stage) return
    const { difficulty, first_reward, daily_reward, map } = this.#stage
    this.need("imgBg", Sprite).picture = mapPicture(map)
    showStageBoss(this, this.#stage, 2)
    this.need("txtTitle", Label).text = textWith(Texts.DifficultyNumber, difficulty)
    this.need("txtRecord", Label).text = textWith(Texts.YourRecord, nameOfStage(stageOf(info.type, info.max_level)))
    // The old value goes in as the fallback and the result is stored. This has to run before capOf
    // and quickPassOf, which both take the field.
    this.#capFrom = extensionOf(info, TrialKey.CapFrom, this.#capFrom)
    this.need("txtTips", Label).text = textWith(Texts.DifficultyOpenToday, capOf(info, this.#capFrom))
    const isAtLimit = extensionOf(info, TrialKey.IsAtLimit) === 1
    this.#fastLevel = quickPassOf(info, this.#capFrom)
    // At level 3 with a quick pass to 8, the button to fly past replaces the one to fight. From
    // level 8 on, or with a quick pass level of 0, the fight is offered.
    const canPass = info.cur_level < this.#fastLevel
    this.need("panel/limit").active = isAtLimit
    this.need("panel/rewards").active = !isAtLimit
    this.need("panel/buttons/btnFight").active = !isAtLimit && !canPass
    this.need("panel/buttons/btnFast").active = !isAtLimit && canPass
    // Must be set before the lists get their data below, because the cells read it while they
    // render. With a record of 5, level 5 counts as cleared and level 6 does not.
    this.isCleared = info.max_level >= info.cur_level
    for (const [i, goods] of [first_reward, daily_reward].entries()) this.#rewards[i]!.datas = goods
    this.#showReset()
  }

  /** Each privilege card allows one reset. */
  get #resets(): [left: number, max: number] {
    // Both cards and one used reset give [1, 2]. If more resets were used than cards are held now,
    // left falls below 0, so callers compare with 0 by order and not by equality.
    const max = [CardType.Wing, CardType.Forever].filter(hasCard).length
    return [max - (this.#info ? extensionOf(this.#info, TrialKey.ResetsUsed) : 0), max]
  }

  #showReset(): void {
    const [left, max] = this.#resets
    // At level 1 there is no progress to give up, so the reset button is hidden and the other
    // buttons move down by 40 towards its place.
    const hasStarted = (this.#info?.cur_level ?? 0) > 1
    this.need("panel/btnReset").active = hasStarted
    this.need("panel/buttons").y = hasStarted ? BUTTONS.aboveReset : BUTTONS.alone
    this.need("panel/btnReset", Button).grey = left <= 0
    const label = this.need("panel/btnReset/txtReset", Label)
    // Without a card the count would read 0 of 0, so the plain text stands in its place, in the
    // colour of a hint.
    label.text = max ? textWith(Texts.ResetTrialCount, left, max) : GetLanguage(Texts.ResetTrial)
    label.color = max ? NORMAL : HINT
    this.need("panel/rewards/imgExtra").active = hasCard(CardType.Wing)
  }

  #reset(): void {
    const type = this.#info?.type
    if (!type) return
    // With a reset left, the request goes out once the player has confirmed. With none left, a
    // holder of the wing card gets a tip, and everybody else is led to the offer of that card,
    // even with CardType.Forever.
    if (this.#resets[0] > 0)
      confirm(GetLanguage(Texts.ConfirmTrialReset), () => ISN("DungeonControl").reqWingReset(type))
    else if (hasCard(CardType.Wing)) tip(Texts.NoResetsLeft)
    else uiMgr.openView("WingDungeonTipsView")
  }
}
