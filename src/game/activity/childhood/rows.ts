/*
 * Describes the event's hub, poster, task list, pass and wheel as plain objects, which the code
 * that draws the screens reads. Importing them opens nothing: views are opened by name, and red
 * dots counted, only when a callback runs. The hub's buttons lead to the wheel, pass, tasks,
 * store, ranking and packs, and the wheel has its own ways to the store and packs.
 */
import { percent } from "../../../base/numbers"
import type { Hub } from "../common/eventHub"
import type { EventPass } from "../common/eventPass"
import type { Poster } from "../common/eventPoster"
import type { EventTasks } from "../common/eventTasks"
import type { Wheel } from "../common/eventWheel"
import { ActivityType } from "../framework/ActivityDefine"
import { packsRed } from "../framework/freePacks"
import { ChildhoodGoods } from "./ChildhoodDefine"

const { Childhood, ChildhoodPass, ChildhoodTask, ChildhoodTurn } = ActivityType

/** What the screens of children's day are made of, where they lead to others. */
export const hub: Hub = {
  type: Childhood,
  music: "childhood_days",
  coins: [ChildhoodGoods.Coin, ChildhoodGoods.Ticket],
  entries: {
    btnWheel: {
      needs: ChildhoodTurn,
      red: ["childhood_turn", () => ISN("ActivityChildhoodDataCache").GetTurnRed()],
      open: () => uiMgr.openView("ActivityChildhoodTurnView"),
    },
    btnPass: {
      needs: ChildhoodPass,
      red: ["childhood_pass", () => ISN("ActivityChildhoodDataCache").getPassRedNum()],
      open: () => uiMgr.openView("ActivityChildhoodPassView"),
    },
    btnTask: {
      needs: ChildhoodTask,
      untilClosed: true,
      red: ["childhood_task", () => ISN("ActivityDataCache").GetTaskRedNum(ChildhoodTask)],
      // The view gets the same activity that `needs` and the red dot use, so keep the three in
      // step.
      open: () => uiMgr.openView("ActivityChildhoodTaskView", ChildhoodTask),
    },
    btnStore: {
      red: ["childhood_store", () => ISN("ActivityChildhoodDataCache").GetStoreRed()],
      open: () => uiMgr.openView("ActivityChildhoodStoreView"),
    },
    btnRank: { open: () => uiMgr.openView("ActivityAutumnRankView", Childhood) },
    btnPacks: {
      needs: ChildhoodTurn,
      red: [packsRed(ChildhoodTurn)],
      // The packs belong to the wheel's activity, so its type is passed instead of `Childhood`.
      // The red dot has a path but no counter here, unlike the ones above.
      open: () => uiMgr.openView("HorseCarnivalGiftView", ChildhoodTurn),
    },
  },
}

export const poster: Poster = { type: Childhood, hub: ["ActivityChildhoodView"] }

export const tasks: EventTasks = {
  daily: true,
  lead: [
    {
      // Being a function, this looks the text up when it is called, not while the module loads.
      text: () => GetLanguage(201063),
      goods: [ChildhoodGoods.PassItem, 1],
      go: () => uiMgr.openView("ActivityChildhoodTurnView"),
    },
  ],
}

export const pass: EventPass = {
  type: ChildhoodPass,
  // Rounds after scaling, so the percentage is whole: a ratio of 4.567 becomes 456.7 and then 457.
  worth: ratio => percent(Math.round(ratio * 100)),
  item: { goods: ChildhoodGoods.PassItem, handIn: () => uiMgr.openView("ItemUseView", ChildhoodGoods.PassItem) },
}

export const wheel: Wheel = {
  type: () => ChildhoodTurn,
  store: () => uiMgr.openView("ActivityChildhoodStoreView"),
  // The type comes from the caller, so the window follows whatever activity the wheel passes.
  packs: type => uiMgr.openView("HorseCarnivalGiftView", type),
  rates: type => uiMgr.openView("SlumberPartyTipsView", type),
}
