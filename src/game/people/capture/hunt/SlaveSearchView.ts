/*
 * Shows the found players and the player's attackers as two groups of one list. A search reply is
 * kept in `#found`, and a refresh reply is merged into it, so both end in `show`. The groups call
 * back into the view to refresh and to read the remaining wait, which is worked out from the
 * server time whenever it is read.
 */
import type { CaptureRoleInfo, Messages } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { SearchType } from "../../../../config/contract/capture"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { Layout } from "../../../../engine/components/Layout"
import type { Node } from "../../../../engine/Node"
import { need } from "../../../../ui/view/need"
import { type Group, RowGroup } from "../../../shared/attributes/RowGroup"
import { SlaveEventDefine } from "../SlaveDefine"
import { openProfile, openTarget, showTarget } from "./showTarget"
import { TargetPage } from "./TargetPage"

/** The number of players that a search finds. Both groups show at least this many rows. */
const SEARCH_SIZE = 3

/**
 * The row type includes undefined because an unfilled slot is still a row.
 */
class TargetGroup extends RowGroup<CaptureRoleInfo | undefined, SlaveSearchView> {
  protected override readonly minRows = SEARCH_SIZE

  override onInit(): void {
    super.onInit()
    this.onClick("btnRefresh", () => this.view.refresh())
  }

  override onRender(group: Group<CaptureRoleInfo | undefined>): void {
    super.onRender(group)
    const rows = this.need("rows")
    // There is one gap fewer than there are rows: with a spacing of 12, three rows add 24 and five
    // rows add 48. The base class runs first, since the gaps are added to the heights it leaves.
    const gaps = (Math.max(group.rows.length, SEARCH_SIZE) - 1) * need(rows, "", Layout).spacingY
    rows.height += gaps
    this.node.height += gaps
    const { wait } = this.view
    // Only the first group, the players nearby, can be exchanged.
    this.need("btnRefresh").active = this.index === 0
    this.need("btnRefresh", Button).grey = wait > 0
    this.need("btnRefresh/txtWait", Label).text = wait > 0 ? `${wait}s` : GetLanguage(Texts.Others)
  }

  protected override wire(node: Node, index: number): void {
    // The player is looked up at the time of the click, so the handler follows the current rows
    // and gets undefined for an empty slot.
    this.onClick(need(node, "btnCheck"), () => openTarget(this.rows[index]))
    this.onClick(need(node, "head"), () => openProfile(this.rows[index]))
  }

  protected override fill(node: Node, hero: CaptureRoleInfo): void {
    showTarget(this.view, node, hero)
  }
}

/** Players of similar power, who change with each search, and players who have attacked the player. */
export class SlaveSearchView extends TargetPage<TargetGroup> {
  protected override readonly search = SearchType.Anybody
  protected override readonly row = TargetGroup
  #found: Messages["capture_slave.capture_slave_search_s2c"] | undefined

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    this.addEvent(SlaveEventDefine.SLAVE_SEARCH_INFO_REFRESH, others => {
      // Fields in the refresh reply replace those of the last search, and the others stay. Without
      // a search reply there is nothing to merge into, so the refresh is ignored.
      if (this.#found) this.show({ ...this.#found, ...others })
    })
  }

  override onAfterOpen(): void {
    // Cleared before the base class sends the new search. Until its reply arrives, `refresh` does
    // nothing and no old result is merged.
    this.#found = undefined
    super.onAfterOpen()
  }

  protected override show(found: Messages["capture_slave.capture_slave_search_s2c"]): void {
    this.#found = found
    const { null_list, hate_list } = found
    this.rows.datas = [
      // The number of slots is fixed. Slots without a player stay empty.
      { title: GetLanguage(Texts.HeroesNearby), rows: Array.from({ length: SEARCH_SIZE }, (_, i) => null_list[i]) },
      { title: GetLanguage(Texts.TheyCameForYou), rows: hate_list },
    ]
  }

  refresh(): void {
    // Checks the wait itself, so a click on the grey button sends nothing.
    if (this.#found && this.wait <= 0) ISN("SlaveControl").reqCaptureSlaveRefresh()
  }

  /** Seconds until the next search is possible. */
  get wait(): number {
    // With `next_time` 1000 and a server time of 993 this is 7. It goes below 0 afterwards, so
    // callers compare with 0.
    return (this.#found?.next_time ?? 0) - TimeUtil.serverTime
  }
}
