/*
 * Describes the festival's hub, poster, tasks, pass and wheel as plain objects, without any
 * drawing code. They refer to other screens by view name inside functions, so loading the module
 * opens nothing and needs no view class. The same activity types tie the parts together: the
 * wheel, its tasks and its gift packs use `SakuraTurn`, the pass and the ranking use `SakuraPass`,
 * and the store uses `Sakura`.
 */
import { StringUtil } from "../../../core/util/StringUtil"
import type { Hub } from "../common/eventHub"
import type { EventPass } from "../common/eventPass"
import type { Poster } from "../common/eventPoster"
import type { EventTasks } from "../common/eventTasks"
import type { Wheel } from "../common/eventWheel"
import { ActivityType } from "../framework/ActivityDefine"
import { packsRed } from "../framework/freePacks"
import { BLOSSOM_POINTS, SakuraGoods } from "./SakuraDefine"

const { Sakura, SakuraFind, SakuraGame, SakuraPass, SakuraTurn } = ActivityType

/** What the screens of the blossom festival are made of, where they lead to others. */
export const hub: Hub = {
  type: Sakura,
  music: "fhj_mainBgm",
  coins: [SakuraGoods.Coin, SakuraGoods.Ticket],
  entries: {
    btnGame: {
      needs: SakuraGame,
      untilClosed: true,
      tellsWhen: true,
      red: ["sakura_game", () => ISN("ActivitySakuraDataCache").getGameRedNum()],
      open: () => uiMgr.openView("ActivitySakuraGameMainView"),
    },
    btnFind: {
      needs: SakuraFind,
      tellsWhen: true,
      red: ["sakura_find", () => ISN("EventFinds").getFindRedNum(SakuraFind)],
      open: () => uiMgr.openView("ActivitySakuraFindView"),
    },
    btnPass: {
      needs: SakuraPass,
      tellsWhen: true,
      red: ["sakura_pass", () => ISN("ActivitySakuraDataCache").getPassRedNum()],
      open: () => uiMgr.openView("ActivitySakuraPassView"),
    },
    btnTurn: {
      needs: SakuraTurn,
      tellsWhen: true,
      red: ["sakura_turn", () => ISN("ActivitySakuraDataCache").GetTurnRed()],
      open: () => uiMgr.openView("ActivitySakuraTurnView"),
    },
    btnTask: {
      needs: SakuraTurn,
      untilClosed: true,
      tellsWhen: true,
      red: ["sakura_task", () => ISN("ActivityDataCache").GetTaskRedNum(SakuraTurn)],
      open: () => uiMgr.openView("ActivitySakuraTaskView", SakuraTurn),
    },
    btnGift: {
      needs: SakuraTurn,
      tellsWhen: true,
      red: [packsRed(SakuraTurn)],
      // Opens the packs of the type for which `red` is made. That `red` holds one element, built
      // by `packsRed` while the module loads, where the other entries pair a key with a function.
      open: () => uiMgr.openView("ActivitySakuraGiftView", SakuraTurn),
    },
    btnStore: {
      red: ["sakura_store", () => ISN("ActivitySakuraDataCache").GetStoreRed()],
      open: () => uiMgr.openView("ActivitySakuraStoreView", Sakura),
    },
    btnRank: { open: () => uiMgr.openView("ActivitySakuraRankView", SakuraPass) },
  },
}

export const poster: Poster = {
  type: Sakura,
  hub: ["ActivitySakuraView"],
  zone: "server",
}

export const tasks: EventTasks = {
  daily: true,
  lead: [
    {
      // A function, so that the goods table and the language are read when the text is asked for,
      // not while the module loads.
      text: () => {
        // A goods id without a row gives an empty name instead of an error.
        const { name = "" } = configGoods.getDataByKey(SakuraGoods.PassItem) ?? {}
        // The 1 is the amount shown in the text. It has to agree with the amount in `goods` below.
        return StringUtil.formatStr(GetLanguage(201749), 1, name)
      },
      goods: [SakuraGoods.PassItem, 1],
      go: () => uiMgr.openView("ActivitySakuraTurnView"),
    },
  ],
}

export const pass: EventPass = {
  type: SakuraPass,
  hasTwoTracks: true,
  showsPoints: true,
  points: BLOSSOM_POINTS,
  item: {
    goods: SakuraGoods.PassItem,
    // Hands in the same goods that `goods` names, so both have to change together.
    handIn: () => uiMgr.openView("ActivitySakuraPassUseView", SakuraGoods.PassItem),
  },
  // The caller chooses the track; the pass is fixed here.
  askForVouchers: track => uiMgr.openView("ActivitySakuraPassBuyView", SakuraPass, track),
}

export const wheel: Wheel = {
  findsClaims: true,
  type: () => SakuraTurn,
  sure: "grand and listed",
  spin: { seconds: 1, sound: "yinghua_qiyuan" },
  skipKey: "SkipSakuraTurnAnim",
  // The store belongs to the festival itself, not to the wheel, so it takes `Sakura`, while packs
  // and rates get the type that the caller passes.
  store: () => uiMgr.openView("ActivitySakuraStoreView", Sakura),
  packs: type => uiMgr.openView("ActivitySakuraGiftView", type),
  rates: type => uiMgr.openView("SlumberPartyTipsView", type),
}
