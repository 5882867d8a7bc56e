/*
 * Draws the awakening page from the cached hero data and sends the requests to awaken, to raise
 * levels and to change the job. Opening selects a slot, and `#draw` then redraws the slots, the
 * foot and the details of the slot in `curIndex`. The requests don't edit the shown data here; the
 * page redraws when an event reports new imprints, goods or hero data. `#drawUpgrade` leaves a
 * level count in `canUpLev` that `#raiseAll` sends later, so drawing has to come before a tap on
 * that button.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { AWAKENED, LAST_TRANSFER, SkinType } from "../../../../config/contract/character"
import { FigurePart } from "../../../../config/contract/equipment"
import type { Row } from "../../../../config/Tables"
import { StringUtil } from "../../../../core/util/StringUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { RichText } from "../../../../engine/components/RichText"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { tip } from "../../../../ui/text/tip"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { need } from "../../../../ui/view/need"
import { IconAseetType } from "../../../../ui/widgets/ItemIcon"
import { BAD, colourCode, coloured, GOOD, NEUTRAL } from "../../../shared/colours"
import { owned } from "../../../shared/prices"
import { BagEventDefine } from "../../bag/BagDefine"
import { RoleEventDefine } from "../../role/RoleDefine"
import { isFemale, type Job, showJobPicture } from "../public/JobPicture"

type Imprint = Row<"Jobs_wakeup">

const SLOTS = 6
/** Returns markup for a price: white if the player can pay it, else red. */
const priceText = (price: number, isCovered: boolean) => coloured(price, isCovered ? 0xffffff : 0xf33f28)

/** The maximum number of levels per tap. */
const AT_ONCE = 5
/**
 * Tints for a slot's icon and background, chosen by whether its imprint has a level.
 */
const ASLEEP = 0x808080
const AWAKE = 0xffffff

/**
 * Item id and count that one awakening costs.
 */
const [STONE, STONES] = ConfigGlobal.jobs_wakeup_cost[0]
const SPLINTER = ConfigGlobal.jobs_wakeup_props_convert[0][0]
/** The level for the last transfer. */
const NEEDED = ConfigGlobal.transfer_job_level[LAST_TRANSFER]

/** The awakening page. After the fifth transfer the player awakens imprints one by one and raises their levels. */
export class RoleAwakeView extends BaseSubView {
  /** The selected slot, from 1 on. 0 until the page has opened. */
  curIndex = 0
  /** The number of levels that the second button buys. */
  canUpLev = 0

  override onInit(): void {
    // `let` makes a new `slot` for each turn, so each handler keeps its own number.
    for (let slot = 1; slot <= SLOTS; slot++) this.onClick(this.#slot(slot), () => this.#select(slot))
    this.onClick("view/about/upgrade/btnOne", () => this.#raiseOne())
    this.onClick("view/about/upgrade/btnAll", () => this.#raiseAll())
    this.onClick("view/foot/awake/btnAwake", () => this.#awaken())
    this.onClick("view/foot/job/btnJob", () => this.#changeJob())
    this.onClick("view/foot/convert/btnConvert", () => uiMgr.openView("RoleAwakeItemView"))
  }

  override registerUpdateHandler(): void {
    // The handlers are passed unbound and use private members, so `addEvent` has to call them with
    // this view as `this`.
    this.addEvent(RoleEventDefine.Awake_Info_Update, this.#draw)
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, this.#onGoods)
    this.addEvent(RoleEventDefine.ROLE_INFO_UPDATE, this.#onInfo)
  }

  override onAfterOpen(): void {
    // The item of this price is constant, so its icon is loaded once per opening and not in each
    // `#draw`.
    this.loadGoodsIcon(this.need("view/foot/awake/btnAwake/cost/imgCost", Sprite), STONE)
    this.#showJob()
    // `curIndex` is still 0 here, so `#select` can't return early and the first drawing takes
    // place.
    this.#select(this.#firstSlot())
  }

  override onBeforeClose(): void {
    // Without the reset, opening the page again on the same slot would end early in `#select` and
    // leave the old drawing.
    this.curIndex = this.canUpLev = 0
  }

  #slot(slot: number): Node {
    return this.need(`view/hero/slot${slot}`)
  }

  get #job(): Job | undefined {
    return configJobs.getDataByKey(ISN("RoleDataCache").GetJob())
  }

  /** Returns the slot of the highest imprint that the player can raise now, otherwise of the highest imprint. */
  #firstSlot(): number {
    // Sleeping imprints drop out, and the index plus one is the slot. With levels 4, 3 and 1, of
    // which only the second can be paid, the result is slot 2; if none can be paid, it is slot 1
    // with level 4.
    const awake = (this.#job?.passive_imprint ?? []).flatMap((id, i) => {
      const level = levelOf(id)
      return level ? { slot: i + 1, level, canGrow: canPay(rowOf(id, level)) } : []
    })
    const choice = awake.some(({ canGrow }) => canGrow) ? awake.filter(({ canGrow }) => canGrow) : awake
    // The strict comparison keeps the lower slot when levels are equal. The start value gives slot
    // 1 when nothing is awake.
    return choice.reduce((best, entry) => (entry.level > best.level ? entry : best), { slot: 1, level: 0 }).slot
  }

  #select(slot: number): void {
    if (slot === this.curIndex) return
    this.curIndex = slot
    this.#draw()
  }

  #onGoods(_stack: number, gtid: number): void {
    // Other goods are ignored, which spares a full redraw for each change in the bag.
    if (gtid === STONE || gtid === SPLINTER) this.#draw()
  }

  #onInfo(): void {
    this.#showJob()
    this.#draw()
  }

  #showJob(): void {
    const job = this.#job
    const level = ISN("RoleDataCache").GetLevel()
    const colour = colourCode(level < NEEDED ? BAD : GOOD)
    // Needs only the hero's level, so it is written before the check for a missing job.
    this.need("view/foot/job/txtLevel", RichText).text = textWith(Texts.LastTransferCondition, colour, level, NEEDED)
    if (!job) return
    this.need("view/hero/txtJob", Label).text = job.name
    // The offset of -70 equals the one in the portrait's `by` in the prefab, which places the
    // disc. Changing one alone shifts the figure inside the disc.
    showJobPicture(this, this.need("view/hero/holder/imgJob", Sprite), job, isFemale(job), { y: -70 })
  }

  #draw(): void {
    const job = this.#job
    // Events can call this before a slot is selected or while the job has no row; then there is
    // nothing to draw.
    if (!this.curIndex || !job) return
    for (let slot = 1; slot <= SLOTS; slot++) this.#drawSlot(slot, job.passive_imprint[slot - 1])
    this.#drawActions(job)
    const id = job.passive_imprint[this.curIndex - 1]
    if (id) this.#drawImprint(id)
  }

  #drawSlot(slot: number, id: number | undefined): void {
    const node = this.#slot(slot)
    // A job with fewer imprints than slots hides the rest.
    node.active = !!id
    if (!id) return
    const level = levelOf(id)
    const icon = need(node, "icon", Sprite)
    need(node, "selected").active = slot === this.curIndex
    icon.color = need(node, "bg", Sprite).color = level ? AWAKE : ASLEEP
    this.loadIcon(icon, "icon_awake", String(id), undefined, IconAseetType.ICON_SPRITE)
    need(node, "txtLevel", Label).text = level ? `LV.${level}` : ""
    need(node, "red").active = level > 0 && canPay(rowOf(id, level))
  }

  #drawActions({ change_times }: Job): void {
    const role = ISN("RoleDataCache")
    const stones = owned(STONE)
    const isAll = role.awakeAllPos()
    // The foot goes through three stages, and exactly one of its nodes is active: `awake` until
    // `awakeAllPos` is true, then `job` until the job's `change_times` reaches AWAKENED, then
    // `convert`.
    const isOver = isAll && change_times >= AWAKENED
    const foot = this.need("view/foot")
    need(foot, "awake").active = !isAll
    need(foot, "job").active = isAll && !isOver
    need(foot, "convert").active = isOver
    need(foot, "line").active = need(foot, "txtHint").active = !isOver
    need(foot, "awake/btnAwake/red").active = stones >= STONES
    need(foot, "awake/btnAwake/cost/txtCost", RichText).text =
      `<outline color=#294115 width=2>${priceText(stones, stones >= STONES)}/${STONES}</outline>`
    need(foot, "job/btnJob/red").active = role.GetLevel() >= NEEDED
    need(foot, "convert/btnConvert/red").active = stones > 0
  }

  #drawImprint(id: number): void {
    const level = levelOf(id)
    // A sleeping imprint has level 0 and borrows the row of level 1, which names its attribute.
    // The value shown for it is still 0.
    const row = rowOf(id, level || 1)
    const name = nameOf(id)
    const about = this.need("view/about")
    const [attribute = 0, value = 0] = row?.value_plus[0] ?? []
    const title = configAttribute.getDataByKey(attribute)?.name ?? ""
    const shown = ISN("RoleDataCache").getAttrValueShow(attribute, level ? value : 0, false)
    need(about, "txtTitle", Label).text = level ? `${name} LV.${level}` : textWith(Texts.AsleepImprint, name)
    need(about, "txtAttr", RichText).text = `<b>${coloured(title, NEUTRAL)} ${coloured(`+${shown}`, GOOD)}</b>`
    // A row without a cost marks the highest level, so `txtTop` replaces the buttons. A missing
    // row has the same effect.
    const canGrow = level > 0 && !!row?.cost.length
    need(about, "notAwake").active = !level
    need(about, "txtTop").active = level > 0 && !canGrow
    need(about, "upgrade").active = canGrow
    if (canGrow) this.#drawUpgrade(id, level, row)
  }

  #drawUpgrade(id: number, level: number, row: Imprint): void {
    // The caller has checked that the cost isn't empty, which makes the assertion hold.
    const [gtid, price] = row.cost[0]!
    const held = owned(gtid)
    let total = 0
    this.canUpLev = 0
    for (let step = 0; step < AT_ONCE; step++) {
      // A level's row holds the price of leaving that level, so an imprint at level 3 reads the
      // rows 3 to 7. The first row without a price ends the loop.
      const next = rowOf(id, level + step)?.cost[0]?.[1]
      if (next === undefined) break
      if (held < total + next) continue
      total += next
      this.canUpLev++
    }
    const upgrade = this.need("view/about/upgrade")
    for (const path of ["btnOne/cost/imgCost", "btnAll/cost/imgCost", "owned/imgCost"])
      this.loadGoodsIcon(need(upgrade, path, Sprite), gtid)
    need(upgrade, "owned/txtOwned", Label).text = StringUtil.GetNumString(held)
    need(upgrade, "btnOne/cost/txtCost", RichText).text = `<b>${priceText(price, held >= price)}</b>`
    // When no level can be paid, the button still offers one level and shows its price in red.
    need(upgrade, "btnAll/txtName", Label).text = textWith(Texts.LevelCount, this.canUpLev || 1)
    need(upgrade, "btnAll/cost/txtCost", RichText).text = `<b>${priceText(total || price, this.canUpLev > 0)}</b>`
    // At most one of the two buttons is marked: this one for a count of 1 to 4, the other for 5,
    // and neither for 0.
    need(upgrade, "btnOne/red").active = this.canUpLev > 0 && this.canUpLev < AT_ONCE
    need(upgrade, "btnAll/red").active = this.canUpLev === AT_ONCE
  }

  #awaken(): void {
    // The button stays active without enough stones, so the price is checked on the tap, and a
    // shortage shows where to get more.
    if (owned(STONE) < STONES) missing(STONE)
    else roleControl.send_37_2()
  }

  #raiseOne(): void {
    const id = this.#job?.passive_imprint[this.curIndex - 1]
    const cost = id && rowOf(id, levelOf(id) || 1)?.cost[0]
    // Ends silently if the slot has no imprint or its level has no price.
    if (!id || !cost) return
    if (owned(cost[0]) < cost[1]) missing(cost[0])
    else roleControl.send_37_3(id, 1)
  }

  #raiseAll(): void {
    const id = this.#job?.passive_imprint[this.curIndex - 1]
    if (!id) return
    // The count belongs to the imprint drawn last with its upgrade buttons. It isn't cleared for a
    // sleeping imprint, but this button is hidden then.
    if (this.canUpLev) roleControl.send_37_3(id, this.canUpLev)
    else missing(SPLINTER)
  }

  #changeJob(): void {
    const role = ISN("RoleDataCache")
    const job = this.#job
    const next = job?.job_change[0]
    if (role.GetLevel() < NEEDED) tip(Texts.LevelTooLow)
    else if (job && next) {
      // The weapon and the job are read before the request, so the effect view gets the old look
      // together with the new job's id.
      const weapon = ISN("EquipModel").getShowEquipCfgIdByLocation(FigurePart.Weapon)
      roleControl.send_3_6(next)
      audioMgr.playSound("common_evolution")
      uiMgr.openView("JobEffectView", job.id, weapon, next, role.GetTypeUsedSkin(SkinType.Hair) ?? 0)
    }
  }
}

function levelOf(id: number): number {
  // An imprint without an entry counts as level 0, which means asleep throughout this page.
  return ISN("RoleDataCache").getAwakeInfo().get(id) ?? 0
}

function rowOf(id: number, level: number): Imprint | undefined {
  return configJobs_wakeup.getDataByKeys("id", id, "level", level)
}

function nameOf(id: number): string {
  // The table holds pairs of imprint id and text key; an unknown id gives an empty name.
  const text = ConfigGlobal.jobs_wakeup_imprint_name.find(([imprint]) => imprint === id)?.[1]
  return text ? GetLanguage(text) : ""
}

function canPay(row: Imprint | undefined): boolean {
  // A missing row or one without a cost counts as not payable, so an imprint at its highest level
  // gets no mark and isn't preferred at opening.
  const cost = row?.cost[0]
  return !!cost && owned(cost[0]) >= cost[1]
}

function missing(gtid: number): void {
  tip(Texts.NeedMore)
  uiMgr.openView("ItemGetWayView", gtid)
}
