import type { FavorFriend, Messages } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { FixMath } from "../../../../base/FixMath"
import { percent } from "../../../../base/numbers"
import { DAY } from "../../../../base/seconds"
import { FavorGroup } from "../../../../config/contract/marriage"
import type { Row } from "../../../../config/Tables"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { MarryEventDefine } from "../MarryDefine"
import { pairKind } from "./FavorFriendRow"

type Level = Row<"Favorability_level">

const TOP_LEVEL = 304
const CLAIMED = 1

/** Number of bonuses for which the list has room, and the height of one. */
const BUFFS = { count: 3, height: 44 }

/** The share of each milestone in the progress bar. */
const weights = [0.18, 0.35, 0.47]

/** The affection of a friend: three milestones with rewards or, for the spouse, the levels of a marriage. */
export class MarryFavorDetailView extends BaseView {
  declare openArgs: [friend: number, row: FavorFriend]
  #list!: UIList<BuffRow>
  #listY = 0
  /** The friend's level and favor at the last reward info; level 0 before it. */
  #own = 0
  #favor = 0
  /** The level that is shown. */
  #shown = 0
  /** States of the milestones by level: 0 not claimed, 1 claimed. */
  #states = new Map<number, number>()
  /** How often each level's reward can still be claimed. */
  #claims = new Map<number, number>()

  override onInit(): void {
    this.#list = this.addList("buffs", BuffRow)
    this.#listY = this.need("buffs").y
    for (const step of [1, 2, 3]) this.onClick(`way/milestones/step${step}/gift`, () => this.#tapGift(step))
    this.onClick("way/marriage/arrows/btnLeft", () => this.#show(this.#shown - 1))
    this.onClick("way/marriage/arrows/btnRight", () => this.#show(this.#shown + 1))
  }

  override registerUpdateHandler(): void {
    this.addEvent(MarryEventDefine.MARRY_FAVOR_FRIEND_INFO_UPDATE, this.#refresh)
    this.addEvent(MarryEventDefine.MARRY_FAVOR_FRIEND_INFO_DETAIL_UPDATE, this.#take)
    this.addEvent(MarryEventDefine.MARRY_FAVOR_MARK_INFO_UPDATE, this.#showMark)
  }

  override onAfterOpen(): void {
    const [friend, { favor_lv }] = this.openArgs
    this.#own = 0
    this.#states.clear()
    this.#claims.clear()
    // The rewards are locked until their states arrive.
    this.#show(favor_lv)
    ISN("MarryControl").send_favor_reward_info_c2s(friend)
  }

  /** Requests the rewards again after the friend's favor or level has changed. */
  #refresh(): void {
    const [friend, row] = this.openArgs
    // After a lost connection, only the first page of friends is loaded.
    const friends = ISN("MarryDialogDataCache").GetFavorFriendInfo()?.friend_list ?? []
    this.openArgs = [friend, friends.find(({ role_id }) => role_id === friend) ?? row]
    const { favor, favor_lv } = this.openArgs[1]
    if (this.#own && (favor_lv !== this.#own || favor !== this.#favor)) this.onAfterOpen()
  }

  override onBeforeClose(): void {
    uiMgr.getOpenView("MarryFavorView")?.refreshView()
  }

  #take({ friend_id, list, reward_times }: Messages["marry.favor_reward_info_s2c"]): void {
    const [friend, row] = this.openArgs
    if (friend_id !== friend) return
    this.#states = new Map(list.map(({ k, v }) => [k, v ?? 0]))
    this.#claims = new Map(reward_times.map(({ k, v }) => [k, v ?? 0]))
    this.#own = row.favor_lv
    this.#favor = row.favor
    this.#show(row.favor_lv)
  }

  #show(id: number): void {
    const level = configFavorability_level.getDataByKey(id)
    if (!level) return
    this.#shown = id
    const isMarried = level.level_group === FavorGroup.Married
    this.need("way/milestones").active = !isMarried
    this.need("way/marriage").active = isMarried
    this.need("txtTitle", Label).text = GetLanguage(level.desc1[this.#kind] ?? 0)
    this.#list.datas = level.buff_desc.map((text, i) => [text, level.buff[i]?.[1]])
    const room = Math.max(0, BUFFS.count - level.buff_desc.length) * BUFFS.height
    this.need("buffs").y = this.#listY - room / 2
    if (isMarried) this.#showMarriage(level)
    else this.#showMilestones(level)
  }

  get #kind(): number {
    return pairKind(ISN("MarryDialogDataCache").GetLoverGender())
  }

  /** Returns the levels of a group: a first level without reward, and three milestones. */
  #levelsOf({ level_group }: Level): Level[] {
    return configFavorability_level.rows.filter(level => level.level_group === level_group)
  }

  #showMilestones(level: Level): void {
    const { favor } = this.openArgs[1]
    const steps = this.#levelsOf(level)
    for (const i of [1, 2, 3]) {
      const step = steps[i]
      if (!step) continue
      const path = `way/milestones/step${i}`
      const marks = this.#marksOf(step)
      for (const [name, isShown] of Object.entries(marks)) this.need(`${path}/${name}`).active = isShown
      this.need(`${path}/txtFavor`, Label).text = String(step.favorability)
      this.need(`${path}/txtName`, Label).text = GetLanguage(step.desc[this.#kind] ?? 0)
    }
    this.need("way/milestones/way", ProgressBar).progress = progressOf(favor, steps)
  }

  /** Returns which marks a reward has. A reward without marks can be claimed. */
  #marksOf({ level, favorability }: Level): Record<"lock" | "empty" | "claimed", boolean> {
    const state = this.#states.get(level)
    const isOpen = state === 0
    return {
      lock: state === undefined || (isOpen && this.openArgs[1].favor < favorability),
      empty: isOpen && this.#claims.get(level) === 0,
      claimed: state === CLAIMED,
    }
  }

  #tapGift(step: number): void {
    const shown = configFavorability_level.getDataByKey(this.#shown)
    const level = shown && this.#levelsOf(shown)[step]
    if (!level) return
    if (Object.values(this.#marksOf(level)).includes(true))
      uiMgr.openView("RewardPreview", { title: GetLanguage(Texts.RewardTitle), rewardList: level.reward })
    else ISN("MarryControl").send_favor_reward_fetch_c2s(this.openArgs[0], level.level)
  }

  #showMarriage({ level, favorability }: Level): void {
    const isOwn = level === this.openArgs[1].favor_lv
    this.need("way/marriage/arrows/btnLeft").active = !isOwn
    this.need("way/marriage/arrows/btnRight").active = level !== TOP_LEVEL
    for (const name of ["imgIcon", "txtSince", "txtReward"]) this.need(`way/marriage/${name}`).active = isOwn
    this.need("way/marriage/txtNote").active = !isOwn
    this.need("way/marriage/txtNote", Label).text = textWith(Texts.ReachedAt, favorability)
    if (isOwn) ISN("MarryControl").send_marry_mark_info_c2s()
  }

  #showMark({ start_time, next_reward_time }: Messages["marry.marry_mark_info_s2c"]): void {
    const { year, month, day } = TimeUtil.ServerDate(start_time * 1000)
    const days = Math.ceil((next_reward_time - TimeUtil.serverTime) / DAY)
    this.need("way/marriage/txtSince", Label).text = textWith(Texts.MarriedSince, `${year}/${month}/${day}`)
    this.need("way/marriage/txtReward", Label).text = textWith(Texts.NextGiftInDays, days)
  }
}

class BuffRow extends ListItem<readonly [text: Texts, value: number | undefined]> {
  override onRender([text, value]: readonly [number, number | undefined]): void {
    if (value === undefined) return
    this.need("txtName", Label).text = GetLanguage(text)
    this.need("txtValue", Label).text = `+${percent(value / 100)}`
  }
}

/** Returns the progress between the first and the last level of a group, from 0 to 1. */
function progressOf(favor: number, steps: readonly Pick<Level, "favorability">[]): number {
  let share = 0
  for (const [i, weight] of weights.entries()) {
    const [from, to] = [steps[i]?.favorability ?? 0, steps[i + 1]?.favorability ?? 0]
    if (favor <= to) return FixMath.clamp01(share + (weight * (favor - from)) / (to - from))
    share += weight
  }
  return Math.min(1, share)
}
