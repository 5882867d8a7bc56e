import type { CaptureRoleInfo, Messages } from "../../../../../build/generated/messages"
import { showMedal } from "../../../shared/widgets/medals"
import { CaptiveExt, SearchType } from "../SlaveDefine"
import { PreyPage, PreyRow } from "./PreyPage"

const placeOf = (hero: CaptureRoleInfo) => ISN("SlaveModel").getExtValue(hero, CaptiveExt.Place)

class RankedRow extends PreyRow {
  override onRender(hero: CaptureRoleInfo): void {
    super.onRender(hero)
    showMedal(this.need("place"), placeOf(hero))
  }
}

/** Who holds the most. */
export class SlaveRankingView extends PreyPage<RankedRow> {
  protected override readonly search = SearchType.Ranks
  protected override readonly row = RankedRow

  protected override show({ null_list }: Messages["capture_slave.capture_slave_search_s2c"]): void {
    this.rows.datas = [...null_list].sort((a, b) => placeOf(a) - placeOf(b))
  }
}
