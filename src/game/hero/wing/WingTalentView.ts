/*
 * Draws the talent tree of one job family at a time, and lets the player change the family, open a
 * talent or reset the family. Choosing a family stores it in `#selectedType` and runs `#show`,
 * which rebuilds `#talents` from the config and then redraws slots, lines, dots and purse. Slot
 * taps and slot dots read `#talents`, so it must be filled before `#showDots` runs. Levels come
 * from the wing cache, whose two talent events trigger `#show` again.
 */
import { Texts } from "../../../../build/generated/texts"
import { TALENT_ITEM } from "../../../config/contract/goods"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { Sprite } from "../../../engine/components/Sprite"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { need } from "../../../ui/view/need"
import { confirm } from "../../shared/message/confirm"
import { showPurse } from "../../shared/prices"
import { linksOf, PITCH, rowOfSlot, SLOTS, TREE_TOP } from "./talentPlaces"
import { FAMILIES, WingColorIcon, WingEvent } from "./WingDefine"

/** Talent family by job type. */
const familyOfJob: Readonly<Record<number, number>> = { 1: 1, 2: 1, 5: 1, 3: 2, 6: 2, 4: 3, 7: 3 }
/**
 * Picture of a line whose follower has its condition met by this talent, as `#meetsConditionOf`
 * decides.
 */
const LIT = "kit/tilted-5/gold"
const DARK = "kit/tilted-5/quiet"

/** The talent tree of each job family. */
export class WingTalentView extends BaseSubView {
  override poolTime = 3000
  readonly #cache = ISN("WingDataCache")
  #selectedType = 0
  /** Talent ids by slot. */
  readonly #talents = new Map<number, number>()

  override onInit(): void {
    for (const family of FAMILIES) this.onClick(`families/family${family}`, () => this.#select(family))
    for (const slot of SLOTS)
      this.onClick(`tree/view/content/slots/slot${slot}`, () => {
        const talent = this.#talents.get(slot)
        if (talent) uiMgr.openView("WingTalentUpgradeView", talent)
      })
    this.onClick("families/btnReset", () => this.#reset())
    this.onClick("purse", () => ISN("BagModel").OpenItemTips(TALENT_ITEM, this.need("purse")))
  }

  override registerUpdateHandler(): void {
    this.addEvent(WingEvent.TYPE_WING_TALENT_CHANGE, this.#show)
    // After a reconnect, the received state only emits this event.
    this.addEvent(WingEvent.TYPE_WING_TALENT_RED_CHANGE, this.#show)
  }

  override onAfterOpen(): void {
    // A kept instance may still hold the family of its last opening. With 0, which is no result of
    // the lookup below, `#select` can't return early and the tree is redrawn.
    this.#selectedType = 0
    const job = configJobs.getDataByKey(ISN("RoleDataCache").GetJob())
    // A missing job row counts as type 1, and an unlisted type falls back to family 1. Type 6, for
    // example, selects family 2.
    this.#select(familyOfJob[job?.type ?? 1] ?? 1)
  }

  #select(family: number): void {
    if (family === this.#selectedType) return
    this.#selectedType = family
    for (const tab of FAMILIES) this.need(`families/family${tab}/imgSelected`).active = tab === family
    this.need("tree", ScrollView).scrollToTop()
    this.#show()
  }

  #showDots(): void {
    for (const family of FAMILIES)
      this.need(`families/family${family}/imgDot`).active = this.#cache.GetTalenTypeRed(family)
    for (const slot of SLOTS)
      this.need(`tree/view/content/slots/slot${slot}/imgDot`).active = this.#cache.GetTalenRedById(
        this.#talents.get(slot) ?? 0,
      )
  }

  #show(): void {
    this.#talents.clear()
    // The last three digits of an id are its slot: 1001 goes to slot 1 and 2011 to slot 11. Rows
    // of higher levels share the id, so level 1 is enough.
    for (const { id, level, job_type } of configBack_talent.rows)
      if (level === 1 && job_type === this.#selectedType) this.#talents.set(id % 1000, id)
    let lowest = 0
    for (const slot of SLOTS) {
      const talent = this.#talents.get(slot)
      this.need(`tree/view/content/slots/slot${slot}`).active = !!talent
      this.need(`tree/view/content/lines/line${slot}`).active = !!talent
      if (!talent) continue
      this.#showTalent(slot, talent)
      lowest = Math.max(lowest, rowOfSlot(slot))
    }
    // Fits the scroll height to the lowest row in use, with the same margin above and below. With
    // row 7 as the lowest, this gives 82 * 2 + 7 * 196 = 1536.
    this.need("tree/view/content").height = TREE_TOP * 2 + lowest * PITCH
    this.#showDots()
    showPurse(this, this.need("purse"), TALENT_ITEM)
  }

  #showTalent(slot: number, id: number): void {
    const node = this.need(`tree/view/content/slots/slot${slot}`)
    const row = configBack_talent.getDataByKey(id)!
    const level = this.#cache.GetTalentInfo(id)
    const isActive = this.#cache.GetTalentIsActive(id)
    this.loadIcon(need(node, "imgBack", Sprite), "back", WingColorIcon[row.color_type] ?? "")
    this.loadIcon(need(node, "imgIcon", Sprite), "back", row.icon)
    need(node, "imgBack").active = isActive
    need(node, "imgIcon").opacity = isActive ? 1 : 0.5
    // The table has one row per level under the same id, so the length of the list is the highest
    // level.
    const top = configBack_talent.getDataListByKey(id)?.length ?? 0
    need(node, "txtLevel", Label).text = isActive ? `${level}/${top}` : ""
    for (const to of linksOf(slot)) {
      const follower = this.#talents.get(to)
      const line = this.need(`tree/view/content/lines/line${slot}/${to}`, Sprite)
      // A line needs both a follower in this family and a link to it in the config; a follower in
      // the slot alone isn't enough.
      line.node.active = !!follower && row.connect_id.includes(follower)
      if (follower) line.picture = this.#meetsConditionOf(id, follower, level) ? LIT : DARK
    }
  }

  /** Whether a talent's level meets the condition of a follower. */
  #meetsConditionOf(id: number, follower: number, level: number): boolean {
    const { condition_1, condition_2 } = configBack_talent.getDataByKey(follower)!
    // Conditions are pairs of talent id and level, and one matching pair from either list is
    // enough. With the pair [1001, 1], talent 1001 meets it from level 1 on.
    return [...condition_1, ...condition_2].some(([before, needed]) => before === id && level >= needed)
  }

  #reset(): void {
    // The family is read when the callback runs, not when the question opens.
    confirm(GetLanguage(Texts.ConfirmTalentReset), () =>
      ISN("WingControl").send_wing_talent_reset_c2s(this.#selectedType),
    )
  }
}
