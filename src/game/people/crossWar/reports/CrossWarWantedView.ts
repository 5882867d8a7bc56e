/*
 * Requests the kill list on opening and fills the rows when the event with the list arrives. Each
 * row shows one person with the map and the number of victories. Its button asks for a transfer to
 * that map and then leaves the current scene, unless a cooldown is still running.
 */
import type { Wanted } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { showHead } from "../../../shared/widgets/heads"
import { CrossWarEventDefine } from "../CrossWarDefine"

/** Lists the invaders with the most victories over players, and the maps on which they are. */
export class CrossWarWantedView extends BaseView {
  #list!: UIList<WantedRow>

  override onInit(): void {
    this.#list = this.addList("wanted/scroll", WantedRow)
  }

  override registerUpdateHandler(): void {
    this.addEvent(CrossWarEventDefine.CROSS_WAR_WANTED_LIST, list => this.#show(list))
  }

  override onAfterOpen(): void {
    this.#show([])
    // Has to follow `#show([])`, which turns the empty text on. Hiding it again keeps the window
    // from saying that nobody is wanted before the list has arrived.
    this.need("wanted/nodeEmpty").active = false
    ISN("CrossWarControl").reqKillList()
  }

  #show(list: readonly Wanted[]): void {
    this.#list.datas = list
    this.need("wanted/nodeEmpty").active = !list.length
  }
}

class WantedRow extends ListItem<Wanted, CrossWarWantedView> {
  override onInit(): void {
    this.onClick("btnGo", () => this.#go())
  }

  override onRender({ serv_id, name, head, scene_base, kill_num }: Wanted): void {
    this.need("txtName", Label).text = `[s${serv_id}]${name}`
    // A scene without a configuration row gives an empty name, so the row still renders.
    this.need("txtPlace", Label).text = textWith(Texts.OutlawSeenIn, configScene.getDataByKey(scene_base)?.name ?? "")
    this.need("txtKills", Label).text = textWith(Texts.HeroesDefeatedByOutlaw, kill_num)
    this.need("head/level").active = false
    showHead(this.view, this.need("head"), head)
  }

  #go(): void {
    // The cooldown is compared with the server's clock, not the device's. Once both times are
    // equal, the transfer goes ahead.
    if (ISN("CrossWarSceneDataCache").transferCdTime > TimeUtil.serverTime) {
      tip(Texts.TheWindHasToGatherFirst)
      return
    }
    ISN("CrossWarControl").reqCrossWarSceneTransfer(this.data.scene_base, { x: 0, y: 0 })
    ISN("CrossWarSceneControl").leaveScene()
  }
}
