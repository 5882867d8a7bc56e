import { Texts } from "../../../../build/generated/texts"
import { ActivityType } from "../../../config/contract/activities"
import { SkinType } from "../../../config/contract/character"
import { FigurePart } from "../../../config/contract/equipment"
import { textWith } from "../../../core/util/textWith"
import { Toggle } from "../../../engine/components/Toggle"
import { NodeEvent } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { confirm } from "../../shared/message/confirm"
import type { Job } from "./public/JobPicture"
import { transferNotes } from "./transferNotes"

/** The hero whose job changes. */
interface Hero {
  job: number
  level: number
  /** The look of the weapon. */
  weapon: number
  /** Requests a job transfer. */
  changeJob(job: number): void
}

/** Returns the player's hero, or the hero of the strategy event if `activity` is that event. */
export function heroOf(activity?: number): Hero {
  const event = activity === ActivityType.Strategy ? ISN("ActivityStrategyDataCache") : undefined
  if (event)
    return {
      job: event.job,
      level: event.level,
      weapon: event.getShowEquipCfgIdByLocation(FigurePart.Weapon),
      changeJob: job => ISN("ActivityStrategyControl").reqActStrategyTabJob(job),
    }
  return {
    job: ISN("RoleDataCache").GetJob(),
    level: ISN("RoleDataCache").GetLevel(),
    weapon: ISN("EquipModel").getShowEquipCfgIdByLocation(FigurePart.Weapon) ?? 0,
    changeJob: job => roleControl.send_3_6(job),
  }
}

/** Asks for confirmation. Then requests the transfer, calls `close`, and plays the animation unless `skip` is true. */
export function confirmTransfer(job: Job, activity: number | undefined, close: () => void, skip = false): void {
  confirm(textWith(Texts.ConfirmJobTransfer, job.name), () => {
    const hero = heroOf(activity)
    hero.changeJob(job.id)
    close()
    audioMgr.playSound("common_evolution")
    if (skip) return
    const hair = ISN("RoleDataCache").GetTypeUsedSkin(SkinType.Hair) ?? 0
    uiMgr.openView("JobEffectView", hero.job, hero.weapon, job.id, hair, activity)
  })
}

/** The toggle `foot/skip` of a view. It skips animations that the player has seen before. */
export class SkipSwitch {
  readonly #toggle: Toggle

  constructor(view: BaseView) {
    this.#toggle = view.need("foot/skip", Toggle)
    view.addComponentCallbackListener(this.#toggle.node, NodeEvent.Toggle, () => {
      transferNotes.skips = this.#toggle.isOn
    })
  }

  /** Shows the toggle if the animation was seen before. `times` is the number of earlier transfers. */
  show(times: number): void {
    this.#toggle.node.active = transferNotes.hasSeen(times)
    this.#toggle.isOn = transferNotes.skips
  }

  get isOn(): boolean {
    return this.#toggle.node.active && this.#toggle.isOn
  }
}
