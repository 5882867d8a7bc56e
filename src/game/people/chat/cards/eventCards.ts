/*
 * Shows cards of events: a war report, a card to give or take, a group purchase and a game score.
 * Each fill converts the values of the link and writes them to the node. The cards with taps also
 * keep the ids in fields, because their handlers are registered once and must act on the message
 * shown last. Places and card states aren't in the link: they are read from shared caches, so the
 * same message can look different when it is filled again. Models and timers are removed on hiding
 * and before they are replaced.
 */
import { Texts } from "../../../../../build/generated/texts"
import { GroupBuyRequest } from "../../../../config/contract/groupBuys"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Button } from "../../../../engine/components/Button"
import { Sprite } from "../../../../engine/components/Sprite"
import { mirrorChild } from "../../../../ui/text/gameText"
import { tip } from "../../../../ui/text/tip"
import { CardItemIcon } from "../../../activity/autumn/AutumnDefine"
import { eventOf, priceOf } from "../../../activity/common/together/GroupBuyDefine"
import { goodsName } from "../../../shared/goodsName"
import { isAboveItsRider } from "../../../shared/profile"
import { ItemGrid } from "../../../shared/widgets/ItemGrid"
import type { ChatMessage } from "../ChatDefine"
import { ChatShareMessageView } from "./ChatShareMessageView"

type Link = ChatMessage["links"][number]

/** The scale of riders. */
const MOUNTED_SCALE = 0.7
/** The scale for mounts that are higher than their riders, such as balloons. */
const TALL_SCALE = 0.55

/** A player's results in the war between the realms, with a model of the character. */
export class CrossWarReportView extends ChatShareMessageView {
  protected override readonly noLinkError = "跨服战分享链接为空"
  /**
   * The handle of the model in the view, or 0 if the card has none.
   */
  #model = 0

  protected override fill({ args_list }: Link, { is_my }: ChatMessage): void {
    // The position in the list decides the meaning. The third value is skipped, and the number of
    // monsters comes last, as the fourteenth.
    const [realm = 0, own = 0, , points = 0, job = 0, dressId = 0, gender = 0, ...rest] = args_list.map(Number)
    const [weapon = 0, ornaments = 0, face = 0, color = 0, mount = 0, shenqi = 0, monsters = 0] = rest
    // The background is mirrored for messages of other players.
    this.need("img").scaleX = is_my ? 1 : -1
    this.write("num1", realm)
    this.write("num2", own || "-")
    this.write("num3", monsters)
    this.write("num4", points)
    // A refresh fills the card again without hiding it first, so the old model must go here or two
    // would stand in the same place.
    this.view.removeUnitModel(this.#model)
    const parent = this.need("model")
    const figure = { job, dressId, gender, weapon, ornaments, face, color, mount, shenqi, parent }
    // Tall mounts are tested first, because they are mounts too and would otherwise get 0.7
    // instead of 0.55. Without a mount the scale is 1.
    const scale = isAboveItsRider(mount) ? TALL_SCALE : mount ? MOUNTED_SCALE : 1
    // Without a job there is no figure to build, and 0 marks that.
    this.#model = job ? this.view.addUnitModel(figure, undefined, scale) : 0
  }

  protected override onHide(): void {
    this.view.removeUnitModel(this.#model)
  }
}

/** The type of a card that the sender gives away. Cards of other types are requests. */
const GIVEN = 1
/** The state after somebody has taken or given the card. */
const DONE = 1

/** Offers or requests a card of the moon festival, for a limited time. */
export class ActivityAutumCardShare extends ChatShareMessageView {
  /**
   * This and the next three fields are copies of the link's values, for the tap and the countdown,
   * which run after `fill`.
   */
  uid = 0
  cfgId = 0
  type = 0
  end_time = 0
  timer = 0

  protected override onInit(): void {
    this.onClick("btn", () => this.#act())
  }

  protected override fill({ args_list }: Link): void {
    const [uid = 0, cfgId = 0, type = 0, end = 0] = args_list.map(Number)
    Object.assign(this, { uid, cfgId, type, end_time: end })
    const isGiven = type === GIVEN
    this.view.loadIcon(this.need("item", Sprite), "autumn2", CardItemIcon[cfgId] ?? "")
    this.write("name", textWith(isGiven ? Texts.IGiveAway : Texts.WhoHas, goodsName(cfgId)))
    // The timer of the previous message must stop before the return below, or it would go on
    // writing into a card that is closed.
    this.#stop()
    const left = end - TimeUtil.serverTime
    // An open card has time left and state 0. A given card that was taken keeps a grey button,
    // even after its time is over. A request that was answered has no button and says that others
    // helped. In the remaining cases the card says that it is over.
    const isOpen = left > 0 && !this.#state
    const isTaken = !isOpen && isGiven && this.#state === DONE
    this.need("btn").active = isOpen || isTaken
    this.need("btn", Button).grey = isTaken
    this.write("btn/Label", GetLanguage(isTaken ? Texts.Taken : isGiven ? Texts.TakeIt : Texts.GiveIt))
    this.write("time", "")
    this.write(
      "timeOutDes",
      isOpen || isTaken
        ? ""
        : GetLanguage(!isGiven && this.#state === DONE ? Texts.OthersHelpedAlready : Texts.ItIsOver),
    )
    if (!isOpen) return
    // Shows the time at once instead of after the first tick.
    this.#countDown()
    this.timer = this.view.addTimer(1, left, () => this.#countDown())
  }

  protected override onHide(): void {
    this.#stop()
  }

  /** 0 while the offer or request is open. */
  get #state(): number {
    // A card that the cache doesn't know counts as open.
    return ISN("ActivityAutumnDataCache").GetCardRewardChatState(this.uid) ?? 0
  }

  #countDown(): void {
    // The rest is calculated from the server's time at each tick, so late or lost ticks don't make
    // the countdown wrong.
    const left = this.end_time - TimeUtil.serverTime
    this.write("time", left > 0 ? textWith(Texts.TimeLeftToAnswer, TimeUtil.formatTimeStringForSecond(left)) : "")
    if (left > 0) return
    this.#stop()
    this.need("btn").active = false
    this.write("timeOutDes", GetLanguage(Texts.ItIsOver))
  }

  /**
   * Can be called without a running timer: `timer` is then 0, and it is 0 again afterwards.
   */
  #stop(): void {
    this.view.removeTimer(this.timer)
    this.timer = 0
  }

  #act(): void {
    const { is_my, role_id, name } = this.poolInfo
    // The state is read again, because somebody may have answered since the card was filled. It
    // also makes the grey button do nothing.
    if (this.#state) return
    if (this.type === GIVEN) {
      if (is_my) tip(Texts.OwnOffer)
      else ISN("ActivityAutumnControl").send_24_61(this.uid)
    } else if (is_my) tip(Texts.OwnRequest)
    else if (ISN("ActivityAutumnDataCache").send_times <= 0) tip(Texts.GivenEnoughToday)
    else if (ISN("BagModel").getGoodsCountByGoodsGtid(this.cfgId) <= 1) tip(Texts.NoneToSpare)
    else uiMgr.openView("ActivityAutumnCardGiveTipView", this.cfgId, role_id, this.uid, name)
  }
}

const CELLS = [1, 2, 3, 4, 5]
/** The width of a slot and its gap. */
const CELL = 75.5

/** Invites players to buy an offer together at a lower price. */
export class ActivityHallowmasShare extends ChatShareMessageView {
  uid = 0
  cfgId = 0
  #cells: ItemGrid[] = []

  protected override onInit(): void {
    mirrorChild(this.need("txt/itemIcon"))
    // The grids are built once and get new goods in `fill`. Their order follows CELLS, so grid 0
    // belongs to item1.
    this.#cells = CELLS.map(cell => new ItemGrid(this.view, this.need(`ScrollView/view/content/item${cell}/itemGrid`)))
    this.onClick("", () => {
      // Only a known 0 stops the tap. While the number is still undefined, the request to join is
      // sent.
      if (this.#left === 0) tip(Texts.NoPlacesLeft)
      else this.#request(GroupBuyRequest.Join)
    })
  }

  protected override fill({ args_list }: Link): void {
    const [uid = 0, cfgId = 0] = args_list.map(Number)
    this.uid = uid
    this.cfgId = cfgId
    const offer = configHalloween_group_buy.getDataByKey(cfgId)
    if (!offer) return
    for (const [i, cell] of CELLS.entries()) {
      // An offer with three rewards yields no id for cells 4 and 5, which are hidden.
      const [gtid, count] = offer.reward[i] ?? []
      this.need(`ScrollView/view/content/item${cell}`).active = !!gtid
      if (gtid) this.#cells[i]!.SetItemId(gtid, count)
    }
    // The content is as wide as the rewards, so that scrolling ends at the last one: 3 * 75.5 =
    // 226.5.
    this.need("ScrollView/view/content").width = CELL * offer.reward.length
    const [cost, price] = priceOf(offer)
    this.view.loadGoodsIcon(this.need("txt/itemIcon", Sprite), cost)
    this.write("txt", price)
    const left = this.#left
    // Undefined means that the number of places isn't known yet, unlike 0, so it is asked for.
    if (left === undefined) this.#request(GroupBuyRequest.Places)
    this.write("txtNum", `(${left ? textWith(Texts.PlacesLeft, left) : GetLanguage(Texts.NoPlacesLeft)})`)
  }

  get #left(): number | undefined {
    return ISN("GroupBuys").GetGroupChatInfo(this.uid)
  }

  #request(type: GroupBuyRequest): void {
    // The offer tells which event the request belongs to. Without one, nothing is sent.
    const offer = configHalloween_group_buy.getDataByKey(this.cfgId)
    if (offer) ISN("GroupBuys").send_24_80(eventOf(offer), this.uid, type)
  }
}

/** The sender's score in the mole game. */
export class ActivityTangMoleShare extends ChatShareMessageView {
  protected override fill({ args_list: [score = 0, level = 0] }: Link): void {
    // A level with a challenge_level counts as the endless challenge. Other levels, and those
    // without a row in the table, are shown as a round number.
    const reached = configMole_level.getDataByKey(Number(level))?.challenge_level
      ? GetLanguage(Texts.EndlessChallenge)
      : textWith(Texts.RoundNumber, level)
    this.write("nodeText/nodeScore/txtNum", score)
    this.write("nodeText/txtLevel", textWith(Texts.Reached, reached))
  }
}
