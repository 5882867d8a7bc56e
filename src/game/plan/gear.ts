/*
 * Draws the equipment and the other gear of the hero into slots that a view already has. Equipment
 * depends on the set passed in, while mount, artifact, relic and fate come from the data caches
 * and are the same for every plan. Those four look up a config row, turn it into a Shown and hand
 * it to one common function, where undefined means an empty slot.
 */
import { format } from "../../base/format"
import { ConfigGlobal } from "../../config/ConfigGlobal"
import { Label } from "../../engine/Label"
import type { Node } from "../../engine/Node"
import { Sprite } from "../../engine/Sprite"
import type { BaseView } from "../../ui/view/BaseView"
import { need } from "../../ui/view/need"
import { OpenFunction } from "../../ui/view/OpenFunction"
import { emptyPictures, LOCATIONS } from "../equip/EquipDefine"

/** The look that a location is shown with, where the player has chosen none or hides it. */
const NO_LOOK = 0

/** Wires the slots of a set of equipment: a tap tells about the piece. */
export function wirePieces(view: BaseView, node: Node, setOf: () => number): void {
  for (const location of LOCATIONS)
    view.onClick(need(node, `slot${location}`), () => {
      // The set is asked for at the tap, not at the wiring, so slots wired once follow a view that
      // changes its set. An empty location ignores the tap.
      const piece = ISN("EquipModel").getEquipByLocation(location, setOf())
      if (piece) uiMgr.openView("EquipDetailView", piece.equip_id)
    })
}

/** Shows what a set of equipment holds. */
export function showPieces(view: BaseView, node: Node, set: number): void {
  const model = ISN("EquipModel")
  for (const location of LOCATIONS) {
    const slot = need(node, `slot${location}`)
    const piece = model.getEquipByLocation(location, set)
    // An empty location has no row, and each picture below then falls back to a plain frame and
    // the location's own faint sign.
    const row = piece && configEquipment.getDataByKey(piece.config_id)
    const icon = need(slot, "imgIcon", Sprite)
    const paper = row ? configColor.getDataByKey(row.quality)?.path : undefined
    view.loadIcon(need(slot, "imgFrame", Sprite), "icon_equip", paper ?? "zjm_ui_pinzhikuangbai")
    view.loadIcon(icon, row?.atlas ?? "equip", row?.icon ?? emptyPictures[location]!)
    icon.node.opacity = row ? 1 : 0.35
    need(slot, "txtLevel", Label).text = piece ? format("Lv.%s", piece.equip_lv) : ""
    const look = need(slot, "imgLook", Sprite)
    look.node.active = !!piece && model.checkFigureTipShow(location)
    // Grey marks a piece whose look is not chosen or is hidden.
    look.grey = model.getEquipFigureByLocation(location) <= NO_LOOK
  }
}

/**
 * The pictures of a filled slot, in the order that loadIcon takes them after the sprite.
 */
interface Shown {
  frame: readonly [atlas: string, name: string]
  icon: readonly [atlas: string, name: string]
  level?: string
}

/** What the hero rides, as all plans show it. */
export function showMount(view: BaseView, slot: Node): void {
  // A closed feature only gets its lock; the rest of the slot stays as it was.
  if (!isOpen(slot, OpenFunction.FUNC_MOUNT)) return
  const mount = configMount.getDataByKey(ISN("HorseDataCache")?.horse_id ?? 0)
  show(view, slot, mount && { frame: ["icon_equip", bigPaper(mount.quality)], icon: ["icon_mount", mount.icon] })
}

export function showArtifact(view: BaseView, slot: Node): void {
  if (!isOpen(slot, OpenFunction.FUNC_ARTIFACT)) return
  const artifact = configArtifact.getDataByKey(ISN("ArtifactDataCache")?.artifact_id ?? 0)
  show(
    view,
    slot,
    artifact && { frame: ["icon_equip", bigPaper(artifact.quality)], icon: ["icon_artifact", artifact.icon] },
  )
}

/** The relic at the highest place; the sign of relics until one is found. */
export function showRelic(view: BaseView, slot: Node): void {
  if (!isOpen(slot, OpenFunction.FUNC_LEGACY)) return
  const { relicIdToInfo } = ISN("RelicDataCache")
  const placed = [...relicIdToInfo.values()].filter(({ location }) => location > 0)
  // Highest place first, then the lowest id: of places 2, 3, 3 with ids 9, 7, 4 the relic with id
  // 4 wins. The spread above made a copy, so the cache's map keeps its order.
  const best = placed.sort((a, b) => b.location - a.location || a.id - b.id)[0]
  // Colours are one ahead of places: a relic at place 3 takes the colour row 4.
  const paper = best && (configColor.getDataByKey(best.location + 1)?.path ?? "")
  show(view, slot, best && { frame: ["icon_equip", paper ?? ""], icon: ["icon_relic", String(best.cfg_id)] })
}

export function showFate(view: BaseView, slot: Node): void {
  // A closed feature counts as having no card. Unlike the other slots, this one has no lock set
  // here.
  const isKnown = ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_FATE)
  const card = isKnown ? ISN("FateDataCache")?.GetShowFate() : undefined
  // Qualities count from 1 but the table from 0, so quality 1 reads the first entry; the picture's
  // name is its second element.
  const paper = card && String(ConfigGlobal.fate_quality_pos[card.cfg.quality - 1]?.[1] ?? "")
  show(view, slot, card && { frame: ["fate", paper ?? ""], icon: ["icon_fate", card.cfg.icon], level: `lv.${card.lv}` })
}

/**
 * Also sets the slot's lock both ways, so a slot drawn again after the feature opens loses it.
 */
function isOpen(slot: Node, id: OpenFunction): boolean {
  const open = ISN("RoleDataCache").CheckFuncOpen(id)
  need(slot, "lock").active = !open
  return open
}

function bigPaper(quality: number): string {
  return configColor.getDataByKey(quality)?.big_path ?? ""
}

function show(view: BaseView, slot: Node, shown: Shown | undefined): void {
  const frame = need(slot, "imgFrame", Sprite)
  const icon = need(slot, "imgIcon", Sprite)
  // Either frame and icon are seen or the sign of the slot's type, never both.
  frame.node.active = icon.node.active = !!shown
  need(slot, "imgType").active = !shown
  need(slot, "txtLevel", Label).text = shown?.level ?? ""
  if (!shown) return
  view.loadIcon(frame, ...shown.frame)
  view.loadIcon(icon, ...shown.icon)
}
