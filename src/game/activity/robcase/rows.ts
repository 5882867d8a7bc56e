/*
 * Describes the event's screens as data: the hub with its entries, the poster, the tasks, the
 * pass, the den, the group purchase and the wheel. Red dots and openings are functions, so the
 * singletons and the view manager are reached when one is called and not while the module loads.
 * Views refer to each other by name alone, which keeps this module free of imports of their
 * classes.
 */
import { StringUtil } from "../../../core/util/StringUtil"
import { goodsName } from "../../shared/goodsName"
import type { Den } from "../common/den/DenDefine"
import type { Hub } from "../common/eventHub"
import type { EventPass } from "../common/eventPass"
import type { Poster } from "../common/eventPoster"
import type { EventTasks } from "../common/eventTasks"
import type { Wheel } from "../common/eventWheel"
import { passOf } from "../common/reds"
import type { GroupBuy } from "../common/together/GroupBuyDefine"
import { ActivityType } from "../framework/ActivityDefine"
import { packsRed } from "../framework/freePacks"
import { LOOT_POINTS, RobCaseGoods } from "./RobCaseDefine"

/**
 * The event is made of several activities. RobCase is the hub's own type, and the others stand for
 * its parts, so each entry below has to name the right one.
 */
const { RobCase, RobCaseBuy, RobCasePass, RobCasePvp, RobCaseTurn } = ActivityType
const [BRINGS, FREE] = [910000437, 899000015]

/** What the screens of the candy robbery are made of, where they lead to others. */
export const hub: Hub = {
  type: RobCase,
  music: "xiaotou_robcase",
  coins: [RobCaseGoods.Coin, RobCaseGoods.Ticket],
  entries: {
    btnTurn: {
      needs: RobCaseTurn,
      tellsWhen: true,
      red: ["robcase_turn", () => ISN("RobCaseDataCache").GetTurnRed()],
      open: () => uiMgr.openView("RobcaseTurnView"),
    },
    btnPass: {
      needs: RobCasePass,
      red: ["robcase_pass", () => ISN("RobCaseDataCache").getPassRedNum()],
      open: () => uiMgr.openView("RobCasePassView"),
    },
    btnPvp: {
      needs: RobCasePvp,
      red: ["robcase_pvp", () => ISN("EventDens").getPvpRed(RobCasePvp)],
      open: () => uiMgr.openView("RobCasePvpView"),
    },
    btnBuy: { needs: RobCaseBuy, open: () => uiMgr.openView("RobCaseBuyView") },
    btnTask: {
      needs: RobCaseTurn,
      untilClosed: true,
      tellsWhen: true,
      red: ["robcase_task", () => ISN("ActivityDataCache").GetTaskRedNum(RobCaseTurn)],
      // The tasks hang on the wheel's activity, so its type is used for the condition, the red dot
      // and the argument alike.
      open: () => uiMgr.openView("RobCaseTaskView", RobCaseTurn),
    },
    btnGift: {
      needs: RobCaseTurn,
      tellsWhen: true,
      red: [packsRed(RobCaseTurn)],
      open: () => uiMgr.openView("HorseCarnivalGiftView", RobCaseTurn),
    },
    btnStore: {
      red: ["robcase_store", () => ISN("RobCaseDataCache").GetStoreRed()],
      // The store runs under the event's own type and names no other activity that it needs.
      open: () => uiMgr.openView("RobCaseStoreView", RobCase),
    },
    btnRank: { open: () => uiMgr.openView("RobCaseRankView", RobCasePass) },
  },
}

export const poster: Poster = { type: RobCase, hub: ["RobCaseView"] }

export const tasks: EventTasks = {
  daily: true,
  lead: [
    {
      // Put together on each call, so the item's name and the pattern come from the texts in force
      // at that moment.
      text: () => StringUtil.formatStr(GetLanguage(BRINGS), goodsName(RobCaseGoods.PassItem)),
      goods: [RobCaseGoods.PassItem, 1],
      go: () => uiMgr.openView("RobcaseTurnView"),
    },
  ],
}

export const pass: EventPass = {
  opensAtRest: true,
  type: RobCasePass,
  hasTwoTracks: true,
  showsPoints: true,
  points: LOOT_POINTS,
  askForVouchers: track => uiMgr.openView("RobCasePassBuyView", RobCasePass, track),
  names() {
    // A missing pass row leaves both ids at 0, and a bundle without a row gets an empty name. The
    // list therefore has three names in any case: the free track first, then the two bundles.
    const { bundle_id = 0, bundle_id2 = 0 } = configWartoken.getDataByKey(passOf(RobCasePass)) ?? {}
    const nameOf = (bundle: number) => configPay_mall.getDataByKey(bundle)?.name ?? ""
    return [GetLanguage(FREE), nameOf(bundle_id), nameOf(bundle_id2)]
  },
  item: { goods: RobCaseGoods.PassItem, handIn: () => uiMgr.openView("RobCasePassUseView", RobCaseGoods.PassItem) },
}

/** Five thieves stand between the player and the stolen sweets, a new band each day. */
export const den: Den = {
  type: RobCasePvp,
  film: 28,
  count: 5,
  says: [204856, 204857],
  back: [["RobCaseView"], ["RobCasePvpView"]],
  showTricks: () => uiMgr.openView("RobCasePvpAttrView"),
  offerTricks: () => uiMgr.openView("RobCasePvpTipsView"),
}

export const groupBuy: GroupBuy = {
  type: RobCaseBuy,
  // The offer's id goes along to the next window, which needs it to know what is being bought.
  choose: offer => uiMgr.openView("RobCaseBuyTipsView", offer),
  showGroups: offer => uiMgr.openView("RobCaseBuyInfoView", offer),
}

export const wheel: Wheel = {
  findsClaims: true,
  type: () => RobCaseTurn,
  sure: "grand and listed",
  // Where the light rests, the earth gives way.
  spin: { seconds: 1, pause: 1.5, burst: "prefab/ui-effect/Qx_tx_wakuang" },
  // The wheel itself runs under RobCaseTurn, but its store belongs to RobCase. Passing the wheel's
  // type here would ask for the wrong activity.
  store: () => uiMgr.openView("RobCaseStoreView", RobCase),
  packs: type => uiMgr.openView("HorseCarnivalGiftView", type),
  rates: type => uiMgr.openView("SlumberPartyTipsView", type),
}
