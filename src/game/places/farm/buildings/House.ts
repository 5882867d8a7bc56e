import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import type { Node } from "../../../../engine/Node"
import { SpineSkeleton } from "../../../../engine/skeleton/SpineSkeleton"
import { need } from "../../../../ui/view/need"
import type { ShownFarm } from "../fields/Field"
import { houseSkeleton } from "./houseSkeleton"

const WORK = "prefab/ui-effect/Qx_tx_zhuangyuan_jianzao"

/** A building on the farm screen, with its level and the time left for an upgrade. */
export class House {
  /** The id of the effect that plays during an upgrade; 0 for none. */
  #work = 0

  constructor(
    readonly farm: ShownFarm,
    readonly node: Node,
    readonly id: number,
  ) {}

  /** Call it when the screen closes, which removes all effects. */
  reset(): void {
    this.#work = 0
  }

  /** Tints the building for the time of day. */
  tint(colour: number): void {
    need(this.node, "house", SpineSkeleton).color = colour
  }

  draw(): void {
    const { level = 0, end_time = 0 } = this.farm.buildingOf(this.id) ?? {}
    need(this.node, "sign/txtName", Label).text = configFarm_buildings_details.getDataByKey(this.id)?.name ?? ""
    need(this.node, "sign/txtLevel", Label).text = `Lv.${level}`
    need(this.node, "canUpgrade").active = !this.farm.isOther && ISN("PlantDataCache").checkBuildingCanUpgrade(this.id)
    if (end_time > 0 && !this.#work) this.#work = this.farm.addUIEffect(WORK, this.node, -1)
    else if (end_time <= 0) {
      this.farm.removeUIEffect(this.#work)
      this.#work = 0
    }
    this.tick()
  }

  /** Updates the countdown. Runs once a second. */
  tick(): void {
    const house = need(this.node, "house", SpineSkeleton)
    if (house.skeleton !== houseSkeleton(this.id)) house.skeleton = houseSkeleton(this.id)
    const { start_time = 0, end_time = 0, acc_time = 0 } = this.farm.buildingOf(this.id) ?? {}
    need(this.node, "upgrade").active = end_time > 0
    if (end_time <= 0) return
    const left = end_time - TimeUtil.serverTime - acc_time
    if (left < 0) this.farm.requestAgain()
    const panel = need(this.node, "upgrade/panel")
    need(panel, "txtTime", Label).text = TimeUtil.formatTimeForSecond(Math.max(0, left))
    need(panel, "bar", ProgressBar).progress = left / (end_time - start_time)
  }

  /** Runs when the building has reached the next level. */
  playUpgradeEffect(): void {
    audioMgr.playSound("common_reward")
    this.farm.addUIEffect(`${WORK}chenggong`, this.node, 1.1, { x: 0, y: -110 })
  }
}
