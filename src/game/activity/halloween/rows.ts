/*
 * Holds settings of the Halloween event as typed objects for shared screens, without any view
 * classes. The callbacks name a view by string and open it through `uiMgr` at the moment they are
 * called. Activity types tie the objects together: the wheel's type, for example, serves the wheel
 * itself, its button in the hub and the gift packs.
 */
import type { Den } from "../common/den/DenDefine"
import type { Hub } from "../common/eventHub"
import type { EventPass } from "../common/eventPass"
import type { Poster } from "../common/eventPoster"
import type { EventTasks } from "../common/eventTasks"
import type { Wheel } from "../common/eventWheel"
import type { GroupBuy } from "../common/together/GroupBuyDefine"
import { ActivityType } from "../framework/ActivityDefine"
import { packsRed } from "../framework/freePacks"
import { beadGame } from "./games"
import { HalloweenGoods } from "./HalloweenDefine"

const { Halloween, HalloweenBuy, HalloweenGame, HalloweenGift, HalloweenPass, HalloweenPvp, HalloweenTurn } =
  ActivityType
/**
 * A function and not a constant, so that loading this module does not touch the singleton yet.
 */
const cache = () => ISN("ActivityHalloweenDataCache")
/**
 * The game and the tasks of the pass both count here, each under its own activity type.
 */
const tasksOf = (type: ActivityType) => ISN("ActivityDataCache").GetTaskRedNum(type)

/** What the screens of the night of pumpkins are made of, where they lead to others. */
export const hub: Hub = {
  type: Halloween,
  music: "halloween_night",
  coins: [HalloweenGoods.Coin, HalloweenGoods.Ticket],
  entries: {
    btnPvp: {
      needs: HalloweenPvp,
      red: ["halloween_pvp", () => ISN("EventDens").getPvpRed(HalloweenPvp)],
      open: () => uiMgr.openView("ActivityHalloweenPvpView"),
    },
    btnBuy: { needs: HalloweenBuy, open: () => uiMgr.openView("ActivityHalloweenBuyView") },
    btnGame: {
      needs: HalloweenGame,
      red: ["halloween_game", () => tasksOf(HalloweenGame)],
      open: () => uiMgr.openView("ActivityHalloweenGameMainView"),
    },
    btnPass: {
      needs: HalloweenPass,
      red: ["halloween_pass", () => cache().getPassRedNum()],
      open: () => uiMgr.openView("ActivityHalloweenPassView"),
    },
    btnTurn: {
      needs: HalloweenTurn,
      red: ["halloween_turn", () => cache().GetTurnRed()],
      open: () => uiMgr.openView("ActivityHalloweenTurnView"),
    },
    btnTask: {
      needs: HalloweenPass,
      untilClosed: true,
      red: ["halloween_task", () => tasksOf(HalloweenPass)],
      // The tasks belong to the pass, so the view gets the pass's type, the same one that the red
      // dot counts by.
      open: () => uiMgr.openView("ActivityHalloweenTaskView", HalloweenPass),
    },
    btnGift: {
      needs: HalloweenTurn,
      red: [packsRed(HalloweenTurn)],
      // The packs belong to the wheel: `needs`, `packsRed` and this argument have to name the same
      // type.
      open: () => uiMgr.openView("HorseCarnivalGiftView", HalloweenTurn),
    },
    btnGift2: {
      needs: HalloweenGift,
      fromPreview: true,
      red: ["halloween_gift", () => cache().GetGiftRed()],
      open: () => uiMgr.openView("ActivityHalloweenGiftView"),
    },
    btnRank: { open: () => uiMgr.openView("ActivityAutumnRankView", Halloween) },
    btnStore: {
      red: ["halloween_store", () => cache().GetStoreRed()],
      // The store and the rank name no `needs`, so neither is tied here to one part of the event.
      open: () => uiMgr.openView("ActivityHalloweenStoreView"),
    },
  },
  // The board chooses a chapter by those that are open: it has to know them.
  ask: beadGame.ask,
}

export const poster: Poster = { type: Halloween, hub: ["ActivityHalloweenView"] }

export const tasks: EventTasks = {
  daily: true,
  lead: [
    {
      // A function, so the text is looked up when it is asked for and not when the module loads.
      text: () => GetLanguage(201176),
      goods: [HalloweenGoods.PassItem, 1],
      go: () => uiMgr.openView("ActivityHalloweenTurnView"),
    },
  ],
}

/**
 * `goods` and the argument of `handIn` have to name the same goods, or the pass would offer one
 * item and open the use of another.
 */
export const pass: EventPass = {
  type: HalloweenPass,
  showsPoints: true,
  item: { goods: HalloweenGoods.PassItem, handIn: () => uiMgr.openView("ItemUseView", HalloweenGoods.PassItem) },
}

/** At each door somebody has sweets, and doesn't give them away for nothing. */
export const den: Den = {
  type: HalloweenPvp,
  film: 24,
  says: [201236, 201235],
  back: [["ActivityHalloweenView"], ["ActivityHalloweenPvpView"]],
  showTricks: () => uiMgr.openView("ActivityHalloweenPvpAttrView"),
  offerTricks: () => uiMgr.openView("ActivityHalloweenPvpTipsView"),
}

/**
 * Both callbacks hand the offer on as the opening argument, which tells the opened view which
 * offer it is about.
 */
export const groupBuy: GroupBuy = {
  type: HalloweenBuy,
  choose: offer => uiMgr.openView("ActivityHalloweenBuyTipsView", offer),
  showGroups: offer => uiMgr.openView("ActivityHalloweenBuyInfoView", offer),
}

export const wheel: Wheel = {
  // A function here, while the other objects hold the plain type.
  type: () => HalloweenTurn,
  sure: "grand",
  store: () => uiMgr.openView("ActivityHalloweenStoreView"),
  packs: type => uiMgr.openView("HorseCarnivalGiftView", type),
  rates: type => uiMgr.openView("ActivityHalloweenTurnPreView", type),
  choose: () => uiMgr.openView("ActivityHalloweenTurnTipsView"),
  chooseRed: () => cache().GetTurnSelectRed(),
}
