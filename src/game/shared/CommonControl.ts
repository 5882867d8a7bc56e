import type { Messages } from "../../../build/generated/messages"
import { Texts } from "../../../build/generated/texts"
import { GlobalDefine } from "../../base/GlobalDefine"
import { MarqueeTip, NEW_VERSION } from "../../config/contract/chat"
import { RewardSource } from "../../config/contract/goods"
import { PlatformUtil } from "../../core/util/PlatformUtil"
import { StringUtil } from "../../core/util/StringUtil"
import { input } from "../../engine/input"
import { showError } from "../../ui/text/showError"
import { PanelTabType } from "../../ui/view/PanelTabType"
import { MAIN_SCREEN } from "../../ui/view/UIMgr"
import { ViewType } from "../../ui/view/ViewDefine"
import { CommonEventDefine, FLOATING, GetGoodsSource } from "./CommonDefine"
import { TYPE_CLOSE, TYPE_YES } from "./message/BoxTipDefine"

declare global {
  interface Singletons {
    CommonControl: CommonControl
  }
}

/** Keys that close the top view: the back key of phones, and Escape, which never exits the game. */
const backKeys = ["GoBack", "Escape"]

/** Handles the device's keys, and server messages that can arrive at any time: errors, announcements and rewards. */
export class CommonControl {
  constructor() {
    netManager.addEventListener("error.error_info_s2c", this.on_error_info_s2c, this)
    netManager.addEventListener("system.system_marquee_s2c", this.on_system_marquee_s2c, this)
    netManager.addEventListener("goods.goods_show_s2c", this.on_goods_show_s2c, this)
    netManager.addEventListener("system.system_open_gm_s2c", this.on_abcd_s2c, this)
    input.on("key-down", this.onKeyDown, this)
  }

  on_error_info_s2c({ code, msg }: Messages["error.error_info_s2c"]): void {
    showError(code, msg)
  }

  on_system_marquee_s2c({ type, tips, content }: Messages["system.system_marquee_s2c"]): void {
    const messages = ISN("MessageView")
    const name = content.arg_list[0]?.name
    if (type === NEW_VERSION) {
      if (name && name !== String(GlobalDefine.SMALLVERSION)) this.offerNewVersion()
      return
    }
    if (tips & MarqueeTip.Roll && (content.id || content.arg_list.length)) {
      const template = content.id ? GetLanguage(content.id) : "%s"
      messages.showRollTip(StringUtil.format_p_lang_info(template, content))
    }
    if (tips & MarqueeTip.Box && name) messages.showBoxTip({ tip: name, title: GetLanguage(Texts.Notice) })
  }

  /** Offers a restart to load a newer version. The box lies above the tutorial, which would block its buttons. */
  offerNewVersion(): void {
    ISN("MessageView").showBoxTip(
      { tip: GetLanguage(Texts.NewVersion), func: answer => answer === TYPE_YES && PlatformUtil.restartGame() },
      uiMgr.pNodes[ViewType.ReconnectView],
    )
  }

  on_goods_show_s2c({ type, reward_list }: Messages["goods.goods_show_s2c"]): void {
    if (GetGoodsSource.includes(type)) return
    if (type === RewardSource.TreasureBox) ISN("EquipModel").onGetTicketByOpenBox(reward_list)
    else if (type === RewardSource.FarmTheft) uiMgr.openView("ThiefGetView", reward_list)
    else if (reward_list.length) uiMgr.openView("GoodsGetView", reward_list)
  }

  /** Opens the developer console if the server allows it. Only plain names may become part of a resource path. */
  on_abcd_s2c({ result }: Messages["system.system_open_gm_s2c"]): void {
    if (result !== "Invalid" && /^[\w-]+(\/[\w-]+)?$/.test(result)) uiMgr.openViewByUrl(result)
  }

  onKeyDown(key: string): void {
    if (ISN("LowModeView", false)?.isShow) return
    if (backKeys.includes(key) && this.#goBack(key)) return
    const { SERVER_LIST_TYPE } = GlobalDefine
    if (SERVER_LIST_TYPE <= 1 || SERVER_LIST_TYPE === 3) normalEvent.emit(CommonEventDefine.KEY_DOWN, key)
  }

  /** Closes the top view, or exits the game if there is none. Returns false if there was nothing to close. */
  #goBack(key: string): boolean {
    const messages = ISN("MessageView")
    if (messages.isBoxOpen) {
      messages.closeBoxTip(TYPE_CLOSE)
      return true
    }
    const main = uiMgr.getView("MainView")
    const tab = main?.curType ?? PanelTabType.None
    const onlyMain = uiMgr.checkOnlyOpenView()
    const top = onlyMain ? undefined : uiMgr.GetTopOpenView([...MAIN_SCREEN, ...FLOATING])
    // The login screen can't be closed either.
    if (top?.isNeeded || (onlyMain && tab <= 0)) {
      if (key === "GoBack") NativeToJs.exitGame()
      return false
    }
    if (ISN("GuideView").isForced) return true
    // The view is hidden during a fight.
    if (top && !top.visible) return true
    if (top) top.leave()
    else main?.setIndex(tab)
    return true
  }
}
