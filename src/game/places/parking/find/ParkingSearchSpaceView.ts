import type { ParkSummary } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import type { Node } from "../../../../engine/Node"
import { tip } from "../../../../ui/text/tip"
import { need } from "../../../../ui/view/need"
import { RowGroup } from "../../../shared/attributes/RowGroup"
import { ParkingDataCache } from "../ParkingDataCache"
import { ParkingListName } from "../ParkingDefine"
import { showPark, visit } from "./ParkRow"
import { SpacePage } from "./SpacePage"

const OFFERED = 3
const PAUSE = 1

class ParkGroup extends RowGroup<ParkSummary, ParkingSearchSpaceView> {
  protected override wire(node: Node, index: number): void {
    this.onClick(need(node, "btnGo"), () => visit(this.rows[index]!))
    this.onClick(need(node, "head"), () => ISN("FriendControl").reqOtherRoleNotice(this.rows[index]!.master_id, 1))
  }

  protected override fill(node: Node, park: ParkSummary): void {
    showPark(this.view, node, park)
  }
}

/** Yards nearby, others at each search, and the player's favourites. */
export class ParkingSearchSpaceView extends SpacePage<ParkGroup> {
  protected override readonly list = ParkingListName.searchSpaceList
  protected override readonly row = ParkGroup
  #isResting = false

  override onInit(): void {
    super.onInit()
    this.onClick("btnRefresh", () => this.#refresh())
  }

  override onAfterOpen(): void {
    this.#isResting = false
    super.onAfterOpen()
  }

  protected override show(): void {
    const { null_space, collect_space } = IS(ParkingDataCache)
    this.rows.datas = [
      { title: GetLanguage(Texts.NearYou), rows: null_space.slice(0, OFFERED) },
      { title: GetLanguage(Texts.Favourites), rows: collect_space },
    ]
  }

  #refresh(): void {
    if (this.#isResting) {
      tip(Texts.OneMomentPlease)
      return
    }
    this.#isResting = true
    this.addTimer(PAUSE, 1, () => {
      this.#isResting = false
    })
    this.search()
  }
}
