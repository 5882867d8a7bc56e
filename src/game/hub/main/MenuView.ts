/*
 * Connects the side menu's nodes to the data they show. Opening sends the menu's requests and then
 * fills the profile with what the caches hold at that moment; a later ROLE_INFO_UPDATE writes the
 * profile again through the same method. The buttons are left to one `Entries` object, which
 * `onInit` creates from `menuEntries` and which the other two hooks use, so `onInit` has to run
 * before them.
 */
import { format } from "../../../base/format"
import { Label } from "../../../engine/components/Label"
import { LoginDataCache } from "../../../net/login/LoginDataCache"
import { BaseView } from "../../../ui/view/BaseView"
import { PROFILE_RED, RoleEventDefine } from "../../hero/role/RoleDefine"
import { Entries } from "../../shared/widgets/Entries"
import { ownHead, showHead } from "../../shared/widgets/heads"
import { menuRequests } from "./firstRequests"
import { menuEntries, PROFILE } from "./menuEntries"

/** The side menu: the player's profile, and features without a button on the main screen. */
export class MenuView extends BaseView {
  #entries!: Entries

  override onInit(): void {
    this.#entries = new Entries(this, this.need("panel/list"), menuEntries)
    this.onClick("panel/hero", () => uiMgr.openView(PROFILE))
    this.addRedPoint(PROFILE_RED, this.need("panel/hero"), { x: 252, y: 48 })
    this.closesOn("panel/corner/btnClose")
  }

  override registerUpdateHandler(): void {
    this.#entries.listen()
    // The method is passed unbound, so this relies on `addEvent` calling it with the view as
    // `this`.
    this.addEvent(RoleEventDefine.ROLE_INFO_UPDATE, this.#showHero)
  }

  override onAfterOpen(): void {
    for (const request of menuRequests) request()
    this.#showHero()
    this.#entries.update()
  }

  #showHero(): void {
    const role = ISN("RoleDataCache")
    this.need("panel/hero/txtName", Label).text = role.GetRoleName()
    this.need("panel/hero/txtId", Label).text = format("UID: %s", role.GetShowId())
    // Without a login server in the cache the line is emptied.
    this.need("panel/hero/txtServer", Label).text = IS(LoginDataCache).loginServer?.name ?? ""
    showHead(this, this.need("panel/hero/head"), ownHead())
  }
}
