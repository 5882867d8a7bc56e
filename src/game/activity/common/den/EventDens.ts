import type { Messages } from "../../../../../build/generated/messages"
import { getOrAdd } from "../../../../base/getOrAdd"
import { update } from "../../../../base/update"
import { ChapterType } from "../../../../battle/enums"
import { ActivityType } from "../../../../config/contract/activities"
import type { Opening } from "../../../../ui/view/enterViews"
import { isOpen } from "../gate"
import { LastRequested } from "../LastRequested"
import { DenEventDefine } from "./DenDefine"

declare global {
  interface Singletons {
    EventDens: EventDens
  }
}

interface DenState {
  /** The next opponent, and the offered and learnt tricks. */
  pvpInfo: Messages["act.act_halloween_arena_info_s2c"]
  /** The result of the last fight, until the den has shown it. */
  pvpResult?: Messages["act.act_halloween_arena_result_s2c"]
}

const { HalloweenPvp } = ChapterType

/** Sends and receives the messages of the events' dens, and keeps their state. */
export class EventDens {
  readonly #lastRequested = new LastRequested([ActivityType.RobCasePvp, ActivityType.HalloweenPvp])
  readonly #states = new Map<ActivityType, DenState>()

  constructor() {
    netManager.addEventListener("act.act_halloween_arena_info_s2c", answer => {
      this.#current.pvpInfo = answer
      normalEvent.emit(DenEventDefine.OnDenInfo)
    })
    netManager.addEventListener("act.act_halloween_arena_combat_s2c", answer => {
      const { seed, chapter, atk_battle_role: atk_data, def_battle_role: def_data } = answer
      ISN("FightControl").decide(HalloweenPvp, { seed, atk_data, def_data }, ({ isWon }) =>
        netManager.send("act.act_halloween_arena_result_c2s", {
          act_type: this.#lastRequested.type,
          chapter,
          result: Number(isWon),
        }),
      )
    })
    netManager.addEventListener("act.act_halloween_arena_result_s2c", answer => {
      this.#current.pvpResult = answer
      this.#current.pvpInfo.choose_buff = answer.choose_buff
    })
    netManager.addEventListener("act.act_halloween_arena_trick_s2c", answer => {
      this.#current.pvpInfo.can_candy = answer.can_candy
      normalEvent.emit(DenEventDefine.OnDenCandy, answer)
    })
    // The choice is made, so no tricks are offered any more.
    netManager.addEventListener("act.act_halloween_arena_choose_buff_s2c", ({ buff_list }) =>
      update(this.#current.pvpInfo, { buff_list, choose_buff: [] }),
    )
  }

  stateOf(type: ActivityType): DenState {
    return getOrAdd(this.#states, type, () => ({
      pvpInfo: { chapter: 0, can_candy: 0, choose_buff: [], buff_list: [] },
    }))
  }

  /** 1 if a beaten opponent has sweets left. */
  getPvpRed(type: ActivityType): number {
    const { can_candy, def_data } = this.stateOf(type).pvpInfo
    return isOpen(type) && def_data && can_candy ? 1 : 0
  }

  /** Requests the next opponent. */
  send_24_67(type: ActivityType): void {
    netManager.send("act.act_halloween_arena_info_c2s", this.#note(type))
  }

  /** Requests the next opponent for the red dot of the den. */
  requestIfOpen(type: ActivityType): void {
    if (isOpen(type)) this.send_24_67(type)
  }

  /** Fights the next opponent. Returns false while another fight is loading. */
  send_24_68(type: ActivityType, back: readonly Opening[]): boolean {
    return ISN("FightControl").request(
      HalloweenPvp,
      () => netManager.send("act.act_halloween_arena_combat_c2s", this.#note(type)),
      back,
    )
  }

  /** Takes one of the sweets of a beaten opponent. */
  send_24_70(type: ActivityType): void {
    netManager.send("act.act_halloween_arena_trick_c2s", this.#lastRequested.note(type))
  }

  /** Learns one of the offered tricks. */
  send_24_71(type: ActivityType, choose_buff: number): void {
    netManager.send("act.act_halloween_arena_choose_buff_c2s", { ...this.#lastRequested.note(type), choose_buff })
  }

  /** Like `LastRequested.note`, but names the Halloween den by the event's group purchases, as the server expects. */
  #note(type: ActivityType): { act_type: ActivityType } {
    const noted = this.#lastRequested.note(type)
    return type === ActivityType.HalloweenPvp ? { act_type: ActivityType.HalloweenBuy } : noted
  }

  /** The state of the event to which a reply belongs. */
  get #current(): DenState {
    return this.stateOf(this.#lastRequested.type)
  }
}
