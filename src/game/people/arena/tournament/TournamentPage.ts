/*
 * Drives the tournament's tab: it shows the panel of the current phase and fills it from
 * `PvpDataCache.CrossPvpInfo`. The constructor wires lists and buttons once, `listen` subscribes
 * to updates, and `open` fills the fixed parts and starts the clock. Clicks only send requests or
 * open views; their results come back through events, which call `show` to draw everything again
 * from the cache. When a phase runs out, the clock itself requests the new state.
 */
import type { Competitor } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { printLogErr } from "../../../../base/log"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { Phase, TOURNAMENT_TICKET } from "../../../../config/contract/arena"
import { StringUtil } from "../../../../core/util/StringUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { ScrollView } from "../../../../engine/components/ScrollView"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { BagEventDefine } from "../../../hero/bag/BagDefine"
import { showRules } from "../../../shared/message/showRules"
import { owned, ownedText } from "../../../shared/prices"
import { ownHead, showHead } from "../../../shared/widgets/heads"
import { ItemSlots } from "../../../shared/widgets/ItemSlots"
import { openTickets } from "../ladder/tickets"
import { PvpEventDefine } from "../PvpDefine"
import { showContender } from "../showContender"
import { cardOf } from "./competitor"
import { PlaceList } from "./PlaceList"
import { showGrade } from "./showGrade"

/**
 * `Ended` shares the battle panel, and `#showPlaces` tells the two apart.
 */
const panels: Readonly<Record<Phase, string>> = {
  [Phase.SignUp]: "state3",
  [Phase.Grading]: "state1",
  [Phase.Battle]: "state2",
  [Phase.Ended]: "state2",
}
/** The text and the title of the help button on each panel. */
const rules: Readonly<Record<string, readonly [text: Texts, title: Texts]>> = {
  state1: [Texts.TournamentRules, Texts.TheFightsForGrades],
  state2: [Texts.TournamentSchedule, Texts.TheFightForPlaces],
  state3: [Texts.TournamentSchedule, Texts.Rules],
}
/**
 * Maps the buttons to the views they open. The order here is not the order on the screen.
 */
const views = {
  btnBox: "PvpCompetitionRewardView",
  btnShop: "PvPCompetitionStoreView",
  btnRank: "PvpCometitionRankView",
  btnRecord: "PvpCompetitionRecordView",
} as const
/** The distance between the buttons in `views` while "Challenge" isn't between them. */
const STEP = 170
const NO_TIME = "--:--:--"
/** Seconds between two requests for the next phase. */
const RETRY_INTERVAL = 10

class GradingRow extends ListItem<Competitor> {
  override onInit(): void {
    this.onClick("head", () => ISN("PvpControl").reqArenaRoleInfo(this.data.role_id))
    // The server checks whether the player has fights left.
    this.onClick("btnChallenge", () => ISN("PvpControl").reqCrossPvpCombat(this.data.role_id))
  }

  override onRender(entry: Competitor): void {
    const { name, level, power, head, grade } = cardOf(entry)
    showHead(this.view, this.need("head"), head)
    this.need("head/level/txtLevel", Label).text = `Lv.${level}`
    this.need("txtName", Label).text = name
    this.need("txtScore", Label).text = StringUtil.GetNumString(power)
    showGrade(this.view, this.need("imgTitle"), grade)
  }
}

/** The tournament's tab of the main view. Its node is a `TournamentBoard`. */
export class TournamentPage {
  /**
   * Opponents of the grading phase. `#showGrading` replaces them with the list in the info,
   * whereas `#places` loads its rows in pages.
   */
  readonly #opponents: UIList<GradingRow>
  readonly #places: PlaceList
  readonly #prizes: ItemSlots[]
  /** The buttons in `views` from left to right, with their places beside "Challenge". */
  readonly #buttons: readonly (readonly [button: Node, x: number])[]
  /** The time of the last request for the next phase, in server seconds. */
  #requestedAt = 0

  /**
   * Needs the complete node tree of `TournamentBoard`, because all paths are looked up here, also
   * those in inactive panels.
   */
  constructor(
    readonly view: BaseView,
    readonly node: Node,
  ) {
    this.#opponents = view.addList(need(node, "state1/scrollRank", ScrollView), GradingRow)
    this.#places = new PlaceList(view, need(node, "state2/scrollRank", ScrollView))
    this.#prizes = ["state1", "state2"].map(panel => new ItemSlots(view, need(node, `${panel}/reward/rewards`)))
    // Remembers the buttons' places from the layout before `show` moves them. Sorting by `x` gives
    // the order from left to right, which `show` needs to space them evenly.
    this.#buttons = Object.keys(views)
      .map(name => need(node, name))
      .map(button => [button, button.x] as const)
      .sort(([, a], [, b]) => a - b)
    for (const [button, name] of Object.entries(views)) view.onClick(need(node, button), () => uiMgr.openView(name))
    for (const [panel, [text, title]] of Object.entries(rules))
      view.onClick(need(node, `${panel}/title/btnHelp`), () => showRules(text, title))
    view.onClick(need(node, "btnChallenge"), challengeAny)
    view.onClick(need(node, "state3/doSign/btnSign"), () => ISN("PvpControl").reqCrossPvpSignUp())
    view.onClick(need(node, "state2/reward/bgRest/btnBuyTicket"), () => openTickets(TOURNAMENT_TICKET))
  }

  /**
   * Info and rank updates both redraw the whole page. A refresh event only asks for new info, and
   * the redraw follows when that info is updated.
   */
  listen(): void {
    this.view.addEvent(PvpEventDefine.CROSS_PVP_INFO_UPDATE, () => this.show())
    this.view.addEvent(PvpEventDefine.CROSS_PVP_RANK_UPDATE, () => this.show())
    this.view.addEvent(PvpEventDefine.CROSS_PVP_REFRESH_REQ, () => ISN("PvpControl").reqCrossPvpInfo())
    // Other goods don't appear on this page, so only a change in tickets redraws it.
    this.view.addEvent(BagEventDefine.GOODS_INFO_UPDATE, (_stack, gtid) => {
      if (gtid === TOURNAMENT_TICKET) this.show()
    })
  }

  open(): void {
    // The order must match the panels in the constructor: index 0 is the grading reward in
    // `state1`, index 1 the battle reward in `state2`.
    const { cross_pvp_grading_match_reward, cross_pvp_battle_reward } = ConfigGlobal
    for (const [i, prize] of [cross_pvp_grading_match_reward, cross_pvp_battle_reward].entries())
      this.#prizes[i]!.show(prize)
    this.view.loadGoodsIcon(need(this.node, "state2/reward/bgRest/imgIcon", Sprite), TOURNAMENT_TICKET)
    this.view.every(1, () => this.#showTime())
    // Must come before `show`, which can fill the list again at once from the cache.
    this.#places.reset()
    this.show()
  }

  /**
   * Can be called at any time and any number of times, because it sets every state from the cache
   * and from the stored places of the buttons. Without info it hides all panels and the
   * "Challenge" button.
   */
  show(): void {
    const info = ISN("PvpDataCache").CrossPvpInfo
    const shown = info && panels[info.type as Phase]
    for (const panel of Object.keys(rules)) need(this.node, panel).active = panel === shown
    const canFight = !!info && info.type !== Phase.SignUp
    need(this.node, "btnChallenge").active = canFight
    // Without "Challenge" the four buttons are centred on 0 with equal steps: (0 - 1.5) * 170 =
    // -255, then -85, 85 and 255. With it they return to their places in the layout.
    for (const [i, [button, x]] of this.#buttons.entries()) button.x = canFight ? x : (i - 1.5) * STEP
    if (info?.type === Phase.SignUp) this.#showSignUp()
    else if (info?.type === Phase.Grading) this.#showGrading()
    else if (info) this.#showPlaces()
    this.#showTime()
  }

  /**
   * For the methods that `show` calls once it has found info. Before the info has arrived this is
   * undefined in spite of its type.
   */
  get #info() {
    return ISN("PvpDataCache").CrossPvpInfo!
  }

  #showSignUp(): void {
    const { is_sign, dan } = this.#info
    need(this.node, "state3/doSign").active = !is_sign
    need(this.node, "state3/signDone").active = !!is_sign
    showGrade(this.view, need(this.node, "state3/imgTitle"), dan)
    this.#showOwn("state3")
  }

  /**
   * The remaining fights are the configured maximum less those already fought, so 3 of 10 gives
   * "7/10".
   */
  #showGrading(): void {
    const { dan, combat_num, win_num, enemy_list } = this.#info
    const maxFights = ConfigGlobal.cross_pvp_grading_match_time
    const panel = need(this.node, "state1")
    need(panel, "title/num", Label).text = `${maxFights - combat_num}/${maxFights}`
    showHead(this.view, need(panel, "myInfo/head"), ownHead())
    showGrade(this.view, need(panel, "myInfo/imgTitle"), dan)
    // Takes the first match row of the player's grade and regards the row with the following id as
    // the next grade, so the ids in this table must be consecutive and rise with the grades. If a
    // row is missing, the arrow is hidden and the text is empty. If the next grade needs 7 wins
    // and the player has 4, the text gets 3.
    const match = configCross_pvp_grading_match.getDataByList("rank_id", dan)?.[0]
    const next = match && configCross_pvp_grading_match.getDataByKey(match.id + 1)
    need(panel, "myInfo/next").active = !!next
    showGrade(this.view, need(panel, "myInfo/next/imgTitle"), next?.rank_id)
    need(panel, "myInfo/txtPower", Label).text = next
      ? textWith(Texts.WinMoreToRise, next.promote_win_num - win_num)
      : ""
    this.#opponents.datas = enemy_list
  }

  /**
   * Handles both phases of `state2`. After the battle phase the list and the player's row stay,
   * while the title, the countdown and the button for tickets give way to the text in `Label`.
   */
  #showPlaces(): void {
    const isOn = this.#info.type === Phase.Battle
    const panel = need(this.node, "state2")
    need(panel, "Label").active = !isOn
    for (const path of ["title/txtWhat", "title/time", "reward/bgRest/btnBuyTicket"]) need(panel, path).active = isOn
    this.#showOwn("state2")
    need(panel, "myInfo/txtPower", Label).text = StringUtil.GetNumString(ISN("RoleDataCache").GetPowerInfoByID(0))
    this.#showTickets()
    this.#places.show()
  }

  /**
   * Fills the player's own row in `state2` or `state3`. The grade's title is set separately,
   * because `showContender` leaves it out.
   */
  #showOwn(panel: string): void {
    const { my_rank, my_score, dan } = this.#info
    const role = ISN("RoleDataCache")
    const own = need(this.node, `${panel}/myInfo`)
    const [name, level] = [role.GetRoleName(), role.GetLevel()]
    showContender(this.view, own, { place: my_rank, name, level, score: my_score, head: ownHead() })
    showGrade(this.view, need(own, "imgTitle"), dan)
  }

  #showTickets(): void {
    const count = need(this.node, "state2/reward/bgRest/num", Label)
    count.text = ownedText(TOURNAMENT_TICKET, ConfigGlobal.cross_pvp_battle_max)
  }

  /** Shows the time to the end of the phase. After the end it requests the state until the next phase begins. */
  #showTime(): void {
    const info = ISN("PvpDataCache").CrossPvpInfo
    // The grading panel shows the number of fights instead of a countdown, so it has no label to
    // fill.
    if (!info || info.type === Phase.Grading) return
    const left = info.end_time - TimeUtil.serverTime
    // An `end_time` of 0 means that no end is known, which gives the placeholder and no request.
    // Otherwise an end at 1000 and a server time of 940 leave 60. An empty text leaves the label
    // as it is.
    const text = info.end_time ? TimeUtil.getTimeLeft(left, () => this.#requestNextPhase()) : NO_TIME
    if (text) need(this.node, `${panels[info.type as Phase]}/title/time/txtTime`, Label).text = text
  }

  #requestNextPhase(): void {
    // The clock can call this every second after the end, so requests are spaced out. After one at
    // 500, calls up to 509 do nothing and the one at 510 asks again. The first call passes,
    // because `#requestedAt` starts at 0.
    if (TimeUtil.serverTime < this.#requestedAt + RETRY_INTERVAL) return
    this.#requestedAt = TimeUtil.serverTime
    printLogErr("The tournament's phase has ended")
    ISN("PvpControl").reqCrossPvpInfo()
  }
}

/** Returns the number of fights that the player has left in this phase. */
function fightsLeft(): number {
  // Without info `type` is undefined and the result is 0. Grading counts down from a configured
  // maximum, while the battle phase spends tickets.
  const { type, combat_num = 0 } = ISN("PvpDataCache").CrossPvpInfo ?? {}
  if (type === Phase.Grading) return ConfigGlobal.cross_pvp_grading_match_time - combat_num
  return type === Phase.Battle ? owned(TOURNAMENT_TICKET) : 0
}

/** Starts a fight against an opponent whom the server chooses. */
function challengeAny(): void {
  // Without info the number of fights would be 0 and the message below would be wrong, so nothing
  // happens until the info is there.
  if (!ISN("PvpDataCache").CrossPvpInfo) return
  if (fightsLeft() > 0) ISN("PvpControl").reqCrossPvpCombat(0)
  else tip(Texts.NoFightsLeft)
}
