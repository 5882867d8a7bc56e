/*
 * Describes the moon festival's screens as plain data: the hub with its buttons, the poster, the
 * tasks, the pass, the slingshot's bullets and the wheel. Anything that depends on the moment,
 * such as a red dot, a text or a screen to open, is a function, so it is evaluated when it is
 * called and not when the module loads. The screens are opened by name through uiMgr, which keeps
 * these rows free of imports of view classes.
 */
import { GlobalDefine } from "../../../base/GlobalDefine"
import { OpenFunction } from "../../../ui/view/OpenFunction"
import type { Hub } from "../common/eventHub"
import type { EventPass } from "../common/eventPass"
import type { Poster } from "../common/eventPoster"
import type { EventTasks } from "../common/eventTasks"
import type { Wheel } from "../common/eventWheel"
import type { BulletSwitch } from "../common/slingshot/bulletSwitch"
import { ActivityType } from "../framework/ActivityDefine"
import { packsRed } from "../framework/freePacks"
import { AutumnGoods, AutumnShotEvent } from "./AutumnDefine"
import { AutumnRiddles } from "./AutumnRiddles"

/** Under this number servers hide what invites friends. */
const INVITATIONS = 9
/**
 * In the app the answer is true without asking for the server's settings. It is a function because
 * those settings can change during play.
 */
export const hidesInvitations = () => GlobalDefine.IS_APP || ISN("RoleDataCache").isHaveHideByType(INVITATIONS)

/** What the moon festival's screens are made of, where it leads to other screens. */
export const hub: Hub = {
  type: ActivityType.Autumn,
  opensWith: OpenFunction.FUNC_AUTUMN_ACTIVITY,
  music: "zhongqiu_huodongbgm",
  coins: [AutumnGoods.Coin, AutumnGoods.Ticket],
  entries: {
    btnPass: {
      needs: ActivityType.AutumnPass,
      red: ["autumn_pass", () => ISN("ActivityAutumnDataCache").getPassRedNum()],
      open: () => uiMgr.openView("ActivityAutumnPassView"),
    },
    btnTask: {
      needs: ActivityType.AutumnPass,
      untilClosed: true,
      red: ["autumn_task", () => ISN("ActivityDataCache").GetTaskRedNum(ActivityType.AutumnPass)],
      // Pass and tasks hang on the same activity. The task view is told which one through its
      // argument.
      open: () => uiMgr.openView("ActivityAutumnTaskView", ActivityType.AutumnPass),
    },
    btnShot: {
      needs: ActivityType.AutumnGame,
      isFree: true,
      red: ["autumn_game", () => ISN("AutumnShotData").getGameRed()],
      // Counts up to 2, for the daily gift and for bullets in the bag.
      open: () => uiMgr.openView("ActivityAutumnShotView"),
    },
    btnCards: {
      needs: ActivityType.AutumnCard,
      red: ["ActivityAutumnCardRed", () => ISN("ActivityAutumnDataCache").GetCardRed()],
      open: () => uiMgr.openView("ActivityAutumnCardView"),
    },
    btnInvite: {
      needs: ActivityType.AutumnShare,
      isHidden: hidesInvitations,
      red: ["AutumnShare_redPoint", () => ISN("ActivityDataCache").GetTaskRedNum(ActivityType.AutumnShare)],
      open: () => uiMgr.openView("ShareActView"),
    },
    btnGift: {
      needs: ActivityType.AutumnGift,
      fromPreview: true,
      // Follows the general switch for showing payments, in addition to the state of the gift's
      // own activity.
      isHidden: () => !ISN("PayDataCache").IsShowView(),
      red: ["autumn_gift", () => ISN("ActivityAutumnDataCache").GetGiftRed()],
      open: () => uiMgr.openView("ActivityAutumnGiftView"),
    },
    btnFind: {
      needs: ActivityType.AutumnFind,
      red: ["autumn_find", () => ISN("EventFinds").getFindRedNum(ActivityType.AutumnFind)],
      open: () => uiMgr.openView("ActivityAutumnFindView"),
    },
    btnRiddles: {
      needs: ActivityType.AutumnRiddles,
      red: ["autumn_riddles", () => IS(AutumnRiddles).getRiddlesRedNum()],
      open: () => uiMgr.openView("ActivityAutumnRiddlesView"),
    },
    btnWheel: { needs: ActivityType.AutumnTurn, open: () => uiMgr.openView("ActivityAutumnTurnView") },
    btnRank: { open: () => uiMgr.openView("ActivityAutumnRankView", ActivityType.Autumn) },
    btnStore: { open: () => uiMgr.openView("ActivityAutumnStoreView", ActivityType.Autumn) },
    btnPacks: {
      needs: ActivityType.AutumnTurn,
      red: [packsRed(ActivityType.AutumnTurn)],
      // The packs belong to the wheel's activity, so the same type decides the button, its red dot
      // and the content of the view.
      open: () => uiMgr.openView("HorseCarnivalGiftView", ActivityType.AutumnTurn),
    },
  },
}

export const poster: Poster = { type: ActivityType.Autumn, hub: ["ActivityAutumnView"] }

/**
 * Puts one row of its own at the head of the daily tasks. It shows one pass item and leads to the
 * wheel.
 */
export const tasks: EventTasks = {
  daily: true,
  lead: [
    {
      text: () => GetLanguage(200044),
      goods: [AutumnGoods.PassItem, 1],
      go: () => uiMgr.openView("ActivityAutumnTurnView"),
    },
  ],
}

/**
 * The item that the pass displays is also the one its window for handing in receives, so change
 * both together.
 */
export const pass: EventPass = {
  type: ActivityType.AutumnPass,
  showsPoints: true,
  item: {
    goods: AutumnGoods.PassItem,
    handIn: () => uiMgr.openView("ActivityAutumnPassSendView", AutumnGoods.PassItem),
  },
}

/**
 * Bullets 1 and 2 share one text of refusal, and bullet 3 has its own. A table without data gives
 * an empty list instead of undefined.
 */
export const bullets: BulletSwitch = {
  bullets: () => configMoonfestival_bullet.getDatas() ?? [],
  told: AutumnShotEvent.OnAutumnShotSwitch,
  refusals: { 1: 200981, 2: 200981, 3: 200802 },
  stock: { bullet: 3, text: 200800 },
}

export const wheel: Wheel = {
  isQuiet: true,
  // The callbacks for packs and rates below get the type as a parameter, so this is the place that
  // ties the wheel to its activity.
  type: () => ActivityType.AutumnTurn,
  store: () => uiMgr.openView("ActivityAutumnStoreView", ActivityType.Autumn),
  packs: type => uiMgr.openView("HorseCarnivalGiftView", type),
  rates: type => uiMgr.openView("SlumberPartyTipsView", type),
}
