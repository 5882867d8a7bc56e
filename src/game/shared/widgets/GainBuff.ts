import { GainBuffKey, type GainBuffType } from "../../../config/contract/gainBuffs"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"

/**
 * The icon of a temporary buff, with its remaining uses and time. A tap explains the buff. Hides itself while the buff
 * isn't active. The screen calls `update` when it opens, on GAINBUFF_INFO_UPDATE and once a second.
 */
export class GainBuff {
  readonly icon: Sprite
  readonly txtNum: Label
  readonly nodeTime: Node
  readonly txtTime: Label

  /** `type` is an id of `Specil_buff`, `itemId` the goods whose tip explains the buff. */
  constructor(
    readonly node: Node,
    readonly view: BaseView,
    readonly type: GainBuffType,
    itemId: number,
  ) {
    this.icon = need(node, "imgIcon", Sprite)
    this.txtNum = need(node, "num", Label)
    this.nodeTime = need(node, "nodeTime")
    this.txtTime = need(this.nodeTime, "txtTime", Label)
    view.onClick(node, () => ISN("BagModel").OpenItemTips(itemId, node))
  }

  update(): void {
    const record = ISN("GainBuffDataCache").gain_buff_info.get(this.type)
    const row = configSpecil_buff.getDataByKey(this.type)
    const amount = (key: GainBuffKey) => record?.find(({ k }) => k === key)?.v ?? 0
    const uses = amount(GainBuffKey.Uses)
    const seconds = amount(GainBuffKey.Until) - TimeUtil.serverTime
    this.node.active = !!record && !!row && (row.quantity <= 0 || uses > 0) && (row.time <= 0 || seconds > 0)
    if (!this.node.active || !row) return
    this.view.loadIcon(this.icon, "icon_buff", row.state_icon)
    this.txtNum.text = row.quantity > 0 ? `${uses}/${row.quantity}` : ""
    this.nodeTime.active = row.time > 0
    if (row.time > 0) this.txtTime.text = TimeUtil.formatTimeForSecond(seconds)
  }
}
