/*
 * Shows what an upgrade has done to a gem, from two snapshots of it that the opener passes in. The
 * new snapshot decides which rows exist and how high the panel is; the old one just supplies the
 * values to compare with.
 */
import type { GemInfo } from "../../../../../build/generated/messages"
import { Label } from "../../../../engine/components/Label"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { GOOD } from "../../../shared/colours"
import { attributesOf } from "./GemCard"
import { gemAmount } from "./showGem"

/** Height of the panel without attributes, and of an attribute. */
const LOWEST = 114
/**
 * Five attributes give 114 + 5 * 44 = 334, the height that the prefab starts with.
 */
const ROW = 44
/** Colour of an attribute that hasn't changed. */
const SAME = 0x3a2e4d

interface Change {
  readonly attribute: number
  /**
   * It is 0 if the gem didn't have the attribute before.
   */
  readonly before: number
  readonly now: number
}

class ChangeRow extends ListItem<Change> {
  override onRender({ attribute, before, now }: Change): void {
    this.need("txtName", Label).text = configAttribute.getDataByKey(attribute)?.name ?? ""
    this.need("txtBefore", Label).text = gemAmount(attribute, before)
    this.need("txtNow", Label).text = gemAmount(attribute, now)
    // The arrow and the colour are set both ways, so a row that is drawn again keeps nothing from
    // its previous data.
    this.need("imgUp").active = now !== before
    this.need("txtNow", Label).color = now === before ? SAME : GOOD
  }
}

/** Compares the attributes of a gem before and after an upgrade. */
export class ArtifactGemResultView extends BaseView {
  declare openArgs: [before: GemInfo, now: GemInfo]
  override poolTime = 3000
  #list!: UIList<ChangeRow>

  override onInit(): void {
    this.#list = this.addList("all/panel/attributes", ChangeRow, { atOnce: true, scrolls: false })
  }

  override onAfterOpen(): void {
    const [before, now] = this.openArgs
    this.need("all/panel/levels/txtBefore", Label).text = `Lv.${before.lv}`
    this.need("all/panel/levels/txtNow", Label).text = `Lv.${now.lv}`
    const previous = attributesOf(before)
    const attributes = attributesOf(now)
    this.need("all/panel").height = LOWEST + ROW * attributes.length
    // Matches on `isMain` as well as on the id, so that a main value isn't compared with a random
    // one of the same attribute. An attribute gained with 35 has no match and is shown as a rise
    // from 0 to 35.
    this.#list.datas = attributes.map(({ k, v, isMain }) => ({
      attribute: k,
      now: v,
      before: previous.find(other => other.k === k && other.isMain === isMain)?.v ?? 0,
    }))
  }
}
