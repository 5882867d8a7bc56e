import type { GemInfo } from "../../../../../build/generated/messages"
import { Label } from "../../../../engine/components/Label"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { attributesOf } from "./GemCard"
import { gemAmount } from "./showGem"

interface Change {
  readonly attribute: number
  readonly before: number
  readonly now: number
}

class ChangeRow extends ListItem<Change> {
  override onRender({ attribute, before, now }: Change): void {
    this.need("txtName", Label).text = configAttribute.getDataByKey(attribute)?.name ?? ""
    this.need("txtBefore", Label).text = gemAmount(attribute, before)
    this.need("txtNow", Label).text = gemAmount(attribute, now)
    this.need("imgUp").active = now !== before
  }
}

/** Compares the attributes of a gem before and after an upgrade. */
export class ArtifactGemResultView extends BaseView {
  declare openArgs: [before: GemInfo, now: GemInfo]
  override poolTime = 3000
  #list!: UIList<ChangeRow>

  override onInit(): void {
    this.#list = this.addList("panel/attributes", ChangeRow, { atOnce: true, scrolls: false })
  }

  override onAfterOpen(): void {
    const [before, now] = this.openArgs
    this.need("panel/levels/txtBefore", Label).text = `Lv.${before.lv}`
    this.need("panel/levels/txtNow", Label).text = `Lv.${now.lv}`
    const previous = attributesOf(before)
    this.#list.datas = attributesOf(now).map(({ k, v, isMain }) => ({
      attribute: k,
      now: v,
      before: previous.find(other => other.k === k && other.isMain === isMain)?.v ?? 0,
    }))
  }
}
