/*
 * Draws a board with one player, that player's master and a list of captives. Subclasses supply
 * the row class and `shownRole`, and pass the records to `showTower`, which redraws the whole
 * board on each call. It also stores the master's id and the number of captives, which the tap
 * handlers set up in `onInit` read later. `onInit` creates `rows`, so it must run before
 * `showTower`.
 */
import type { CaptureRoleInfo } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { showHero } from "../showHero"

/** The row of a captive. */
export class CaptiveRow<View extends BaseView = BaseView> extends ListItem<CaptureRoleInfo, View> {
  /**
   * `this.data` is read at the tap, so the request concerns the captive that the row holds then.
   */
  override onInit(): void {
    this.onClick("head", () => ISN("FriendControl").reqOtherRoleNotice(this.data.role_id, 1))
  }

  override onRender(captive: CaptureRoleInfo): void {
    showHero(this.view, this.node, captive, "stage")
  }
}

/** Shows a player with their master and their captives. Its prefab contains a `TowerBoard`. */
export abstract class TowerView extends BaseView {
  override fullScreen = true
  protected abstract readonly row: new () => CaptiveRow
  protected rows!: UIList<CaptiveRow>
  /** The id of the shown player's master, 0 for none. */
  #master = 0
  /**
   * Set by `showTower`; the help button looks up its text by this number.
   */
  #captiveCount = 0

  override onInit(): void {
    this.rows = this.addList("board/scroll", this.row)
    this.closesOn("board/btnClose")
    this.onClick("board/self/head", () => ISN("FriendControl").reqOtherRoleNotice(this.shownRole, 1))
    // `showTower` hides this node when there is no master, which keeps the 0 in `#master` out of
    // these two handlers.
    this.onClick("board/master/head", () => ISN("FriendControl").reqOtherRoleNotice(this.#master, 1))
    this.onClick("board/master/btnCard", () => uiMgr.openView("SlaveMasterView", this.#master))
    this.onClick("board/title/btnHelp", () => {
      const tip = configCapture_slave_pvp_debuff.getDataByKey(this.#captiveCount)?.desc
      ISN("MessageView").showBoxTip({ tip, btnCnt: 1 })
    })
  }

  /** The id of the shown player. */
  protected abstract get shownRole(): number

  /** Without `self`, the record hasn't arrived yet: everything stays hidden. */
  protected showTower(
    self?: CaptureRoleInfo,
    master?: CaptureRoleInfo | null,
    captives: CaptureRoleInfo[] = [],
    hidesStage = false,
  ): void {
    this.#master = master?.role_id ?? 0
    this.#captiveCount = captives.length
    this.need("board/self").active = !!self
    if (self) showHero(this, this.need("board/self"), self, hidesStage ? "power" : "both")
    this.need("board/master").active = !!master
    // Needs `self` too: a missing master means "none" only once the record is there.
    this.need("board/noMaster").active = !!self && !master
    if (master) showHero(this, this.need("board/master"), master)
    // With 2 captives and a limit of 5 this gives "2/5".
    const count = `${captives.length}/${ConfigGlobal.capture_slave_limit}`
    this.need("board/title/txtCount", Label).text = textWith(Texts.CaptiveName, count)
    this.need("board/empty").active = !!self && !captives.length
    this.rows.datas = captives
  }
}
