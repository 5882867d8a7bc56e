import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { ResItems } from "../../shared/widgets/ResItems"
import { MonsterUse } from "./ActivityReverseMonsterInfoView"
import { ActivityReverseEvent, BONE, type Monster } from "./ReverseDefine"
import { showMonsterCard } from "./showMonsterCard"

class MonsterItem extends ListItem<Monster> {
  override onRender(monster: Monster): void {
    showMonsterCard(this.view, this.node, monster)
  }

  override onTap(): void {
    uiMgr.openView("ActivityReverseMonsterInfoView", this.data.id, MonsterUse.Gallery)
  }
}

/** The list of all monsters. */
export class ActivityReverseMonsterView extends BaseView {
  #list!: UIList<MonsterItem>
  #purse!: ResItems

  override onInit(): void {
    this.#purse = new ResItems(this)
    this.#purse.init([BONE])
    this.#list = this.addList("scroll", MonsterItem)
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityReverseEvent.OnActivityReverseUpdate, this.#show)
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
