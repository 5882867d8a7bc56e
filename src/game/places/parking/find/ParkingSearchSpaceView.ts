/*
 * Shows two groups of car parks, offered ones and favourites, and lets the player ask for other
 * offers. The button belongs to the group row but calls the view, which limits the rate and sends
 * the same request as at opening. The reply comes back through the base page's event and rebuilds
 * both groups.
 */
import type { ParkSummary } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { OFFERED_PARKS, ParkingListName } from "../../../../config/contract/parking"
import type { Node } from "../../../../engine/Node"
import { tip } from "../../../../ui/text/tip"
import { need } from "../../../../ui/view/need"
import { type Group, RowGroup } from "../../../shared/attributes/RowGroup"
import { showOwner, showPark, visit } from "./ParkRow"
import { SpacePage } from "./SpacePage"

/** Seconds between two refreshes. */
const PAUSE = 1

class ParkGroup extends RowGroup<ParkSummary, ParkingSearchSpaceView> {
  protected override readonly minRows = OFFERED_PARKS

  override onInit(): void {
    super.onInit()
    this.onClick("btnRefresh", () => this.view.refresh())
  }

  override onRender(group: Group<ParkSummary>): void {
    super.onRender(group)
    // Each group has the button in its layout, but only the first one, with the offers, shows it.
    this.need("btnRefresh").active = this.index === 0
  }

  protected override wire(node: Node, index: number): void {
    // Looks the park up at the time of the tap, so the listener follows the group's current rows.
    this.onClick(need(node, "btnGo"), () => visit(this.rows[index]!))
    this.onClick(need(node, "head"), () => showOwner(this.rows[index]!))
  }

  protected override fill(node: Node, park: ParkSummary): void {
    showPark(this.view, node, park)
  }
}

/** Some car parks that the server offers, and the player's favourites. */
export class ParkingSearchSpaceView extends SpacePage<ParkGroup> {
  protected override readonly list = ParkingListName.searchSpaceList
  protected override readonly row = ParkGroup
  #isPaused = false

  override onAfterOpen(): void {
    // Clears a pause left over from the last opening. The search made by opening itself doesn't
    // start a pause.
    this.#isPaused = false
    super.onAfterOpen()
  }

  protected override show(): void {
    const { null_space, collect_space } = ISN("ParkingDataCache")
    // The offers are cut to `OFFERED_PARKS`; the favourites are passed on whole.
    this.rows.datas = [
      { title: GetLanguage(Texts.NearYou), rows: null_space.slice(0, OFFERED_PARKS) },
      { title: GetLanguage(Texts.Favourites), rows: collect_space },
    ]
  }

  /** Requests other car parks, at most once per second. */
  refresh(): void {
    if (this.#isPaused) {
      tip(Texts.OneMomentPlease)
      return
    }
    this.#isPaused = true
    this.after(PAUSE, () => {
      this.#isPaused = false
    })
    this.search()
  }
}
