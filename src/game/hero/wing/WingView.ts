import { PanelTabType } from "../../../ui/view/PanelTabType"
import { TabWindow } from "../../shared/TabWindow"

const { Wing_Upgrade, Wing_Talent, Wing_Skin } = PanelTabType

/** The window of the wings, with a page each for feathers, talents and looks. */
export class WingView extends TabWindow {
  override tabTypes = [Wing_Upgrade, Wing_Talent, Wing_Skin]

  override onAfterOpen(): void {
    this.trySetOpenType()
    super.onAfterOpen()
  }
}
