import type { EquipInfo, KV } from "../../../../build/generated/messages"
import { format } from "../../../base/format"
import { decimal, percent } from "../../../base/numbers"
import { WHOLE } from "../../../base/shares"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { inBaseOrder, nameOfJobType } from "../../hero/equip/EquipDefine"
import { coloured } from "../colours"
import { showPiece } from "./showPiece"

const BASES = [0, 1, 2, 3]
const EXTRAS = [0, 1]
const FACTOR = 3
/** Position of a base attribute's value: at the right edge, or with room for a mark and the change after it. */
const ALONE_X = 85
const COMPARED_X = 15
const REACHED = 0xfdf9b8
const MISSING = 0x908474
const OWN_JOB = 0x4d4131
const OTHER_JOB = 0xbf4343
const BETTER = 0x3e9e4c
const WORSE = 0xdd4b3e
const SAME = 0x3a2e4d

type Piece = Pick<EquipInfo, "config_id" | "equip_lv" | "base_attr" | "rand_attr">

/** Fills a `PieceSheet`. */
export class PiecePanel {
  /** `wornOf` returns the number of worn pieces of a set. By default it counts those of the player's own hero. */
  constructor(
    readonly view: BaseView,
    readonly node: Node,
    private readonly wornOf = (suit: number) => ISN("EquipModel").getEquipWearCountBySuitId(suit),
  ) {}

  /** `alt` chooses the name for pieces that are shown alone. */
  show(piece: Piece, alt = false): void {
    const { config_id, base_attr, rand_attr } = piece
    const name = need(this.node, "head/txtName", Label)
    const title = ISN("EquipModel").getEquipNameShowByEquipConfigId(config_id, alt)
    name.text = title.name
    name.color = title.color
    showPiece(this.view, need(this.node, "head/slot"), piece)
    const bases = inBaseOrder(base_attr)
    for (const i of BASES) this.#showBase(i, bases[i])
    for (const i of EXTRAS) this.#showExtra(i, rand_attr[i])
    this.#showSuit(configEquipment.getDataByKey(config_id)!.suitId)
  }

  /** Shows below the name which jobs can wear the piece, in red if `job` isn't one of them. */
  showWearer({ config_id }: Piece, job: number): void {
    const { wearable } = configEquipment.getDataByKey(config_id)!
    const note = need(this.node, "head/txtNote", Label)
    note.text = wearable ? nameOfJobType(wearable) : ""
    note.color = wearable === configJobs.getDataByKey(job)?.type ? OWN_JOB : OTHER_JOB
  }

  /**
   * Marks how each shown base attribute differs from that of a worn piece. Without a worn piece everything is a gain.
   * Returns true if none of them is lower and at least one is higher.
   */
  compare(piece: EquipInfo, worn: EquipInfo | undefined): boolean {
    const before = new Map(worn?.base_attr.map(({ k, v }) => [k, v]))
    const bases = inBaseOrder(piece.base_attr).slice(0, BASES.length)
    const gains = bases.map(({ k, v }) => (worn ? v - (before.get(k) ?? 0) : 1))
    for (const [i, { k }] of bases.entries()) this.#mark(i, k, gains[i]!, !!worn)
    return gains.every(gain => gain >= 0) && gains.some(gain => gain > 0)
  }

  #mark(index: number, attribute: number, gain: number, showsChange: boolean): void {
    const row = need(this.node, `base/base${index + 1}`)
    const mark = need(row, "imgMark", Sprite)
    mark.node.active = gain !== 0
    if (gain) this.view.loadIcon(mark, "common", gain > 0 ? "common_ui_tisheng" : "common_ui_xiajiang")
    const colour = gain > 0 ? BETTER : gain < 0 ? WORSE : SAME
    const value = need(row, "txtValue", Label)
    value.color = colour
    value.node.x = COMPARED_X
    const change = need(row, "txtChange", Label)
    change.color = colour
    change.text = showsChange && gain ? baseText({ k: attribute, v: Math.abs(gain) }) : ""
  }

  #showBase(index: number, attribute: KV | undefined): void {
    const row = need(this.node, `base/base${index + 1}`)
    row.active = !!attribute
    if (!attribute) return
    need(row, "txtName", Label).text = configAttribute.getDataByKey(attribute.k)?.name ?? ""
    const value = need(row, "txtValue", Label)
    value.text = baseText(attribute)
    value.node.x = ALONE_X
  }

  #showExtra(index: number, attribute: KV | undefined): void {
    const row = need(this.node, `extra${index + 1}`)
    const kind = attribute && configAttribute.getDataByKey(attribute.k)
    row.active = !!kind
    if (!attribute || !kind) return
    need(row, "btnName/txtName", Label).text = kind.name
    need(row, "btnName/txtValue", Label).text = percent((100 * attribute.v) / WHOLE)
    need(row, "txtDesc", Label).text = kind.desc
    this.view.onClick(need(row, "btnName"), () =>
      uiMgr.openView("EquipEditTipsView", kind.name, kind.desc, need(row, "btnName")),
    )
  }

  /** Shows the bonuses of the piece's set, and which of them are active. */
  #showSuit(id: number): void {
    const steps = id ? (configEquipment_suit.getDataByList("suit_id", id) ?? []) : []
    need(this.node, "suit").active = steps.length > 0
    const worn = this.wornOf(id)
    const lines = steps.map(({ name, num, desc }) => {
      const text = format("%s(%s/%s):%s", name, worn, num, desc)
      return coloured(text, worn >= num ? REACHED : MISSING)
    })
    need(this.node, "suit/txtSuit", RichText).text = lines.join("<br/>")
  }
}

/** Formats a base attribute. Speeds are factors in parts of 10000. */
function baseText({ k, v }: KV): string {
  const isFactor = configAttribute.getDataByKey(k)?.show_type === FACTOR
  return decimal(isFactor ? Math.floor(v / 100) / 100 : v)
}
