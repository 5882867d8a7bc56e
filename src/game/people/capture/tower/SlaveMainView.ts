/*
 * Runs the main screen of the tower, which shows one captive at a time and lets the player tease
 * them. The state comes from `SlaveDataCache`: opening the view asks for fresh data and at once
 * draws what the cache holds, and later events draw it again. `#show` draws the whole screen and
 * ends in `#showCaptive`, which stepping through the captives calls directly. One timer field and
 * one model id belong to the captive on screen, so both are cleared before another captive
 * appears.
 */
import { Texts } from "../../../../../build/generated/texts"
import { RoleRedPointSystemEnum } from "../../../../config/contract/character"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { RedPointType } from "../../../../ui/red/RedPointType"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { RoleEventDefine } from "../../../hero/role/RoleDefine"
import { personOf } from "../../../shared/person"
import { SlaveEventDefine } from "../SlaveDefine"

/**
 * The actions that tease a captive. The captive's animation starts `delay` seconds after the effect and runs for
 * `lasts` seconds.
 */
const actions = [
  { animation: "yumao", effect: "Qx_yumao", lasts: 0.74, delay: 0.2, x: 0, sound: "puren_yumao" },
  { animation: "hit", effect: "Qx_fangqie", lasts: 0.2, delay: 0.3, x: 0, sound: "puren_fanqie" },
  { animation: "tan", effect: "Qx_tangzhi", lasts: 2, delay: 0.9, x: 30, sound: "puren_etou" },
] as const

/**
 * The two keys name the red points of the bar's buttons.
 */
const LOG_RED = "SlaveMainView/btnLog"
const REWARD_RED = "SlaveMainView/btnReward"
/** Seconds between two actions. */
const ACTION_PAUSE = 1
const MODEL_SCALE = 2.5
const EFFECT_SCALE = 2

/** The main screen of the feature, with the player's captives one at a time. */
export class SlaveMainView extends BaseView {
  override fullScreen = true
  readonly #data = ISN("SlaveDataCache")
  #index = 0
  /**
   * The id of the captive's figure, which is needed to find it for an action and to remove it.
   */
  #model = 0
  /** The time of the last action, in server seconds. */
  #lastActionAt = 0
  /** The timer that starts or ends the captive's animation. */
  #animationTimer = 0

  override onInit(): void {
    this.onClick("master", () => {
      const { masterInfo } = this.#data
      if (masterInfo) uiMgr.openView("SlaveMasterView", masterInfo.role_id)
    })
    this.onClick("nobody/btnCatch", () => uiMgr.openView("SlaveFindView"))
    this.onClick("bar/btnManage", () => uiMgr.openView("SlaveManageView"))
    this.onClick("bar/btnLog", () => uiMgr.openView("SlaveLogView"))
    this.onClick("bar/btnReward", () => uiMgr.openView("SlaveRewardView"))
    this.onClick("captive/btnPrev", () => this.#step(-1))
    this.onClick("captive/btnNext", () => this.#step(1))
    this.onClick("captive/names/btnRename", () => {
      const captive = ISN("SlaveModel").getSlaveByIndex(this.#index)
      if (captive) uiMgr.openView("TabRenameView", captive.role_id, "slave", GetLanguage(Texts.NameYourPrisoner))
    })
    for (const [i, action] of actions.entries()) this.onClick(`actions/btn${i + 1}`, () => this.#play(action))
    this.addRedPoint(LOG_RED, this.need("bar/btnLog/dot"), { x: 0, y: 0 }, RedPointType.Dot)
    this.addRedPoint(REWARD_RED, this.need("bar/btnReward/dot"), { x: 0, y: 0 }, RedPointType.Dot)
  }

  override registerUpdateHandler(): void {
    // Replies about other players arrive through the same event, for example those that
    // `SlaveMasterView` asks for, and must not redraw this screen.
    const onOwn = (roleId: number) => roleId === ISN("RoleDataCache").GetRoleId() && this.#show()
    this.addEvent(SlaveEventDefine.SLAVE_INFO_BACK, onOwn)
    this.addEvent(SlaveEventDefine.SLAVE_INFO_UPDATE, this.#show)
    this.addEvent(SlaveEventDefine.SLAVE_RENAME_SUCCESS, this.#showNickname)
    this.addEvent(RoleEventDefine.ROLE_RED_DETAIL_UPDATE, system => {
      if (system !== RoleRedPointSystemEnum.System_Slave) return
      // The dot changes when the player is captured or freed.
      ISN("SlaveControl").reqCaptureSlaveInfo()
    })
  }

  override onAfterOpen(): void {
    this.#index = 0
    // With 0 here, the pause does not hold back the first action after opening.
    this.#lastActionAt = 0
    ISN("SlaveControl").reqCaptureSlaveInfo()
    this.#show()
  }

  #show(): void {
    const { masterInfo, slavesInfo } = this.#data
    const count = ISN("SlaveModel").getSlaveInfoCount()
    // Until the captives are known, the line stays empty instead of calling the player free too
    // early.
    const freeText = slavesInfo ? GetLanguage(Texts.FreeAsABird) : ""
    this.need("master/txtMaster", Label).text = masterInfo
      ? textWith(Texts.WorkFor, personOf(masterInfo.info_list).name)
      : freeText
    this.need("master/more").active = !!masterInfo
    this.need("captive").active = this.need("actions").active = count > 0
    // The empty tower also waits for the reply, so it does not flash up while the captives are
    // still unknown.
    this.need("nobody").active = !!slavesInfo && !count
    // Keeps the index in range when captives have left: index 4 with 3 captives becomes 2, and
    // with none it becomes 0.
    this.#index = Math.min(this.#index, Math.max(count - 1, 0))
    this.#showCaptive()
  }

  #step(step: number): void {
    const index = this.#index + step
    // Stops at both ends and does not wrap around.
    if (index < 0 || index >= ISN("SlaveModel").getSlaveInfoCount()) return
    this.#index = index
    this.#showCaptive()
  }

  #showCaptive(): void {
    const model = ISN("SlaveModel")
    const captive = model.getSlaveByIndex(this.#index)
    // Clears the old figure and its pending animation before the check below, so that nothing of
    // them remains when the last captive is gone.
    this.removeTimer(this.#animationTimer)
    this.removeUnitModel(this.#model)
    if (!captive) return
    this.need("captive/btnPrev").active = this.#index > 0
    this.need("captive/btnNext").active = this.#index < model.getSlaveInfoCount() - 1
    this.need("captive/names/txtName", Label).text = personOf(captive.info_list).name
    this.#showNickname()
    // Captives are shown without costume and mount.
    const figure = { ...captive.figure, skin_list: [], mount_figure: 0 }
    this.#model = ISN("CommonModel").AddRoleModel(this, figure, this.need("captive/model"), undefined, MODEL_SCALE)
  }

  /**
   * Runs on its own after a rename, so the figure is not rebuilt and its animation goes on.
   */
  #showNickname(): void {
    const captive = ISN("SlaveModel").getSlaveByIndex(this.#index)
    this.need("captive/names/txtMark", Label).text = ISN("SlaveModel").getSlaveMark(captive)
  }

  #play({ animation, effect, lasts, delay, x, sound }: (typeof actions)[number]): void {
    const model = this.getUnitModel(this.#model)
    const now = TimeUtil.serverTime
    // After an action at 100, a tap at 101 is still refused and one at 101.5 is accepted. A
    // refused tap does not change the stored time, so tapping on does not lengthen the pause.
    if (now - this.#lastActionAt <= ACTION_PAUSE) {
      tip(Texts.LetThemCatchTheirBreath)
      return
    }
    if (!model) return
    this.#lastActionAt = now
    // Places the effect at the height of the figure, with a shift to the side for the action that
    // needs one.
    const place = { x, y: model.modelHeight }
    this.addUIEffect(`prefab/ui-effect/${effect}`, this.need("captive/model"), 1, place, EFFECT_SCALE)
    audioMgr.playSound(sound)
    // An action can outlast the pause: the third runs for 0.9 + 2 = 2.9 seconds. Both of its steps
    // use the same timer field, so this cancels whichever is pending, and the figure returns to
    // idle before the new action starts.
    this.removeTimer(this.#animationTimer)
    model.aniName = "idle"
    this.#animationTimer = this.after(delay, () => {
      model.aniName = animation
      this.#animationTimer = this.after(lasts, () => {
        model.aniName = "idle"
      })
    })
  }
}
