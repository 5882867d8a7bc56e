/*
 * Lists the friends that a search returns. `TargetPage` sends the request and calls `show` with
 * the matching reply.
 */
import type { Messages } from "../../../../../build/generated/messages"
import { SearchType } from "../../../../config/contract/capture"
import { TargetPage, TargetRow } from "./TargetPage"

export class SlaveFriendView extends TargetPage<TargetRow> {
  protected override readonly search = SearchType.Friends
  protected override readonly row = TargetRow

  protected override show({ null_list }: Messages["capture_slave.capture_slave_search_s2c"]): void {
    this.rows.datas = null_list
    // Set on each reply, so the notice also disappears again once there are rows.
    this.need("nodeEmpty").active = !null_list.length
  }
}
