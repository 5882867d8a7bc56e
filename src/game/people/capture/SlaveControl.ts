/*
 * Connects the capture feature to the server. Public methods send requests and return nothing; the
 * replies arrive at listeners that the constructor registers. Replies that change the player's own
 * state are written to `SlaveDataCache` first and then announced on `normalEvent`, so a listener
 * that reads the cache finds the new values. Search results and the log are passed on without
 * being stored. Fights and replays go through `FightControl`, which receives both the sending
 * function and the reply.
 */
import type { Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { ChapterType, RecordSource } from "../../../battle/enums"
import { CombatType, type IncomeType, type SearchType } from "../../../config/contract/capture"
import { PlayerAttr } from "../../../config/contract/character"
import { tip } from "../../../ui/text/tip"
import { SlaveEventDefine } from "./SlaveDefine"

declare global {
  interface Singletons {
    SlaveControl: SlaveControl
  }
}

const { Slave } = ChapterType

/** Sends the requests about captives, their masters and capture fights, and handles the replies. */
export class SlaveControl {
  readonly #data = ISN("SlaveDataCache")
  readonly #fights = ISN("FightControl")

  constructor() {
    // The private methods are passed unbound, so `this` goes along as the third argument. The
    // arrow functions need no such argument.
    netManager.addEventListener("capture_slave.capture_slave_info_s2c", this.#onInfo, this)
    netManager.addEventListener("capture_slave.capture_slave_search_s2c", reply =>
      normalEvent.emit(SlaveEventDefine.SLAVE_SEARCH_INFO_BACK, reply),
    )
    netManager.addEventListener("capture_slave.capture_slave_refresh_s2c", reply =>
      normalEvent.emit(SlaveEventDefine.SLAVE_SEARCH_INFO_REFRESH, reply),
    )
    netManager.addEventListener("capture_slave.capture_slave_video_s2c", reply =>
      normalEvent.emit(SlaveEventDefine.SLAVE_VIDEO_BACK, reply),
    )
    netManager.addEventListener("capture_slave.capture_slave_look_s2c", () =>
      normalEvent.emit(SlaveEventDefine.SLAVE_LOG_READ),
    )
    netManager.addEventListener("capture_slave.capture_slave_reward_s2c", this.#onIncome, this)
    netManager.addEventListener("capture_slave.capture_slave_reward_get_s2c", this.#onCollected, this)
    netManager.addEventListener("capture_slave.capture_slave_free_s2c", this.#onFreed, this)
    netManager.addEventListener("capture_slave.capture_slave_rename_s2c", this.#onNamed, this)
    netManager.addEventListener("capture_slave.capture_slave_effect_s2c", reply => {
      // Only code 0 is announced. With any other code the listeners hear nothing.
      if (!reply.code) normalEvent.emit(SlaveEventDefine.SLAVE_EFFECT_BACK, reply)
    })
    netManager.addEventListener("capture_slave.capture_slave_combat_s2c", reply => {
      // A fight takes two round trips: this reply goes to `FightControl`, whose callback names the
      // winner, and only then is the result requested. The reply to that request ends in
      // `setResult`.
      this.#fights.decide(Slave, reply, ({ winner }) => this.reqCaptureSlaveResult(winner))
    })
    netManager.addEventListener("capture_slave.capture_slave_result_s2c", reply => this.#fights.setResult(reply))
    netManager.addEventListener("capture_slave.capture_slave_video_play_s2c", reply =>
      this.#fights.replay(Slave, reply),
    )
  }

  /** `role_id`: 0 for the player's own state. */
  reqCaptureSlaveInfo(role_id = 0): void {
    netManager.send("capture_slave.capture_slave_info_c2s", { role_id })
  }

  /**
   * The request can name any player, so this reply may describe somebody else.
   */
  #onInfo(reply: Messages["capture_slave.capture_slave_info_s2c"]): void {
    // Some servers send an empty record instead of none.
    if (!reply.master_info?.role_id) reply.master_info = null
    const { role_info, master_info, slaves_info } = reply
    // The cache holds only the player's own state. Without this check, looking at another player
    // would overwrite the player's master and captives.
    if (role_info.role_id === ISN("RoleDataCache").GetRoleId()) {
      this.#data.selfRoleInfo = role_info
      // The cache marks a free player with undefined, while the reply uses null.
      this.#data.masterInfo = master_info ?? undefined
      this.#data.slavesInfo = slaves_info
    }
    // Sent for every player, after the cache is written. The id lets a listener pick out the
    // player it asked for.
    normalEvent.emit(SlaveEventDefine.SLAVE_INFO_BACK, role_info.role_id, reply)
  }

  // Searching for targets

  reqCaptureSlaveSearch(type: SearchType): void {
    netManager.send("capture_slave.capture_slave_search_c2s", { type })
  }

  reqCaptureSlaveRefresh(): void {
    netManager.send("capture_slave.capture_slave_refresh_c2s", {})
  }

  // Fights

  /** `slave_id`: the player to capture or to free, or the player's own id to escape. */
  reqCaptureSlaveCombat(type: CombatType, slave_id: number): void {
    // Wrapped in a function so that `FightControl` makes the call, not this method.
    const send = () => netManager.send("capture_slave.capture_slave_combat_c2s", { type, slave_id })
    this.#fights.request(Slave, send, type === CombatType.Own ? [["SlaveMainView"]] : [])
  }

  /**
   * Called from the fight listener in the constructor with the winner's id.
   */
  reqCaptureSlaveResult(win_id: number): void {
    netManager.send("capture_slave.capture_slave_result_c2s", { win_id })
  }

  reqCaptureSlaveVideo(): void {
    netManager.send("capture_slave.capture_slave_video_c2s", {})
  }

  /** `source`: where the replay was started, in the log or in the chat. */
  reqCaptureSlaveVideoPlay(vid: number, source = RecordSource.default): void {
    const send = () => netManager.send("capture_slave.capture_slave_video_play_c2s", { vid, source })
    // A source of 0 passes both views, in this order. Any other source passes an empty list.
    this.#fights.requestReplay(Slave, send, source ? [] : [["SlaveMainView"], ["SlaveLogView"]])
  }

  /** Marks records of the log as seen. */
  reqCaptureSalveLook(vid_list: number[]): void {
    netManager.send("capture_slave.capture_slave_look_c2s", { vid_list })
  }

  // Income

  reqCaptureSlaveReward(type: IncomeType): void {
    netManager.send("capture_slave.capture_slave_reward_c2s", { type })
  }

  reqCaptureSlaveRewardGet(type: IncomeType): void {
    netManager.send("capture_slave.capture_slave_reward_get_c2s", { type })
  }

  #onIncome(reply: Messages["capture_slave.capture_slave_reward_s2c"]): void {
    // Must come before the event. It also restarts the timer that requests the online income
    // again.
    this.#data.setIncome(reply)
    normalEvent.emit(SlaveEventDefine.SLAVE_REWARD_INFO_BACK, reply)
  }

  #onCollected({ type, reward_list }: Messages["capture_slave.capture_slave_reward_get_s2c"]): void {
    uiMgr.openView("GoodsGetView", reward_list)
    // The reply carries the goods but not the new state of the income. Asking for the same type
    // again brings it through `#onIncome`, which updates the cache and the listeners.
    this.reqCaptureSlaveReward(type)
  }

  // The player's captives

  reqCaptureSlaveFree(role_id: number): void {
    netManager.send("capture_slave.capture_slave_free_c2s", { role_id })
  }

  reqCaptureSlaveRename(target_id: number, slave_name: string): void {
    netManager.send("capture_slave.capture_slave_rename_c2s", { target_id, slave_name })
  }

  reqCaptureSlaveEffect(action_id: number, target_id: number): void {
    netManager.send("capture_slave.capture_slave_effect_c2s", { action_id, target_id })
  }

  #onFreed({ code, role_id }: Messages["capture_slave.capture_slave_free_s2c"]): void {
    if (code) return
    // Builds a new array instead of changing the old one. A list that hasn't arrived yet stays
    // undefined.
    this.#data.slavesInfo = this.#data.slavesInfo?.filter(captive => captive.role_id !== role_id)
    tip(Texts.OffTheyRun)
    // Carries no data, so listeners have to read the captives from the cache, which is already up
    // to date here.
    normalEvent.emit(SlaveEventDefine.SLAVE_INFO_UPDATE)
  }

  #onNamed({ code, target_id, slave_name }: Messages["capture_slave.capture_slave_rename_s2c"]): void {
    if (code) return
    // This is the list inside the cached record, not a copy. Changing it lets `getSlaveMark`
    // return the new nickname without another request.
    const texts = this.#data.slavesInfo?.find(({ role_id }) => role_id === target_id)?.info_list.ks
    const nickname = texts?.find(({ k }) => k === PlayerAttr.ROLE_ATTR_SLAVE_NAME)
    // A first nickname has no entry yet and is added. If the captive isn't in the cache, neither
    // branch changes anything, but the steps below still run.
    if (nickname) nickname.s = slave_name
    else texts?.push({ k: PlayerAttr.ROLE_ATTR_SLAVE_NAME, s: slave_name })
    uiMgr.close("TabRenameView")
    tip(Texts.TheyWillHaveToGetUsedToIt)
    normalEvent.emit(SlaveEventDefine.SLAVE_RENAME_SUCCESS, target_id)
  }
}
