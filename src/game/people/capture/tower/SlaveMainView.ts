import { Texts } from "../../../../../build/generated/texts"
import { format } from "../../../../base/format"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { RedPointType } from "../../../../ui/red/RedPointType"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { RoleEventDefine, RoleRedPointSystemEnum } from "../../../hero/role/RoleDefine"
import { personOf } from "../../../shared/person"
import { SlaveDataCache } from "../SlaveDataCache"
import { SlaveEventDefine } from "../SlaveDefine"

/** What can be done to a captive. The captive answers some time after the thing was thrown; times are in seconds. */
const deeds = [
  { animation: "yumao", effect: "Qx_yumao", lasts: 0.74, delay: 0.2, x: 0, sound: "puren_yumao" },
  { animation: "hit", effect: "Qx_fangqie", lasts: 0.2, delay: 0.3, x: 0, sound: "puren_fanqie" },
  { animation: "tan", effect: "Qx_tangzhi", lasts: 2, delay: 0.9, x: 30, sound: "puren_etou" },
] as const

const [LOG_RED, REWARD_RED] = ["SlaveMainView/btnLog", "SlaveMainView/btnReward"]
const PAUSE = 1
const [MODEL_SCALE, EFFECT_SCALE] = [2.5, 2]

/** The tower, where the player's captives are. */
export class SlaveMainView extends BaseView {
  override fullScreen = true
  readonly #data = IS(SlaveDataCache)
  #index = 0
  #model = 0
  #lastDeed = 0
  /** The captive is about to answer, or to stand still again. */
  #answer = 0

  override onInit(): void {
    this.onClick("master", () => {
      const { masterInfo } = this.#data
      if (masterInfo) uiMgr.openView("SlaveMasterView", masterInfo.role_id)
    })
    this.onClick("nobody/btnCatch", () => uiMgr.openView("SlaveFindView"))
    this.onClick("bar/btnManage", () => uiMgr.openView("SlaveManageView"))
    this.onClick("bar/btnLog", () => uiMgr.openView("SlaveLogView"))
    this.onClick("bar/btnReward", () => uiMgr.openView("SlaveRewardView"))
    this.onClick("captive/btnPrev", () => this.#turn(-1))
    this.onClick("captive/btnNext", () => this.#turn(1))
    this.onClick("captive/names/btnRename", () => {
      const captive = ISN("SlaveModel").getSlaveByIndex(this.#index)
      if (captive) uiMgr.openView("TabRenameView", captive.role_id, "slave", GetLanguage(Texts.NameYourPrisoner))
    })
    for (const [i, deed] of deeds.entries()) this.onClick(`deeds/btn${i + 1}`, () => this.#do(deed))
    this.addRedPoint(LOG_RED, this.need("bar/btnLog/dot"), { x: 0, y: 0 }, RedPointType.Dot)
    this.addRedPoint(REWARD_RED, this.need("bar/btnReward/dot"), { x: 0, y: 0 }, RedPointType.Dot)
  }

  override registerUpdateHandler(): void {
    const onOwn = (roleId: number) => roleId === ISN("RoleDataCache").GetRoleId() && this.#show()
    this.addEvent(SlaveEventDefine.SLAVE_INFO_BACK, onOwn)
    this.addEvent(SlaveEventDefine.SLAVE_INFO_UPDATE, this.#show)
    this.addEvent(SlaveEventDefine.SLAVE_RENAME_SUCCESS, this.#showMark)
    this.addEvent(RoleEventDefine.ROLE_RED_DETAIL_UPDATE, system => {
      if (system !== RoleRedPointSystemEnum.System_Slave) return
      // Somebody may just have caught or freed the player.
      ISN("SlaveControl").reqCaptureSlaveInfo()
    })
  }

  override onAfterOpen(): void {
    this.#index = 0
    this.#lastDeed = 0
    ISN("SlaveControl").reqCaptureSlaveInfo()
    this.#show()
  }

  #show(): void {
    const { masterInfo, slavesInfo } = this.#data
    const count = ISN("SlaveModel").getSlaveInfoCount()
    const nobody = slavesInfo ? GetLanguage(Texts.FreeAsABird) : ""
    this.need("master/txtMaster", Label).text = masterInfo
      ? format(GetLanguage(Texts.WorkFor), personOf(masterInfo.info_list).name)
      : nobody
    this.need("master/more").active = !!masterInfo
    this.need("captive").active = this.need("deeds").active = count > 0
    this.need("nobody").active = !!slavesInfo && !count
    this.#index = Math.min(this.#index, Math.max(count - 1, 0))
    this.#showCaptive()
  }

  #turn(step: number): void {
    const index = this.#index + step
    if (index < 0 || index >= ISN("SlaveModel").getSlaveInfoCount()) return
    this.#index = index
    this.#showCaptive()
  }

  #showCaptive(): void {
    const model = ISN("SlaveModel")
    const captive = model.getSlaveByIndex(this.#index)
    this.removeTimer(this.#answer)
    this.removeUnitModel(this.#model)
    if (!captive) return
    this.need("captive/btnPrev").active = this.#index > 0
    this.need("captive/btnNext").active = this.#index < model.getSlaveInfoCount() - 1
    this.need("captive/names/txtName", Label).text = personOf(captive.info_list).name
    this.#showMark()
    // Nobody works in their best clothes.
    const figure = { ...captive.figure, skin_list: [], mount_figure: 0 }
    this.#model = ISN("CommonModel").AddRoleModel(this, figure, this.need("captive/model"), undefined, MODEL_SCALE)
  }

  #showMark(): void {
    const captive = ISN("SlaveModel").getSlaveByIndex(this.#index)
    this.need("captive/names/txtMark", Label).text = ISN("SlaveModel").getSlaveMark(captive)
  }

  #do({ animation, effect, lasts, delay, x, sound }: (typeof deeds)[number]): void {
    const model = this.getUnitModel(this.#model)
    const now = TimeUtil.serverTime
    if (now - this.#lastDeed <= PAUSE) {
      tip(Texts.LetThemCatchTheirBreath)
      return
    }
    if (!model) return
    this.#lastDeed = now
    const place = { x, y: model.modelHeight }
    this.addUIEffect(`prefab/ui-effect/${effect}`, this.need("captive/model"), 1, place, EFFECT_SCALE)
    audioMgr.playSound(sound)
    this.removeTimer(this.#answer)
    model.aniName = "idle"
    this.#answer = this.addTimer(delay, 1, () => {
      model.aniName = animation
      this.#answer = this.addTimer(lasts, 1, () => {
        model.aniName = "idle"
      })
    })
  }
}
