/*
 * Fills a list from the role cache, and refills it when `ROLE_PREVIEW_UPDATE` arrives. A row takes
 * its texts, icon and reward from a "Pre_func" config row, but asks the cache for the state each
 * time, so a tap acts on the current state. Claiming only sends a request; the row's look changes
 * when it is rendered again.
 */
import { RolePreviewState } from "../../../config/contract/character"
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { CLAIMABLE_EFFECT } from "../../shared/reward/claimableEffect"
import { ItemGrid } from "../../shared/widgets/ItemGrid"

/** Lists the functions that open later, and those that have opened with their rewards. */
export class PreviewView extends BaseView {
  #list!: UIList<PreviewRow>

  override onInit(): void {
    this.#list = this.addList("scroll", PreviewRow)
  }

  override registerUpdateHandler(): void {
    this.addEvent(RoleEventDefine.ROLE_PREVIEW_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    this.#show()
  }

  #show(): void {
    this.#list.datas = ISN("RoleDataCache").GetRolePreviewList()
  }
}

class PreviewRow extends ListItem<Row<"Pre_func">, PreviewView> {
  #reward!: ItemGrid
  #effect = 0

  override onInit(): void {
    const slot = this.need("reward")
    this.#reward = new ItemGrid(this.view, slot, () => {
      if (this.#state === RolePreviewState.Reward) roleControl.send_3_28(this.data.id)
      else ISN("BagModel").OpenItemTips(this.#reward.itemId, slot)
    })
  }

  override onRender({ desc, condition_desc, icon, icon_atlas, icon_scale, reward }: Row<"Pre_func">): void {
    const picture = this.need("picture/imgIcon", Sprite)
    this.view.loadIcon(picture, icon_atlas, icon)
    picture.node.setScale(icon_scale)
    this.need("about/txtName", Label).text = desc
    this.need("about/txtCondition", Label).text = condition_desc
    // Only the first pair is shown. A reward of [[3, 50]] gives item 3 and count 50, and an empty
    // one gives 0 and 0.
    const [gtid = 0, count = 0] = reward[0] ?? []
    this.#reward.SetItemId(gtid, count)
    const isTaken = this.#state === RolePreviewState.Finish
    this.need("reward/mask").active = this.need("reward/done").active = isTaken
    // A row can be rendered repeatedly, so the previous effect is removed first; otherwise effects
    // would pile up on the slot. 0 stands for no effect.
    this.view.removeUIEffect(this.#effect)
    const canClaim = this.#state === RolePreviewState.Reward
    this.#effect = canClaim
      ? this.view.addUIEffect(CLAIMABLE_EFFECT, this.need("reward/effect"), -1, { x: 0, y: 0 }, 0.85)
      : 0
  }

  get #state(): RolePreviewState {
    return ISN("RoleDataCache").GetRolePreviewState(this.data.id)
  }
}
