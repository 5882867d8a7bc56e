/*
 * Runs the slingshot's screen between the field, which handles the flight, and the server, which
 * owns hit points, prices and rewards. Opening asks for the chapter, and the reply lays out the
 * units. When a shot ends, its hits are reported, and the reply brings the new hit points. Changes
 * in the bag may load another bullet, since the loaded one has to be affordable. Until a report is
 * answered, the price of its bullet is still in the bag and has to be counted as spent.
 */
import type { Messages, ShotUnit } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { ActivityState, ActivityType } from "../../../../config/contract/activities"
import { AutumnGoods } from "../../../../config/contract/eventGoods"
import { OpenFunction } from "../../../../config/contract/functions"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { RichText } from "../../../../engine/components/RichText"
import { Sprite } from "../../../../engine/components/Sprite"
import { RedPointType } from "../../../../ui/red/RedPointType"
import { BaseView } from "../../../../ui/view/BaseView"
import { BagEventDefine } from "../../../hero/bag/BagDefine"
import { RoleEventDefine } from "../../../hero/role/RoleDefine"
import { showRules } from "../../../shared/message/showRules"
import { owned } from "../../../shared/prices"
import { runClock, timeLeftText } from "../../common/clock"
import { closeAtEnd, runIfOpen } from "../../common/gate"
import { type Bullet, ShotField } from "../../common/slingshot/ShotField"
import { shotsText } from "../../common/slingshot/shotsText"
import { AutumnShotEvent, hidesInvitations } from "../AutumnDefine"

/**
 * Serves both for sending a report and for asking whether it is still pending.
 */
const SHOT = "act.act_autumn_angry_bird_shot_c2s"

/** Whether the player can pay for a bullet, after the price of `pending`, which the server hasn't taken yet. */
function canPay({ item_cost: [gtid = 0, num = 0] }: Bullet, pending?: Bullet): boolean {
  // A bullet without a cost has gtid 0 and is free. With 1 pebble in the bag and a pending shot of
  // 1 pebble, another such shot needs 1 + 1 and is refused. A pending price in other goods doesn't
  // count.
  const [pendingGtid = 0, pendingNum = 0] = pending?.item_cost ?? []
  return !gtid || owned(gtid) >= num + (pendingGtid === gtid ? pendingNum : 0)
}

/** The slingshot of the moon festival. Units keep their damage between shots until the whole chapter is cleared. */
export class ActivityAutumnShotView extends BaseView {
  override fullScreen = true
  readonly #data = ISN("AutumnShotData")
  #field!: ShotField
  /** The number of the chapter on the field. Undefined until it arrives. */
  #chapter: number | undefined
  /** The id of the chapter's layout. */
  #layout = 0
  /**
   * Undefined only until a bullet is loaded after opening.
   */
  #bullet: Bullet | undefined
  /**
   * Kept after sending, because #unpaid looks up this same object among the pending requests.
   */
  #lastReport: Messages[typeof SHOT] | undefined

  override onInit(): void {
    this.#field = new ShotField(this, {
      rest: 0.1,
      // 0 lets the shot go, and any other number is the text that explains the refusal. The unpaid
      // price is included, so one pebble can't be shot twice while the server is still answering.
      refusal: () => (this.#bullet && canPay(this.#bullet, this.#unpaid) ? 0 : Texts.YouHaveNothingLeftToShoot),
      onEnd: hits => this.#report(hits),
    })
    this.onClick("bottom/btnHelp", () => uiMgr.openView("ActivityAutumnShotGuideView"))
    this.onClick("bottom/btnRules", () => showRules(Texts.MoonShotRules))
    this.onClick("bottom/btnHistory", () => uiMgr.openView("ActivityAutumnRewardHistoryView"))
    this.onClick("bottom/btnRank", () => uiMgr.openView("RankActView"))
    this.onClick("bottom/btnGift", () => this.#getMore())
    this.onClick("bottom/btnVitality", () => uiMgr.openView("ActivityAutumnVitalityFetchView"))
    this.onClick("bottom/btnInvite", () => {
      if (!this.#field.refuseInFlight()) runIfOpen(ActivityType.AutumnShare, () => uiMgr.openView("ShareActView"))
    })
    this.onClick("bottom/btnSwitch", () => {
      // Switching waits for the bullet to land, because the report takes its type from the bullet
      // loaded at that moment.
      if (!this.#field.refuseInFlight()) uiMgr.openView("ActivityAutumnShotSwitchView", this.#bullet?.id ?? 1)
    })
  }

  override leave(): void {
    // The screen stays open during a flight, so the hits can still be reported.
    if (!this.#field.refuseInFlight()) this.close()
  }

  override registerUpdateHandler(): void {
    closeAtEnd(this, ActivityType.AutumnGame, "ActivityAutumnShotSwitchView")
    this.addRedPoint("AutumnShare_redPoint", this.need("bottom/btnInvite"), { x: 30, y: 30 }, RedPointType.Dot)
    this.addRedPoint("autumn_game_res", this.need("map/sling"), { x: 60, y: 40 }, RedPointType.Dot)
    this.addEvent(RoleEventDefine.HIDE_LIST_UPDATE, this.#showInvitations)
    this.addEvent(AutumnShotEvent.OnAutumnShotInfoBack, this.#onInfo)
    this.addEvent(AutumnShotEvent.OnAutumnShotFinish, this.#onUnits)
    this.addEvent(AutumnShotEvent.OnAutumnShotPointFetch, this.#showGoods)
    // The event carries the id of the chosen bullet. An id that isn't in the table changes
    // nothing.
    this.addEvent(AutumnShotEvent.OnAutumnShotSwitch, id => this.#load(configMoonfestival_bullet.getDataByKey(id)))
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, (_, gtid) => {
      // Other goods affect neither the choice of bullet nor the display.
      if (gtid !== AutumnGoods.Pebble && gtid !== AutumnGoods.Cracker) return
      this.#choose()
      this.#showGoods()
    })
  }

  override onAfterOpen(): void {
    const activity = ISN("ActivityDataCache").GetActivityInfo(ActivityType.AutumnGame)
    if (activity?.state !== ActivityState.Open) {
      this.close()
      return
    }
    // No chapter equals undefined, so the next reply always lays out the whole field, even if the
    // chapter is the same as last time.
    this.#chapter = undefined
    // Makes #choose start again from the first affordable bullet instead of keeping the one from
    // the last visit.
    this.#bullet = undefined
    this.#showInvitations()
    netManager.send("act.act_autumn_angry_bird_info_c2s", {})
    this.#choose()
    this.#showGoods()
    runClock(this, () => timeLeftText(ActivityType.AutumnGame), "top/time/txtTime")
    // The guide comes last, over a screen that is already set up, and marking it keeps it from
    // opening by itself next time.
    if (this.#data.checkHasOpenGuide()) return
    uiMgr.openView("ActivityAutumnShotGuideView")
    this.#data.setOpenGuide()
  }

  override onUpdate(dt: number): void {
    this.#field.update(dt)
  }

  override onBeforeClose(): void {
    this.#field.clear()
  }

  /** Opens the bundles of the festival's wheel, which contain pebbles. */
  #getMore(): void {
    // Checks the festival's function before the flight, and the wheel's activity last. The first
    // check that fails ends the attempt.
    if (!ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_AUTUMN_ACTIVITY, true) || this.#field.refuseInFlight())
      return
    runIfOpen(ActivityType.AutumnTurn, () => uiMgr.openView("HorseCarnivalGiftView", ActivityType.AutumnTurn))
  }

  /** The bullet of the last shot, while its report is pending: the server hasn't taken its price yet. */
  get #unpaid(): Bullet | undefined {
    const report = this.#lastReport
    const isPending = report && netManager.isPending(SHOT, report)
    // Found by the type in the report and not by the loaded bullet, which may have been switched
    // since the shot.
    return isPending ? configMoonfestival_bullet.getDataByKey(report.shot_type) : undefined
  }

  /** Keeps the loaded bullet if the player can pay for it. Otherwise loads the first affordable one. */
  #choose(): void {
    if (this.#bullet && canPay(this.#bullet)) return
    const bullets = configMoonfestival_bullet.rows
    // If nothing is affordable, the first bullet is loaded anyway. The sling then isn't empty, and
    // the refusal above explains why it won't shoot.
    this.#load(bullets.find(bullet => canPay(bullet)) ?? bullets[0])
  }

  #load(bullet: Bullet | undefined): void {
    // Happens with an empty table or an unknown id. The bullet loaded before stays.
    if (!bullet) return
    this.#bullet = bullet
    this.#field.load(bullet)
    this.loadIcon(this.need("bottom/btnSwitch/imgIcon", Sprite), "autumn_shot", bullet.picture)
  }

  /** Lays out a new chapter, or one whose defeated units are back. Otherwise updates only the hit points. */
  #onInfo({ guanka_id, cfg_id, unit_list }: Messages["act.act_autumn_angry_bird_info_s2c"]): void {
    this.#showGoods()
    // A living unit that the field lacks means that the units are back. Defeated ones may be
    // absent, and an empty list counts as complete.
    const isComplete = unit_list.every(({ id, hp }) => hp <= 0 || this.#field.has(id))
    if (guanka_id === this.#chapter && cfg_id === this.#layout && isComplete) {
      this.#onUnits(unit_list)
      return
    }
    // Remembered for the next reply, which is compared with both numbers.
    this.#chapter = guanka_id
    this.#layout = cfg_id
    this.need("top/txtChapter", Label).text = textWith(Texts.RoundNumber, guanka_id)
    // Indexed by the unit's id on the field, which isn't the id of its kind.
    const known = new Map(unit_list.map(unit => [unit.id, unit]))
    const layout = configMoonfestival_stagetemplate.getDataByKey(cfg_id)
    // The layout decides which units exist, and the message only supplies their hit points. A unit
    // missing from the message starts with the full enemy_hp, while one reported with 0 keeps its
    // 0. Entries of an unknown kind are dropped, and an unknown layout gives an empty field.
    this.#field.setLayout(
      (layout?.arrange ?? []).flatMap(([id, unitId, at]) => {
        const unit = configMoonfestival_unit.getDataByKey(unitId)
        if (!unit) return []
        const { hp = unit.enemy_hp, max_hp: maxHp = unit.enemy_hp } = known.get(id) ?? {}
        return [{ id, unit, at, hp, maxHp }]
      }),
    )
  }

  #onUnits(units: readonly ShotUnit[]): void {
    for (const { id, hp } of units) this.#field.setHp(id, hp)
  }

  #report(hits: ReadonlyMap<number, number>): void {
    // Turns the map into the pairs of the message, so an entry 4 => 2 becomes { k: 4, v: 2 }. It
    // is stored before sending, so #unpaid knows the price from the first moment.
    this.#lastReport = { shot_type: this.#bullet?.id ?? 1, shot_list: [...hits].map(([k, v]) => ({ k, v })) }
    netManager.send(SHOT, this.#lastReport)
  }

  #showInvitations(): void {
    // Runs on opening and again whenever the server's list of hidden things changes.
    this.need("bottom/btnInvite").active = !hidesInvitations()
  }

  #showGoods(): void {
    // One setting holds both the kind of goods and the limit that is shown next to the number
    // owned.
    const [pebble, most] = ConfigGlobal.autumn_strength_dailycap
    this.loadGoodsIcon(this.need("top/pebbles/imgIcon", Sprite), pebble)
    this.need("top/pebbles/txtNum", RichText).text = shotsText(owned(pebble), most)
    this.need("bottom/btnVitality/red").active = this.#data.getGameVitalityFetchRed() > 0
  }
}
