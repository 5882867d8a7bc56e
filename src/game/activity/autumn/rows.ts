import { OpenFunction } from "../../../ui/view/OpenFunction"
import type { Hub } from "../common/eventHub"
import type { EventPass } from "../common/eventPass"
import type { Poster } from "../common/eventPoster"
import type { EventTasks } from "../common/eventTasks"
import { ActivityType } from "../framework/ActivityDefine"
import { AutumnGoods } from "./AutumnDefine"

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
      red: ["autumn_task", () => ISN("ActivityDataCache").GetTaskRedNum(ActivityType.AutumnPass)],
      open: () => uiMgr.openView("ActivityAutumnTaskView", ActivityType.AutumnPass),
    },
    btnStore: { open: () => uiMgr.openView("ActivityAutumnStoreView", ActivityType.Autumn) },
    btnPacks: {
      needs: ActivityType.AutumnTurn,
      open: () => uiMgr.openView("HorseCarnivalGiftView", ActivityType.AutumnTurn),
    },
  },
}

export const poster: Poster = { type: ActivityType.Autumn, hub: ["ActivityAutumnView"] }

export const tasks: EventTasks = { daily: true }

export const pass: EventPass = {
  type: ActivityType.AutumnPass,
  showsPoints: true,
  item: {
    goods: AutumnGoods.PassItem,
    handIn: () => uiMgr.openView("ActivityAutumnPassSendView", AutumnGoods.PassItem),
  },
}
