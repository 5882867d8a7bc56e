/*
 * Keeps the data of the level and box funds current. Both are requested at login and after a
 * reconnection, and one of them again when the player's level or the boxes change. Replies go
 * straight into `FundDataCache`. The claim requests change nothing locally, so a claimed level is
 * recorded only when the server answers.
 */
import { PlayerAttr } from "../../../config/contract/character"
import { FundTrack } from "../../../config/contract/tracks"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { FundType } from "./FundDefine"

declare global {
  interface Singletons {
    FundControl: FundControl
  }
}

/**
 * Sends the requests about funds and receives the replies. Requests a fund again when its progress may have changed.
 */
export class FundControl implements Control {
  constructor() {
    controlMgr.addControl(this)
    const cache = ISN("FundDataCache")
    netManager.addEventListener("fund.fund_info_s2c", message => cache.initFundInfo(message))
    // The reply names one level of one track. Level 5 of the free track becomes `[5]` there and an
    // empty list for the other two.
    netManager.addEventListener("fund.fund_get_reward_s2c", ({ fund_id, lv, type }) => {
      cache.setClaimed(fund_id, { ...noLevels, [type as FundTrack]: [lv] })
    })
    netManager.addEventListener("fund.fund_get_reward_all_s2c", message => {
      const { fund_id, free_got_reward, high_got_reward, high_got_reward_2 } = message
      // `high_got_reward_2` belongs to the middle track, not to the high one.
      cache.setClaimed(fund_id, {
        [FundTrack.Free]: free_got_reward,
        [FundTrack.High]: high_got_reward,
        [FundTrack.Mid]: high_got_reward_2,
      })
    })
    normalEvent.on(RoleEventDefine.ROLE_INFO_UPDATE, this.#onRole, this)
    normalEvent.on(BagEventDefine.GOODS_BOX_UPDATE, this.#onBoxes, this)
  }

  onLogin(): void {
    this.reqFundInfo(FundType.Level)
    this.reqFundInfo(FundType.Box)
  }

  onReconnect(): void {
    this.onLogin()
  }

  reqFundInfo(fund_id: FundType): void {
    netManager.send("fund.fund_info_c2s", { fund_id })
  }

  reqFundReward(fund_id: number, lv: number, type: FundTrack): void {
    netManager.send("fund.fund_get_reward_c2s", { fund_id, lv, type })
  }

  /** Claims all claimable rewards of a fund. */
  reqAllCanGet(fund_id: number): void {
    netManager.send("fund.fund_get_reward_all_c2s", { fund_id })
  }

  #onBoxes(): void {
    this.reqFundInfo(FundType.Box)
  }

  /**
   * Role updates also report other attributes; checking for the level avoids a request after each
   * of those.
   */
  #onRole(changed: Readonly<Partial<Record<number, true>>>): void {
    if (changed[PlayerAttr.ROLE_ATTR_LVL]) this.reqFundInfo(FundType.Level)
  }
}

/**
 * Spreading this copies the object but not its three arrays. All replies share them, so they must
 * not be modified.
 */
const noLevels = { [FundTrack.Free]: [], [FundTrack.High]: [], [FundTrack.Mid]: [] }
