/*
 * Draws one logged fight and handles its two buttons. `onRender` first decides which role stands
 * on the left, then fills both sides through `#showSide`. Subclasses supply the replay request and
 * the share type, and can turn off the swap with `ownLeft`.
 */
import { Channel, ChatLinkType } from "../../../config/contract/chat"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { ListItem } from "../../../ui/list/ListItem"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import type { EPvpShareType } from "../../people/chat/ChatDefine"
import { showHead } from "../widgets/heads"
import { fightTimeText, type Report } from "./report"

/** A fight in a log, with buttons to replay and share it. Its prefab is a `FightReport`. */
export abstract class FightReportRow<View extends BaseView = BaseView, Data extends Report = Report> extends ListItem<
  Data,
  View
> {
  protected abstract readonly shareType: EPvpShareType
  /** Shows the player on the left, also as the defender. */
  protected readonly ownLeft: boolean = true

  protected abstract replay(vid: number): void

  override onInit(): void {
    // Reads `data` at the tap, not when the handler is bound, so the replay belongs to the fight
    // that the row holds at that moment.
    this.onClick("btnPlayRecord", () => this.replay(this.data.vid))
    this.onClick("btnShare", () =>
      ISN("ChatDataCache").SendShareData(ChatLinkType.PvpShare, this.data, Channel.World, 0, this.shareType),
    )
  }

  override onRender({ atk_role, def_role, win_id, time, isNew }: Data): void {
    // Only a player who defended is moved: if player 9 was attacked by 7, the left side shows 9
    // and the right side 7. An attacker is on the left already.
    const isSwapped = this.ownLeft && def_role.id === ISN("RoleDataCache").GetRoleId()
    const [left, right] = isSwapped ? [def_role, atk_role] : [atk_role, def_role]
    this.#showSide(this.need("left"), left, win_id === left.id)
    // Compared with the left id as well, so exactly one side is marked as the winner. With left 9,
    // right 7 and `win_id` 7, the left gets false and the right true.
    this.#showSide(this.need("right"), right, win_id !== left.id)
    this.need("imgNew").active = isNew
    this.need("txtTime", Label).text = fightTimeText(time)
  }

  #showSide(node: Node, { name, power, head }: Report["atk_role"], hasWon: boolean): void {
    showHead(this.view, need(node, "head"), head)
    need(node, "txtName", Label).text = name
    need(node, "txtPower", Label).text = String(power)
    need(node, "win").active = hasWon
    need(node, "lose").active = !hasWon
  }
}
