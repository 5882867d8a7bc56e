import type { Messages, MonopolyEvent, MonopolyGrid } from "../../../../build/generated/messages"
import { ActivityType } from "../../../config/contract/activities"
import { DICE_COIN } from "../../../config/contract/eventGoods"
import { countRed } from "../../../ui/red/countRed"
import { isOpen } from "../common/gate"
import { countActivityRed } from "../framework/activityReds"
import { MonopolyEventDefine, type MonopolyEventType } from "./MonopolyDefine"

declare global {
  interface Singletons {
    MonopolyDataCache: MonopolyDataCache
  }
}

/** The last received state of the dice board. */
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

  /** 1 if the player has coins to spend in the event's store. */
  GetShopRed(): number {
    return Number(isOpen(ActivityType.Monopoly) && ISN("BagModel").getGoodsCountByGoodsGtid(DICE_COIN) > 0)
  }

  /** The factor for rewards of cities and tasks, and for purchase limits: 2 with the double card. */
  get multiplier(): number {
    return this.monopolyInfo.double_card_open === 1 ? 2 : 1
  }

  getGridInfo(pos: number): MonopolyGrid | undefined {
    return this.monopolyInfo.grid_list.find(grid => grid.pos === pos)
  }

  /** Returns the kind of an event, or undefined if the event is over. */
  kindOf(event: MonopolyEvent | null | undefined): MonopolyEventType | undefined {
    if (!event || event.times <= 0) return undefined
    return Number(configMonopoly_random.getDataByKey(event.id)?.type[0])
  }

  /** Replaces the cells in `push`. Positions that are not in the list are ignored. */
  mergeGrid(push: Messages["act.act_monopoly_dice_grid_s2c"]): void {
    if (!push.grid.length) return
    const changed = new Map(push.grid.map(grid => [grid.pos, grid]))
    this.monopolyInfo.grid_list = this.monopolyInfo.grid_list.map(grid => changed.get(grid.pos) ?? grid)
    normalEvent.emit(MonopolyEventDefine.MONO_GRID_UPDATE, push)
  }
}

countRed("monopoly_shop", () => ISN("MonopolyDataCache").GetShopRed())
countRed("monopoly_task", () => ISN("ActivityDataCache").GetTaskRedNum(ActivityType.Monopoly))
