import type { KV, Messages, Reward } from "../../../../build/generated/messages"
import type { Row } from "../../../config/Tables"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { countRed } from "../../../ui/red/countRed"
import { OpenFunction } from "../../../ui/view/OpenFunction"
import { owned } from "../../shared/prices"
import { blockId, MysteryEventDefine, mine_colomn_count, mine_row_count, tools } from "./MysteryDefine"

declare global {
  interface Singletons {
    MysteryControl: MysteryControl
  }
}

/** What a block is where an area has no template yet. */
const USUAL_BLOCK = 101

/** The mine behind the house, as the server told it last. It goes down without an end; the shown part begins at `baseline`. */
export class MysteryControl implements Control {
  baseline = 0
  /** Templates by area, from the top. */
  readonly areas = new Map<number, number>()
  /** Hits that blocks have taken. */
  readonly hits = new Map<number, number>()
  /** The most pickaxes that grow back, and when the next one comes, in server seconds. */
  recover = { num: 0, next_time: 0 }

  constructor() {
    controlMgr.addControl(this)
    netManager.addEventListener("home.home_mine_info_s2c", this.#onInfo, this)
    netManager.addEventListener("home.home_mine_update_recover_s2c", this.#onRecover, this)
    netManager.addEventListener("home.home_mine_use_goods_s2c", this.#onDug, this)
    netManager.addEventListener("home.home_mine_auto_use_goods_s2c", this.#onDug, this)
    netManager.addEventListener("home.home_mine_get_reward_s2c", ({ reward_list }) => this.#tellReward(reward_list))
  }

  onLogin(): void {
    netManager.send("home.home_mine_info_c2s", {})
  }

  onReconnect(): void {
    this.onLogin()
  }

  reqUse(goods_id: number, grid_id: number): void {
    netManager.send("home.home_mine_use_goods_c2s", { goods_id, grid_id })
  }

  reqAuto(type: number): void {
    netManager.send("home.home_mine_auto_use_goods_c2s", { type })
  }

  /** Takes what lies open. */
  reqReward(grid_id: number): void {
    netManager.send("home.home_mine_get_reward_c2s", { grid_id })
  }

  kindOf(row: number, column: number): Row<"Mine_grid"> | undefined {
    const template = configMine_template.getDataByKey(this.areas.get(Math.floor(row / mine_row_count)) ?? 0)
    const kind = template?.arrange[(row % mine_row_count) * mine_colomn_count + column] ?? USUAL_BLOCK
    return configMine_grid.getDataByKey(kind)
  }

  /** Hits that a block still takes; 0 is hollow. */
  strengthOf(row: number, column: number): number {
    return Math.max(0, (this.kindOf(row, column)?.num ?? 0) - (this.hits.get(blockId(row, column)) ?? 0))
  }

  /** Whether something lies in a broken block, waiting to be picked up. */
  hasLoot(row: number, column: number): boolean {
    const kind = this.kindOf(row, column)
    return !!(kind?.goods.length || kind?.reward) && this.hits.get(blockId(row, column)) === kind.num
  }

  /** Whether one can get at it: from a hollow beside it, or from the grass above the mine. */
  isReachable(row: number, column: number): boolean {
    if (row === 0) return true
    const beside = [
      [row - 1, column],
      [row + 1, column],
      [row, column - 1],
      [row, column + 1],
    ] as const
    return beside.some(([r, c]) => c >= 0 && c < mine_colomn_count && this.strengthOf(r, c) === 0)
  }

  #onInfo({ baseline, area_list, grid_list }: Messages["home.home_mine_info_s2c"]): void {
    this.baseline = baseline
    this.areas.clear()
    this.hits.clear()
    for (const { k, v } of area_list) this.areas.set(k, v)
    this.#take(grid_list)
    normalEvent.emit(MysteryEventDefine.MINE_UPDATE)
  }

  #onRecover({ num, next_time }: Messages["home.home_mine_update_recover_s2c"]): void {
    this.recover = { num, next_time }
  }

  #onDug({ code, baseline, grid_list, reward_list }: Messages["home.home_mine_use_goods_s2c"]): void {
    if (code) return
    this.baseline = baseline
    this.#take(grid_list)
    normalEvent.emit(MysteryEventDefine.MINE_UPDATE, grid_list)
    this.#tellReward(reward_list)
  }

  #take(grids: readonly KV[]): void {
    for (const { k, v } of grids) this.hits.set(k, v)
  }

  #tellReward(rewards: readonly Reward[]): void {
    if (rewards.length) normalEvent.emit(MysteryEventDefine.MINE_REWARD, rewards)
  }

  /** No more pickaxes grow back while there are as many as can be. */
  get isFull(): boolean {
    return this.recover.num > 0 && owned(tools[0].goods) >= this.recover.num
  }
}

countRed("MainView/tab-4/mine", () => ISN("MysteryControl").isFull, OpenFunction.FUNC_MINE)
