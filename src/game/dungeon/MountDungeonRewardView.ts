/*
 * Shows a list of rewards passed in as the first open argument. Each list item creates its
 * ItemGrid once in onInit, and onRender only puts a goods id and a number into it.
 */
import type { Reward } from "../../../build/generated/messages"
import { ScrollView } from "../../engine/ScrollView"
import { ListItem } from "../../ui/list/ListItem"
import type { UIList } from "../../ui/list/UIList"
import { BaseView } from "../../ui/view/BaseView"
import { ItemGrid } from "../../ui/widgets/ItemGrid"

class RewardCell extends ListItem<Reward, MountDungeonRewardView> {
  #slot!: ItemGrid

  override onInit(): void {
    this.#slot = new ItemGrid(this.view, this.node)
  }

  override onRender({ gtid, num }: Reward): void {
    this.#slot.SetItemId(gtid, num)
  }
}

/** What a sweep through the paddock brought. */
export class MountDungeonRewardView extends BaseView {
  #list!: UIList<RewardCell>

  override onInit(): void {
    this.#list = this.addUIList(this.need("scroll", ScrollView), RewardCell)
    this.closesOn("btnClose", "btnOk", "imgMask")
  }

  override onAfterOpen(): void {
    // The open arguments are a tuple whose first element is the whole array, hence the index.
    this.#list.datas = (this.openArgs as [readonly Reward[]])[0]
  }
}
