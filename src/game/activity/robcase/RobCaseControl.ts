import { ChapterType } from "../../../battle/enums"
import { tip } from "../../../ui/text/tip"
import { ActivityType } from "../framework/ActivityDefine"
import { type GroupBuyAsk, type GroupBuyWay, RobCaseEventDefine } from "./RobCaseDefine"

declare global {
  interface Singletons {
    RobCaseControl: RobCaseControl
  }
}

const { RobCasePvp, RobCaseBuy } = ActivityType
const { HalloweenPvp } = ChapterType
const SHARED = 200164

/** Speaks with the server about the thieves' den and about purchases of several. */
export class RobCaseControl {
  #hasAskedForChat = false

  constructor() {
    const cache = ISN("RobCaseDataCache")
    netManager.addEventListener("act.act_halloween_arena_info_s2c", answer => cache.updatePvpInfo(answer))
    netManager.addEventListener("act.act_halloween_arena_combat_s2c", answer => {
      const { seed, chapter, atk_battle_role: atk_data, def_battle_role: def_data } = answer
      ISN("FightControl").decide(HalloweenPvp, { seed, atk_data, def_data }, ({ isWon }) =>
        netManager.send("act.act_halloween_arena_result_c2s", {
          act_type: RobCasePvp,
          chapter,
          result: Number(isWon),
        }),
      )
    })
    netManager.addEventListener("act.act_halloween_arena_result_s2c", answer => cache.updateResult(answer))
    netManager.addEventListener("act.act_halloween_arena_trick_s2c", answer => cache.updatePvpCandy(answer))
    netManager.addEventListener("act.act_halloween_arena_choose_buff_s2c", answer => cache.updatePvpBuff(answer))
    netManager.addEventListener("act.act_halloween_group_buy_info_s2c", answer => cache.updateBuyList(answer))
    netManager.addEventListener("act.act_halloween_group_buy_start_s2c", ({ bundle }) => cache.updateBuyInfo(bundle))
    netManager.addEventListener("act.act_halloween_group_buy_quit_s2c", ({ bundle }) => cache.updateBuyInfo(bundle))
    netManager.addEventListener("act.act_halloween_group_buy_share_s2c", () => tip(SHARED))
    netManager.addEventListener("act.act_halloween_group_bundle_data_s2c", ({ group_buy }) =>
      normalEvent.emit(RobCaseEventDefine.OnRobCaseBuyDetail, group_buy),
    )
    netManager.addEventListener("act.act_halloween_group_buy_chat_status_s2c", ({ id_num_list }) =>
      cache.updateChatPlaces(id_num_list),
    )
    netManager.addEventListener("act.act_halloween_group_buy_data_s2c", answer => cache.updateChatGroup(answer))
  }

  /** Who is next in the thieves' den. */
  send_24_67(): void {
    netManager.send("act.act_halloween_arena_info_c2s", { act_type: RobCasePvp })
  }

  /** Fights the next thief. The den opens again afterwards. False while another fight is on its way. */
  send_24_68(): boolean {
    return ISN("FightControl").request(
      HalloweenPvp,
      () => netManager.send("act.act_halloween_arena_combat_c2s", { act_type: RobCasePvp }),
      [["RobCaseView"], ["RobCasePvpView"]],
    )
  }

  /** Takes what a beaten thief carries, one thing at a time. */
  send_24_70(): void {
    netManager.send("act.act_halloween_arena_trick_c2s", { act_type: RobCasePvp })
  }

  send_24_71(choose_buff: number): void {
    netManager.send("act.act_halloween_arena_choose_buff_c2s", { act_type: RobCasePvp, choose_buff })
  }

  send_24_75(): void {
    netManager.send("act.act_halloween_group_buy_info_c2s", { act_type: RobCaseBuy })
  }

  /** How many places all groups have; once is enough, since cards ask for theirs. */
  send_24_76(act_type: number): void {
    if (this.#hasAskedForChat) return
    this.#hasAskedForChat = true
    netManager.send("act.act_halloween_group_buy_chat_status_c2s", { act_type })
  }

  /** Pays for an offer, with a new group, or for a place in a group. */
  send_24_77(type: GroupBuyWay, group_buy_id: number): void {
    netManager.send("act.act_halloween_group_buy_start_c2s", { act_type: RobCaseBuy, type, group_buy_id })
  }

  send_24_78(group_buy_id: number): void {
    netManager.send("act.act_halloween_group_buy_quit_c2s", { act_type: RobCaseBuy, group_buy_id })
  }

  /** Tells everybody of a group, with a card in the chat. */
  send_24_79(group_buy_id: number): void {
    netManager.send("act.act_halloween_group_buy_share_c2s", { act_type: RobCaseBuy, group_buy_id })
  }

  send_24_80(group_buy_id: number, type: GroupBuyAsk, act_type: number): void {
    netManager.send("act.act_halloween_group_buy_data_c2s", { act_type, type, group_buy_id })
  }

  /** The groups that wait for somebody. */
  send_24_81(cfg_id: number): void {
    netManager.send("act.act_halloween_group_bundle_data_c2s", { act_type: RobCaseBuy, cfg_id })
  }
}
