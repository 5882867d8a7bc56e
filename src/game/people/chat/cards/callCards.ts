/*
 * Turns a tap on a call card into a tip, a window or a request. CallCard registers one handler for
 * the whole card, reads the link of the current message and hands its values to onTap as numbers.
 * Some cards store the details of the tap in the chat window or a data cache, and send their
 * request only after that. MakeTeamShare alone also fills its card, because its level and red dot
 * depend on the message.
 */
import { Texts } from "../../../../../build/generated/texts"
import { printLogErr } from "../../../../base/log"
import { HOUR } from "../../../../base/seconds"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { CropState } from "../../../../config/contract/farm"
import { OpenFunction } from "../../../../config/contract/functions"
import { ParkKind } from "../../../../config/contract/parking"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import type { RedPoint } from "../../../../ui/red/RedPoint"
import { tip } from "../../../../ui/text/tip"
import type { ChatMessage } from "../ChatDefine"
import type { ChatView } from "../ChatView"
import { ChatShareMessageView } from "./ChatShareMessageView"

/** A card with a fixed text that asks for help or for company. A tap leads to the place. */
abstract class CallCard extends ChatShareMessageView {
  protected override onInit(): void {
    // The handler is registered once, but the row's message changes, so the link is read at the
    // tap and not here.
    this.onClick("", () => {
      const values = this.link?.args_list.map(Number)
      // An empty args_list still counts as a link: onTap gets an empty list and its defaults
      // apply. A value that isn't numeric arrives as NaN, which the defaults don't replace.
      if (values) this.onTap(values)
      else printLogErr("Pvp分享链接为空", this.shareInfo.goName)
    })
  }

  /** Runs at a tap, with the link's `args_list`. */
  protected abstract onTap(values: readonly number[]): void

  protected get window(): ChatView {
    return this.view.parentView as ChatView
  }
}

/** Asks for help against a thief on a field. */
export class FarmHelpShare extends CallCard {
  /**
   * The thief has no default, so a missing value stays undefined and matches no role id. The
   * fourth value is skipped.
   */
  protected override onTap([farmer = 0, field = 0, thief, , end = 0]: readonly number[]): void {
    const roleId = ISN("RoleDataCache").GetRoleId()
    if (this.refuseIfBlocked()) return
    if (thief === roleId) tip(Texts.YouAreTheThief)
    else if (farmer === roleId) this.#visitOwn(field, end)
    else {
      const { window } = this
      // These three are set before the request, so that they are in place whenever its answer is
      // handled.
      window.waitingFarmInfoRoleId = farmer
      window.waitingFarmInfoLandId = field
      window.lastEndTime = end
      ISN("PlantControl").reqFarmInfo(farmer)
    }
  }

  #visitOwn(field: number, end: number): void {
    const land = ISN("PlantModel").getLandInfoById(field)
    // The end time ties the call to one theft. If the link says 5000 and the crop now ends at
    // 9000, the call is about an earlier theft, and the player gets the tip, as with a missing
    // land or crop.
    const isInDanger = land?.crop?.state === CropState.STEALING && land.crop.end_time === end
    if (isInDanger) uiMgr.openView("PlantThiefView", ISN("RoleDataCache").GetRoleId(), land, false)
    else tip(Texts.ThiefGone)
  }
}

/** Invites players to a team. A tap removes the red dot. */
export class MakeTeamShare extends CallCard {
  #path = ""
  /**
   * Belongs to the path in `#path`. Both are needed to remove it, so the old dot must go before
   * the path changes.
   */
  #dot: RedPoint | undefined

  protected override fill({ args_list: [level, team] }: ChatMessage["links"][number]): void {
    const red = ISN("RedPointMgr")
    const path = `team_${team}`
    // The dot is replaced only if the row now shows another team. Refreshing the same message
    // keeps it.
    if (path !== this.#path) {
      this.#removeDot()
      this.#path = path
      this.#dot = red.addRedPoint(path, this.childNode!, { x: 200, y: 40 })
    }
    red.updateRed(path)
    this.write("txtLevel", textWith(Texts.LevelNumber, level))
  }

  protected override onTap([, team = 0]: readonly number[]): void {
    if (this.refuseIfBlocked(true)) return
    ISN("TeamControl").reqTeamJoin(team)
    // The key must equal the path built in `fill`. It does for plain whole numbers: "12" becomes
    // 12 and again gives team_12.
    ISN("RedPointMgr").changeValue(`team_${team}`, 0)
  }

  override destroy(): void {
    // The dot goes first, because hiding the card in the base class can hand its node to the pool.
    this.#removeDot()
    super.destroy()
  }

  #removeDot(): void {
    if (this.#dot) ISN("RedPointMgr").removeRedPoint(this.#path, this.#dot)
    this.#dot = undefined
  }
}

/** Calls the guild to its boss. */
export class GuildBossNoticeShare extends CallCard {
  protected override onTap(): void {
    if (!this.refuseIfBlocked(true)) ISN("GuildWarControl").reqGuildBossInfo()
  }
}

/** Announces the guild's quiz. A tap shows the rules. */
export class GuildQuestionTip extends CallCard {
  protected override onTap(): void {
    uiMgr.openView("CommonTipView", GetLanguage(Texts.QuizRules), GetLanguage(Texts.GuildQuiz))
  }
}

/** Invites players to rob a parked mount. */
export class ParkingCallShare extends CallCard {
  protected override onTap([pos = 0, type = 0, master_id = 0, role_id = 0, ceng = 0]: readonly number[]): void {
    const parking = ISN("ParkingDataCache")
    if (this.refuseIfBlocked()) return
    parking.robCache = { pos, type, master_id, role_id, ceng }
    // Public places are numbered across floors, so the floor is calculated. With 10 places per
    // floor, place 10 is on floor 1 and place 11 on floor 2. For other kinds the link names the
    // floor itself.
    const floor = type === ParkKind.Public ? Math.ceil(pos / ConfigGlobal.park_public_each_num) : ceng
    ISN("ParkingControl").reqParkingInfo(type, master_id, floor)
  }
}

/** Asks for help to free a captive. */
export class SlaveShare extends CallCard {
  protected override onTap([targetId = 0, slaveId = 0, posted = 0, endTime = 0]: readonly number[]): void {
    const role = ISN("RoleDataCache")
    const roleId = role.GetRoleId()
    // The captive's own tap does nothing, not even a tip. This and the captor's check come before
    // the check of the function, so neither of them is told that it is locked.
    if (slaveId === roleId) return
    if (targetId === roleId) tip(Texts.OwnCaptive)
    else if (!role.CheckFuncOpen(OpenFunction.FUNC_CAPTURE_SLAVE, true)) return
    else if (TimeUtil.serverTime - posted > ConfigGlobal.capture_slave_help_time * HOUR) tip(Texts.CallTooOld)
    else {
      // Stored before the request, like the farm's details. The time check above is strict, so a
      // call exactly at the limit still gets here.
      this.window.trySlaveHelpInfo = { targetId, slaveId, endTime }
      ISN("SlaveControl").reqCaptureSlaveInfo(slaveId)
    }
  }
}
