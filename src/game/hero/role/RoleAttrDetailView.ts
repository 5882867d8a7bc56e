/*
 * Requests the shown attributes on opening and draws them when the event with the list arrives,
 * through the inherited `show`. A list that another view requested redraws it too.
 */
import { Texts } from "../../../../build/generated/texts"
import { AttributeList } from "../../shared/attributes/AttributeList"
import { RoleEventDefine } from "./RoleDefine"

/** Lists all attributes of the hero. */
export class RoleAttrDetailView extends AttributeList {
  override onInit(): void {
    super.onInit()
    this.onClick("btnHelp", () => uiMgr.openView("CommonScrollTipsView", GetLanguage(Texts.AttributeRules)))
  }

  override registerUpdateHandler(): void {
    this.addEvent(RoleEventDefine.ROLE_ATTR_LIST_UPDATE_VIRTUAL, this.show)
  }

  override onAfterOpen(): void {
    roleControl.send_3_7(1)
  }
}
