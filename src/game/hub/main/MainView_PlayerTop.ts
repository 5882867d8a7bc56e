/*
 * Keeps the profile, currencies, combat power and speed button of the main screen up to date. Role
 * events redraw either everything through `#show` or just the name, power, currencies or head.
 * Double speed works differently: a timer compares the privilege's end time with the server time
 * each second, updates the countdown, and switches the shared time scale when the result changes.
 * The last level seen is remembered between updates, so that a rise can be told from the first
 * display.
 */
import { Texts } from "../../../../build/generated/texts"
import { ChapterType } from "../../../battle/enums"
import { ItemIdDefine } from "../../../config/contract/goods"
import { Privilege } from "../../../config/contract/privileges"
import { StringUtil } from "../../../core/util/StringUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Clip } from "../../../engine/components/Clip"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { LoginDataCache } from "../../../net/login/LoginDataCache"
import { RedPointType } from "../../../ui/red/RedPointType"
import { tip } from "../../../ui/text/tip"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { BattleHubEvent } from "../../fight/battle/BattleDefine"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { TitleEventDefine } from "../../people/cosmetics/TitleEventDefine"
import { CommonEventDefine } from "../../shared/CommonDefine"
import { ownHead, showHead } from "../../shared/widgets/heads"
import { ResItems } from "../../shared/widgets/ResItems"
import { PrivilegeEventDefine } from "../../trade/privilege/PrivilegeDefine"
import { PROFILE } from "./menuEntries"

/** The upper edge of the main screen: profile, currencies, combat power, the fight's speed and the side menu. */
export class MainView_PlayerTop extends BaseSubView {
  #currencies!: ResItems
  /** The hero's level at the last update; 0 before the first one. */
  #level = 0

  override onInit(): void {
    this.#currencies = new ResItems(this)
    this.#currencies.init([ItemIdDefine.Gold, ItemIdDefine.Diamond])
    this.onClick("playerTop/head", () => uiMgr.openView(PROFILE))
    this.onClick("btnMenu", () => uiMgr.openView("MenuView"))
    this.onClick("btnSpeed", () => this.#changeSpeed())
    for (const button of ["btnGM", "btnGMShow"]) this.onClick(button, requestConsole)
    // Stays hidden until `SET_GM_BTN_ACTIVE` turns it on, while `btnGMShow` is decided at each
    // opening.
    this.need("btnGM").active = false
    this.addRedPoint("MainMenu", this.need("btnMenu"), { x: 24, y: 20 }, RedPointType.Num)
  }

  override registerUpdateHandler(): void {
    this.addEvent(RoleEventDefine.ROLE_INFO_INIT, this.#show)
    this.addEvent(RoleEventDefine.ROLE_INFO_UPDATE, this.#show)
    this.addEvent(RoleEventDefine.ROLE_RENAME, this.#showName)
    this.addEvent(RoleEventDefine.ROLE_RES_UPDATE, () => this.#currencies.update())
    // `MainView_BoxInfo` emits this event after a sale in place of the fly animations while a
    // panel is open, so the counters must follow it too.
    this.addEvent(RoleEventDefine.ROLE_MONET_UPDATE, () => this.#currencies.update())
    this.addEvent(RoleEventDefine.ROLE_ATTR_POWER, this.#showPower)
    this.addEvent(CommonEventDefine.SET_GM_BTN_ACTIVE, on => {
      this.need("btnGM").active = on
    })
    this.addEvent(PrivilegeEventDefine.ROLE_PRIVILEGE_UPDATE, this.#updateSpeed)
    this.addEvent(TitleEventDefine.Frame_INFO_UPDATE, this.#showHead)
  }

  override onAfterOpen(): void {
    this.need("btnGMShow").active = IS(LoginDataCache).isWhiteIp === 1
    // The tick does more than count down: it also notices when double speed has run out and puts
    // the scale back to 1.
    this.every(1, () => this.#updateSpeed())
    this.#show()
    this.#updateSpeed()
  }

  #show(): void {
    const role = ISN("RoleDataCache")
    // Opening the view can come before the role data. `ROLE_INFO_INIT` calls this method again, so
    // nothing is lost by returning.
    if (!role.hasInit) return
    this.#showName()
    this.#showPower()
    this.#currencies.update()
    const level = role.GetLevel()
    // Must run before `#level` is overwritten. Going from 0 to 12 is the first display and plays
    // nothing; 12 to 13 plays the effects, and 12 to 15 plays them once, for 15.
    if (this.#level && level > this.#level) this.#playLevelUp(level)
    this.#level = level
    this.need("playerTop/levelRoot/txtLevel", Label).text = `Lv.${level}`
    // `expend` is the total experience at which a level starts, so the bar shows the share of the
    // way to the next one. With 100 for this level, 300 for the next and 150 owned, it is 50 / 200
    // = 0.25. At the last level there is no next row, `to` becomes 0, and the bar is shown full
    // instead of dividing by a zero or negative span.
    const from = configLevel.getDataByKey(level)?.expend ?? 0
    const to = configLevel.getDataByKey(level + 1)?.expend ?? 0
    this.need("playerTop/exp", ProgressBar).progress = to > from ? (role.GetExp() - from) / (to - from) : 1
    this.#showHead()
  }

  #showHead(): void {
    showHead(this, this.need("playerTop/head"), ownHead())
  }

  /** Plays the effects for a new level. */
  #playLevelUp(level: number): void {
    audioMgr.playSound("common_levelup")
    normalEvent.emit(BattleHubEvent.LEVEL_GAINED, level)
    this.need("playerTop/levelRoot", Clip).play("pop", true)
    this.addUIEffect("prefab/ui-effect/Qx_tx_tongyong_exp", this.need("playerTop"), 1, { x: 40, y: -16 })
  }

  #showName(): void {
    this.need("playerTop/txtName", Label).text = ISN("RoleDataCache").GetRoleName()
  }

  #showPower(): void {
    this.need("power/txtPower", Label).text = StringUtil.GetNumString(ISN("RoleDataCache").GetPowerInfoByID(0))
  }

  /** Remaining seconds of double speed; 0 or less if it isn't active. */
  get #doubleSpeedLeft(): number {
    // `end_time` is compared with the server's clock, so a wrong clock on the device doesn't
    // matter for the comparison. A missing privilege counts as 0 seconds left.
    const privilege = ISN("PrivilegeDataCache").privilegeIdToInfo.get(Privilege.SPEED_ADS)
    return privilege ? privilege.end_time - TimeUtil.serverTime : 0
  }

  /** Shows the remaining time of double speed, and starts or ends it. */
  #updateSpeed(): void {
    const left = this.#doubleSpeedLeft
    // Written before the early return below, because the countdown changes every second while the
    // scale stays the same.
    this.need("btnSpeed/txtTime", Label).text = left > 0 ? TimeUtil.formatTimeForSecond(left) : "x1"
    const scale = left > 0 ? 2 : 1
    // With 90 seconds left the scale is 2 on every tick, so only the first one gets past this
    // line. The next change comes when `left` reaches 0 and the scale falls back to 1.
    if (chapterDataCache.timeScale === scale) return
    // The cached scale changes for every chapter type, but a running fight is adjusted here only
    // in the main chapter.
    chapterDataCache.timeScale = scale
    // The main chapter can repeat a part for hours without starting a new fight.
    if (battleMain.data.chapterType === ChapterType.Main) battleMain.timeScale = scale
  }

  #changeSpeed(): void {
    if (this.#doubleSpeedLeft > 0) tip(Texts.DoubleSpeedAlready)
    else uiMgr.openView("SpeedUpView")
  }
}

/**
 * Does nothing unless `isWhiteIp` is exactly 1, the same condition that shows `btnGMShow`.
 */
function requestConsole(): void {
  if (IS(LoginDataCache).isWhiteIp === 1) netManager.send("system.system_open_gm_c2s", {})
}
