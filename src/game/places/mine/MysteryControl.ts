import type { KV, Messages, Reward } from "../../../../build/generated/messages"
import { OpenFunction } from "../../../config/contract/functions"
import type { Row } from "../../../config/Tables"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { countRed } from "../../../ui/red/countRed"
import { heroKey } from "../../shared/heroKey"
import { owned } from "../../shared/prices"
import { blockId, MysteryEventDefine, mine_colomn_count, mine_row_count, tools } from "./MysteryDefine"

declare global {
  interface Singletons {
    MysteryControl: MysteryControl
  }
}

/** The kind of all blocks in areas without a template. */
const DEFAULT_BLOCK = 101

/** The last received state of the mine, and its requests. The mine is endless. `baseline` is the first visible row. */
export class MysteryControl implements Control {
  baseline = 0
  /** Ids of templates by area. Area 0 is at the top. */
  readonly areas = new Map<number, number>()
  /** Hits by block id. */
  readonly hits = new Map<number, number>()
  /** Pickaxes regenerate up to `num`. `next_time`: the server time in seconds of the next one. */
  recover = { num: 0, next_time: 0 }

  constructor() {
    controlMgr.addControl(this)
    netManager.addEventListener("home.home_mine_info_s2c", this.#onInfo, this)
    netManager.addEventListener("home.home_mine_update_recover_s2c", this.#onRecover, this)
    netManager.addEventListener("home.home_mine_use_goods_s2c", this.#onDug, this)
    netManager.addEventListener("home.home_mine_auto_use_goods_s2c", this.#onDug, this)
    netManager.addEventListener("home.home_mine_get_reward_s2c", ({ reward_list }) => this.#emitReward(reward_list))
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

  /** Collects the loot of a broken block. */
  reqReward(grid_id: number): void {
    netManager.send("home.home_mine_get_reward_c2s", { grid_id })
  }

  kindOf(row: number, column: number): Row<"Mine_grid"> | undefined {
    const template = configMine_template.getDataByKey(this.areas.get(Math.floor(row / mine_row_count)) ?? 0)
    const kind = template?.arrange[(row % mine_row_count) * mine_colomn_count + column] ?? DEFAULT_BLOCK
    return configMine_grid.getDataByKey(kind)
  }

  /** Returns the number of hits that still break the block; 0 if it is broken. */
  strengthOf(row: number, column: number): number {
    return Math.max(0, (this.kindOf(row, column)?.num ?? 0) - (this.hits.get(blockId(row, column)) ?? 0))
  }

  /** Whether a broken block has loot that isn't collected yet. */
  hasLoot(row: number, column: number): boolean {
    const kind = this.kindOf(row, column)
    return !!(kind?.goods.length || kind?.reward) && this.hits.get(blockId(row, column)) === kind.num
  }

  /** Whether a block can be hit: it is in the top row, or next to a broken block. */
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

  /** Automatic digging was paid for with an ad, and is free until the pickaxes are gone, also after a restart. */
  get isAutoPaid(): boolean {
    return StorageUtil.isOn(heroKey("MineAutoPaid"))
  }

  set isAutoPaid(isPaid: boolean) {
    StorageUtil.set(heroKey("MineAutoPaid"), Number(isPaid))
  }

  #onInfo({ baseline, area_list, grid_list }: Messages["home.home_mine_info_s2c"]): void {
    this.baseline = baseline
    this.areas.clear()
    this.hits.clear()
    for (const { k, v } of area_list) this.areas.set(k, v)
    this.#storeHits(grid_list)
    normalEvent.emit(MysteryEventDefine.MINE_UPDATE)
  }

  #onRecover({ num, next_time }: Messages["home.home_mine_update_recover_s2c"]): void {
    this.recover = { num, next_time }
  }

  #onDug({ code, baseline, grid_list, reward_list }: Messages["home.home_mine_use_goods_s2c"]): void {
    if (code) return
    this.baseline = baseline
    this.#storeHits(grid_list)
    normalEvent.emit(MysteryEventDefine.MINE_UPDATE, grid_list)
    this.#emitReward(reward_list)
  }

  #storeHits(grids: readonly KV[]): void {
    for (const { k, v } of grids) this.hits.set(k, v)
  }

  #emitReward(rewards: readonly Reward[]): void {
    if (rewards.length) normalEvent.emit(MysteryEventDefine.MINE_REWARD, rewards)
  }

  /** Whether the player has so many pickaxes that none regenerate. */
  get isFull(): boolean {
    return this.recover.num > 0 && owned(tools[0].goods) >= this.recover.num
  }
}

countRed("MainView/tab-4/mine", () => ISN("MysteryControl").isFull, OpenFunction.FUNC_MINE)
