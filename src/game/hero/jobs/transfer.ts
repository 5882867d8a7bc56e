import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { ActivityType } from "../../../config/contract/activities"
import { Toggle } from "../../../engine/components/Toggle"
import { NodeEvent } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { confirm } from "../../shared/message/confirm"
import { SkinType } from "../role/RoleDefine"
import type { Job } from "./public/JobPicture"
import { transferNotes } from "./transferNotes"

const WEAPON = 1

/** Whose calling is to change: the player's own, or the event's character. */
interface Climber {
  job: number
  level: number
  /** What its weapon looks like. */
  weapon: number
  become(job: number): void
}

export function climberOf(activity?: number): Climber {
  const event = activity === ActivityType.Strategy ? ISN("ActivityStrategyDataCache") : undefined
  if (event)
    return {
      job: event.job,
      level: event.level,
      weapon: event.getShowEquipCfgIdByLocation(WEAPON),
      become: job => ISN("ActivityStrategyControl").reqActStrategyTabJob(job),
    }
  return {
    job: ISN("RoleDataCache").GetJob(),
    level: ISN("RoleDataCache").GetLevel(),
    weapon: ISN("EquipModel").getShowEquipCfgIdByLocation(WEAPON) ?? 0,
    become: job => roleControl.send_3_6(job),
  }
}

/** Asks once more, then sends the transfer, calls `close` and shows it, unless `skip`. */
export function askToBecome(job: Job, activity: number | undefined, close: () => void, skip = false): void {
  confirm(format(GetLanguage(Texts.NextCallingIs), job.name), () => {
    const climber = climberOf(activity)
    climber.become(job.id)
    close()
    audioMgr.playSound("common_evolution")
    if (skip) return
    const hair = ISN("RoleDataCache").GetTypeUsedSkin(SkinType.Hair) ?? 0
    uiMgr.openView("JobEffectView", climber.job, climber.weapon, job.id, hair, activity)
  })
}

/** Lets those who have seen an animation skip it: the toggle `foot/skip` of a view. */
export class SkipSwitch {
  readonly #toggle: Toggle

  constructor(view: BaseView) {
    this.#toggle = view.need("foot/skip", Toggle)
    view.addComponentCallbackListener(this.#toggle.node, NodeEvent.Toggle, () => {
      transferNotes.skips = this.#toggle.isOn
    })
  }

  /** For the way on from a job of so many transfers. */
  show(times: number): void {
    this.#toggle.node.active = transferNotes.hasSeen(times)
    this.#toggle.isOn = transferNotes.skips
  }

  get isOn(): boolean {
    return this.#toggle.node.active && this.#toggle.isOn
  }
}
