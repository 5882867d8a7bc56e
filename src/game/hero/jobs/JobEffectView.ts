import { BaseView } from "../../../ui/view/BaseView"
import { climberOf } from "./transfer"
import { transferNotes } from "./transferNotes"

/** Both figures wear the dress that everybody owns, so that only the job differs. */
const TRAVELLING_CLOTHES = 9
/** Seconds for each figure. */
const BEFORE = 3
const AFTER = 2.3

/** Plays how a character changes into another job, and then tells what it has become. */
export class JobEffectView extends BaseView {
  declare openArgs: [before: number, weapon: number, now: number, hair: number, activity?: number]
  override fullScreen = true

  /** What the character has become follows. */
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
    // A refused transfer has nothing to tell.
    const climber = climberOf(activity)
    if (climber.job !== before) uiMgr.openView("JobUpgradeView", now, before, climber.level)
    this.close()
  }

  #show(job: number, color: number): number {
    const parent = this.need("nodeModel")
    const gender = ISN("RoleDataCache").GetGender()
    const plain = { weapon: 0, ornaments: 0, face: 0, shenqi: 0 }
    return this.addUnitModel({ parent, job, dressId: TRAVELLING_CLOTHES, gender, color, ...plain }, { x: 0, y: 0 }, 1.5)
  }
}
