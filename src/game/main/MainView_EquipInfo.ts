/*
 * Shows the hero's equipment, its main attributes and the entries to other ways of growing
 * stronger. onInit collects the slot nodes and sets up the taps, onAfterOpen draws everything
 * once, and events then redraw just the part they concern. Pieces and values are read from the
 * models at each drawing, so the view keeps nodes but no copies of game data.
 */
import { ConfigGlobal } from "../../config/ConfigGlobal"
import { Label } from "../../engine/Label"
import type { Node } from "../../engine/Node"
import { Sprite } from "../../engine/Sprite"
import { BaseSubView } from "../../ui/view/BaseSubView"
import { need } from "../../ui/view/need"
import { OpenFunction } from "../../ui/view/OpenFunction"
import { Entries, type Entry } from "../../ui/widgets/Entries"
import { EquipEventDefine, emptyPictures, LOCATIONS } from "../equip/EquipDefine"
import { RoleEventDefine } from "../role/RoleDefine"

/** What else makes a hero strong, beside the equipment. */
const growth: readonly Entry[] = [
  {
    ...{ node: "left/mount", view: "HorseView", function: OpenFunction.FUNC_MOUNT },
    red: ["horse_upgrade_active", "horse_skin_unlock_active", "horse_enable_active"],
  },
  {
    ...{ node: "left/artifact", view: "ArtifactView", function: OpenFunction.FUNC_ARTIFACT },
    red: ["artifact_skin_unlock_active", "artifact_upgrade_active"],
  },
  {
    ...{ node: "left/relic", view: "RelicMainView", function: OpenFunction.FUNC_LEGACY },
    red: ["relic_main", ...Array.from({ length: 8 }, (_, i) => `relicequip-${i + 1}`)],
  },
  { node: "right/fate", view: "FateTabView", function: OpenFunction.FUNC_FATE, red: "fate_main" },
  { node: "right/wing", view: "WingView", function: OpenFunction.FUNC_BACK, red: "wing_red" },
  {
    ...{ node: "right/ring", view: "MarryRingUpgradeView", function: OpenFunction.FUNC_RING },
    red: "marry_ring_upgrade_active",
  },
  { node: "attributes/btnPlan", view: "RolePlanView", function: OpenFunction.FUNC_SUIT },
]

/**
 * Played on a slot when the equipment code asks for it through EQUIP_TRY_PLAY_ROLE_EFFECT.
 */
const CHANGED = "prefab/ui-effect/Qx_tx_tongyong_shengji"

/** What the hero wears, and what the hero is worth. */
export class MainView_EquipInfo extends BaseSubView {
  /**
   * Looks after the buttons listed in `growth`. It is told separately to listen and to update.
   */
  #growth!: Entries
  /**
   * Slot nodes by equipment location, filled once in onInit. The drawing and the effect both find
   * their node here.
   */
  readonly #slots = new Map<number, Node>()

  override onInit(): void {
    this.#growth = new Entries(this, this.node, growth)
    for (const location of LOCATIONS) {
      const slot = this.need(`slot${location}`)
      this.#slots.set(location, slot)
      // The tap passes on the location and not the piece, because the piece in a slot can change
      // while the view is open.
      this.onClick(slot, () => this.#openPiece(location))
    }
    this.onClick("attributes", () => uiMgr.openView("RoleAttrDetailView"))
  }

  override registerUpdateHandler(): void {
    this.#growth.listen()
    // Any of these four may change what a slot shows, so they share one full redraw. The wrapper
    // drops the arguments of the events, which #showPieces has no use for.
    for (const event of [
      "EQUIP_LIST_INIT",
      "EQUIP_LIST_UPDATE",
      "EQUIP_TAB_INFO_UPDATE",
      "EQUIP_FIGURE_UPDATE",
    ] as const)
      this.addEvent(EquipEventDefine[event], () => this.#showPieces())
    // Passed without a wrapper, since the event's argument is the location that #showChange needs.
    this.addEvent(EquipEventDefine.EQUIP_TRY_PLAY_ROLE_EFFECT, this.#showChange)
    this.addEvent(RoleEventDefine.ROLE_ATTR_LIST_UPDATE, this.#showAttributes)
  }

  override onAfterOpen(): void {
    this.#growth.update()
    this.#showPieces()
    this.#showAttributes()
  }

  /**
   * Redraws all slots, including empty ones, so that the picture and level of a piece taken off
   * disappear.
   */
  #showPieces(): void {
    const model = ISN("EquipModel")
    for (const [location, slot] of this.#slots) {
      const piece = model.getEquipByLocation(location)
      // Missing both for an empty slot and for a piece whose config_id is not in the table. Such a
      // piece keeps its level text but gets the empty picture.
      const row = piece && configEquipment.getDataByKey(piece.config_id)
      const icon = need(slot, "imgIcon", Sprite)
      const frame = need(slot, "imgFrame", Sprite)
      need(slot, "txtLevel", Label).text = piece ? `Lv.${piece.equip_lv}` : ""
      // Fades the placeholder. It is set in both cases because the same node shows a real piece at
      // another time.
      icon.node.opacity = row ? 1 : 0.35
      if (row) {
        // The frame follows the quality of the piece; the colour table translates the quality into
        // a picture.
        this.loadIcon(frame, "icon_equip", configColor.getDataByKey(row.quality)?.path ?? "")
        this.loadIcon(icon, row.atlas, row.icon)
      } else {
        this.loadIcon(frame, "icon_equip", "pinzhikuangwu")
        this.loadIcon(icon, "equip", emptyPictures[location] ?? "")
      }
    }
  }

  /**
   * An empty slot does nothing. The window gets equip_id, which names this very piece, while
   * config_id names its kind.
   */
  #openPiece(location: number): void {
    const piece = ISN("EquipModel").getEquipByLocation(location)
    if (piece) uiMgr.openView("EquipDetailView", piece.equip_id)
  }

  #showChange(location: number): void {
    // The location has to be one of LOCATIONS, as other numbers have no node in the map.
    this.addUIEffect(CHANGED, this.#slots.get(location)!, 1)
  }

  #showAttributes(): void {
    const values = ISN("RoleAttrDataCache")
    const role = ISN("RoleDataCache")
    // The order of main_attr decides the place: the first id goes to attribute1, the second to
    // attribute2. The prefab therefore needs a node for each configured attribute.
    for (const [i, id] of ConfigGlobal.main_attr.entries())
      this.need(`attributes/attribute${i + 1}/txtValue`, Label).text = role.getAttrValueShow(
        id,
        values.getRoleAttrById(id),
        true,
      )
  }
}
