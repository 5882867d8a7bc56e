import { StateTrigerType } from "../enums"
import { Buff } from "./Buff"

/** Counters of the owner's `StateCtr` by the buff's `action`. */
const STATES = {
  dizz: "dizz",
  ban_act: "banAct",
  /** Nothing reads this counter. */
  ban_skill: "banSkill",
  bound: "bound",
  invincible: "invincible",
  not_controll: "notControlled",
  not_get_damage: "notGetDamage",
} as const

/** Keeps the owner in a state, such as stunned, until the last buff of this kind has ended. */
export class BuffState extends Buff {
  protected override onBegin(): void {
    this.#count(1)
    if (this.config.action === "ban_act") this.owner.buffCtr.triggerState(StateTrigerType.BanAct)
  }

  protected override onDestroy(): void {
    this.#count(-1)
  }

  #count(delta: number): void {
    this.owner.statectr[STATES[this.config.action as keyof typeof STATES]] += delta
  }
}
