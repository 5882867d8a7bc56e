/*
 * Draws the map from `GvGDataCache` and keeps it current through events. A `GVG_INFO_UPDATE`
 * redraws the bases, the status and all roads, and a `GVG_ROAD_INFO_UPDATE` a single road. When a
 * road falls during the fight, `#breakRoad` plays an effect first. Until that ends, the road is in
 * `#breaking` and other redraws skip it, so that the result doesn't show too early. In the same
 * way, `waitPlayHomeBreak` holds back the bases. The step decides which parts are visible and what
 * a tap on a road opens.
 */
import { Texts } from "../../../../../build/generated/texts"
import { RoleRedPointSystemEnum } from "../../../../config/contract/character"
import { Channel } from "../../../../config/contract/chat"
import { PermissionType } from "../../../../config/contract/guild"
import { GvGRed, GvGRoadStatus, GvGRoads, GvGStep } from "../../../../config/contract/guildWar"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { SpineSkeleton } from "../../../../engine/skeleton/SpineSkeleton"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { RoleEventDefine } from "../../../hero/role/RoleDefine"
import { ChatLine } from "../../chat/public/ChatLine"
import { GuildEventDefine } from "../../guild/GuildDefine"
import { GvGEventDefine, GvGPresetId } from "../GvGDefine"
import { serverTag, showLeague, showSeason } from "../league"
import { warRules } from "../rules"

const { OwnBroken, EnemyBroken, Undecided } = GvGRoadStatus
const { Ready, Adjust, Waiting, Fighting, Showing } = GvGStep
/**
 * Steps that aren't listed leave the status line empty.
 */
const states: Readonly<Partial<Record<GvGStep, number>>> = {
  [Ready]: Texts.ChooseYourRoadNow,
  [Adjust]: Texts.LineUpForBattle,
  [Waiting]: Texts.BeforeTheBattle,
  [Fighting]: Texts.BattleInProgress,
  [Showing]: Texts.BattleIsOver,
}
const WON_PICTURE = "gvg_img_map_win"
const LOST_PICTURE = "gvg_img_map_lose"
/**
 * This animation plays once when a flag is raised, and the next one then loops. `EMPTY` is also
 * the prefab's default, for places without a flag.
 */
const RISE = "qizhi_chuxian"
const STAND = "qizhi_chixu"
const EMPTY = "empty"
/** The effect of a lost road. Each of its animations plays at one end of one road, relative to `BREAK_PLACE`. */
const BREAK = "prefab/ui-effect/Qx_tx_polu"
const BREAK_PLACE = { x: 0, y: 50 }
/**
 * Keyed by road. The first table is for roads that the own guild lost, the second for roads that
 * the enemy lost.
 */
const OWN_BREAKS: Readonly<Record<number, string>> = { 1: "a2", 2: "a3", 3: "a1" }
const ENEMY_BREAKS: Readonly<Record<number, string>> = { 1: "b2", 2: "b3", 3: "b1" }

/** The battle map with the bases of both guilds and three roads. */
export class GvGMapView extends BaseView {
  override fullScreen = true
  readonly #data = ISN("GvGDataCache")
  readonly #model = ISN("GvGModel")
  /** Roads whose effect is playing. They are redrawn after it. */
  readonly #breaking = new Set<number>()
  #chat!: ChatLine

  override onInit(): void {
    this.onClick("btnHelp", () => uiMgr.openView("GvGRuleTips", warRules()))
    this.onClick("buttons/btnExchange", () => uiMgr.openView("GvGStoreView"))
    this.onClick("buttons/btnGuide", () => uiMgr.openView("GvGGuideView"))
    this.onClick("buttons/btnReport", () => uiMgr.openView("GvGReportView"))
    this.onClick("buttons/btnNotice", () => uiMgr.openView("GvGNoticeView"))
    this.onClick("buttons/btnReward", () => uiMgr.openView("GvGRankRewardView"))
    this.onClick("buttons/btnRank", () => uiMgr.openView("GvGRankView"))
    this.onClick("buttons/btnPlan", () => this.#openPlan())
    this.onClick("league/btnSeason", () => uiMgr.openView("GvGSeasonMainView"))
    this.onClick("league/btnGroup", () => uiMgr.openView("GvGGroupView"))
    this.onClick("league/btnFold", () => {
      // Stores the opposite of the current setting as "1" or "0". It is kept on the device, so the
      // next opening finds it again.
      this.#data.setMapBtnFold(Number(!this.#data.checkMapBtnFold()))
      this.#fold()
    })
    for (const road of GvGRoads) {
      this.onClick(this.#road(road, "own"), () => {
        // The comparison relies on the order of the steps: line-ups open up to `Waiting`, and from
        // `Fighting` on a tap does nothing.
        if (this.#data.step <= Waiting) uiMgr.openView("GvGRoadInfoView", road)
      })
      this.onClick(this.#road(road, "enemy"), () => {
        // While roads are still being chosen, the player only gets a tip instead of the enemy's
        // line-up.
        if (this.#data.step === Ready) tip(Texts.EnemyLineUpIsHidden)
        else if (this.#data.step <= Waiting) uiMgr.openView("GvGRoadEnemyView", road)
      })
      this.onClick(this.#road(road, "battle"), () => {
        const record = this.#model.getRoadInfo(road)
        // An undecided road leads to its current duel, a decided one to its reports. Without a
        // record for the road, the tap does nothing.
        if (record) uiMgr.openView(record.status === Undecided ? "GvGFightInfoView" : "GvGReportView", road)
      })
    }
    // Created here because both `registerUpdateHandler` and `onAfterOpen` use it.
    this.#chat = new ChatLine(this, this.need("btnChatRoot"), { channel: Channel.Guild })
  }

  override leave(): void {
    if (uiMgr.getOpenView("ChatView")) uiMgr.close("ChatView")
    this.close()
  }

  override registerUpdateHandler(): void {
    this.#chat.listen()
    this.addEvent(GvGEventDefine.GVG_INFO_UPDATE, () => {
      // Before `Ready` there is no battle to show, and without a guild there is no side to show it
      // for.
      if (this.#data.step < Ready || !ISN("RoleDataCache").HasGuild()) {
        this.close()
        return
      }
      this.#showHomes(false)
      this.#showState()
      this.#showRoads()
    })
    this.addEvent(GvGEventDefine.GVG_ROAD_INFO_UPDATE, road => {
      // The event can also carry a new line-up, but the map needs only the road, as the rest is
      // read from the cache.
      this.#showRoad(road)
      this.#showRoadDots()
    })
    this.addEvent(GvGEventDefine.GVG_ROAD_PLAY_EFFECT, (road, status) => this.#breakRoad(road, status))
    this.addEvent(RoleEventDefine.ROLE_INFO_UPDATE, () => {
      if (!ISN("RoleDataCache").HasGuild()) this.close()
    })
    this.addEvent(RoleEventDefine.ROLE_RED_POINT_LIST_UPDATE, this.#showDots)
    this.addEvent(RoleEventDefine.ROLE_RED_DETAIL_UPDATE, this.#showDots)
    this.addEvent(GuildEventDefine.GUILD_INFO_UPDATE, this.#showNotice)
  }

  override onAfterOpen(): void {
    const data = this.#data
    // The animation of a lost base only plays while the map is open.
    data.waitPlayHomeBreak = false
    this.#showTime()
    this.every(1, () => this.#showTime())
    this.#showState()
    // The names of both guilds are written only at opening. Later updates leave them as they are.
    const own = ISN("GuildDataCache").GetGuildInfo()
    this.#showName("ownHome", own.name, ISN("RoleDataCache").GetServerId())
    this.#showName("enemyHome", data.enemyName, data.enemyServerId)
    this.#showHomes(false)
    // This also draws the roads, which is why opening has no separate call for them.
    this.#showDots()
    this.#fold()
    showSeason(this.need("league/btnSeason"))
    this.#chat.update()
    // The guide opens by itself once. The mark is stored on the device, so later openings skip it.
    if (!data.checkHasOpenGuild()) {
      uiMgr.openView("GvGGuideView")
      data.setOpenGuild()
    }
    roleControl.send_role_default_plan_info_c2s()
  }

  override onBeforeClose(): void {
    // A road left in the set would be passed over by `#showRoad`.
    this.#breaking.clear()
  }

  #road(road: number, part: string): Node {
    return this.need(`map/roads/road${road}/${part}`)
  }

  /**
   * True from `Fighting` on, for the whole map. A single road can still be `Undecided` then.
   */
  get #isDecided(): boolean {
    return this.#data.step >= Fighting
  }

  #showTime(): void {
    const { left, share } = this.#model.getClock()
    this.need("head/bar", ProgressBar).progress = share
    this.need("head/bar/txtTime", Label).text = TimeUtil.formatTimeForSecond(left)
  }

  #showState(): void {
    const state = states[this.#data.step]
    this.need("head/txtStatus", Label).text = state ? GetLanguage(state) : ""
    this.need("buttons/btnReport").active = this.#isDecided
    showLeague(this, this.need("league/btnGroup"), this.#data.curRanking)
  }

  #showName(home: string, name: string, server: number): void {
    const tag = serverTag(server)
    const sign = this.need(`map/${home}/sign`)
    // A realm tag needs a second line, so the sign grows from 64 to 72 and the name moves from 4
    // to 18. In a war within one realm the tag is "" and the name has the sign to itself.
    sign.height = tag ? 72 : 64
    const label = need(sign, "txtName", Label)
    label.text = name
    label.node.y = tag ? 18 : 4
    need(sign, "txtServer", Label).text = tag
  }

  // The roads

  #showRoads(): void {
    for (const road of GvGRoads) this.#showRoad(road)
    this.#showRoadDots()
  }

  #showRoad(road: number, isNew = false): void {
    // The effect is still running. `#breakRoad` calls again when it has ended.
    if (this.#breaking.has(road)) return
    const [own, enemy, battle] = ["own", "enemy", "battle"].map(part => this.#road(road, part)) as [Node, Node, Node]
    battle.active = this.#isDecided
    need(own, "imgMine").active = road === this.#data.myRoad
    const record = this.#model.getRoadInfo(road)
    // Without a record, only the battle's visibility and the player's mark are updated. The
    // numbers and flags keep their last look.
    if (!record) return
    const { status, num, enemy_num } = record
    need(battle, "fighting").active = status === Undecided
    need(battle, "result").active = status !== Undecided
    need(battle, "fighting/txtNums", Label).text = `${num} : ${enemy_num}`
    if (status !== Undecided)
      this.loadIcon(need(battle, "result", Sprite), "gvg_map", status === OwnBroken ? LOST_PICTURE : WON_PICTURE)
    for (const [end, count, lost] of [
      [own, num, OwnBroken],
      [enemy, enemy_num, EnemyBroken],
    ] as const) {
      // Before the battle both ends show their number of members. During it only a lost end keeps
      // its plate, now with the word for lost. For example, with `OwnBroken` the own end shows
      // that word and a flag, the enemy's plate is hidden, and the middle shows the picture for a
      // loss.
      need(end, "count").active = !this.#isDecided || status === lost
      need(end, "count/txtNum", Label).text = this.#isDecided ? GetLanguage(Texts.Lost) : String(count)
      this.#raise(end, this.#isDecided && status === lost, isNew)
    }
  }

  #showHomes(isNew: boolean): void {
    // A base has fallen, but the animation of its last road hasn't ended. Raising the flag now
    // would give the result away.
    if (this.#data.waitPlayHomeBreak) return
    const { status } = this.#data
    this.#raise(this.need("map/ownHome"), this.#isDecided && status === OwnBroken, isNew)
    this.#raise(this.need("map/enemyHome"), this.#isDecided && status === EnemyBroken, isNew)
  }

  /** Shows or hides the flag over something lost. With `isNew` the flag is raised first. */
  #raise(node: Node, isLost: boolean, isNew: boolean): void {
    const flag = need(node, "lost", SpineSkeleton)
    const animation = !isLost ? EMPTY : isNew ? RISE : STAND
    // Only the standing flag loops. A rising flag plays once, and the standing one is queued
    // behind it on the same track.
    flag.setAnimation(0, animation, animation === STAND)
    if (animation === RISE) flag.addAnimation(0, STAND, true)
  }

  /** Plays the effect of a lost road. After a second the road shows its new state. */
  #breakRoad(road: number, status: GvGRoadStatus): void {
    this.#breaking.add(road)
    this.addUIEffect(BREAK, this.need("map"), 1, BREAK_PLACE, 1, effect => {
      effect.aniName = (status === OwnBroken ? OWN_BREAKS : ENEMY_BREAKS)[road] ?? ""
    })
    this.after(1, () => {
      // The order matters: `#showRoad` returns early while the road is in the set, and
      // `#showHomes` does so while `waitPlayHomeBreak` is true. Both are released first, and then
      // the flags are raised with their animation.
      this.#breaking.delete(road)
      this.#showRoad(road, true)
      this.#data.waitPlayHomeBreak = false
      this.#showHomes(true)
    })
  }

  // Red dots and buttons

  #red(module: GvGRed): number {
    return ISN("RoleDataCache").getRedNumByModule(RoleRedPointSystemEnum.System_Guild, module)
  }

  #showDots(): void {
    this.#showRoads()
    // The modules for reports are consecutive, one for each road, starting at `GvGRed.Reports`.
    // The index is added, not the road's number, so the first road uses `Reports + 0`.
    const reports = GvGRoads.reduce((sum, _, i) => sum + this.#red(GvGRed.Reports + i), 0)
    this.need("buttons/btnExchange/red").active = this.#red(GvGRed.Store) > 0
    this.need("buttons/btnReport/red").active = reports > 0
    this.#showNotice()
  }

  #showRoadDots(): void {
    // One answer for all roads: the dot stands on every own end if the player still has to choose
    // a road or there is news about the line-ups.
    const hasRed = this.#data.getSelectRoadRedPoint() + this.#red(GvGRed.LineUps) > 0
    for (const road of GvGRoads) need(this.#road(road, "own"), "red").active = hasRed
  }

  #showNotice(): void {
    const guild = ISN("GuildDataCache")
    // Two separate marks: "new" stands for a notice to read, and the red dot reminds members with
    // the permission that the guild has no notice yet.
    const isMissing = !guild.GetGuildInfo().gvg_notice && guild.CheckPermissioByType(PermissionType.GVGNotice)
    this.need("buttons/btnNotice/imgNew").active = this.#red(GvGRed.Notice) > 0
    this.need("buttons/btnNotice/red").active = isMissing
  }

  #fold(): void {
    const isFolded = this.#data.checkMapBtnFold()
    // Folding turns the arrow round and hides the league's badge. The season's button stays.
    this.need("league/btnFold").angle = isFolded ? 180 : 0
    this.need("league/btnGroup").active = !isFolded
  }

  /** Opens the plan until the deadline. Later it shows the name of the plan. */
  #openPlan(): void {
    // Both times are in seconds. An `endTime` of 0 is never later than now, so it leads to the
    // message.
    if (this.#data.endTime > TimeUtil.serverTime) {
      uiMgr.openView("GvGPlanView")
      return
    }
    const role = ISN("RoleDataCache")
    // If no preset is stored for this mode, or it is 0, plan 1 is named.
    const plan = role.getPlanName(role.presetList[GvGPresetId] || 1)
    ISN("MessageView").showBoxTip({ tip: textWith(Texts.FightingPlanIsSet, plan), btnCnt: 1 })
  }
}
