/*
 * Fills a button with the picture, name and time text of the first function in the role's preview
 * list. After `listen`, each ROLE_PREVIEW_UPDATE fills it again.
 */
import { RolePreviewState } from "../../../config/contract/character"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { showTime } from "./EventIcons"

/** The button that shows which function unlocks next, and when. */
export class PreviewButton {
  constructor(
    readonly view: BaseView,
    readonly node: Node,
  ) {}

  listen(): void {
    this.view.addEvent(RoleEventDefine.ROLE_PREVIEW_UPDATE, () => this.update())
  }

  update(): void {
    const role = ISN("RoleDataCache")
    const [next] = role.GetRolePreviewList()
    // With an empty list, or if the first preview is already finished, the earlier picture and
    // texts stay as they are. Hiding the button is not done here.
    if (!next || role.GetRolePreviewState(next.id) === RolePreviewState.Finish) return
    this.view.loadIcon(need(this.node, "imgIcon", Sprite), next.icon_atlas, next.icon)
    need(this.node, "txtName", Label).text = next.desc
    showTime(this.node, next.main_desc)
  }
}
