/*
 * Shows one of three equipment presets at a time: its pieces, the sums of their attributes and the
 * hero wearing it. The selected tab is the state that nearly everything reads, through `#tab`, so
 * `#turnTo` first chooses the tab and then redraws the marks, pieces, attributes and model. Game
 * events redraw just the parts that they affect. The preset that is shown can differ from the one
 * in use, which comes from `EquipDataCache`; the button asks to use the shown one.
 */
import type { EquipInfo } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { HIDDEN_LOOK, LOCATIONS, OWN_LOOK } from "../../../../config/contract/equipment"
import { OpenFunction } from "../../../../config/contract/functions"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { need } from "../../../../ui/view/need"
import { TabRow } from "../../../../ui/widgets/TabRow"
import { attributeAmount } from "../../../shared/attributeAmount"
import { attributeText } from "../../../shared/attributes/attributeText"
import { accessories, showAccessory } from "../../../shared/loadouts/accessories"
import { heroIn } from "../../../shared/loadouts/heroModel"
import { QualityLights } from "../../../shared/loadouts/QualityLights"
import { showPiece } from "../../../shared/loadouts/showPiece"
import { HorseEvent } from "../../mount/HorseDefine"
import { RoleEventDefine } from "../../role/RoleDefine"
import { EquipEventDefine, emptyPictures, locationToCanFigure } from "../EquipDefine"

const TABS = [1, 2, 3]
const accessoryNames = ["mount", "artifact", "relic", "fate"] as const

/** Returns the path of a piece's slot. There is a column on each side of the hero. */
function slotOf(location: number): string {
  // The lower half of the locations is on the left. With ten locations, 5 gives
  // `page/hero/left/slot5` and 6 gives `page/hero/right/slot6`, which must match the columns of
  // the prefab.
  return `page/hero/${location <= LOCATIONS.length / 2 ? "left" : "right"}/slot${location}`
}

class AttributeRow extends ListItem<readonly [name: string, value: string]> {
  override onRender([name, value]: readonly [string, string]): void {
    this.need("txtName", Label).text = name
    this.need("txtValue", Label).text = value
  }
}

/** The equipment presets. The player renames them and chooses the one in use. */
export class EquipSwitchView extends BaseSubView {
  override poolTime = 3000
  readonly #model = ISN("EquipModel")
  #attributes!: UIList<AttributeRow>
  /** The selected tab is the preset that is shown. */
  #tabs!: TabRow
  /**
   * Id of the hero model that is shown, or 0 if there is none to remove.
   */
  #modelId = 0
  readonly #lights = new QualityLights(this)

  override onInit(): void {
    this.#attributes = this.addList("page/attributes/scroll", AttributeRow, { atOnce: true })
    // A press on a tab turns to it only if `#refuseIfLocked` returns false; otherwise the tip
    // appears and the shown preset stays. The second callback opens the window for renaming the
    // tab.
    this.#tabs = new TabRow(
      this,
      "page/tabs/tab",
      TABS,
      tab => this.#refuseIfLocked(tab) || this.#turnTo(tab),
      tab => uiMgr.openView("TabRenameView", tab, "equip"),
    )
    for (const location of LOCATIONS) this.onClick(slotOf(location), () => this.#openPiece(location))
    this.onClick("page/hero/btnUse", () => ISN("EquipControl").reqEquipChooseSuitInfo(this.#tab))
  }

  override registerUpdateHandler(): void {
    this.addEvent(EquipEventDefine.EQUIP_LIST_UPDATE, this.#showPieces)
    // A changed look affects both the mark on the slot and the model, so both are redrawn.
    this.addEvent(EquipEventDefine.EQUIP_FIGURE_UPDATE, () => {
      this.#showPieces()
      this.#showModel()
    })
    this.addEvent(RoleEventDefine.ROLE_ATTR_LIST_UPDATE_VIRTUAL, this.#showAttributes)
    // Changes the lock, the mark and the button, but leaves the selected tab as it is.
    this.addEvent(EquipEventDefine.EQUIP_TAB_INFO_UPDATE, this.#showMarks)
    this.addEvent(EquipEventDefine.EQUIP_TAB_NAME_CHANGE, this.#showName)
    this.addEvent(HorseEvent.TYPE_HORSE_CHANGE, () => this.#onFunction(OpenFunction.FUNC_MOUNT))
    this.addEvent(RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE, this.#onFunction)
  }

  override onAfterOpen(): void {
    // Forgets the id from an earlier opening, so that `#showModel` doesn't try to remove that
    // model.
    this.#modelId = 0
    const { tab: used } = ISN("EquipDataCache").tabInfo
    // Opens on the preset in use. If that one is locked, the tip appears and the current tab
    // stays. The comparison comes first, so no tip appears when the tab is already the current
    // one.
    this.#turnTo(used !== this.#tab && this.#refuseIfLocked(used) ? this.#tab : used)
    for (const tab of TABS) this.#showName(tab)
    for (const name of accessoryNames) this.#onFunction(accessories[name].function)
  }

  get #tab(): number {
    return this.#tabs.current
  }

  /** If the hero's level is too low for a preset, shows the required level and returns true. */
  #refuseIfLocked(tab: number): boolean {
    // Limits are stored by position, so tab 2 reads entry 1. A tab without an entry gets level 0
    // and counts as open.
    const [, level = 0] = ConfigGlobal.equip_tab_limit[tab - 1] ?? []
    // The first preset is never locked. A hero whose level equals the limit passes: with a limit
    // of 50, level 49 is refused and level 50 is not.
    const isLocked = tab !== 1 && ISN("RoleDataCache").GetLevel() < level
    if (isLocked) tip(Texts.OpensAtLevel, level)
    return isLocked
  }

  /**
   * The tab must be chosen first, because the methods below read it through `#tab`. Only the
   * chosen tab gets a pencil.
   */
  #turnTo(tab: number): void {
    this.#tabs.choose(tab)
    for (const other of TABS) this.need(`page/tabs/tab${other}/pencil`).active = other === tab
    this.#showMarks()
    this.#showPieces()
    this.#showAttributes()
    this.#showModel()
  }

  #showMarks(): void {
    // This `tab` is the preset in use, not the one that is shown.
    const { tab, unlock_list } = ISN("EquipDataCache").tabInfo
    for (const { k } of unlock_list) {
      // Skips unlocked ids that have no tab here. Locks are only taken away, so a tab missing from
      // the list keeps the state it had.
      const lock = TABS.includes(k) && this.need(`page/tabs/tab${k}/lock`)
      if (lock) lock.active = false
    }
    const isUsed = tab === this.#tab
    this.need("page/hero/imgUsed").active = this.need("page/hero/imgMark").active = isUsed
    this.need("page/hero/btnUse").active = !isUsed
  }

  #showName(tab: number): void {
    this.#tabs.title(tab, this.#model.getEquipTabName(tab))
  }

  #showPieces(): void {
    for (const location of LOCATIONS) this.#showPiece(location)
  }

  #showPiece(location: number): void {
    const slot = this.need(slotOf(location))
    const piece = this.#model.getEquipByLocation(location, this.#tab)
    showPiece(this, slot, piece, emptyPictures[location])
    // Stays undefined for an empty slot, so the lights are still called and can drop those of the
    // previous piece.
    const quality = piece && configEquipment.getDataByKey(piece.config_id)!.quality
    this.#lights.show(need(slot, "imgIcon"), quality)
    const mark = need(slot, "imgLook", Sprite)
    // An empty slot gets no mark, even if a look is set for its location.
    mark.node.active = !!piece && this.#model.checkFigureTipShow(location)
    const look = this.#model.getEquipFigureByLocation(location)
    // The mark is coloured only while a look other than these two settings is chosen.
    mark.grey = look === OWN_LOOK || look === HIDDEN_LOOK
  }

  /**
   * The piece is looked up at the time of the press, so the handler from `onInit` follows the
   * selected tab. An empty slot does nothing.
   */
  #openPiece(location: number): void {
    const piece = this.#model.getEquipByLocation(location, this.#tab)
    if (piece) uiMgr.openView("EquipDetailView", piece.equip_id)
  }

  #showAttributes(): void {
    const sums = sumsOf(this.#model.getWearEquipList(this.#tab))
    // The configuration decides the rows and their order, so the list has the same attributes for
    // every preset, whatever the pieces give.
    this.#attributes.datas = ConfigGlobal.equip_attr.map(id => {
      const { name, show_type } = configAttribute.getDataByKey(id)!
      return [name, attributeText(show_type, attributeAmount(id, sums))] as const
    })
  }

  #showModel(): void {
    // The old model has to go before its id is overwritten, or nothing could remove it later.
    if (this.#modelId) this.removeUnitModel(this.#modelId)
    const pieces = [...locationToCanFigure].map(location => {
      const worn = this.#model.getEquipByLocation(location, this.#tab)?.config_id
      const look = this.#model.getEquipFigureByLocation(location)
      // A look of 0 falls back to the worn piece. Without a worn piece the result is 0, even if a
      // look is chosen for that location.
      return worn ? this.#model.getShowEquipCfgIdByLocation(location, look || worn) : 0
    })
    this.#modelId = this.addUnitModel(heroIn(this.need("page/hero/model"), pieces), { x: 0, y: 0 }, 1.5)
  }

  /** Updates what a function unlocks. The accessories don't depend on the preset. */
  #onFunction(id: OpenFunction): void {
    // The marks for looks are drawn with the pieces, so unlocking looks means redrawing every
    // slot.
    if (id === OpenFunction.FUNC_EQUIP_SKIN) this.#showPieces()
    for (const name of accessoryNames)
      if (accessories[name].function === id) showAccessory(this, this.need(`page/hero/others/${name}`), name)
  }
}

/** Returns the sum of each attribute of the pieces. */
function sumsOf(pieces: readonly EquipInfo[]): Map<number, number> {
  // Base and random attributes are added together. If one piece has 30 of an attribute as base and
  // another has 5 of it at random, the map holds 35; an attribute that no piece has is absent.
  const sums = new Map<number, number>()
  for (const { base_attr, rand_attr } of pieces)
    for (const { k, v } of [...base_attr, ...rand_attr]) sums.set(k, (sums.get(k) ?? 0) + v)
  return sums
}
