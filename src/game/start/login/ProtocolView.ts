/*
 * Shows the terms and continues the login once the player agrees. Links in the text open
 * ProtocolDescView; the button stores the consent, requests the server switch and, if that
 * succeeds, goes on to the SDK login.
 */
import { Texts } from "../../../../build/generated/texts"
import { RichText } from "../../../engine/components/RichText"
import { NodeEvent } from "../../../engine/Node"
import { platform } from "../../../engine/platform"
import { BaseView } from "../../../ui/view/BaseView"
import { ViewType } from "../../../ui/view/ViewDefine"

/** Asks players of one publisher to accept the terms, once per device. */
export class ProtocolView extends BaseView {
  override isNeeded = true
  override viewType = ViewType.TopView

  override onInit(): void {
    this.onClick("bg/btnAgree", () => this.#agree())
    // The link's parameter arrives as a string, but `terms` has numeric keys: "2" becomes 2, the
    // privacy policy.
    const openTerms = (which: string) => uiMgr.openView("ProtocolDescView", Number(which))
    this.addComponentCallbackListener(this.need("bg/desc"), NodeEvent.Link, openTerms)
  }

  override onAfterOpen(): void {
    GameLoadingView.instance.close()
    this.need("bg/desc", RichText).text = GetLanguage(Texts.ReadTerms)
  }

  #agree(): void {
    GameLoadingView.instance.show()
    // Stored before the request, so the consent remains even if the request fails.
    platform.storage.set("ShowProtol", "1")
    loginControl.requestServerSwitch(ok => {
      if (ok) loginControl.checkSdkLoginCenterServer()
    })
    this.close()
  }
}
