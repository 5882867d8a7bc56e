import { Texts } from "../../../../../build/generated/texts"
import { Label } from "../../../../engine/components/Label"
import { BaseTabView } from "../../../../ui/view/BaseTabView"
import { PanelTabType } from "../../../../ui/view/PanelTabType"

const { Friend_List, Friend_Recommend, Friend_Request, Friend_Black } = PanelTabType

/** The window with friends, recommended players, friend requests and blocked players. */
export class FriendView extends BaseTabView {
  override tabTypes = [Friend_List, Friend_Recommend, Friend_Request, Friend_Black]

  override onAfterOpen(): void {
    this.trySetOpenType()
    super.onAfterOpen()
  }

  /** Shows or hides the notice for an empty page. The selected page calls it. */
  UpdateEmpty(isEmpty: boolean, text = Texts.NobodyHere): void {
    this.need("container/nodeEmpty").active = isEmpty
    this.need("container/nodeEmpty/txtEmpty", Label).text = GetLanguage_UI(text)
  }
}
