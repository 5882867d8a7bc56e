/*
 * Labels the map nodes from configScene, opens the entry window for a tapped map and shows score
 * and remaining time while the player is in another realm. The labels are set once in onInit. The
 * score follows the scene info event, and a timer refreshes the time each second.
 */
import { Texts } from "../../../../../build/generated/texts"
import { printLogErr } from "../../../../base/log"
import { HOLY_MAP, WarSetting } from "../../../../config/contract/realmWar"
import { StringUtil } from "../../../../core/util/StringUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { BaseView } from "../../../../ui/view/BaseView"
import { confirm } from "../../../shared/message/confirm"
import { warSetting } from "../CrossWarDataCache"
import { CrossWarEventDefine } from "../CrossWarDefine"

const FROM_MAP = 1

/** The maps of the chosen server. */
export class CrossWarMapOverView extends BaseView {
  /** 1 if the view is opened from a map. Closing it then returns there, else it leaves the war. */
  declare openArgs: [from?: number]
  override fullScreen = true
  override poolTime = 3000
  readonly #war = ISN("CrossWarDataCache")

  override onInit(): void {
    this.closesOn("top/btnClose")
    for (const { id, name, level } of configScene.rows) {
      const path = `content/node${id}`
      // A row without a node is logged and skipped, so the remaining maps still get their names
      // and click handlers.
      if (!this.findChild(path)) {
        printLogErr(`CrossWarMapOverView has no node for row ${id} of Scene`)
        continue
      }
      this.onClick(path, () => uiMgr.openView("CrossWarEnterMapView", id))
      this.need(`${path}/sign/txtName`, Label).text = name
      // A level of [20, 40] reads "lv.20~40".
      this.need(`${path}/sign/txtLevel`, Label).text = `lv.${level.join("~")}`
    }
    this.need(`content/node${HOLY_MAP}/imgLock`).active = false
  }

  override leave(): void {
    const leave = () => {
      ISN("CrossWarSceneControl").reqLeave()
      this.close()
    }
    // Opened from a map, the view just closes and no leave request is sent. Otherwise a player at
    // home leaves at once, and one in another realm has to confirm first.
    if (this.openArgs[0] === FROM_MAP) this.close()
    else if (this.#war.isAtHome) leave()
    else confirm(GetLanguage(Texts.LeaveInvadedRealm), leave)
  }

  override registerUpdateHandler(): void {
    this.addEvent(CrossWarEventDefine.CROSS_WAR_SCENE_INFO_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    uiMgr.close("ChatView")
    this.#show()
    this.every(1, () => this.#showTime())
  }

  #show(): void {
    const { isAtHome, score, serv_id } = this.#war
    // Score and time concern an invasion, so both are hidden at home.
    this.need("top/score").active = !isAtHome
    this.need("top/time").active = !isAtHome
    this.need("top/score/txtNum", Label).text = `${StringUtil.GetNumString(score)} [s${serv_id}]`
    this.#showTime()
  }

  #showTime(): void {
    const left = this.#war.end_time - TimeUtil.serverTime
    this.need("top/time/txtTime", Label).text = TimeUtil.getTimeLeft(left) ?? ""
    // With 900 seconds left of 3600 the bar stands at 0.25. The fallback to 1 avoids a division by
    // zero when the setting is 0.
    this.need("top/time/pbTime", ProgressBar).progress = left / (warSetting(WarSetting.Invasion) || 1)
  }
}
