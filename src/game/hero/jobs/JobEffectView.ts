import { BaseView } from "../../../ui/view/BaseView"
import { DEFAULT_DRESS } from "../role/RoleDefine"
import { heroOf } from "./transfer"
import { transferNotes } from "./transferNotes"

/** Seconds for which each figure is shown. */
const BEFORE = 3
const AFTER = 2.3

/** Plays the animation of a job transfer, then opens `JobUpgradeView`. */
export class JobEffectView extends BaseView {
  declare openArgs: [before: number, weapon: number, now: number, hair: number, activity?: number]
  override fullScreen = true

  /** The back key does nothing: the view closes at the end of the animation. */
  override leave(): void {}

  override onAfterOpen(): void {
    const [before, , now, hair, activity] = this.openArgs
    transferNotes.markSeen(configJobs.getDataByKey(before)?.change_times ?? 0)
    this.startCoroutine(this.#play(before, now, hair, activity))
  }

  *#play(before: number, now: number, hair: number, activity?: number) {
    const model = this.#show(before, hair)
    yield coroutine.wait(BEFORE)
    this.removeUnitModel(model)
    this.#show(now, configJobs.getDataByKey(now)?.skin ?? hair)
    yield coroutine.wait(AFTER)
    // If the server refused the transfer, the job is still the same.
    if (heroOf(activity).job !== before) uiMgr.openView("JobUpgradeView", now, before, activity)
    this.close()
  }

  #show(job: number, color: number): number {
    const parent = this.need("nodeModel")
    const gender = ISN("RoleDataCache").GetGender()
    const plain = { weapon: 0, ornaments: 0, face: 0, shenqi: 0 }
    return this.addUnitModel({ parent, job, dressId: DEFAULT_DRESS, gender, color, ...plain }, { x: 0, y: 0 }, 1.5)
  }
}
