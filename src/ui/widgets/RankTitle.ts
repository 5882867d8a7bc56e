import { printLogErr } from "../../base/log"
import { Sprite } from "../../engine/components/Sprite"
import type { Node } from "../../engine/Node"
import { UILabel } from "../text/UILabel"
import type { BaseView } from "../view/BaseView"
import { need } from "../view/need"

/** The kind of a badge. */
export enum TitleType {
  NORMAL = 0,
  CROSS_PVP = 1,
  GUILD = 2,
}

interface Badge {
  atlas: string
  icon: string
  language_ui_id: number
  /** The colours of the text's top, bottom and outline, each as [red, green, blue]. */
  color: readonly (readonly number[])[]
  /** Whether the caption is beside the picture instead of on it. */
  isOutside: boolean
}

/** A badge with a caption: a player's title, a guild rank or a cross-server grade. */
export class RankTitle {
  readonly #icon: Sprite
  readonly #inner: UILabel
  readonly #outer: UILabel

  constructor(
    readonly view: BaseView,
    readonly node: Node,
    onClick?: () => void,
  ) {
    this.#icon = need(node, "icon", Sprite)
    this.#inner = need(node, "icon/Label", UILabel)
    this.#outer = need(node, "Label", UILabel)
    if (onClick) view.onClick(node, onClick)
  }

  SetRankTitle(id: number, type = TitleType.NORMAL): void {
    const badge = badgeOf(id, type)
    const caption = badge ? GetLanguage(badge.language_ui_id) : ""
    const isOutside = !!badge?.isOutside
    this.view.loadIcon(this.#icon, badge?.atlas ?? "", badge?.icon ?? "")
    this.#inner.text = isOutside ? "" : caption
    this.#outer.text = isOutside ? caption : ""
    this.#outer.node.active = isOutside
    if (isOutside) this.#outer.node.setSize(150, 80)
    if (badge?.color.length === 3) colour(isOutside ? this.#outer : this.#inner, badge.color)
  }
}

function badgeOf(id: number, type: TitleType): Badge | null {
  if (type === TitleType.GUILD) {
    const row = configGuild_career.getDataByKey(id)
    if (row) return badge("guild", row.title, row)
  } else if (type === TitleType.CROSS_PVP) {
    const row = configCross_pvp_grade.getDataByKey(id)
    if (row) return badge("pws_num", row.icon, row, !!(row.rank_name || row.rank_num))
  } else {
    const row = configTitle.getDataByKey(id)
    if (row) return badge("icon_title", row.icon, row)
  }
  printLogErr("there is no title", id, TitleType[type])
  return null
}

type Caption = Pick<Badge, "language_ui_id" | "color">

// Table rows have getters, which a spread wouldn't copy.
function badge(atlas: string, icon: string, { language_ui_id, color }: Caption, isOutside = false): Badge {
  return { atlas, icon, language_ui_id, color, isOutside }
}

function colour(label: UILabel, colours: Badge["color"]): void {
  const [above, below, edge] = colours.map(([red = 0, green = 0, blue = 0]) => (red << 16) | (green << 8) | blue)
  label.gradient = [above!, below!]
  label.outlineColor = edge!
}
