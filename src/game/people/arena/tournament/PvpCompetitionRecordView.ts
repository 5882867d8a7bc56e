/*
 * Lists the player's tournament fights, seen from the player's side. Opening the view empties the
 * list and requests the history; the event with the answer fills it again. Each row works out
 * which of the two roles is the player and hands both sides to the shared `showFightRecord`.
 */
import type { CompetitionRecord } from "../../../../../build/generated/messages"
import { Channel, ChatLinkType } from "../../../../config/contract/chat"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { showFightRecord } from "../../../shared/fights/showFightRecord"
import { ownHead } from "../../../shared/widgets/heads"
import { EPvpShareType } from "../../chat/ChatDefine"
import { PvpEventDefine } from "../PvpDefine"

class RecordRow extends ListItem<CompetitionRecord> {
  override onInit(): void {
    // `this.data` is read at the click, so the handler set here uses the record that the row shows
    // at that moment.
    this.onClick("btnGo", () => ISN("PvpControl").reqCrossPvpReplay(this.data.vid))
    this.onClick("btnShare", () =>
      ISN("ChatDataCache").SendShareData(ChatLinkType.PvpShare, this.data, Channel.World, 0, EPvpShareType.crossPvp),
    )
  }

  override onRender(record: CompetitionRecord): void {
    const { atk_role, def_role, win_id, time, my_score, e_score } = record
    const own = ISN("RoleDataCache").GetRoleId()
    const isDefender = def_role.id === own
    // A record names attacker and defender, not own and other. If the player's id is that of
    // `def_role`, the pair is swapped, so that the player comes first either way.
    const [ownSide, otherSide] = isDefender ? [def_role, atk_role] : [atk_role, def_role]
    // Score changes are shown only if at least one side has a score above 0. Scores of 0 and 15
    // show both changes, while 0 and 0 pass undefined for both.
    const hasPoints = my_score > 0 || e_score > 0
    showFightRecord(this.view, this.node, {
      own: { name: ownSide.name, head: ownHead(), change: hasPoints ? record.my_score_change : undefined },
      other: { name: otherSide.name, head: record.e_head, change: hasPoints ? record.e_score_change : undefined },
      isDefender,
      isWon: win_id === own,
      time,
    })
  }
}

/** The player's last fights in the tournament, with buttons for the replay and for sharing. */
export class PvpCompetitionRecordView extends BaseView {
  #list!: UIList<RecordRow>

  override onInit(): void {
    this.closesOn("content/btnClose")
    this.#list = this.addList("content/records/scroll", RecordRow)
  }

  override registerUpdateHandler(): void {
    this.addEvent(PvpEventDefine.CROSS_PVP_HISTORY, ({ history_list }) => this.#show(history_list))
  }

  override onAfterOpen(): void {
    // Removes the rows of the last opening and shows the empty state until the history arrives.
    this.#show([])
    ISN("PvpControl").reqCrossPvpHistory()
  }

  #show(records: readonly CompetitionRecord[]): void {
    // Sorts a copy, because `sort` changes its array and this one belongs to the event's sender.
    // The newest fight comes first: times 100, 300, 200 become 300, 200, 100.
    this.#list.datas = [...records].sort((a, b) => b.time - a.time)
    this.need("content/records/nodeEmpty").active = !records.length
  }
}
