/*
 * Lets the player browse the relics of one place, found or not, and sends the requests to raise or
 * wear the selected one. Opening sets the place, the loadout and the sorted row ids, then `#show`
 * draws the slots, the selected relic and the purse. A tap on a slot or an arrow changes
 * `#selected` and draws again. `#raise` and `#wear` only send requests, and the window changes
 * when the resulting events call `#show`.
 */
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { PlayerAttr } from "../../../config/contract/character"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { RedPointType } from "../../../ui/red/RedPointType"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { skillText } from "../../shared/loadouts/skills"
import { firstOf, owned, showPrice, showPurse } from "../../shared/prices"
import { RoleEventDefine } from "../role/RoleDefine"
import { RelicEventDefine } from "./RelicDefine"
import { showRelic } from "./showRelic"

const SHARDS = PlayerAttr.ROLE_RELIC_FRAG
/**
 * The prefab has nodes for these five slots. Relics of a place beyond the fifth get no slot, but
 * the arrows still reach them.
 */
const SLOTS = [0, 1, 2, 3, 4]
const UPGRADE_DOT = "RelicEditView/btnUpgrade"

/** Shows the relics of a place, raises their levels, and equips them in a loadout. */
export class RelicEditView extends BaseView {
  declare openArgs: [place: number, tab: number]
  readonly #model = ISN("RelicModel")
  readonly #cache = ISN("RelicDataCache")
  #place = 0
  #tab = 1
  /**
   * Ids of rows in `Relic`, not the relics' own ids, since relics not found yet are listed too.
   */
  #relics: number[] = []
  #selected = 0
  /**
   * Shards needed for the selected relic's next level, or 0 if there is none. `#showSelected` sets
   * it and `#raise` relies on it.
   */
  #price = 0

  override onInit(): void {
    this.closesOn("actions/btnGo")
    // The id is looked up at the tap, because `#relics` is replaced on each opening while this
    // handler stays.
    for (const slot of SLOTS) this.onClick(`slots/slot${slot}`, () => this.#select(this.#relics[slot]))
    this.onClick("show/arrows/btnLeft", () => this.#step(-1))
    this.onClick("show/arrows/btnRight", () => this.#step(1))
    this.onClick("actions/raise/btnUpgrade", () => this.#raise())
    this.onClick("actions/btnWear", () => this.#wear())
    this.addRedPoint(UPGRADE_DOT, this.need("actions/raise/btnUpgrade"), { x: 94, y: 26 }, RedPointType.Dot)
  }

  override registerUpdateHandler(): void {
    this.addEvent(RoleEventDefine.ROLE_RES_UPDATE, id => id === SHARDS && this.#show())
    this.addEvent(RelicEventDefine.RELIC_LIST_UPDATE, this.#show)
    this.addEvent(RelicEventDefine.RELIC_TAB_INFO_UPDATE, tab => tab === this.#tab && this.#show())
  }

  override onAfterOpen(): void {
    const [place, tab] = this.openArgs
    this.#place = place
    this.#tab = tab
    // Sorting works on a copy, since `sort` would otherwise reorder the array that the cache owns.
    this.#relics = [...(this.#model.getCfgIdsBytype(place) ?? [])].sort((a, b) => a - b)
    // Starts at the relic worn in this loadout, else at the lowest id. With no relics it is 0.
    this.#selected = this.#equipped ?? this.#relics[0] ?? 0
    this.need("imgTitle/txtTitle", Label).text = configRelic_pos.getDataByKey(place)?.name ?? ""
    this.#show()
  }

  /** Id of the equipped relic's row. */
  get #equipped(): number | undefined {
    return this.#model.getRelicInfoByTabAndLocation(this.#tab, this.#place)?.cfg_id
  }

  /**
   * A relic not found yet has no level, so its row of level 1 is shown.
   */
  #rowOf(relicId: number) {
    const level = this.#model.getRelicInfoByCfgId(relicId)?.lv ?? 1
    return configRelic.getDataByKeys("id", relicId, "level", level)
  }

  #show(): void {
    for (const slot of SLOTS) this.#showSlot(slot)
    this.#showSelected()
    showPurse(this, this.need("actions/purse"), SHARDS)
  }

  #showSlot(slot: number): void {
    const node = this.need(`slots/slot${slot}`)
    const id = this.#relics[slot]
    node.active = id !== undefined
    if (id === undefined) return
    const row = this.#rowOf(id)
    if (row) showRelic(this, node, row)
    need(node, "imgSelected").active = id === this.#selected
    need(node, "imgWorn").active = id === this.#equipped
    need(node, "imgDot").active = this.#cache.checkCanUpgradeById(id)
  }

  #showSelected(): void {
    const id = this.#selected
    const relic = this.#model.getRelicInfoByCfgId(id)
    const row = this.#rowOf(id)
    if (!row) return
    showRelic(this, this.need("show"), row)
    this.need("about/txtName", Label).text = row.name
    this.need("about/txtLevel", Label).text = relic ? format("Lv.%s", relic.lv) : GetLanguage(Texts.NotFoundYet)
    this.need("txtOwn", Label).text = format(row.desc, ...row.desc_parm)
    this.need("txtWear", RichText).text = `<b>${skillText(...row.equip)}</b>`
    const isEquipped = id === this.#equipped
    this.need("actions/btnGo").active = !relic
    this.need("actions/btnWear").active = !!relic && !isEquipped
    this.need("actions/imgWorn").active = !!relic && isEquipped
    // A next level needs both a cost in the current row and a row for the level above. At level 4,
    // a row for level 5 must exist.
    const hasNext = !!relic && row.cost.length > 0 && !!configRelic.getDataByKeys("id", id, "level", relic.lv + 1)
    this.#price = hasNext ? firstOf(row.cost)[1] : 0
    this.need("actions/raise").active = hasNext
    if (hasNext) showPrice(this, this.need("actions/raise/price"), SHARDS, this.#price)
    ISN("RedPointMgr").changeValue(UPGRADE_DOT, hasNext && owned(SHARDS) >= this.#price)
  }

  #select(relicId: number | undefined): void {
    if (relicId === undefined) return
    this.#selected = relicId
    this.#show()
  }

  /** Selects the next or the previous relic, in a circle. */
  #step(by: number): void {
    const { length } = this.#relics
    // Adding `length` keeps the index from going negative: with 3 relics, going left from index 0
    // gives (0 - 1 + 3) % 3 = 2, the last one.
    if (length) this.#select(this.#relics[(this.#relics.indexOf(this.#selected) + by + length) % length])
  }

  #raise(): void {
    const relic = this.#model.getRelicInfoByCfgId(this.#selected)
    if (!relic) return
    if (owned(SHARDS) >= this.#price) ISN("RelicControl").reqRelicLevelUp(relic.id)
    else {
      uiMgr.openView("ItemGetWayView", SHARDS)
      tip(Texts.TooFewShards)
    }
  }

  #wear(): void {
    const relic = this.#model.getRelicInfoByCfgId(this.#selected)
    if (!relic) return
    const control = ISN("RelicControl")
    // The two requests take different ids: the loadout in use takes the relic's own id, another
    // loadout takes the row's id as `v` under the place as `k`.
    if (this.#tab === this.#cache.curTab) control.reqRelicEquip(relic.id)
    else control.reqRelicChangeTabInfo(this.#tab, [{ k: this.#place, v: relic.cfg_id }])
  }
}
