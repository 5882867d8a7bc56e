/*
 * Shows the odds of the treasure box and takes it to its next level in two phases: paying a row of
 * steps, then waiting for a timer. Taps send requests, and the view redraws from the box info in
 * EquipModel when an update event arrives. In that info, `lv` selects the table row, `exp` counts
 * the paid steps and so indexes the next price, and a positive `etime` means that the timer is
 * running. `#show` redraws everything but the unlock condition, which has its own method and
 * triggers. SpeedUp handles the `running` part.
 */
import { Texts } from "../../../../../build/generated/texts"
import { percent } from "../../../../base/numbers"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { ADS_TYPE } from "../../../../config/contract/ads"
import { PlayerAttr } from "../../../../config/contract/character"
import { ClientData, ClientDataUpdate } from "../../../../config/contract/clientData"
import { HelpType } from "../../../../config/contract/guild"
import type { Row } from "../../../../config/Tables"
import { StringUtil } from "../../../../core/util/StringUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { cloneNode } from "../../../../engine/Prefab"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { PanelTabType } from "../../../../ui/view/PanelTabType"
import { NotificationKind, requestNotifications } from "../../../shared/hurry/requestNotifications"
import { HOURGLASS, SpeedUp } from "../../../shared/hurry/SpeedUp"
import { owned, showPurse } from "../../../shared/prices"
import { BagEventDefine } from "../../bag/BagDefine"
import { RoleEventDefine } from "../../role/RoleDefine"
import { BandGuide } from "../BandGuide"
import { BoxChangeType, EquipEventDefine } from "../EquipDefine"

/**
 * Opened at the first tap on Upgrade that passes the payment check. The client data key
 * `up_box_lv` records that this has happened.
 */
const UPGRADE_GUIDE = 1016
/** Duration of the effect for a new level, in seconds. */
const CELEBRATION = 1.5
/** Distance of the lock from the centre of the last panel. */
const LOCK_X = 127
/** The section of the shop with hourglasses. */
const TIME_SECTION = 1
/** The section of the shop with gold. */
const GOLD_SECTION = 4

/** Text style of prices that the player can pay. */
const affordable = { color: 0xffffff, outlineColor: 0x294115, fontSize: 26 }
const tooExpensive = { color: 0xe76262, outlineColor: 0x562a1b, fontSize: 28 }

/** Shows the chances of the treasure box at this and the next level, and upgrades it with paid steps and a timer. */
export class BoxUpgradeView extends BaseView {
  readonly #model = ISN("EquipModel")
  #speedUp!: SpeedUp
  #guide!: BandGuide
  #step!: Node

  override onInit(): void {
    this.#guide = new BandGuide(this)
    this.#step = this.need("state/resting/steps/step")
    // Outside the tree, the template isn't counted among the children of `steps`, which
    // `#showSteps` compares with the number of payments.
    this.#step.removeFromParent()
    this.#speedUp = new SpeedUp(this, this.need("state/running"), {
      type: HelpType.Box,
      part: () => 0,
      ad: ADS_TYPE.AD_EQUIPMENT,
      question: Texts.FinishBoxForDiamonds,
      dayKey: "acc_diamond_box",
      // A function, so that a call reads the end time that the model holds then, not the one at
      // init.
      endTime: () => this.#model.getBoxInfo().etime,
    })
    this.onClick("btnItem", () => this.#goToShop(TIME_SECTION))
    this.onClick("btnGold", () => this.#goToShop(GOLD_SECTION))
    this.onClick("state/resting/buttons/pay/btnBuy", () => this.#pay())
    this.onClick("state/resting/buttons/btnUpgrade", () => this.#upgrade())
    const corner = { x: 128, y: 30 }
    this.addRedPoint("btnBox/btnBuy", this.need("state/resting/buttons/pay/btnBuy"), corner)
    this.addRedPoint("boxUpgradeBtnUpgradeShow", this.need("state/resting/buttons/btnUpgrade"), corner)
  }

  override registerUpdateHandler(): void {
    this.#speedUp.listen()
    // The handlers are passed without binding, so `addEvent` has to call them with the view as
    // `this`.
    this.addEvent(EquipEventDefine.BOX_INFO_UPDATE, this.#onBox)
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, this.#onGoods)
    // Gold redraws everything, since the colour of a price depends on what the player owns.
    // Hourglasses refresh just the purses, in `#onGoods`.
    this.addEvent(RoleEventDefine.ROLE_RES_UPDATE, id => {
      if (id === PlayerAttr.ROLE_ATTR_GOLD) this.#show()
    })
    this.addEvent(RoleEventDefine.ROLE_INFO_UPDATE, this.#showCondition)
  }

  override onAfterOpen(): void {
    this.#speedUp.open()
    this.#show()
    this.#showCondition()
    if (uiMgr.isOpenGuide && ISN("GuideModel").guideParam === "mask") this.#guide.show([this.need("levels")])
  }

  override onBeforeClose(): void {
    this.#guide.hide()
  }

  /**
   * Plays the effect that fits the change, then redraws. For other changes, or none given, it
   * redraws at once.
   */
  #onBox(change?: BoxChangeType): void {
    if (change === BoxChangeType.expAdd) {
      audioMgr.playSound("common_qianghua")
      const { x, y } = this.need("state/resting/steps")
      this.addUIEffect("prefab/ui-effect/Qx_tx_tongyong_exp", this.need("state/resting"), 1, { x, y })
      // The old state stays for a second while the effect plays, so the new step fills up
      // afterwards.
      this.after(1, () => this.#show())
      return
    }
    if (change === BoxChangeType.lvUp) {
      audioMgr.playSound("common_shendengshengji")
      this.addUIEffect("prefab/ui-effect/Qx_tx_baoxiang_saoguang", this.need("levels"), CELEBRATION)
      // The box level is one part of the condition, and `#show` doesn't refresh that.
      this.#showCondition()
    }
    this.#show()
  }

  #onGoods(_stack: number, gtid: number): void {
    if (gtid === HOURGLASS) this.#showCounts()
  }

  /**
   * The table row of the current level. With levels 1 to 30 in the table, a box of level 32 gets
   * the row of level 30.
   */
  get #row(): Row<"Treasure_level"> {
    // The server may know higher levels than these tables.
    return configTreasure_level.getDataByKey(this.#model.getBoxInfo().lv) ?? configTreasure_level.rows.at(-1)!
  }

  #show(): void {
    this.#showCounts()
    this.#showLevels()
    this.#showState()
    this.#speedUp.update()
  }

  #showCounts(): void {
    showPurse(this, this.need("btnItem"), HOURGLASS)
    showPurse(this, this.need("btnGold"), PlayerAttr.ROLE_ATTR_GOLD)
  }

  #showLevels(): void {
    const { lv } = this.#model.getBoxInfo()
    const next = configTreasure_level.getDataByKey(lv + 1)
    const [current, following] = [this.need("levels/now"), this.need("levels/next")]
    following.active = this.need("levels/imgArrow").active = !!next
    // The panels mirror each other around the middle: with `next` at 163, `now` goes to -163. At
    // the highest level, the single panel moves to 0.
    current.x = next ? -following.x : 0
    // The lock belongs to the last visible panel: 127 + 163 = 290 with two panels, 127 with one.
    this.need("levels/imgLock").x = LOCK_X + (next ? following.x : 0)
    showOdds(current, GetLanguage(Texts.NowLevel), this.#row)
    if (next) showOdds(following, GetLanguage(Texts.NextLevel), next)
  }

  /**
   * Picks one of three states: highest level, timer running or steps to pay. The highest level
   * wins even if `etime` is set.
   */
  #showState(): void {
    const { etime, exp } = this.#model.getBoxInfo()
    const { expend, time } = this.#row
    const isMaxLevel = !configTreasure_level.getDataByKey(this.#model.getBoxInfo().lv + 1)
    this.need("state/txtMost").active = isMaxLevel
    this.need("state/running").active = !isMaxLevel && etime > 0
    this.need("state/resting").active = !isMaxLevel && !etime
    if (isMaxLevel || etime) return
    // With three payments, an `exp` of 0 to 2 finds a price. At 3 the result is undefined: all are
    // paid, so the build time replaces the price and Upgrade is no longer grey.
    const step = expend[exp]
    this.#showSteps()
    this.need("state/resting/buttons/btnUpgrade", Button).grey = !!step
    this.need("state/resting/buttons/pay/btnBuy").active = !!step
    this.need("state/resting/buttons/pay/txtFor").active = !!step
    this.need("state/resting/buttons/pay/time").active = !step
    this.need("state/resting/buttons/pay/time/txtTime", Label).text = TimeUtil.formatTimeForSecond(time)
    if (step) this.#showPrice(step)
  }

  #showSteps(): void {
    const steps = this.need("state/resting/steps")
    const { length } = this.#row.expend
    // Steps are added but not removed. If a later level has fewer payments, the loop below hides
    // the surplus.
    while (steps.children.length < length) steps.addChild(cloneNode(this.#step))
    const { exp } = this.#model.getBoxInfo()
    // Leaves 4 at both ends and 4 between steps. For a width of 600 and five steps: (600 - 4 - 20)
    // / 5 = 115.2, and 5 * 115.2 + 4 * 4 + 8 = 600.
    const width = (steps.width - 4 - 4 * length) / length
    for (const [i, step] of steps.children.entries()) {
      step.active = i < length
      step.width = width
      need(step, "done").active = i < exp
    }
  }

  #showPrice([gtid = 0, num = 0]: readonly number[]): void {
    const path = "state/resting/buttons/pay/btnBuy"
    this.loadGoodsIcon(this.need(`${path}/imgIcon`, Sprite), gtid)
    const price = this.need(`${path}/txtPrice`, Label)
    price.text = StringUtil.GetNumString(num)
    // Both styles set the same three properties, so switching leaves nothing of the other one
    // behind.
    Object.assign(price, owned(gtid) >= num ? affordable : tooExpensive)
  }

  /** Shows what else unlocks the rarest pieces, besides the box's level. */
  #showCondition(): void {
    const [, day, roleLevel, boxLevel] = ConfigGlobal.equip_unlock_condition[0]
    const { lv } = this.#model.getBoxInfo()
    // All three have to hold at once. If day 14, hero level 110 and box level 24 are required, a
    // box of level 24 on day 13 keeps its lock.
    const isMet = TimeUtil.getServerOpenDay() >= day && ISN("RoleDataCache").GetLevel() >= roleLevel && lv >= boxLevel
    this.need("levels/imgLock").active = !isMet
    // The lock shows at any box level until the condition is met, the text only from a configured
    // box level on.
    this.need("txtCondition").active = !isMet && lv >= ConfigGlobal.equip_unlock_condition_show
  }

  #pay(): void {
    // Looked up again at the tap, because `exp` may be ahead of the drawn price during the delay
    // after a payment. With nothing left to pay, the tap does nothing.
    const step = this.#row.expend[this.#model.getBoxInfo().exp]
    if (!step) return
    const [gtid, num] = step
    if (owned(gtid) < num) uiMgr.openView("ItemGetWayView", gtid)
    else ISN("EquipControl").reqUpBoxLv()
  }

  #upgrade(): void {
    // An unpaid step stops the upgrade here, whatever the button looks like.
    if (this.#row.expend[this.#model.getBoxInfo().exp]) {
      tip(Texts.PayEveryStep)
      return
    }
    // The flag is stored together with opening the guide, so later upgrades skip both.
    if (!ISN("RoleDataCache").getClientDataByNum(ClientData.Equip, "up_box_lv")) {
      ISN("RoleControl").send_3_29(ClientData.Equip, ClientDataUpdate.SetKey, "up_box_lv", "1")
      ISN("GuideModel").openGuide(UPGRADE_GUIDE)
    }
    requestNotifications(NotificationKind.Box)
    // The same request as in `#pay`. The check before it makes the difference: `#pay` needs an
    // unpaid step, `#upgrade` needs none left.
    ISN("EquipControl").reqUpBoxLv()
  }

  #goToShop(section: number): void {
    ISN("MainViewModel").TryJumpToMainViewPanel(PanelTabType.Main_Shop, PanelTabType.Shop_Gem, [section])
    this.close()
  }
}

function showOdds(panel: Node, title: string, { level, pro_quality }: Row<"Treasure_level">): void {
  need(panel, "txtTitle", Label).text = title + level
  const odds = oddsOf(pro_quality)
  for (const [i, rate] of odds.entries()) {
    const row = need(panel, `odds${i + 1}`)
    // Qualities that this level can't give keep their row but look faded.
    row.opacity = rate ? 1 : 0.4
    need(row, "txtName", Label).text = configColor.getDataByKey(i + 1)?.name ?? ""
    need(row, "txtRate", Label).text = percent(rate)
  }
}

/** Returns the chance of each quality as a percentage with up to three decimals. */
function oddsOf(weights: Row<"Treasure_level">["pro_quality"]): number[] {
  // The weights needn't add up to 100. Weights of 2 and 1 have the sum 3 and give 66.667 and
  // 33.333.
  const sum = weights.reduce((total, [, rate]) => total + rate, 0)
  return Array.from({ length: 10 }, (_, i) => {
    // A quality missing from the weights gets 0, so the result has ten rates for the ten rows of a
    // panel.
    const rate = weights.findLast(([quality]) => quality === i + 1)?.[1] ?? 0
    // An empty list, or one with only zeros, has the sum 0, and dividing by it would give NaN.
    return sum ? Number(((rate / sum) * 100).toFixed(3)) : 0
  })
}
