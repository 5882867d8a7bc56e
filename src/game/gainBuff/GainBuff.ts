import { Label } from "../../engine/Label"
import type { Node } from "../../engine/Node"
import { Sprite } from "../../engine/Sprite"
import type { BaseView } from "../../ui/view/BaseView"
import { need } from "../../ui/view/need"
import { GainBuffItemId, type GainBuffType } from "./GainBuffDefine"

/** The sign of one bonus in a screen's own layout. The screen fills it; a tap explains the bonus. */
export class GainBuff {
  readonly icon: Sprite
  readonly txtNum: Label
  readonly nodeTime: Node
  readonly txtTime: Label

  constructor(
    readonly node: Node,
    readonly view: BaseView,
    type: GainBuffType,
  ) {
    this.icon = need(node, "imgIcon", Sprite)
    this.txtNum = need(node, "num", Label)
    this.nodeTime = need(node, "nodeTime")
    this.txtTime = need(this.nodeTime, "txtTime", Label)
    view.onClick(node, () => ISN("BagModel").OpenItemTips(GainBuffItemId[type], node))
  }
}
