import { Texts } from "../../../../../build/generated/texts"
import { RevivalPlace, WarSetting } from "../../../../config/contract/realmWar"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { warPrice, warSetting } from "../CrossWarDataCache"
import { CrossWarEventDefine } from "../CrossWarDefine"
import { showWarrior } from "./showWarrior"

/** The `type` of the request that each button sends. */
const reviveTypes: Readonly<Record<string, RevivalPlace>> = {
  btnRevive1: RevivalPlace.OnTheSpot,
  btnRevive2: RevivalPlace.Elsewhere,
  btnRevive3: RevivalPlace.OnTheSpot,
}

/** Opens when the player has been defeated on a war map. Shows the time until the revival and its options. */
export class CrossWarDeadView extends BaseView {
  /** `reviveTime`: in server seconds. `deaths`: the index of the waiting time in the settings. */
  declare openArgs: [reviveTime: number, deaths: number]
  override poolTime = 3000
  readonly #war = ISN("CrossWarDataCache")

  override onInit(): void {
    for (const [name, type] of Object.entries(reviveTypes))
      this.onClick(`buttons/${name}`, () => {
        this.#show()
        if (this.#left > 0) tip(Texts.YouNeedALittleMoreRest)
        else ISN("CrossWarControl").reqCrossWarRevive(type)
      })
    this.closesOn("buttons/btnBack")
  }

  /** The window can only be left if the invasion ends before the revival. */
  override leave(): void {
    if (!this.#endsBefore) return
    uiMgr.close("CrosswarMapSceneView")
    uiMgr.openView("CrossWarView")
    this.close()
  }

  override registerUpdateHandler(): void {
    this.addEvent(CrossWarEventDefine.CROSS_WAR_LEAVE, () => this.close())
  }

  override onAfterOpen(): void {
    showWarrior(this, "stun")
    const { isAtHome } = this.#war
    this.need("buttons/btnRevive3/txtCost", Label).text = String(warPrice(WarSetting.ReviveOnTheSpot)[1])
    this.need("buttons/btnRevive1").active = isAtHome
    for (const name of ["btnRevive2", "btnRevive3"])
      this.need(`buttons/${name}`).active = !isAtHome && !this.#endsBefore
    this.need("buttons/btnBack").active = this.#endsBefore
    this.need("waits/war").active = !isAtHome && !this.#endsBefore
    this.#show()
    this.every(1, () => this.#show())
  }

  /** Seconds until the revival. */
  get #left(): number {
    return this.openArgs[0] - TimeUtil.serverTime
  }

  /** Whether the invasion ends before the revival. */
  get #endsBefore(): boolean {
    return !this.#war.isAtHome && this.openArgs[0] > this.#war.end_time
  }

  #show(): void {
    const left = this.#left
    for (const name of Object.keys(reviveTypes)) this.need(`buttons/${name}`, Button).grey = left >= 0
    // Keeps its place, so that the buttons don't move under a finger.
    this.need("waits/rest").opacity = left >= 0 ? 1 : 0
    if (left >= 0) {
      this.need("waits/rest/revive", ProgressBar).progress = left / this.#rest
      this.need("waits/rest/revive/txtTime", Label).text = TimeUtil.getTimeLeft(left) ?? ""
    }
    const war = this.#war.end_time - TimeUtil.serverTime
    this.need("waits/war/pbWar", ProgressBar).progress = war / (warSetting(WarSetting.Invasion) || 1)
    this.need("waits/war/pbWar/txtTime", Label).text = TimeUtil.getTimeLeft(war) ?? ""
  }

  /** The whole waiting time, in seconds. */
  get #rest(): number {
    if (this.#war.isAtHome) return warSetting(WarSetting.RestAtHome) || 1
    const rests = configCross_war_kv.getDataByKey(WarSetting.Rest)?.value ?? []
    return Number(rests[this.openArgs[1]] ?? rests.at(-1) ?? 1)
  }
}
