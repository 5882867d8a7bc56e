import type { Row } from "../../../config/Tables"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { ScrollView } from "../../../engine/components/ScrollView"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { firstOf } from "../../shared/prices"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { ShareDefine } from "./ShareDefine"
import { ShareModel } from "./ShareModel"

const LISTED = 1

class ShareTaskItem extends ListItem<Row<"Share">> {
  #reward!: ItemGrid

  override onInit(): void {
    this.#reward = new ItemGrid(this.view, this.need("itemGrid"))
    this.onClick("btnShare", () => {
      if (this.#isDue) ISN("ShareControl").reqOperateAward(this.data.id)
      else ISN("ShareControl").share()
    })
  }

  override onRender({ id, num, desc, reward }: Row<"Share">): void {
    const model = IS(ShareModel)
    const shares = model.GetShareNum()
    const isPaid = model.IsGetAward(id)
    this.#reward.SetItemId(...firstOf(reward))
    this.need("txtDesc", Label).text = desc
    this.need("bar", ProgressBar).progress = Math.min(1, shares / num)
    this.need("bar/txtNum", Label).text = `${shares}/${num}`
    this.need("btnShare/Label", Label).text = GetLanguage(isPaid ? 200314 : this.#isDue ? 200603 : 200602)
    this.need("btnShare", Button).grey = isPaid
    this.need("btnShare/red").active = this.#isDue
  }

  get #isDue(): boolean {
    const { id, num } = this.data
    return IS(ShareModel).GetShareNum() >= num && !IS(ShareModel).IsGetAward(id)
  }
}

/** Rewards for sharing the game. */
export class ShareView extends BaseView {
  #list!: UIList<ShareTaskItem>

  override onInit(): void {
    this.#list = this.addUIList(this.need("scroll", ScrollView), ShareTaskItem, true, 0, 0)
    this.closesOn("imgMask", "btnClose")
  }

  override registerUpdateHandler(): void {
    this.addEvent(ShareDefine.ShareInfoBack, () => this.#show())
    this.addEvent(ShareDefine.ShareAwardBack, () => this.#show())
  }

  override onAfterOpen(): void {
    ISN("ShareControl").reqOperateInfo()
  }

  #show(): void {
    this.#list.datas = (configShare.getDatas() ?? []).filter(({ type }) => type === LISTED)
  }
}
