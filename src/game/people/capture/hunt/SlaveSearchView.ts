import type { CaptureRoleInfo, Messages } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import { need } from "../../../../ui/view/need"
import { RowGroup } from "../../../shared/attributes/RowGroup"
import { SearchType, SlaveEventDefine } from "../SlaveDefine"
import { PreyPage } from "./PreyPage"
import { openPrey, openProfile, showPrey } from "./showPrey"

const OFFERED = 3

class PreyGroup extends RowGroup<CaptureRoleInfo | undefined, SlaveSearchView> {
  protected override wire(node: Node, index: number): void {
    this.onClick(need(node, "btnCheck"), () => openPrey(this.rows[index]))
    this.onClick(need(node, "head"), () => openProfile(this.rows[index]))
  }

  protected override fill(node: Node, hero: CaptureRoleInfo): void {
    showPrey(this.view, node, hero)
  }
}

/** Some who are a match, others at each search, and those who have come to catch the player. */
export class SlaveSearchView extends PreyPage<PreyGroup> {
  protected override readonly search = SearchType.Anybody
  protected override readonly row = PreyGroup
  #found: Messages["capture_slave.capture_slave_search_s2c"] | undefined

  override onInit(): void {
    super.onInit()
    this.onClick("btnRefresh", () => {
      if (this.#found && this.#wait <= 0) ISN("SlaveControl").reqCaptureSlaveRefresh()
    })
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    this.addEvent(SlaveEventDefine.SLAVE_SEARCH_INFO_REFRESH, others => {
      if (this.#found) this.show({ ...this.#found, ...others })
    })
  }

  override onAfterOpen(): void {
    this.#found = undefined
    super.onAfterOpen()
    this.#showWait()
  }

  protected override show(found: Messages["capture_slave.capture_slave_search_s2c"]): void {
    this.#found = found
    const { null_list, hate_list } = found
    this.rows.datas = [
      // Always as many places; those without anybody stay empty.
      { title: GetLanguage(Texts.HeroesNearby), rows: Array.from({ length: OFFERED }, (_, i) => null_list[i]) },
      ...(hate_list.length ? [{ title: GetLanguage(Texts.TheyCameForYou), rows: hate_list }] : []),
    ]
    this.#showWait()
  }

  protected override everySecond(): void {
    super.everySecond()
    this.#showWait()
  }

  /** Seconds until there may be others. */
  get #wait(): number {
    return (this.#found?.next_time ?? 0) - TimeUtil.serverTime
  }

  #showWait(): void {
    const isWaiting = this.#wait > 0
    this.need("btnRefresh", Button).grey = isWaiting
    this.need("btnRefresh/txtWait", Label).text = isWaiting ? `${this.#wait}s` : GetLanguage(Texts.Others)
  }
}
