import type { GroupBuyGroup } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import { tip } from "../../../../ui/text/tip"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { goodsName } from "../../../shared/goodsName"
import { confirm } from "../../../shared/message/confirm"
import { owned } from "../../../shared/prices"
import { showHead } from "../../../shared/widgets/heads"
import { priceOf } from "./GroupBuyDefine"

const HEADS = [0, 1]

/** Fills a `GroupHeads` with the members of a group and the number of missing ones. */
export function showGroup(view: BaseView, node: Node, offer: number, { role_list }: GroupBuyGroup): void {
  const { members = 0 } = configHalloween_group_buy.getDataByKey(offer) ?? {}
  need(node, "txtMissing", Label).text = textWith(Texts.MoreWanted, members - role_list.length)
  for (const i of HEADS) {
    const head = need(node, `head${i}`)
    head.active = i < role_list.length
    if (role_list[i]) showHead(view, head, role_list[i].head)
  }
}

/** Asks for confirmation, then calls `pay`. Shows a message instead if the player can't afford the offer. */
export function askToPay(offer: number, question: Texts, pay: () => void): void {
  const row = configHalloween_group_buy.getDataByKey(offer)
  if (!row) return
  const [gtid, count] = priceOf(row)
  if (owned(gtid) < count) {
    tip(Texts.TooLittle)
    return
  }
  confirm(textWith(question, count, goodsName(gtid)), pay)
}
