/*
 * Looks the card up in the config by template id, so it needs no owned card. An unknown id leaves
 * the name blank.
 */
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { showCard } from "./showCard"

/** Shows a new card. */
export class FateNewView extends BaseView {
  declare openArgs: [template: number, isPrize?: boolean]
  override poolTime = 3000

  override onInit(): void {
    this.closesOn("card")
  }

  override onAfterOpen(): void {
    const card = configFate.getDataByKey(this.openArgs[0])
    showCard(this, this.need("card"), card)
    this.need("txtName", Label).text = card?.name ?? ""
  }
}
