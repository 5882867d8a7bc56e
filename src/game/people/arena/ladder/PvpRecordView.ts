/*
 * Lists the player's arena fights, newest first. On opening it draws the cached records, then
 * requests the current ones, and `PVP_RECORD_LIST` makes it draw again. The rows handle their own
 * buttons: one requests the replay by the fight's `vid`, the other shares the whole record in the
 * world channel.
 */
import type { ArenaRecord } from "../../../../../build/generated/messages"
import { Channel, ChatLinkType } from "../../../../config/contract/chat"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { BAD, GOOD } from "../../../shared/colours"
import { showHead } from "../../../shared/widgets/heads"
import { PvpEventDefine } from "../PvpDefine"

class RecordRow extends ListItem<ArenaRecord> {
  override onInit(): void {
    this.onClick("btnGo", () => ISN("PvpControl").reqRecordInfo(this.data.vid))
    this.onClick("btnShare", () => ISN("ChatDataCache").SendShareData(ChatLinkType.PvpShare, this.data, Channel.World))
  }

  override onRender({ e_name, e_head, time, my_score_change, win_id }: ArenaRecord): void {
    showHead(this.view, this.need("head"), e_head)
    this.need("head/level").active = false
    this.need("txtName", Label).text = e_name
    this.need("txtTime", Label).text = TimeUtil.getDateDiff(time)
    const change = this.need("score/txtScore", Label)
    change.text = String(my_score_change)
    // The colour depends on who won, not on the sign of the change: if `win_id` is the player's
    // own id, even a change of 0 is shown as good.
    change.color = win_id === ISN("RoleDataCache").GetRoleId() ? GOOD : BAD
  }
}

/** The player's last fights in the arena, with buttons for the replay and for sharing. */
export class PvpRecordView extends BaseView {
  #list!: UIList<RecordRow>

  override onInit(): void {
    this.#list = this.addList("content/records/scrollPvp", RecordRow)
    this.closesOn("content/btnClose")
  }

  /**
   * Closes this view first, then opens the main view unless it is open already.
   */
  override leave(): void {
    this.close()
    if (!uiMgr.getOpenView("PvpMainView")) uiMgr.openView("PvpMainView")
  }

  override registerUpdateHandler(): void {
    this.addEvent(PvpEventDefine.PVP_RECORD_LIST, this.#show)
  }

  override onAfterOpen(): void {
    this.#show()
    ISN("PvpControl").reqRecordList()
  }

  #show(): void {
    // Sorts a copy, because `sort` works in place and would reorder the cached list. Times 100,
    // 300, 200 become 300, 200, 100.
    const records = [...ISN("PvpDataCache").recordList].sort((a, b) => b.time - a.time)
    this.#list.datas = records
    this.need("content/records/nodeEmpty").active = !records.length
  }
}
