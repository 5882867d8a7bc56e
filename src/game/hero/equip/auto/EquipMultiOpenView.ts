/*
 * Chooses how many boxes to open in one go and up to which quality the pieces are sold. Buttons
 * and typed input both pass through `#set`, which keeps the count within the limit computed at
 * opening. The quality is stored in the equipment model and is picked in the shared drop-down
 * list, which answers with events.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { textWith } from "../../../../core/util/textWith"
import { Button } from "../../../../engine/components/Button"
import { EditBox } from "../../../../engine/components/EditBox"
import { Label } from "../../../../engine/components/Label"
import { NodeEvent } from "../../../../engine/Node"
import { BaseView } from "../../../../ui/view/BaseView"
import { owned } from "../../../shared/prices"
import { EquipEventDefine } from "../EquipDefine"
import { numberOf } from "./conditionKinds"

/** Lets the player open several boxes at once. */
export class EquipMultiOpenView extends BaseView {
  #max = 1
  #count = 1

  override onInit(): void {
    const steps = { btnMinusTen: -10, btnMinus: -1, btnAdd: 1, btnAddTen: 10 }
    for (const [name, step] of Object.entries(steps)) this.onClick(name, () => this.#set(this.#count + step))
    const box = this.need("EditBox", EditBox)
    box.placeholder = GetLanguage_UI(Texts.HowMany)
    this.addComponentCallbackListener(box.node, NodeEvent.EditEnded, () => {
      // `parseInt` reads leading digits, so "12x" counts as 12. Text without a number brings the
      // previous count back into the box.
      const typed = Number.parseInt(box.text, 10)
      this.#set(Number.isNaN(typed) ? this.#count : typed)
    })
    this.onClick("btnQuality", () => {
      this.need("btnQuality/imgArrow").flipY = true
      uiMgr.openView("EquipConditionListView", {
        typeStr: "quality",
        descStr: GetLanguage(Texts.OrLower),
        selectValue: ISN("EquipModel").batchQuality,
        targetNode: this.need("btnQuality"),
        onUp: true,
      })
    })
    this.onClick("btnStart", () => this.#start())
  }

  override registerUpdateHandler(): void {
    this.addEvent(EquipEventDefine.AUTO_OPEN_CONDITION_CHANGE, ({ typeStr, selectValue }) => {
      // The list emits the same event for every kind of condition, so other kinds are ignored.
      if (typeStr !== "quality") return
      ISN("EquipModel").batchQuality = numberOf(selectValue)
      this.#showQuality()
    })
    this.addEvent(EquipEventDefine.CONDITION_LIST_VIEW_CLOSE, () => {
      this.need("btnQuality/imgArrow").flipY = false
    })
  }

  override onAfterOpen(): void {
    const boxes = this.#boxes()
    const byLevel = configLevel.getDataByKey(ISN("RoleDataCache").GetLevel())?.num ?? 1
    // The smaller of the level's limit and the boxes owned, but at least 1: a limit of 20 with 7
    // boxes gives 7, and no boxes give 1.
    this.#max = Math.max(1, Math.min(byLevel, boxes))
    // Needs the new `#max`, and so comes after it. The window opens with the largest count
    // allowed.
    this.#set(this.#max)
    this.need("btnStart", Button).grey = !boxes
    this.#showQuality()
  }

  #showQuality(): void {
    const { nameStr, nameColor } = ISN("EquipModel").getEquipQualityNameAndColor(ISN("EquipModel").batchQuality, true)
    const label = this.need("btnQuality/txtName", Label)
    label.text = textWith(Texts.UpToQuality, nameStr)
    label.color = nameColor
  }

  #boxes(): number {
    return owned(ConfigGlobal.box_goods_id)
  }

  #set(count: number): void {
    // With a limit of 20, a step of 10 from 15 gives 20, and a step of -10 from 5 gives 1.
    this.#count = Math.min(Math.max(count, 1), this.#max)
    this.need("EditBox", EditBox).text = String(this.#count)
  }

  #start(): void {
    // The count is at least 1 even without boxes, so it can't tell whether there is anything to
    // open.
    if (!this.#boxes()) return
    ISN("EquipModel").tryMultiOpenBox(this.#count, ISN("EquipModel").batchQuality)
    this.close()
  }
}
