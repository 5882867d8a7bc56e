import type { Messages, MonopolyEvent, MonopolyGrid } from "../../../../build/generated/messages"
import { countRed } from "../../../ui/red/countRed"
import { isOpen } from "../common/gate"
import { ActivityType } from "../framework/ActivityDefine"
import { countActivityRed } from "../framework/activityReds"
import { COIN, MonopolyEventDefine, type MonopolyEventType } from "./MonopolyDefine"

declare global {
  interface Singletons {
    MonopolyDataCache: MonopolyDataCache
  }
}

/** The dice board as the server told it last. */
export class MonopolyDataCache {
  monopolyInfo: Messages["act.act_monopoly_info_s2c"] = {
    circle: 0,
    pos: 1,
    dice_time: 0,
    double_card_open: 0,
    event: null,
    grid_list: [],
  }

  constructor() {
    countActivityRed(ActivityType.Monopoly, () => this.GetShopRed())
  }

  /** Coins call as long as the store takes them. */
  GetShopRed(): number {
    return Number(isOpen(ActivityType.Monopoly) && ISN("BagModel").getGoodsCountByGoodsGtid(COIN) > 0)
  }

  /** How many times as much streets and tasks bring, and as often bundles can be bought. */
  get times(): number {
    return this.monopolyInfo.double_card_open === 1 ? 2 : 1
  }

  getGridInfo(pos: number): MonopolyGrid | undefined {
    return this.monopolyInfo.grid_list.find(grid => grid.pos === pos)
  }

  /** The kind of an event, while it is in force. */
  kindOf(event: MonopolyEvent | null | undefined): MonopolyEventType | undefined {
    if (!event || event.times <= 0) return undefined
    return Number(configMonopoly_random.getDataByKey(event.id)?.type[0])
  }

  /** Cells that the board doesn't know are left out. */
  mergeGrid(push: Messages["act.act_monopoly_dice_grid_s2c"]): void {
    if (!push.grid.length) return
    const changed = new Map(push.grid.map(grid => [grid.pos, grid]))
    this.monopolyInfo.grid_list = this.monopolyInfo.grid_list.map(grid => changed.get(grid.pos) ?? grid)
    normalEvent.emit(MonopolyEventDefine.MONO_GRID_UPDATE, push)
  }
}

countRed("monopoly_shop", () => ISN("MonopolyDataCache").GetShopRed())
countRed("monopoly_task", () => ISN("ActivityDataCache").GetTaskRedNum(ActivityType.Monopoly))
