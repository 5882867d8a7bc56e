import type { CaptureRoleInfo } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { format } from "../../../../base/format"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { Label } from "../../../../engine/components/Label"
import { ScrollView } from "../../../../engine/components/ScrollView"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { showHero } from "../showHero"

/** Somebody whom the hero holds. */
export class CaptiveRow<View extends BaseView = BaseView> extends ListItem<CaptureRoleInfo, View> {
  override onInit(): void {
    this.onClick("head", () => ISN("FriendControl").reqOtherRoleNotice(this.data.role_id, 1))
  }

  override onRender(captive: CaptureRoleInfo): void {
    showHero(this.view, this.node, captive)
  }
}

/** A hero, who holds them and whom they hold: fills a `TowerBoard`. */
export abstract class TowerView extends BaseView {
  override fullScreen = true
  protected abstract readonly row: new () => CaptiveRow
  protected rows!: UIList<CaptiveRow>
  #master = 0
  #held = 0

  override onInit(): void {
    this.rows = this.addUIList(this.need("board/scroll", ScrollView), this.row)
    this.closesOn("board/btnClose")
    this.onClick("board/self/head", () => ISN("FriendControl").reqOtherRoleNotice(this.shownRole, 1))
    this.onClick("board/master/head", () => ISN("FriendControl").reqOtherRoleNotice(this.#master, 1))
    this.onClick("board/master/btnCard", () => uiMgr.openView("SlaveMasterView", this.#master))
    this.onClick("board/title/btnHelp", () => {
      const tip = configCapture_slave_pvp_debuff.getDataByKey(this.#held)?.desc
      ISN("MessageView").showBoxTip({ tip, btnCnt: 1 })
    })
  }

  protected abstract get shownRole(): number

  /** Before the hero is known, nothing is said of the others. */
  protected showTower(
    self?: CaptureRoleInfo,
    master?: CaptureRoleInfo | null,
    captives: CaptureRoleInfo[] = [],
    hidesStage = false,
  ): void {
    this.#master = master?.role_id ?? 0
    this.#held = captives.length
    this.need("board/self").active = !!self
    if (self) showHero(this, this.need("board/self"), self, hidesStage)
    this.need("board/master").active = !!master
    this.need("board/noMaster").active = !!self && !master
    if (master) showHero(this, this.need("board/master"), master)
    const count = `${captives.length}/${ConfigGlobal.capture_slave_limit}`
    this.need("board/title/txtCount", Label).text = format(GetLanguage(Texts.CaptiveName), count)
    this.need("board/empty").active = !!self && !captives.length
    this.rows.datas = captives
  }
}
