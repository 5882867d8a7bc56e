import { FateDataCache } from "./FateDataCache"

declare global {
  interface Singletons {
    FateControl: FateControl
  }
}

/** Speaks with the server about fate cards. The server tells of them by itself after each login. */
export class FateControl {
  constructor() {
    const cache = IS(FateDataCache)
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

  /** Puts a card into a place with `type` 0, takes it out with 1. */
  send_35_2(type: number, pos_id: number, id: number): void {
    netManager.send("fate.fate_inlay_c2s", { type, pos_id, id })
  }

  /** Raises a card. */
  send_35_3(id: number): void {
    netManager.send("fate.fate_level_up_c2s", { id })
  }

  /** Asks how far the blessing has come. */
  send_35_6(): void {
    netManager.send("fate.fate_pray_info_c2s", {})
  }

  /** Wishes once or ten times. */
  send_35_7(type: number): void {
    netManager.send("fate.fate_pray_c2s", { type })
  }

  /** Tears cards. */
  send_35_8(id_list: number[]): void {
    netManager.send("fate.fate_dismantle_c2s", { id_list })
  }

  /** Folds two cards into one. */
  send_35_11(target_id: number, id_list: number[]): void {
    netManager.send("fate.fate_fusion_c2s", { target_id, id_list })
  }

  /** Asks whether the player still has to choose. */
  send_35_12(): void {
    netManager.send("fate.fate_fusion_info_c2s", {})
  }

  /** Keeps the old art with 0, takes the new one with 1. */
  send_35_13(choose: number): void {
    netManager.send("fate.fate_fusion_choose_c2s", { choose })
  }

  /** Lets the hero show the card of a place with `choose` 0, no longer with 1. */
  send_35_14(choose: number, show_pos_id: number): void {
    netManager.send("fate.fate_show_choose_c2s", { choose, show_pos_id })
  }

  /** The card is new no more. */
  send_35_15(fate_id: number): void {
    netManager.send("fate.fate_red_read_c2s", { fate_id })
  }

  /** Sets a card back to its first level. */
  send_35_16(fate_id: number): void {
    netManager.send("fate.fate_reset_c2s", { fate_id })
  }
}
