import { Texts } from "../../../../../build/generated/texts"
import { format } from "../../../../base/format"
import { TalkStageType } from "../../../../config/contract/marriage"
import type { Row } from "../../../../config/Tables"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { RankTitle, TitleType } from "../../../../ui/widgets/RankTitle"
import { RoleEventDefine } from "../../../hero/role/RoleDefine"
import { TaskEventDefine } from "../../../hub/task/TaskDefine"
import { ItemGrid } from "../../../shared/widgets/ItemGrid"
import { ItemSlots } from "../../../shared/widgets/ItemSlots"
import { MarryEventDefine } from "../MarryDefine"
import { ChooseOption, priceOf } from "./ChooseOption"

type Slot = Row<"Wedding_time">

/** Id of an option with a red dot. */
const FAVOR_LIST = 1
/** Id of an option with a red dot. */
const WEEKLY_TASKS = 30
/** The y position of the options, by the `type` of the stage. */
const OPTIONS_Y = [260, 36, -34, -34, 130, 260]
/** Height of an option. */
const OPTION = 72
/** Height of the background's edges above and below the options. */
const EDGES = 28
/** Additional height of the background for the decoration below the options. */
const DECORATION = 48
/** The height of the background of the dates. */
const DATES = 388
/** Height of the decoration's centre above the lower end of the background. */
const DECORATION_Y = 38
/** The y position of an offer on the low background. */
const LOW_OFFER_Y = -206
/** The y position of an offer on the high background. */
const OFFER_Y = -142
/** The y position of an offer's first row of goods when there is a second row. */
const GOODS_Y_ABOVE_REWARDS = 58
/** The y position of an offer's only row of goods. */
const GOODS_Y = 28

/** The matchmaker's dialogue: her text for the couple's current stage, and the options that the player has. */
export class MarryDialogView extends BaseView {
  override fullScreen = true
  readonly cache = ISN("MarryDialogDataCache")
  #options!: UIList<OptionRow>
  #times!: UIList<TimeRow>
  #rewards!: ItemSlots
  #badge!: RankTitle
  readonly #goods: ItemGrid[] = []
  /** Whether the wedding times are shown instead of the options. */
  #isWeddingChoose = false

  override onInit(): void {
    for (const sheet of ["talk", "offer"])
      this.need(`main/${sheet}/txtName`, Label).text = GetLanguage(Texts.TheMatchmaker)
    this.#options = this.addList("main/answers/options", OptionRow)
    this.#times = this.addList("main/answers/times", TimeRow)
    this.#rewards = new ItemSlots(this, this.need("main/offer/gifts/rewards"))
    for (const path of ["pair/goods1", "pair/goods2", "more/goods3"])
      this.#goods.push(new ItemGrid(this, this.need(`main/offer/goods/${path}`)))
    this.#badge = new RankTitle(this, this.need("main/offer/goods/more/imgTitle"))
    this.onClick("main/day", () => this.#showTimes(!this.#isWeddingChoose))
    this.onClick("main/offer/rules/btnHelp", () => uiMgr.openView("ParkingRuleTips", Texts.MatchmakerRules))
  }

  override registerUpdateHandler(): void {
    this.addEvent(MarryEventDefine.MARRY_DIALOG_STAGE_CHANGE, this.updateInfo)
    this.addEvent(MarryEventDefine.MARRY_PARTY_RESERVE_UPDATE, this.updateReserveList)
    this.addEvent(MarryEventDefine.MARRY_PARTY_RESERVE_LIST_UPDATE, this.updateMarryTimeList)
    this.addEvent(RoleEventDefine.ROLE_RED_POINT_LIST_UPDATE, this.RefreshRed)
    this.addEvent(RoleEventDefine.ROLE_RED_DETAIL_UPDATE, this.RefreshRed)
    this.addEvent(TaskEventDefine.TASK_COMMIT_UPDATE, this.RefreshRed)
    this.addEvent(TaskEventDefine.TASK_INFO_UPDATE, this.RefreshRed)
  }

  override onAfterOpen(): void {
    ISN("MarryControl").send_marry_status_c2s()
    this.updateReserveList()
  }

  updateInfo(): void {
    const options = this.cache.GetTalkOptions()
    this.#options.datas = [...options]
    this.#showTimes(false)
    this.need("main/day/txtTime", Label).text = this.cache.GetWeddingTime()
    this.updateType()
  }

  updateReserveList(): void {
    ISN("MarryControl").send_marry_party_reserve_list_c2s()
  }

  /** Lists the wedding times, the next one first. */
  updateMarryTimeList(): void {
    const slots = [...configWedding_time.rows]
    const nextOf = ({ week, time }: Slot) => TimeUtil.getNextTime(week, time)
    this.#times.datas = slots.sort((a, b) => nextOf(a) - nextOf(b))
    this.need("main/day/txtTime", Label).text = this.cache.GetChooseWeddingTime()
  }

  chooseTime(id: number): void {
    this.cache.changeChooseWeddingId(id)
    this.updateMarryTimeList()
    this.#showTimes(false)
  }

  RefreshRed(): void {
    this.#options.datas = [...this.cache.GetTalkOptions()]
  }

  updateType(): void {
    const stage = configTalk_stage.getDataByKey(this.cache.GetTalkStage())
    if (!stage) return
    const { type, options, talk, differnece } = stage
    const background = this.need("main/answers/background")
    const isOffer = type > TalkStageType.Talk && type < TalkStageType.ChooseTime
    const height = options.length * OPTION + EDGES + (isOffer ? 0 : DECORATION)
    background.height = type === TalkStageType.ChooseTime ? DATES : height
    // Below offers there is no room for it.
    this.need("main/answers/decoration").active = !isOffer
    this.need("main/answers/decoration").y = background.y - background.height + DECORATION_Y
    this.need("main/answers").y = OPTIONS_Y[type] ?? 0
    this.need("main/talk").active = !isOffer
    this.need("main/offer").active = isOffer
    this.need("main/day").active = type === TalkStageType.ChooseTime
    if (isOffer) {
      this.#showOffer(stage)
      return
    }
    const partners = this.cache.textForCouple(differnece)
    const label = this.need("main/talk/txtTalk", Label)
    if (type === TalkStageType.Talk) label.text = partners ? format(talk, partners) : talk
    else if (!partners) return
    else if (type === TalkStageType.Booked) label.text = format(talk, partners, this.cache.GetWeddingTime())
    else {
      const wedding = this.cache.textForCouple(configMarry.getDataByKey(this.cache.GetWeddingType())?.desc ?? [])
      if (wedding) label.text = format(talk, wedding, partners)
    }
  }

  /** Shows a wedding with its price and rewards. */
  #showOffer({ type, talk, differnece }: Row<"Talk_stage">): void {
    const wedding = configMarry.getDataByKey(type)
    if (!wedding) return
    const isLow = type === 1
    this.need("main/offer/low").active = isLow
    this.need("main/offer/high").active = !isLow
    this.need("main/offer").y = isLow ? LOW_OFFER_Y : OFFER_Y
    const { gtid, amount } = priceOf(wedding)
    const label = this.need("main/offer/txtTalk", Label)
    label.text = format(talk, this.cache.textForCouple(differnece), amount)
    const icon = this.need("main/offer/imgCost", Sprite)
    this.loadGoodsIcon(icon, gtid)
    placeAtEnd(label, icon.node)
    this.need("main/offer/rules").active = !isLow
    const guests = type + (this.cache.isSameGender ? Texts.UpToGuests : Texts.UpTo30Guests) - 2
    this.need("main/offer/rules/txtRules", Label).text = isLow ? "" : GetLanguage(guests)
    const { show_reward } = wedding
    this.need("main/offer/goods/pair").active = show_reward.length > 0
    this.need("main/offer/goods/more").active = show_reward.length > 1
    this.need("main/offer/gifts").active = show_reward.length > 2
    this.need("main/offer/goods").y = show_reward.length > 2 ? GOODS_Y_ABOVE_REWARDS : GOODS_Y
    for (const [kind, goods] of show_reward) {
      if (kind === 1)
        for (const i of [0, 1]) {
          const [gift = 0, count = 0] = goods[i] ?? []
          this.#goods[i]!.SetItemId(gift)
          this.need(`main/offer/goods/pair/txtCount${i + 1}`, Label).text = format("x %s", count)
        }
      else if (kind === 2) {
        this.#goods[2]!.SetItemId(goods[1]?.[0] ?? 0)
        const title = configTitle.rows.findLast(({ item_id }) => item_id === goods[0]?.[0])
        this.#badge.node.active = !!title
        if (title) this.#badge.SetRankTitle(title.id, TitleType.NORMAL)
      } else this.#rewards.show(goods)
    }
  }

  #showTimes(isOpen: boolean): void {
    this.#isWeddingChoose = isOpen
    this.need("main/day/open").active = this.need("main/answers/times").active = isOpen
    this.need("main/day/closed").active = !isOpen
    this.need("main/answers/options").active = !isOpen && this.cache.GetTalkOptions().length > 0
  }
}

/** Places an icon at the end of the last line of a centred text, which ends with the price. */
function placeAtEnd({ node, block }: Label, icon: Node): void {
  const { lines, height, lineHeight } = block
  icon.x = node.x + ((lines.at(-1)?.width ?? 0) + icon.width) / 2 + 8
  icon.y = node.y - (height - lineHeight) / 2
}

class OptionRow extends ListItem<number, MarryDialogView> {
  override onRender(id: number): void {
    const { cache } = this.view
    const row = configTalk_option.getDataByKey(id)
    this.need("txtOption", Label).text = format(row?.option ?? "", cache.textForCouple(row?.differnece ?? []))
    const count = id === FAVOR_LIST ? cache.getFavorRedPoint() : id === WEEKLY_TASKS ? cache.getFavorWeedRedPoint() : 0
    this.need("red").active = count > 0
  }

  override onTap(): void {
    ChooseOption(this.data, this.view)
  }
}

/** Booked times can be chosen, too: the server refuses the reservation. */
class TimeRow extends ListItem<Slot, MarryDialogView> {
  override onRender({ id, week, time }: Slot): void {
    const { cache } = this.view
    this.need("txtTime", Label).text = TimeUtil.getFutureDateByDayTime(week, time)
    this.need("imgSelected").active = id === cache.GetWeddingTimeID()
    this.need("taken").active = cache.IsWeddingTimeDated(id)
    this.need("free").active = !cache.IsWeddingTimeDated(id)
  }

  override onTap(): void {
    this.view.chooseTime(this.data.id)
  }
}
