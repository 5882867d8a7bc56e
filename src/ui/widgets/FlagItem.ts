import { Sprite } from "../../engine/components/Sprite"
import { type Node, NodeEvent } from "../../engine/Node"
import type { BaseView } from "../view/BaseView"
import { need } from "../view/need"

/** The flag that a player or a guild has chosen, on paper of its size. */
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
    const paper = need(node, "flagBg")
    icon.on(NodeEvent.SizeChanged, () => paper.setSize(icon.width, icon.height))
  }

  /** 0 hides it. */
  SetFlag(flagId?: number): void {
    const row = flagId ? configNation_flag.getDataByKey(flagId) : undefined
    this.node.active = !!row
    if (row) this.view.loadIcon(this.#icon, "icon_flag", row.flag_name)
  }
}
