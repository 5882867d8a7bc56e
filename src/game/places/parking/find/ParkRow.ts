/*
 * Fills rows that describe car parks and handles their buttons. The functions take a summary and a
 * node instead of a list row, so that the groups of the search page can use them too. Both row
 * classes end in the same step for bonuses and marks, and differ in where the bonuses come from:
 * the park's own `skin_plus`, or the global config.
 */
import type { ParkSummary } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { percent } from "../../../../base/numbers"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import { ListItem } from "../../../../ui/list/ListItem"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { personOf } from "../../../shared/person"
import { showHead } from "../../../shared/widgets/heads"
import { extOf } from "../ParkingDefine"

/**
 * The key in `ext` whose value is compared with the server time.
 */
const WAIT_UNTIL = 1

/** Fills a row with a player's car park. */
export function showPark(view: BaseView, node: Node, park: ParkSummary): void {
  const { name, level, head } = personOf(park.info_list)
  showHead(view, need(node, "head"), head)
  need(node, "head/level/txtLevel", Label).text = `Lv.${level}`
  need(node, "txtName", Label).text = name
  showDetails(
    node,
    park,
    [1, 2, 3].map(key => extOf(park.skin_plus, key)),
  )
}

/** Opens the card of a car park's owner. */
export function showOwner({ master_id }: ParkSummary): void {
  // Without an owner id there is no card to request, and the tap does nothing.
  if (master_id) ISN("FriendControl").reqOtherRoleNotice(master_id, 1)
}

/** Shows a car park, and closes the panel. */
export function visit({ park_type, master_id, ceng }: ParkSummary): void {
  uiMgr.close("ParkingSpaceView")
  // The main view may not be open, hence the optional call. It comes before the request, so the
  // old scroll position is dropped by the time a reply arrives.
  uiMgr.getOpenView("ParkingMainView")?.forgetScroll()
  ISN("ParkingControl").reqParkingInfo(park_type, master_id, ceng)
}

function showDetails(node: Node, { null_num, ext }: ParkSummary, bonuses: readonly number[]): void {
  // Bonuses are matched to nodes by index: the first goes to `bonus0`. A value of 15 reaches
  // `percent` as 0.15.
  for (const [i, bonus] of bonuses.entries())
    need(node, `bonuses/bonus${i}/txtBonus`, Label).text = `+${percent(bonus / 100)}`
  need(node, "marks/full").active = !null_num
  // Evaluated at render only: the mark doesn't go out by itself when the time passes.
  need(node, "marks/wait").active = extOf(ext, WAIT_UNTIL) > TimeUtil.serverTime
}

export class ParkRow extends ListItem<ParkSummary> {
  override onInit(): void {
    this.onClick("head", () => showOwner(this.data))
    this.onClick("btnGo", () => visit(this.data))
  }

  override onRender(park: ParkSummary): void {
    showPark(this.view, this.node, park)
  }
}

/** A floor of the public car park. All floors have the same bonuses. */
export class FloorRow extends ListItem<ParkSummary> {
  override onInit(): void {
    this.onClick("btnGo", () => visit(this.data))
  }

  override onRender(park: ParkSummary): void {
    this.need("txtName", Label).text = textWith(Texts.ParkingFloor, park.ceng)
    // The order of the kinds below must match the order of the icons in the row's layout. A kind
    // that the config lacks shows 0.
    const bonus = new Map(ConfigGlobal.park_public_buff)
    showDetails(
      this.node,
      park,
      ["coin", "exp", "spec"].map(kind => bonus.get(kind) ?? 0),
    )
  }
}
