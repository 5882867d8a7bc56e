import { Sprite } from "../../engine/components/Sprite"
import { type Node, NodeEvent } from "../../engine/Node"
import type { BaseView } from "../view/BaseView"
import { need } from "../view/need"

/** The flag of a player or a guild, with a background of the same size. */
export class FlagItem {
  readonly #icon: Sprite

  constructor(
    readonly view: BaseView,
    readonly node: Node,
    onClick?: () => void,
  ) {
    this.#icon = need(node, "icon", Sprite)
    if (onClick) view.onClick(node, onClick)
    const icon = this.#icon.node
    const background = need(node, "flagBg")
    icon.on(NodeEvent.SizeChanged, () => background.setSize(icon.width, icon.height))
  }

  /** Shows a flag of the table `Nation_flag`; 0 hides the node. */
  SetFlag(flagId?: number): void {
    const row = flagId ? configNation_flag.getDataByKey(flagId) : undefined
    this.node.active = !!row
    if (row) this.view.loadIcon(this.#icon, "icon_flag", row.flag_name)
  }
}
