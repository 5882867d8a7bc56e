/*
 * Describes the frog festival as data for the shared event screens: the buttons of its hub, the
 * poster, the rows above the tasks, the pass and the wheel. Most of the entries end in a view that
 * `uiMgr` opens, so this is also where one screen is linked to the next. The singletons named here
 * are reached inside functions, so they are looked up when a count is asked for, not when the
 * module loads.
 */
import { StringUtil } from "../../../core/util/StringUtil"
import { goodsName } from "../../shared/goodsName"
import type { Hub } from "../common/eventHub"
import type { EventPass } from "../common/eventPass"
import type { Poster } from "../common/eventPoster"
import type { EventTasks, LeadRow } from "../common/eventTasks"
import type { Wheel } from "../common/eventWheel"
import { isOpen, whileOpen } from "../common/gate"
import { ActivityType } from "../framework/ActivityDefine"
import { packsRed } from "../framework/freePacks"
import { FROG_POINTS, FrogGoods } from "./FrogDefine"
import { LeapRing } from "./LeapRing"

const { Frog, FrogEgg, FrogFind, FrogGame, FrogPass, FrogTurn } = ActivityType
const cache = () => ISN("ActivityFrogDataCache")
/**
 * Serves the hub's two task counts. `frog_game` adds one for a new level while that activity is
 * open: 3 red tasks and a new level give 3 + 1 = 4, but only 3 once `isOpen` is false.
 */
const tasksOf = (type: ActivityType) => ISN("ActivityDataCache").GetTaskRedNum(type)

/** What the screens of the frog festival are made of, where they lead to others. */
export const hub: Hub = {
  type: Frog,
  music: "frog_festival",
  coins: [FrogGoods.Coin, FrogGoods.Ticket],
  entries: {
    btnFind: {
      needs: FrogFind,
      tellsWhen: true,
      red: ["frog_find", () => ISN("EventFinds").getFindRedNum(FrogFind)],
      open: () => uiMgr.openView("ActivityFrogFindView"),
    },
    btnGame: {
      needs: FrogGame,
      untilClosed: true,
      tellsWhen: true,
      red: ["frog_game", () => tasksOf(FrogGame) + Number(isOpen(FrogGame) && cache().hasNewLevel)],
      open: () => uiMgr.openView("ActivityFrogGameMainView"),
    },
    btnPass: {
      needs: FrogPass,
      tellsWhen: true,
      red: ["frog_pass", () => cache().getPassRedNum()],
      open: () => uiMgr.openView("ActivityFrogPassView"),
    },
    btnWheel: {
      needs: FrogTurn,
      tellsWhen: true,
      red: ["frog_turn", () => cache().getTurnRedNum()],
      open: () => uiMgr.openView("ActivityFrogTurnView"),
    },
    btnEggs: {
      needs: FrogEgg,
      tellsWhen: true,
      red: ["frog_egg", () => ISN("EggDataCache").getEggRed()],
      open: () => uiMgr.openView("ActivityFrogEggView"),
    },
    btnSpoons: {
      needs: FrogEgg,
      tellsWhen: true,
      red: [packsRed(FrogEgg)],
      // `btnPacks` opens the same view with `FrogTurn`. The argument has to be the type given to
      // `packsRed` in the same entry, or the red dot and the window would be about different
      // packs.
      open: () => uiMgr.openView("ActivityFrogGiftView", FrogEgg),
    },
    btnRank: { open: () => uiMgr.openView("ActivityFrogRankView", FrogPass) },
    btnTask: {
      needs: FrogTurn,
      untilClosed: true,
      red: ["frog_task", () => tasksOf(FrogTurn)],
      open: () => uiMgr.openView("ActivityFrogTaskView", FrogTurn),
    },
    btnPacks: {
      needs: FrogTurn,
      red: [packsRed(FrogTurn)],
      open: () => uiMgr.openView("ActivityFrogGiftView", FrogTurn),
    },
    btnStore: {
      red: ["frog_store", () => cache().GetStoreRed()],
      // Unlike most entries, the store and the ranking name no activity in `needs`.
      open: () => uiMgr.openView("ActivityFrogStoreView"),
    },
  },
}

export const poster: Poster = { type: Frog, hub: ["ActivityFrogView"], zone: "server" }

/** What each draw brings besides its prize. */
const draws = (text: number, go: () => void): LeadRow => ({
  // Put together at each call, so that it follows the current language. The 1 in the text has to
  // agree with the count in `goods`.
  text: () => StringUtil.formatStr(GetLanguage(text), 1, goodsName(FrogGoods.PassItem)),
  goods: [FrogGoods.PassItem, 1],
  go,
})

/**
 * The egg row goes through `whileOpen` because the eggs are an activity of their own, while the
 * wheel's row opens its view directly.
 */
export const tasks: EventTasks = {
  daily: true,
  lead: [
    draws(201749, () => uiMgr.openView("ActivityFrogTurnView")),
    draws(400707, () => whileOpen(FrogEgg, () => uiMgr.openView("ActivityFrogEggView"), true)),
  ],
}

export const pass: EventPass = {
  type: FrogPass,
  hasTwoTracks: true,
  showsPoints: true,
  points: FROG_POINTS,
  askForVouchers: track => uiMgr.openView("ActivityFrogPassBuyView", FrogPass, track),
  item: {
    goods: FrogGoods.PassItem,
    // This is the item that the lead rows of `tasks` promise with each draw, so drawing supplies
    // what is handed in here.
    handIn: () => uiMgr.openView("ActivityFrogPassUseView", FrogGoods.PassItem),
  },
}

export const wheel: Wheel = {
  // The type comes from a function, here with a constant answer. `packs` and `rates` are handed a
  // type instead of repeating this one.
  type: () => FrogTurn,
  sure: "grand and listed",
  ring: LeapRing,
  skipKey: "SkipSpringTurnAnim",
  store: () => uiMgr.openView("ActivityFrogStoreView"),
  packs: type => uiMgr.openView("ActivityFrogGiftView", type),
  rates: type => uiMgr.openView("SlumberPartyTipsView", type),
}
