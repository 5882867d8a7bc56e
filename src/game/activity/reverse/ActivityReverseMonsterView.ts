import { ScrollView } from "../../../engine/components/ScrollView"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { ResItems } from "../../shared/widgets/ResItems"
import { BeastUse } from "./ActivityReverseMonsterInfoView"
import { ActivityReverseEvent, type Beast, BONE } from "./ReverseDefine"
import { showBeast } from "./showBeast"

class BeastItem extends ListItem<Beast> {
  override onInit(): void {
    this.onClick("", () => uiMgr.openView("ActivityReverseMonsterInfoView", this.data.id, BeastUse.Gallery))
  }

  override onRender(beast: Beast): void {
    showBeast(this.view, this.node, beast)
  }
}

/** All the beasts that follow the player, or may yet. */
export class ActivityReverseMonsterView extends BaseView {
  #list!: UIList<BeastItem>
  #purse!: ResItems

  override onInit(): void {
    this.#purse = new ResItems(this)
    this.#purse.init([BONE])
    this.#list = this.addUIList(this.need("scroll", ScrollView), BeastItem)
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityReverseEvent.OnActivityReverseUpdate, () => this.#show())
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, () => {
      this.#purse.update()
      this.#list.updateAll()
    })
  }

  override onAfterOpen(): void {
    ISN("ActivityReverseDataCache").setMonsterRed()
    this.#purse.update()
    this.#show()
  }

  #show(): void {
    this.#list.datas = ISN("ActivityReverseDataCache").getMonsterList()
  }
}
