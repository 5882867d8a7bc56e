import { BaseView } from "../../ui/view/BaseView"
import { Entries } from "../../ui/widgets/Entries"
import { RoleEventDefine } from "../role/RoleDefine"
import { menuEntries } from "./menuEntries"

/** The side menu: everything that needs no place of its own on the main screen. */
export class MenuView extends BaseView {
  #entries!: Entries

  override onInit(): void {
    this.#entries = new Entries(this, this.need("panel/list"), menuEntries)
    for (const path of ["imgMask", "panel/corner/btnClose"]) this.onClick(path, () => this.close())
  }

  override registerUpdateHandler(): void {
    this.#entries.listen()
  }

  override onAfterOpen(): void {
    this.#entries.update()
    normalEvent.emit(RoleEventDefine.ROLE_Menu_Red)
  }
}
