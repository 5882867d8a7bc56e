/*
 * Describes the festival's main screen as data: what to request, and for each button the view it
 * opens and the source of its red dot. The counts and the `open` calls are functions, so they run
 * when somebody asks and not when the module loads. The poster refers to the main screen by its
 * view name.
 */
import type { Hub } from "../common/eventHub"
import type { Poster } from "../common/eventPoster"
import { ActivityType } from "../framework/ActivityDefine"
import { freePacks, packsRed } from "../framework/freePacks"
import { COUPLE_PASS, FLOWERS } from "./ValentineDefine"

const { Qixi, QiXiTask, QiXiSign, QiXiFlowerRank, QiXiSendFlowerRank } = ActivityType
/**
 * Fetched anew at each use, so that loading this module doesn't need the cache to exist.
 */
const cache = () => ISN("ActivityValentineDataCache")

/** What the screens of the festival for two are made of, where they lead to others. */
export const hub: Hub = {
  type: Qixi,
  music: "qixi_love",
  coins: FLOWERS,
  // Sends three requests and returns at once, without waiting for an answer.
  ask() {
    ISN("BattlePassControl").send_40_1(COUPLE_PASS)
    ISN("ActivityValentineControl").send_24_24()
    ISN("ActivityValentineControl").send_24_27()
  },
  entries: {
    btnPass: {
      needs: QiXiTask,
      red: ["qixi_pass", () => cache().getCallNum()],
      open: () => uiMgr.openView("ActivityValentinePassView"),
    },
    btnGift: {
      needs: Qixi,
      red: ["qixi_gift", () => freePacks(Qixi)],
      open: () => uiMgr.openView("ActivityValentineOptionalGiftView"),
    },
    btnTask: {
      needs: QiXiTask,
      untilClosed: true,
      red: ["qixi_task", () => ISN("ActivityDataCache").GetTaskRedNum(QiXiTask)],
      // Passes on the type of the tasks, which differs from the hub's own `Qixi`.
      open: () => uiMgr.openView("ActivityValentineTaskView", QiXiTask),
    },
    btnRank1: { open: () => uiMgr.openView("ActivityValentineRankView", QiXiFlowerRank) },
    btnRank2: { open: () => uiMgr.openView("ActivityValentineRankView", QiXiSendFlowerRank) },
    btnFlower: {
      red: ["qixi_record"],
      open: () => uiMgr.openView("ActivityValentineSendView"),
    },
    btnPay: { red: [packsRed(QiXiSign)], open: () => uiMgr.openView("ActivityValentinePayView", QiXiSign) },
    btnInvite: { open: () => uiMgr.openView("ActivityValentineInviteView") },
    btnSelect: {
      red: ["qixi_select", () => cache().getAskRed()],
      open: () => uiMgr.openView("ActivityValentineSelectView"),
    },
  },
}

/**
 * The string has to match the name under which the main screen is entered in the views.
 */
export const poster: Poster = { type: Qixi, hub: ["ActivityValentineView"], zone: "server" }
