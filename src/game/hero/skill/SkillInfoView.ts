/*
 * Shows one skill in a popup and carries out what the player does with it. Opening decides between
 * an own skill and the record of another player, fills the parts that stay the same, and leaves
 * the rest to #showLevel. That method runs again when the skill or the bag changes. The buttons
 * therefore only send requests and don't redraw anything themselves.
 */
import type { SkillLevel } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { ComposeAmount, ComposeKind } from "../../../config/contract/goods"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { RedPointType } from "../../../ui/red/RedPointType"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { showPieces } from "../../shared/loadouts/showPieces"
import { showSkillSlot, skillText } from "../../shared/loadouts/skills"
import { firstOf, owned } from "../../shared/prices"
import { showUse } from "../../shared/widgets/showUse"
import { BagEventDefine } from "../bag/BagDefine"
import { SKILLEventDefine } from "./SkillDefine"

/**
 * Two paths of the view's own, apart from the paths by skill id in SkillDataCache. #showLevel sets
 * their counts for the skill on display.
 */
const dots = { upgrade: "SkillInfoView/btnUpgrade", compose: "SkillInfoView/btnCompose" }

/** Details of a skill: an id for the player's own, a record for another player's. `isOnlyShown` hides the buttons. */
export class SkillInfoView extends BaseView {
  declare openArgs: [skill: number | SkillLevel, isOnlyShown?: boolean | number]
  readonly #model = ISN("SkillModel")
  #skillId = 0
  #others: SkillLevel | undefined

  override onInit(): void {
    this.onClick("buttons/btnWear", () => this.#wear())
    this.onClick("buttons/btnRemove", () => {
      ISN("SkillControl").reqWearSkill([{ k: this.#model.getSkillWearPos(this.#skillId), v: 0 }])
      this.close()
    })
    this.onClick("buttons/btnUpgrade", () => this.#upgrade())
    this.onClick("buttons/btnCompose", () => this.#compose())
    this.onClick("buttons/btnGo", () => {
      const { Main_Shop, Shop_Draw } = PanelTabType
      // Stays open if the jump doesn't succeed.
      if (ISN("MainViewModel").TryJumpToMainViewPanel(Main_Shop, Shop_Draw)) this.close()
    })
    const corner = { x: 118, y: 28 }
    this.addRedPoint(dots.upgrade, this.need("buttons/btnUpgrade"), corner, RedPointType.Dot)
    this.addRedPoint(dots.compose, this.need("buttons/btnCompose"), corner, RedPointType.Dot)
  }

  override registerUpdateHandler(): void {
    this.addEvent(SKILLEventDefine.SYSTEM_SKILL_INFO_UPDATE, id => {
      // An update of the player's own skill must not redraw the record of another player, even if
      // the id is the same.
      if (!this.#others && id === this.#skillId) this.#showLevel()
    })
    // The owned pieces decide the bar and the red dots, so a change of the bag redraws them too.
    this.addEvent(BagEventDefine.GOODS_LIST_UPDATE, this.#showLevel)
  }

  override onAfterOpen(): void {
    const [skill, isOnlyShown] = this.openArgs
    // Set at each opening, also to undefined, because #record prefers it to the player's own
    // skill.
    this.#others = typeof skill === "object" ? skill : undefined
    this.#skillId = typeof skill === "object" ? skill.skill_id : skill
    const row = configSkill.getDataByKey(this.#skillId)
    // An id without a row closes the view before any node is filled.
    if (!row) {
      this.close()
      return
    }
    this.need("pieces").active = !this.#others
    this.need("buttons").active = !isOnlyShown
    showSkillSlot(this, this.need("head/skill"), { id: this.#skillId })
    this.need("head/txtName", Label).text = row.name
    this.need("head/imgEvent").active = row.if_activity === 1
    const quality = ISN("EquipModel").getEquipQualityNameAndColor(row.quality)
    const name = this.need("head/quality/txtQuality", Label)
    name.text = quality.nameStr
    name.color = quality.nameColor
    // The seconds to reach full power, rounded up: 100 at 30 per second gives 4. Without recovery
    // the result is 0, which hides the block and avoids a division by zero.
    const seconds = row.powerRecovery ? Math.ceil(row.maxPower / row.powerRecovery) : 0
    this.need("head/coolDown").active = seconds > 0
    this.need("head/coolDown/txtCd", Label).text = String(seconds)
    this.#showLevel()
  }

  get #record(): SkillLevel | undefined {
    // Undefined means that the player doesn't own the skill.
    return this.#others ?? this.#model.getSystemSkillInfoBySkillId(this.#skillId)
  }

  #rowAt(level: number) {
    return configSkill_level.getDataByKeys("id", this.#skillId, "level", level)
  }

  #showLevel(): void {
    const id = this.#skillId
    const record = this.#record
    // A skill that isn't owned is described as it would be at level 1.
    const level = record?.skill_lv ?? 1
    const row = this.#rowAt(level)
    // An owned skill at level 3 looks at the row of level 4. One that isn't owned looks at level
    // 1, its first step, so it isn't taken for mastered as long as that row exists.
    const next = this.#rowAt(record ? level + 1 : level)
    const isWorn = !this.#others && this.#model.getSkillWearPos(id) > 0
    // At most one of the three is shown. A skill with if_activity 1 that isn't owned gets none of
    // them.
    const shown = {
      btnGo: !record && configSkill.getDataByKey(id)?.if_activity !== 1,
      btnUpgrade: !!record && !!next,
      btnCompose: !!record && !next,
    }
    for (const [button, on] of Object.entries(shown)) this.need(`buttons/${button}`).active = on
    showUse(this.need("buttons/btnWear"), this.need("buttons/btnRemove"), !this.#others && !!record, isWorn)
    const label = this.need("head/txtLevel", Label)
    label.text = record ? format("Lv.%s", level) : GetLanguage(Texts.Locked)
    label.node.active = !!next
    this.need("head/imgMax").active = !next
    this.need("txtDesc", RichText).text = skillText(id, level)
    this.need("txtOwn", Label).text = row ? format(row.ownDesc, ...row.ownDesc_parm) : ""
    // A mastered skill has no next row, so its current row names the piece, which can then be
    // composed.
    if (!this.#others)
      showPieces(this, firstOf((next ?? row)?.expend), !next, quality => this.#model.checkHasSkillByQuality(quality))
    const red = ISN("RedPointMgr")
    red.changeValue(dots.upgrade, ISN("SkillDataCache").getSkillUpgradeRedPoint(id))
    red.changeValue(dots.compose, ISN("SkillDataCache").getSkillComposeRedPoint(id))
  }

  #wear(): void {
    // A position of 0 means that no slot is free. The skill then goes out with an event, so that
    // the player can choose the slot to replace. The view closes either way.
    const pos = this.#model.getEmptyPos(this.#skillId)
    if (pos) ISN("SkillControl").reqWearSkill([{ k: pos, v: this.#skillId }])
    else normalEvent.emit(SKILLEventDefine.SKILL_INFO_VIEW_SELECT_WEAR, this.#skillId)
    this.close()
  }

  #upgrade(): void {
    const price = this.#model.priceOfNext(this.#skillId)
    const [piece, count] = firstOf(price)
    // No price means that there is no further level. This is checked before the count, so that a
    // mastered skill gets its own message. With 15 pieces and a price of 20, nothing is sent.
    if (!price) tip(Texts.SkillKnownFully)
    else if (owned(piece) < count) tip(Texts.TooFewYet)
    else ISN("SkillControl").reqSkillLv([this.#skillId])
  }

  #compose(): void {
    // Composing uses the piece of the current level, not of the next one as #upgrade does.
    const [piece] = firstOf(this.#rowAt(this.#record?.skill_lv ?? 1)?.expend)
    const mix = configMix.getDataByKey(piece)
    // Only whole compositions count: 17 pieces at a cost of 5 give 3, and 2 pieces are left over.
    // Without a cost the result is 0.
    const times = mix?.cost ? Math.floor(owned(piece) / mix.cost) : 0
    if (!mix?.cost) tip(Texts.PagesAtBest)
    else if (!this.#model.checkHasSkillByQuality(mix.quality + 1)) tip(Texts.SkillOfNextQuality)
    else if (times <= 0) tip(Texts.TooFewYet)
    else ISN("BagControl").reqGoodsComposeSkillPet(ComposeAmount.One, ComposeKind.Skills, [{ k: piece, v: times }])
  }
}
