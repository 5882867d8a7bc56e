/*
 * Describes the school event's hub, poster, tasks, pass and wheel as plain objects. The hub's
 * entries carry no condition of their own; instead `during` wraps what a tap opens and checks the
 * activity at the moment of the tap. It asks `isOpen` unless another check is given, as the tasks
 * do with `isShown`. The wheel, its gift packs and their red dot share the type `SchoolTurn`,
 * while the store goes by `School`.
 */
import { decimal } from "../../../base/numbers"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { tip } from "../../../ui/text/tip"
import type { Hub } from "../common/eventHub"
import type { EventPass } from "../common/eventPass"
import type { Poster } from "../common/eventPoster"
import type { EventTasks } from "../common/eventTasks"
import type { Wheel } from "../common/eventWheel"
import { isOpen, isShown } from "../common/gate"
import { ActivityType } from "../framework/ActivityDefine"
import { packsRed } from "../framework/freePacks"
import { SCHOOL_PASS, SchoolGoods } from "./SchoolDefine"

const { School, SchoolPass, SchoolTask, SchoolTurn } = ActivityType
const CLOSED = 200026

/** Outside the term a tap only says that it is closed, before it begins as after its end. */
const during =
  (type: ActivityType, open: () => void, isThere = isOpen) =>
  () =>
    isThere(type) ? open() : tip(CLOSED)

/** What the screens of the school term are made of, where they lead to others. */
export const hub: Hub = {
  type: School,
  music: "school_term",
  coins: [SchoolGoods.Coin, SchoolGoods.Ticket],
  entries: {
    btnTurn: {
      red: ["school_turn", () => ISN("ActivitySchoolDataCache").GetTurnRed()],
      open: during(SchoolTurn, () => uiMgr.openView("ActivitySchoolTurnView")),
    },
    btnPass: {
      red: ["school_pass", () => ISN("ActivitySchoolDataCache").getPassRedNum()],
      open: during(SchoolPass, () => uiMgr.openView("ActivitySchoolPassView")),
    },
    btnTask: {
      red: ["school_task", () => ISN("ActivityDataCache").GetTaskRedNum(SchoolTask)],
      open: during(SchoolTask, () => uiMgr.openView("ActivitySchoolTaskView", SchoolTask), isShown),
    },
    btnStore: {
      red: ["school_store", () => ISN("ActivitySchoolDataCache").GetStoreRed()],
      // Not wrapped in `during`, so the store opens outside the term as well. Its red dot also
      // counts then.
      open: () => uiMgr.openView("ActivitySchoolStoreView", School),
    },
    btnGift: {
      red: [packsRed(SchoolTurn)],
      open: during(SchoolTurn, () => uiMgr.openView("HorseCarnivalGiftView", SchoolTurn)),
    },
  },
}

/**
 * `gifts` is read from `ConfigGlobal` once, while the module loads. A value assigned there later
 * doesn't reach the poster.
 */
export const poster: Poster = {
  type: School,
  hub: ["ActivitySchoolView"],
  gifts: ConfigGlobal.schoolopen_poster_show,
}

export const tasks: EventTasks = {
  lead: [
    {
      // A function, so the text follows the language at the time of the call.
      text: () => GetLanguage(200087),
      goods: [SchoolGoods.PassItem, 1],
      // Opens the wheel directly, without the check that `during` makes for the hub's button.
      go: () => uiMgr.openView("ActivitySchoolTurnView"),
    },
  ],
}

/** Whoever shares a garden with somebody studies for two: the couple's pass is asked for too. */
export const pass: EventPass = {
  type: SchoolPass,
  id: SCHOOL_PASS,
  // Writes the ratio as a factor, with an x before the number.
  worth: ratio => `x${decimal(ratio)}`,
  // The request goes through the control of another event, because the couple's pass isn't part of
  // the school's own data.
  ask: () => ISN("ActivityValentineControl").send_24_24(),
}

/**
 * `packs` and `rates` pass on the type they are given, so they follow whatever `type` returns.
 * `store` takes no argument and names `School` itself, since the store doesn't belong to the
 * wheel's activity.
 */
export const wheel: Wheel = {
  type: () => SchoolTurn,
  isQuiet: true,
  store: () => uiMgr.openView("ActivitySchoolStoreView", School),
  packs: type => uiMgr.openView("HorseCarnivalGiftView", type),
  rates: type => uiMgr.openView("SlumberPartyTipsView", type),
}
