import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { CardType } from "../../../config/contract/privileges"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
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
import { showGuardian } from "./guardian"
import {
  capOf,
  extraOf,
  hasCard,
  nameOfStage,
  quickPassOf,
  stageOf,
  TrialKey,
  type TrialRecord,
  type TrialStage,
} from "./trialStages"

export const DUNGEON_RULES = Texts.WingTrialRules
/** Fight modes by trial, from 1. */
const modes = [0, 28, 29, 30]
const TRIALS = [1, 2, 3]
/** What the button for another flight says, and that there are cards for it. */
const [USUAL, HINT] = [0xffffff, 0xffe27a]

/** A ladder of guardians: the next fight, what it brings, and a quick way past those that are no match any more. */
export class WingDungeonView extends BaseView {
  declare openArgs: [index?: number] | undefined
  override fullScreen = true
  #curIndex = 0
  #info: TrialRecord | undefined
  #stage: TrialStage | undefined
  #fastLevel = 0
  /** As last told: not every update repeats it. */
  #capFrom = 0
  readonly #rewards: UIList<GoodsCell>[] = []

  override onInit(): void {
    for (const kind of ["first", "daily"]) {
      const list = this.addUIList(this.need(`panel/rewards/${kind}/scroll`, ScrollView), GoodsCell, true, 0, 0)
      list.lackCenter = true
      this.#rewards.push(list)
    }
    this.onClick("btnRule", () => showRules(DUNGEON_RULES))
    this.onClick("btnBoss", () => this.#info && uiMgr.openView("WingDungeonBossView", this.#info))
    this.onClick("panel/buttons/btnFight", () => {
      if (this.#stage) tryBossFight(this.#stage, this.#stage.part_type, this.#stage.level)
    })
    this.onClick("panel/buttons/btnFast", () => {
      if (this.#info) uiMgr.openView("WingDungeonFastView", this.#info, this.#fastLevel)
    })
    this.onClick("panel/btnReset", () => this.#reset())
  }

  override registerUpdateHandler(): void {
    this.addEvent(ChapterEventDefine.DUNGEON_UPDATE, () => this.#show())
    this.addEvent(PrivilegeEventDefine.PRIVILEGE_CARD_UPDATE, () => this.#showReset())
  }

  override onAfterOpen(): void {
    const [index = 0] = this.openArgs ?? []
    this.#curIndex = index
    for (const trial of TRIALS) this.need(`tabs/tab${trial}`).active = trial === index
    this.#show()
  }

  override onBeforeClose(): void {
    this.#curIndex = this.#fastLevel = this.#capFrom = 0
    this.#info = this.#stage = undefined
  }

  #show(): void {
    const mode = modes[this.#curIndex]
    const info = mode ? chapterDataCache.getDungeonInfoByID(mode) : undefined
    this.#info = info
    this.#stage = info && stageOf(info.type, info.cur_level)
    this.need("panel").active = this.need("guardian").active = !!this.#stage
    if (!info || !this.#stage) return
    const { difficulty, first_reward, daily_reward, map } = this.#stage
    this.need("imgBg", Sprite).picture = mapPicture(map)
    showGuardian(this, this.#stage, 3)
    this.need("txtTitle", Label).text = format(GetLanguage(Texts.DifficultyNumber), difficulty)
    this.need("txtRecord", Label).text = format(
      GetLanguage(Texts.YourRecord),
      nameOfStage(stageOf(info.type, info.max_level)),
    )
    this.#capFrom = extraOf(info, TrialKey.CapFrom, this.#capFrom)
    this.need("txtTips", Label).text = format(GetLanguage(Texts.OpenToday), capOf(info, this.#capFrom))
    const isAtLimit = extraOf(info, TrialKey.IsAtLimit) === 1
    this.#fastLevel = quickPassOf(info, this.#capFrom)
    const canPass = info.cur_level < this.#fastLevel
    this.need("panel/limit").active = isAtLimit
    this.need("panel/rewards").active = !isAtLimit
    this.need("panel/buttons/btnFight").active = !isAtLimit && !canPass
    this.need("panel/buttons/btnFast").active = !isAtLimit && canPass
    for (const [i, goods] of [first_reward, daily_reward].entries()) this.#rewards[i]!.datas = goods
    // The first reward comes once.
    const isReceived = info.max_level >= info.cur_level
    this.need("panel/rewards/first").opacity = isReceived ? 0.5 : 1
    this.need("panel/rewards/imgReceived").active = isReceived
    this.#showReset()
  }

  /** Each card lets the player begin again once. */
  get #resets(): [left: number, all: number] {
    const all = [CardType.Wing, CardType.Forever].filter(hasCard).length
    return [all - (this.#info ? extraOf(this.#info, TrialKey.ResetsUsed) : 0), all]
  }

  #showReset(): void {
    const [left, all] = this.#resets
    this.need("panel/btnReset").active = (this.#info?.cur_level ?? 0) > 1
    this.need("panel/btnReset", Button).grey = left <= 0
    const label = this.need("panel/btnReset/txtReset", Label)
    label.text = all ? format(GetLanguage(Texts.FlyAgainOf), left, all) : GetLanguage(Texts.FlyAgain)
    label.color = all ? USUAL : HINT
    this.need("panel/rewards/imgExtra").active = hasCard(CardType.Wing)
  }

  #reset(): void {
    const type = this.#info?.type
    if (!type) return
    if (this.#resets[0] > 0) confirm(GetLanguage(Texts.TrialFromStart), () => ISN("DungeonControl").reqWingReset(type))
    else if (hasCard(CardType.Wing)) tip(Texts.FlownEnough)
    else uiMgr.openView("WingDungeonTipsView")
  }
}
