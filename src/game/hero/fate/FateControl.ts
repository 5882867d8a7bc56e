import type { CardDisplay, CardMove } from "../../../config/contract/fate"

declare global {
  interface Singletons {
    FateControl: FateControl
  }
}

/** Sends requests about fate cards and receives the replies. The server sends all cards after each login. */
export class FateControl {
  constructor() {
    const cache = ISN("FateDataCache")
    netManager.addEventListener("fate.fate_info_s2c", cache.UpdateInfo, cache)
    netManager.addEventListener("fate.fate_inlay_s2c", cache.UpdateInlay, cache)
    netManager.addEventListener("fate.fate_level_up_s2c", cache.UpdateCard, cache)
    netManager.addEventListener("fate.fate_red_read_s2c", cache.UpdateCard, cache)
    netManager.addEventListener("fate.fate_reset_s2c", cache.UpdateCard, cache)
    netManager.addEventListener("fate.fate_pray_info_s2c", cache.UpdateLottery, cache)
    netManager.addEventListener("fate.fate_pray_s2c", cache.UpdateLottery, cache)
    netManager.addEventListener("fate.fate_dismantle_s2c", cache.UpdateBreak, cache)
    netManager.addEventListener("fate.fate_update_s2c", cache.UpdateInfoAdd, cache)
    netManager.addEventListener("fate.fate_pos_update_s2c", cache.UpdatePosAdd, cache)
    netManager.addEventListener("fate.fate_fusion_s2c", cache.UpdateMerge, cache)
    netManager.addEventListener("fate.fate_fusion_info_s2c", cache.UpdateMergeSkill, cache)
    netManager.addEventListener("fate.fate_fusion_choose_s2c", cache.UpdateMergeChoose, cache)
    netManager.addEventListener("fate.fate_show_choose_s2c", cache.UpdateShowPos, cache)
  }

  /** Puts a card into a slot (`type` 0), or takes it out (1). */
  send_35_2(type: CardMove, pos_id: number, id: number): void {
    netManager.send("fate.fate_inlay_c2s", { type, pos_id, id })
  }

  /** Raises the level of a card. */
  send_35_3(id: number): void {
    netManager.send("fate.fate_level_up_c2s", { id })
  }

  /** Requests the blessing points. */
  send_35_6(): void {
    netManager.send("fate.fate_pray_info_c2s", {})
  }

  /** Draws cards. `type` is the number of draws, 1 or 10. */
  send_35_7(type: number): void {
    netManager.send("fate.fate_pray_c2s", { type })
  }

  /** Dismantles cards. */
  send_35_8(id_list: number[]): void {
    netManager.send("fate.fate_dismantle_c2s", { id_list })
  }

  /** Fuses two cards by a recipe. */
  send_35_11(target_id: number, id_list: number[]): void {
    netManager.send("fate.fate_fusion_c2s", { target_id, id_list })
  }

  /** Requests the skill choice of an earlier fusion, if it is still pending. */
  send_35_12(): void {
    netManager.send("fate.fate_fusion_info_c2s", {})
  }

  /** Keeps the old skill of a fused card (0), or takes the new one (1). */
  send_35_13(choose: number): void {
    netManager.send("fate.fate_fusion_choose_c2s", { choose })
  }

  /** Displays the card of a slot on the hero (`choose` 0), or stops displaying it (1). */
  send_35_14(choose: CardDisplay, show_pos_id: number): void {
    netManager.send("fate.fate_show_choose_c2s", { choose, show_pos_id })
  }

  /** Removes the red dot of a new card. */
  send_35_15(fate_id: number): void {
    netManager.send("fate.fate_red_read_c2s", { fate_id })
  }

  /** Resets a card to level 1. */
  send_35_16(fate_id: number): void {
    netManager.send("fate.fate_reset_c2s", { fate_id })
  }
}
