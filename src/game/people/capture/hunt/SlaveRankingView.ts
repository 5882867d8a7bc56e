/*
 * Lists players in the order of their place, with a medal for it. `TargetPage` requests the list,
 * and both the sorting and the medal read the place through `rankOf`.
 */
import type { CaptureRoleInfo, Messages } from "../../../../../build/generated/messages"
import { CaptiveExt, SearchType } from "../../../../config/contract/capture"
import { showMedal } from "../../../shared/widgets/medals"
import { TargetPage, TargetRow } from "./TargetPage"

const rankOf = (hero: CaptureRoleInfo) => ISN("SlaveModel").getExtValue(hero, CaptiveExt.Place)

class RankedRow extends TargetRow {
  override onRender(hero: CaptureRoleInfo): void {
    super.onRender(hero)
    showMedal(this.need("place"), rankOf(hero))
  }
}

/** The players with the most captives. */
export class SlaveRankingView extends TargetPage<RankedRow> {
  protected override readonly search = SearchType.Ranks
  protected override readonly row = RankedRow

  protected override show({ null_list }: Messages["capture_slave.capture_slave_search_s2c"]): void {
    // Sorts a copy, because `sort` works in place and the reply is shared with other listeners.
    // Places 3, 1, 2 become 1, 2, 3.
    this.rows.datas = [...null_list].sort((a, b) => rankOf(a) - rankOf(b))
  }
}
