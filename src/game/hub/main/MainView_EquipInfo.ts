/*
 * Draws the hero's equipment slots, the growth buttons beside them and the main attribute values.
 * The `growth` table drives the buttons twice: `Entries` is built from it, and its `carries` rows
 * tell which events redraw which accessory. Nodes and taps are set up in `onInit`, opening the
 * view draws everything once, and later events redraw only the part they concern. Apart from the
 * slot nodes nothing is cached here, as each redraw reads the current data from the singletons.
 */
import type { Event } from "../../../base/event"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { LOCATIONS } from "../../../config/contract/equipment"
import { OpenFunction } from "../../../config/contract/functions"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { ArtifactEvent, artifactReds } from "../../hero/artifact/ArtifactDefine"
import { EquipEventDefine, emptyPictures } from "../../hero/equip/EquipDefine"
import { FateEventDefine } from "../../hero/fate/FateDefine"
import { HorseEvent, mountReds } from "../../hero/mount/HorseDefine"
import { RelicEventDefine } from "../../hero/relic/RelicDefine"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { WingEvent } from "../../hero/wing/WingDefine"
import { MarryEventDefine, RING_RED } from "../../people/marriage/MarryDefine"
import { type AccessoryName, showAccessory } from "../../shared/loadouts/accessories"
import { showPiece } from "../../shared/loadouts/showPiece"
import { Entries, type Entry } from "../../shared/widgets/Entries"

/**
 * An entry without `carries` is a plain button: both loops over `growth` skip it.
 */
interface GrowthEntry extends Entry {
  /** What the slot shows, and the events after which to update it. */
  readonly carries?: readonly [name: AccessoryName, ...changed: Event[]]
}

/**
 * Returns a function, so that the unlock state is read whenever the entry is checked. A plain
 * boolean would be fixed when this module loads, before the player could unlock anything.
 */
const isOpen = (id: OpenFunction) => () => ISN("RoleDataCache").CheckFuncOpen(id)

/** The buttons at both sides of the equipment: mount, artifact, relics, fate, wings, ring. */
const growth: readonly GrowthEntry[] = [
  {
    node: "left/mount",
    view: "HorseView",
    function: OpenFunction.FUNC_MOUNT,
    carries: ["mount", HorseEvent.TYPE_HORSE_CHANGE],
    red: mountReds,
  },
  {
    node: "left/artifact",
    view: "ArtifactView",
    function: OpenFunction.FUNC_ARTIFACT,
    carries: ["artifact", ArtifactEvent.TYPE_ARTIFACT_CHANGE],
    red: artifactReds,
  },
  {
    node: "left/relic",
    view: "RelicMainView",
    function: OpenFunction.FUNC_LEGACY,
    carries: ["relic", RelicEventDefine.RELIC_LIST_UPDATE],
    red: ["relic_main", ...Array.from({ length: 8 }, (_, i) => `relicequip-${i + 1}`)],
  },
  {
    node: "right/fate",
    view: "FateTabView",
    function: OpenFunction.FUNC_FATE,
    red: "fate_main",
    carries: ["fate", FateEventDefine.OnFateInfoUpdate],
  },
  {
    node: "right/wing",
    view: "WingView",
    function: OpenFunction.FUNC_BACK,
    red: "wing_red",
    carries: ["wing", WingEvent.TYPE_WING_CHANGE],
  },
  {
    node: "right/ring",
    view: "MarryRingUpgradeView",
    shown: isOpen(OpenFunction.FUNC_RING),
    red: RING_RED,
    carries: ["ring", MarryEventDefine.MARRY_RING_INFO_UPDATE, MarryEventDefine.MARRY_RING_USE_CHANGE],
  },
  { node: "attributes/btnPlan", view: "RolePlanView", shown: isOpen(OpenFunction.FUNC_SUIT) },
]

const CHANGED = "prefab/ui-effect/Qx_tx_tongyong_shengji"

/** The hero's equipment and attributes. */
export class MainView_EquipInfo extends BaseSubView {
  #growth!: Entries
  /**
   * Slot nodes by equipment location. Filled in `onInit`, which must run before pieces are drawn
   * or change effects are played.
   */
  readonly #slots = new Map<number, Node>()

  override onInit(): void {
    this.#growth = new Entries(this, this.node, growth, true)
    for (const location of LOCATIONS) {
      // The node name is built from the location, so location 3 needs a node called `slot3`. A new
      // entry in `LOCATIONS` needs a matching node.
      const slot = this.need(`slot${location}`)
      this.#slots.set(location, slot)
      // Binds the location and not the piece, because the piece in the slot can change between
      // taps.
      this.onClick(slot, () => this.#openPiece(location))
    }
    this.onClick("attributes", () => uiMgr.openView("RoleAttrDetailView"))
  }

  override registerUpdateHandler(): void {
    this.#growth.listen(() => this.#showGrowth())
    for (const { node, carries } of growth) {
      // The first element is the accessory and the rest are its events. The ring has two, and
      // either one redraws only `right/ring`. Without `carries`, as for `attributes/btnPlan`,
      // `name` is undefined and nothing is subscribed.
      const [name, ...changed] = carries ?? []
      if (name) for (const event of changed) this.addEvent(event, () => showAccessory(this, this.need(node), name))
    }
    for (const event of [
      "EQUIP_LIST_INIT",
      "EQUIP_LIST_UPDATE",
      "EQUIP_TAB_INFO_UPDATE",
      "EQUIP_FIGURE_UPDATE",
    ] as const)
      this.addEvent(EquipEventDefine[event], this.#showPieces)
    this.addEvent(EquipEventDefine.EQUIP_TRY_PLAY_ROLE_EFFECT, this.#showChange)
    this.addEvent(RoleEventDefine.ROLE_ATTR_LIST_UPDATE, this.#showAttributes)
  }

  /**
   * Events report only later changes, so the whole state is drawn here once.
   */
  override onAfterOpen(): void {
    this.#growth.update()
    this.#showGrowth()
    this.#showPieces()
    this.#showAttributes()
  }

  #showPieces(): void {
    for (const [location, slot] of this.#slots)
      showPiece(this, slot, ISN("EquipModel").getEquipByLocation(location), emptyPictures[location])
  }

  #showGrowth(): void {
    for (const { node, carries } of growth) if (carries) showAccessory(this, this.need(node), carries[0])
  }

  #openPiece(location: number): void {
    // The piece is looked up at the time of the tap. Tapping an empty slot does nothing.
    const piece = ISN("EquipModel").getEquipByLocation(location)
    if (piece) uiMgr.openView("EquipDetailView", piece.equip_id)
  }

  #showChange(location: number): void {
    // The location comes with the event and must be one of `LOCATIONS`, since the `!` hides a
    // failed lookup from the compiler.
    this.addUIEffect(CHANGED, this.#slots.get(location)!, 1)
  }

  #showAttributes(): void {
    const values = ISN("RoleAttrDataCache")
    const role = ISN("RoleDataCache")
    // Rows are numbered from 1: the id at index 0 goes to `attribute1`, the one at index 3 to
    // `attribute4`. Each id in `main_attr` therefore needs its own row node.
    for (const [i, id] of ConfigGlobal.main_attr.entries())
      this.need(`attributes/attribute${i + 1}/txtValue`, Label).text = role.getAttrValueShow(
        id,
        values.getRoleAttrById(id),
        true,
      )
  }
}
