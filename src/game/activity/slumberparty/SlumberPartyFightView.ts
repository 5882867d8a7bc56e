/*
 * Runs the page of the pillow fight on the state in `SlumberPartyDataCache`. The view requests
 * that state when it opens and every few seconds after, and `#show` redraws the page whenever the
 * cache reports a change. Prices and the purse are drawn apart from this, as they change with what
 * the player owns. A throw sends its request and starts the animation at once, without waiting for
 * the reply.
 */
import { Texts } from "../../../../build/generated/texts"
import { ActivityType } from "../../../config/contract/activities"
import { PillowScore } from "../../../config/contract/eventGames"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import type { Node } from "../../../engine/Node"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { EasingMethod } from "../../../ui/tween/EasingMethod"
import { BaseView } from "../../../ui/view/BaseView"
import { flyTo } from "../../../ui/widgets/flyTo"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { shareOf } from "../../shared/ladder/lineOf"
import { owned, showPurse } from "../../shared/prices"
import { Figure } from "../../shared/widgets/Figure"
import { runClock, timeLeftText } from "../common/clock"
import { refuseIfShut } from "../common/gate"
import { StepReward } from "../common/StepReward"
import { showCost } from "../common/showCost"
import { SlumberPartyDataCache } from "./SlumberPartyDataCache"
import { SlumberPartyEvent } from "./SlumberPartyDefine"

const FIGHT = ActivityType.SlumberFight
/** Seconds between two requests for the state. */
const REFRESH_SECONDS = 5
const SCALE = 2.6
/** The folder of all models. */
const MODELS = "prefab"

/** The pillow fight. All players of the realm throw pillows at one boss, one or ten at a time. */
export class SlumberPartyFightView extends BaseView {
  #boss!: Figure
  #own!: UIList<StepReward>
  #realm!: UIList<StepReward>
  /** The timer that throws ten pillows one after the other. */
  #volley = 0

  override onInit(): void {
    this.onClick("btnHelp", () => ISN("ActivityDataCache").ShowSysTips(FIGHT))
    this.onClick("btnOne", () => this.#throw(1))
    this.onClick("btnTen", () => this.#throw(10))
    this.onClick("coin0", () => ISN("BagModel").OpenItemTips(this.#price[0], this.need("coin0/txtNum")))
    this.#boss = new Figure(this, this.need("boss"), MODELS)
    this.#own = this.addList("own/scroll", StepReward)
    this.#realm = this.addList("realm/scroll", StepReward)
  }

  override registerUpdateHandler(): void {
    for (const event of [SlumberPartyEvent.OnPartyFightInfoUpdate, SlumberPartyEvent.OnPartyFightRewardUpdate])
      this.addEvent(event, this.#show)
    // What the player owns can change in the bag or among the role's resources, so both events
    // redraw the prices.
    for (const event of [BagEventDefine.GOODS_INFO_UPDATE, RoleEventDefine.ROLE_RES_UPDATE])
      this.addEvent(event, this.#showCosts)
  }

  override onAfterOpen(): void {
    const request = () => ISN("SlumberPartyControl").send_24_19(FIGHT)
    request()
    // The other players of the realm hit the same boss, so its state changes without any action
    // here.
    this.every(REFRESH_SECONDS, request)
    runClock(this, () => timeLeftText(FIGHT))
    const model = IS(SlumberPartyDataCache).getBoss(FIGHT)?.bossModel ?? 0
    // `Figure` was given the folder already, so it is cut from the path: "prefab/a/b" becomes
    // "a/b".
    this.#boss.show(configUnitModel.getDataByKey(model)?.path.replace(`${MODELS}/`, "") ?? "", SCALE)
    // Draws what the cache has now, so the page isn't blank until the first reply.
    this.#show()
    this.#showCosts()
  }

  /**
   * The item and count for one pillow, read anew on each use. Without a row for the round both are
   * 0, and `#throw` takes a `gtid` of 0 as a refusal.
   */
  get #price(): readonly [gtid: number, count: number] {
    const [gtid = 0, count = 0] = IS(SlumberPartyDataCache).GetFightCost(FIGHT)
    return [gtid, count]
  }

  #show(): void {
    const { lev, lev_succ, hp, hp_max, times, score_list_self, score_list_serv } =
      IS(SlumberPartyDataCache).getFightInfo()
    this.need("health/level/txtLevel", Label).text = `Lev. ${lev}`
    this.need("health/ProgressBar", ProgressBar).progress = shareOf(hp, hp_max)
    this.need("health/ProgressBar/txtHp", Label).text = `${hp}/${hp_max}`
    this.need("own/txtCount", Label).text = String(times)
    this.need("realm/txtCount", Label).text = String(lev_succ)
    // The two tracks differ in their scores, in the progress they are measured by, and in the type
    // that a claim sends. The player's own goals go by pillows thrown, those of the realm by
    // levels cleared.
    for (const [list, scores, done, type] of [
      [this.#own, score_list_self, times, PillowScore.Own],
      [this.#realm, score_list_serv, lev_succ, PillowScore.Realm],
    ] as const)
      list.datas = [...scores]
        .sort(([a], [b]) => a - b)
        .map(([goal, { status, reward }]) => ({
          goods: [reward?.gtid ?? 0, reward?.num ?? 0],
          state: status,
          done,
          goal,
          // The goal is the key of the score and also the id that the server expects.
          claim: () => ISN("SlumberPartyControl").send_24_21(FIGHT, type, goal),
        }))
  }

  #showCosts(): void {
    const [gtid, count] = this.#price
    showPurse(this, this.need("coin0"), gtid)
    showCost(this, this.need("btnOne/price"), gtid, count)
    // At a price of 2 for one pillow, the buttons show 2 and 20.
    showCost(this, this.need("btnTen/price"), gtid, count * 10)
  }

  #throw(times: 1 | 10): void {
    if (refuseIfShut(FIGHT)) return
    const [gtid, count] = this.#price
    // The whole throw must be affordable. With a price of 2, ten pillows need 20, and a player
    // with 19 throws none.
    if (!gtid || owned(gtid) < count * times) {
      tip(Texts.NotEnoughPillows)
      return
    }
    // One request covers the whole throw. The ten flights below are just for show.
    ISN("SlumberPartyControl").send_24_20(FIGHT, times)
    if (times === 1) this.#fly(this.need("btnOne"))
    else {
      // Pillows of the previous throw that haven't left yet are dropped.
      this.removeTimer(this.#volley)
      // The pillows leave 0.1 seconds apart, so a throw of ten takes about a second.
      this.#volley = this.addTimer(0.1, times, () => this.#fly(this.need("btnTen")))
    }
  }

  /** Only plays the animation. The boss loses hit points when the server replies. */
  #fly(from: Node): void {
    audioMgr.playSound("skill_touzhifeixingwu")
    // The start is the button's own origin in world coordinates. The easing makes the pillow
    // gather speed until it lands.
    flyTo(this, "ui/module/slumberparty/FlyPillow", from.toWorld({ x: 0, y: 0 }), this.need("target"), {
      easing: EasingMethod.CIRC_IN,
      // The figure reacts to each pillow that lands, whether or not the new hit points have
      // arrived.
      onLanded: () => {
        audioMgr.playSound("skill_zidan_hit")
        this.#boss.play("hit")
      },
    })
  }
}
