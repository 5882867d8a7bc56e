import { BaseView } from "../../../ui/view/BaseView"
import { ActivityFrogEvent } from "./FrogDefine"

const BOSS = 1
const SECONDS = 1.5

/** Announces a boss (1) or the skill (2). */
export class ActivityFrogGameMaskView extends BaseView {
  declare openArgs: [warning: number]

  /** The player can't close the announcement: the game continues after it. */
  override leave(): void {}

  override onAfterOpen(): void {
    const isBoss = this.openArgs[0] === BOSS
    this.need("boss").active = isBoss
    this.need("skill").active = !isBoss
    this.need("imgStill").active = isBoss
    if (!isBoss) this.addUIEffect("prefab/ui-effect/Qx_tx_tongyong_beiguang", this.need("skill/light"), SECONDS)
    audioMgr.playSound(isBoss ? "boss_laixi" : "dadishu_dazhao")
    this.after(SECONDS, () => {
      normalEvent.emit(isBoss ? ActivityFrogEvent.OnTangMoleAfterBoss : ActivityFrogEvent.OnTangMoleAfterSkill)
      this.close()
    })
  }
}
