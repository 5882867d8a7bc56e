import { StateTrigerType } from "../enums"
import { Buff } from "./Buff"

/** What the kinds of control and protection hold on their carrier. */
const STATES = {
  dizz: "dizz",
  ban_act: "banAct",
  /** Counted, but nobody asks for it. */
  ban_skill: "banSkill",
  bound: "bound",
  invincible: "invincible",
  not_controll: "notControlled",
  not_get_damage: "notGetDamage",
} as const

/** Holds the carrier in a state. It lasts until the last such buff has ended. */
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
