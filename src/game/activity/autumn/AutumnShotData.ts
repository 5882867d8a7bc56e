/*
 * Asks the server for the slingshot's state through the gate of its activity, and turns the
 * server's four replies into local events that screens listen to. Only the state of the daily gift
 * is kept here; chapters, units and history pass through to the listeners. The red dots are
 * computed on demand from that state, the bag and whether the activity is open.
 */
import { ActivityType } from "../../../config/contract/activities"
import { PebbleGift } from "../../../config/contract/eventGames"
import { AutumnGoods } from "../../../config/contract/eventGoods"
import { PlatformUtil } from "../../../core/util/PlatformUtil"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { countRed } from "../../../ui/red/countRed"
import { owned } from "../../shared/prices"
import { isOpen, requestWhenOpen } from "../common/gate"
import { AutumnShotEvent } from "./AutumnDefine"

declare global {
  interface Singletons {
    AutumnShotData: AutumnShotData
  }
}

const GUIDE_KEY = "openShotGuideRecord"
/** The platform's id for the ranking of friends by cleared chapters. */
const FRIEND_RANKING = 2

/** The state of the moon festival's slingshot outside its screen, and its replies from the server. */
export class AutumnShotData {
  /** The state of the daily gift of pebbles. */
  pointGet = PebbleGift.None

  constructor() {
    requestWhenOpen(() => netManager.send("act.act_autumn_angry_bird_info_c2s", {}), ActivityType.AutumnGame)
    netManager.addEventListener("act.act_autumn_angry_bird_info_s2c", info => {
      // Stored before the event goes out, because the slingshot's screen reads the gift's red dot
      // as soon as it hears the event.
      this.pointGet = info.point_get
      // The current chapter isn't cleared yet, so chapter 5 ranks as 4. The lower bound keeps an
      // id of 0 from ranking as -1.
      const cleared = Math.max(info.guanka_id - 1, 0)
      PlatformUtil.setUserCloudStorage(ISN("RoleDataCache").GetRoleId(), cleared, FRIEND_RANKING)
      normalEvent.emit(AutumnShotEvent.OnAutumnShotInfoBack, info)
    })
    netManager.addEventListener("act.act_autumn_angry_bird_shot_s2c", ({ reward_list, unit_list }) => {
      // An empty list opens no window, but the units are still passed on below.
      if (reward_list.length) uiMgr.openView("GoodsGetView", reward_list)
      normalEvent.emit(AutumnShotEvent.OnAutumnShotFinish, unit_list)
    })
    netManager.addEventListener("act.act_autumn_angry_bird_point_s2c", ({ point_get }) => {
      this.pointGet = point_get
      normalEvent.emit(AutumnShotEvent.OnAutumnShotPointFetch)
    })
    netManager.addEventListener("act.act_autumn_angry_bird_history_s2c", ({ history }) =>
      normalEvent.emit(AutumnShotEvent.OnAutumnShotHistoryBack, history),
    )
  }

  getGameVitalityFetchRed(): number {
    return Number(isOpen(ActivityType.AutumnGame) && this.pointGet === PebbleGift.Ready)
  }

  getGameCanShotRed(): number {
    const hasBullets = owned(AutumnGoods.Pebble) + owned(AutumnGoods.Cracker) > 0
    return Number(isOpen(ActivityType.AutumnGame) && hasBullets)
  }

  /**
   * Gives 0, 1 or 2: one for a gift that is ready and one for having anything to shoot.
   */
  getGameRed(): number {
    return this.getGameVitalityFetchRed() + this.getGameCanShotRed()
  }

  /** Whether the guide was shown. It opens by itself once per device. */
  checkHasOpenGuide(): boolean {
    return StorageUtil.isOn(GUIDE_KEY)
  }

  setOpenGuide(): void {
    StorageUtil.set(GUIDE_KEY, 1)
  }
}

// This dot leaves out the daily gift, unlike getGameRed.
countRed("autumn_game_res", () => ISN("AutumnShotData").getGameCanShotRed())
