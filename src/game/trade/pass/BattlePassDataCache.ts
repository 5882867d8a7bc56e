import type { Messages } from "../../../../build/generated/messages"
import { getOrAdd } from "../../../base/getOrAdd"
import { update } from "../../../base/update"
import { PAID_TASK, PassTaskState, PassTrack, ROAD_PASS, RungState } from "../../../config/contract/tracks"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { BattlePassDefine, emptyPass, milestonesOf, type PassInfo, passRow } from "./BattlePassDefine"

declare global {
  interface Singletons {
    BattlePassDataCache: BattlePassDataCache
  }
}

type Message<K extends string> = Omit<Messages[`war_token.war_token_${K}_s2c` & keyof Messages], "id"> & { id?: number }

/** The received state of the running passes. Messages without an id are about the permanent pass. */
export class BattlePassDataCache {
  readonly #passes = new Map<number, PassInfo>()

  getPassInfoList(): PassInfo[] {
    return [...this.#passes.values()].filter(pass => !isOver(pass)).sort((a, b) => a.id - b.id)
  }

  getPassInfo(pass: number): PassInfo | undefined {
    const info = this.#passes.get(pass)
    return info && !isOver(info) ? info : undefined
  }

  // Received messages

  updateInfo(message: PassInfo): void {
    this.#passes.set(message.id, message)
    normalEvent.emit(BattlePassDefine.BATTLE_PASS_INFO_UPDATE)
  }

  updateClose(pass: number): void {
    this.#passes.delete(pass)
    normalEvent.emit(BattlePassDefine.BATTLE_PASS_INFO_UPDATE)
    uiMgr.close("BattlePassView")
  }

  updateTask({ id, task_list: [task] }: Message<"update_task">): void {
    const { task_list } = this.#passOf(id)
    const index = task_list.findIndex(({ task_id }) => task_id === task?.task_id)
    if (task && index >= 0) task_list[index] = task
    normalEvent.emit(BattlePassDefine.BATTLE_PASS_TASK_INFO_UPDATE)
    normalEvent.emit(BattlePassDefine.BATTLE_PASS_INFO_UPDATE)
  }

  updateTaskReward({ id, task_id, lev, exp }: Message<"task_reward">): void {
    const pass = this.#passOf(id)
    const task = pass.task_list.find(task => task.task_id === task_id)
    if (task) task.state = PassTaskState.Claimed
    applyProgress(pass, { lev, exp })
    normalEvent.emit(BattlePassDefine.BATTLE_PASS_TASK_REWARD_UPDATE)
    normalEvent.emit(BattlePassDefine.BATTLE_PASS_INFO_UPDATE)
  }

  /** After a claim of several rewards the server sends the whole pass, so nothing is marked here. */
  updateLevReward({ id, type, take_lev }: Message<"lev_reward">): void {
    const { free_reward, high_reward, high_reward_2 } = this.#passOf(id)
    const levels = { [PassTrack.Free]: free_reward, [PassTrack.First]: high_reward, [PassTrack.Second]: high_reward_2 }
    const claimed = levels[type as keyof typeof levels]?.[take_lev - 1]
    if (claimed) claimed.status = RungState.Claimed
    normalEvent.emit(BattlePassDefine.BATTLE_PASS_TAKE_REWARD)
    normalEvent.emit(BattlePassDefine.BATTLE_PASS_INFO_UPDATE)
  }

  updateAddReward({ id, exp, extra_times }: Message<"add_reward">): void {
    update(this.#passOf(id), { exp, extra_times })
    normalEvent.emit(BattlePassDefine.BATTLE_PASS_TAKE_REWARD)
    normalEvent.emit(BattlePassDefine.BATTLE_PASS_INFO_UPDATE)
  }

  updateExp({ id, lev, exp, total_exp }: Message<"update_exp">): void {
    applyProgress(this.#passOf(id), { lev, exp, total_exp })
    normalEvent.emit(BattlePassDefine.BATTLE_PASS_INFO_UPDATE)
  }

  updateSpecialReward({ id, special_reward_list }: Message<"claim_special_reward">): void {
    update(this.#passOf(id), { special_reward_list })
    normalEvent.emit(BattlePassDefine.BATTLE_PASS_INFO_UPDATE)
  }

  // Claimable rewards

  /** Returns where the first claimable level stands in the pass, or -1. */
  checkRewardRP(pass: number): number {
    return this.#levelsWith(pass, RungState.Claimable)[0] ?? -1
  }

  /** Returns the index of the last level with a claimed reward, -1 for none. */
  checkRewardRoll(pass: number): number {
    return this.#levelsWith(pass, RungState.Claimed).at(-1) ?? -1
  }

  /** Returns 1 if the box after the last level can be opened, else 0. */
  checkAddRewardRP(pass: number): number {
    const info = this.getPassInfo(pass)
    if (!info?.if_buy || info.lev < info.max_lev) return 0
    return info.exp >= info.extra_need_exp && info.extra_times < info.extra_max_times ? 1 : 0
  }

  /** Returns the index in `task_list` of the first claimable task, -1 for none. */
  checkTaskRP(pass: number): number {
    const { task_list = [], if_buy } = this.getPassInfo(pass) ?? {}
    return task_list.findIndex(({ state, type }) => state === PassTaskState.Done && (type !== PAID_TASK || !!if_buy))
  }

  /** Returns 1 if a milestone of the total experience can be claimed, else 0. */
  checkSpecialRewardRP(pass: number): number {
    const { total_exp = 0, special_reward_list = [] } = this.getPassInfo(pass) ?? {}
    return milestonesOf(pass).some(([id, need]) => total_exp >= need && !special_reward_list.includes(id)) ? 1 : 0
  }

  /** Whether the pass has a claimable level, task or box. */
  hasRed(pass: number): boolean {
    return this.checkRewardRP(pass) >= 0 || this.checkTaskRP(pass) >= 0 || this.checkAddRewardRP(pass) > 0
  }

  /** Counts which of the three are claimable in any of the main passes: levels, boxes, tasks. */
  getMainRed(): number {
    const passes = this.getMainPasses()
    const has = (isClaimable: (pass: number) => boolean) => Number(passes.some(({ id }) => isClaimable(id)))
    return (
      has(pass => this.checkRewardRP(pass) >= 0) +
      has(pass => this.checkAddRewardRP(pass) > 0) +
      has(pass => this.checkTaskRP(pass) >= 0)
    )
  }

  /** Returns the passes that count for `RechargeGiftView`: not those of events with a pass screen of their own. */
  getMainPasses(): PassInfo[] {
    return this.getPassInfoList().filter(({ id }) => id === ROAD_PASS || !!passRow(id)?.view)
  }

  #levelsWith(pass: number, wanted: RungState): number[] {
    const info = this.getPassInfo(pass)
    if (!info) return []
    const { lev, free_reward, high_reward, high_reward_2, if_buy, if_buy_2 } = info
    return Array.from({ length: lev }, (_, i) => i).filter(
      i =>
        free_reward[i]?.status === wanted ||
        (if_buy && high_reward[i]?.status === wanted) ||
        (if_buy_2 && high_reward_2[i]?.status === wanted),
    )
  }

  /** Returns the stored pass. Creates an empty one if an update arrives before the pass itself. */
  #passOf(id = ROAD_PASS): PassInfo {
    return getOrAdd(this.#passes, id, () => emptyPass(id))
  }
}

/** Whether an event's pass has ended. The server's message about the end is missed if the connection is lost. */
function isOver({ id, end_time }: PassInfo): boolean {
  return id !== ROAD_PASS && end_time > 0 && end_time <= TimeUtil.serverTime
}

/** Updates the progress, and makes the rewards of newly reached levels claimable. */
function applyProgress(pass: PassInfo, progress: Partial<Pick<PassInfo, "lev" | "exp" | "total_exp">>): void {
  Object.assign(pass, progress)
  for (const track of [pass.free_reward, pass.high_reward, pass.high_reward_2])
    for (const level of track.slice(0, pass.lev))
      if (level.status === RungState.Ahead) level.status = RungState.Claimable
}
