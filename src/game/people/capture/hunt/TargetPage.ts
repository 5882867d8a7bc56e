/*
 * Holds the common part of the search pages. Each opening sends the page's search type, the reply
 * comes back as an event, and `show`, which each subclass supplies, puts the players into the
 * rows. From then on the rows are updated once a second, because protection runs out while the
 * page is open.
 */
import type { CaptureRoleInfo, Messages } from "../../../../../build/generated/messages"
import type { SearchType } from "../../../../config/contract/capture"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { SlaveEventDefine } from "../SlaveDefine"
import { openProfile, openTarget, showTarget } from "./showTarget"

export class TargetRow extends ListItem<CaptureRoleInfo> {
  override onInit(): void {
    // Reads `data` when clicked, so a row that has been given another player opens that one.
    this.onClick("btnCheck", () => openTarget(this.data))
    this.onClick("head", () => openProfile(this.data))
  }

  override onRender(hero: CaptureRoleInfo): void {
    showTarget(this.view, this.node, hero)
  }
}

/** A page with players who can be captured. Each opening requests the list again. */
export abstract class TargetPage<Row extends ListItem = ListItem> extends BaseSubView {
  protected abstract readonly search: SearchType
  protected abstract readonly row: new () => Row
  /**
   * Set in `onInit`, so `show` and `everySecond` rely on that having run.
   */
  protected rows!: UIList<Row>

  protected abstract show(reply: Messages["capture_slave.capture_slave_search_s2c"]): void

  override onInit(): void {
    this.rows = this.addList("scroll", this.row)
  }

  override registerUpdateHandler(): void {
    // Replies to all search types use the same event. The type keeps a page from showing the
    // result of another page.
    this.addEvent(SlaveEventDefine.SLAVE_SEARCH_INFO_BACK, reply => reply.type === this.search && this.show(reply))
  }

  override onAfterOpen(): void {
    ISN("SlaveControl").reqCaptureSlaveSearch(this.search)
    this.every(1, () => this.everySecond())
  }

  /** Updates the protection marks of the rows. */
  protected everySecond(): void {
    this.rows.updateAll()
  }
}
