import { Texts } from "../../../../build/generated/texts"
import { printLogErr } from "../../../base/log"
import { CHOSEN_SERVER } from "../../../base/storageKeys"
import { PlatformUtil } from "../../../core/util/PlatformUtil"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { EditBox } from "../../../engine/components/EditBox"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { NodeEvent } from "../../../engine/Node"
import { LoginDataCache, type ServerEntry } from "../../../net/login/LoginDataCache"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { BaseView } from "../../../ui/view/BaseView"

/** Login by name and server, for builds without a publisher. */
export class LoginView extends BaseView {
  override isNeeded = true
  override poolTime = 3000
  readonly #data = IS(LoginDataCache)
  /** Whether the player chose the server, here or before the restart. */
  #hasChosen = false

  override onInit(): void {
    // In right-to-left languages the view is mirrored, but not the letters of the title picture.
    this.need("imgTitle", Sprite).mirrored = uiMirror
    this.onClick("btnServerList", () => uiMgr.openView("ServerListView"))
    this.onClick("btnEnter", () => {
      const field = this.need("ebAccount", EditBox)
      if (field.text.trim()) this.#enter()
      // Not after the return key, which closes the keyboard.
      else field.focus()
    })
    this.addComponentCallbackListener(this.need("ebAccount"), NodeEvent.EditReturn, () => this.#enter())
    this.onClick("btnRefresh", () => PlatformUtil.restartGame())
  }

  override registerUpdateHandler(): void {
    this.addEvent(LoginEventDefine.LOGIN_SELECT_SERVER, this.#choose)
  }

  override onAfterOpen(): void {
    GameLoadingView.instance.close()
    loginControl.requestServerListUrl(() => {
      const { loginServer, uname } = this.#data
      if (!loginServer) return
      this.#choose(loginServer)
      this.#hasChosen = StorageUtil.get(CHOSEN_SERVER, false) !== ""
      this.need("ebAccount", EditBox).text = uname
    }, true)
  }

  #choose(server: ServerEntry): void {
    this.#hasChosen = true
    this.#data.loginServer = server
    this.need("btnServerList/txtServerList", Label).text = server.name
  }

  #enter(): void {
    // Phone keyboards add a space after a suggested word.
    const account = this.need("ebAccount", EditBox).text.trim()
    // The server list may still be loading.
    if (!account || !this.#data.loginServer) return
    const boot = GameLoadingView.instance
    boot.show()
    loginControl.loginCenterServer(account, (ok, _code, { msg = "" }) => {
      if (ok) this.#enterServer()
      else boot.showServerCloseTip(msg)
    })
  }

  #enterServer(): void {
    const { plat, uid } = this.#data
    loginControl.RequestRoleList(plat, uid, (ok, code) => {
      if (!ok) {
        printLogErr("role list failed:", code)
        GameLoadingView.instance.showServerCloseTip(GetLanguage(Texts.ConnectionFailed))
        return
      }
      if (!this.#hasChosen) loginControl.selectOwnServer()
      loginControl.getRoleidFromRolelist()
      loginControl.connectGameServer()
    })
  }
}
