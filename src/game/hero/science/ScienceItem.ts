import { format } from "../../../base/format"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { RedPointType } from "../../../ui/red/RedPointType"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { dotOf } from "./ScienceDataCache"
import type { ScienceEntry } from "./treeLayout"
import { linesTo, SLOT_WIDTH } from "./treeLines"

/** Fill range of a full ring. The ring has a gap at the bottom. */
const FULL = 0.83

/** A science on the screen, with its level and lines to its children. */
export class ScienceItem {
  constructor(
    readonly view: BaseView,
    readonly node: Node,
    public scienceId = 0,
  ) {}

  /** Positions the science in the tree and draws its lines. */
  place(entry: ScienceEntry, slot: number, row: readonly ScienceEntry[], next: readonly ScienceEntry[]): void {
    this.scienceId = entry.id
    this.node.x = slot * SLOT_WIDTH
    this.view.addRedPoint(dotOf(entry.id), this.node, { x: 46, y: 48 }, RedPointType.Dot)
    for (const [i, { width, mirrored, rise }] of linesTo(entry, row, next).entries()) {
      const line = need(this.node, `lines/line${i + 1}`)
      line.active = true
      line.width = width
      line.setAnchor(width > 14 ? 0 : 0.5, 0.5)
      line.scaleX = mirrored ? -1 : 1
      line.setPosition({ x: width > 14 ? (mirrored ? 7 : -7) : 0, y: -95 + rise })
    }
  }

  update(isSelected: boolean): void {
    const { view, node, scienceId } = this
    const level = ISN("ScienceModel").getScienceLevelByScienceId(scienceId)
    const top = configScience.getDataListByKey(scienceId)?.length ?? 0
    const isTop = level >= top
    const isLocked = unmetOf(scienceId).length > 0
    const [frame, icon] = [need(node, "imgFrame", Sprite), need(node, "imgIcon", Sprite)]
    const ring = need(node, "ring", Sprite)
    view.loadIcon(frame, "icon_science", isTop ? "jy_ui_kejidi01" : "jy_ui_kejidi02")
    view.loadIcon(icon, "icon_science", configScience.getDataByKey(scienceId)?.icon ?? "")
    ring.fillRange = -FULL * Math.min(1, level / top)
    frame.grey = icon.grey = ring.grey = isLocked
    need(node, "txtLevel", Label).text = format("%s/%s", level, top)
    need(node, "imgMax").active = isTop
    need(node, "imgSelected").active = isSelected
  }

  /** Lights the lines to children whose condition on this science is met, or that have none. */
  updateLines(childId: readonly number[]): void {
    for (const [i, child] of childId.entries()) {
      const condition = targetOf(child)?.condition.find(([id]) => id === this.scienceId)
      const line = need(this.node, `lines/line${i + 1}`)
      const isLit = !condition || ISN("ScienceModel").getScienceLevelByScienceId(this.scienceId) >= condition[1]
      const shape = line.anchorX === 0 ? "01" : "02"
      // On right-to-left screens, the line must lead to the mirrored position of the child.
      this.view.loadIcon(line.get(Sprite)!, "icon_science", `jy_ui_xianlu${isLit ? "" : "di"}${shape}`, sprite => {
        sprite.mirrored = false
      })
    }
  }
}

/** Returns the row of the next level, or of the last level at the top. */
export function targetOf(scienceId: number) {
  const level = ISN("ScienceModel").getScienceLevelByScienceId(scienceId)
  const rowAt = (at: number) => configScience.getDataByKeys("id", scienceId, "level", at)
  return rowAt(level + 1) ?? rowAt(level)
}

/** Returns the unmet conditions of the next level. */
export function unmetOf(scienceId: number): readonly (readonly [id: number, level: number])[] {
  const model = ISN("ScienceModel")
  return (targetOf(scienceId)?.condition ?? []).filter(([id, level]) => model.getScienceLevelByScienceId(id) < level)
}
