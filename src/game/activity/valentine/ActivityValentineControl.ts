import { Texts } from "../../../../build/generated/texts"
import { ActivityType } from "../../../config/contract/activities"
import { FlowerList, InvitationAnswer, type Tier } from "../../../config/contract/eventGames"
import { tip } from "../../../ui/text/tip"
import { requestWhenOpen } from "../common/gate"
import { ActivityValentineEvent } from "./ValentineDefine"

declare global {
  interface Singletons {
    ActivityValentineControl: ActivityValentineControl
  }
}

/** Sends and receives the messages of the partner festival. */
export class ActivityValentineControl {
  constructor() {
    const cache = ISN("ActivityValentineDataCache")
    // Partners and invitations of the previous festival are gone.
    requestWhenOpen(() => {
      this.send_24_24()
      this.send_24_27()
    }, ActivityType.Qixi)
    const on = netManager.addEventListener.bind(netManager)
    on("act.act_tanabata_battlepass_info_s2c", message => cache.updatePassInfo(message))
    on("act.act_tanabata_battlepass_exp_s2c", message => cache.updatePassExp(message))
    on("act.act_tanabata_get_reward_s2c", message => cache.updatePassReward(message))
    on("act.act_tanabata_flower_history_s2c", message => cache.updateRecordList(message))
    on("act.act_valentine_role_info_s2c", message => cache.updateRecommendRoleList(message))
    on("act.act_tanabata_search_teammate_s2c", answer =>
      normalEvent.emit(ActivityValentineEvent.OnActivityQixiInviteList, answer),
    )
    on("act.act_tanabata_ask_teammate_s2c", answer =>
      normalEvent.emit(ActivityValentineEvent.OnActivityQixiInvite, answer),
    )
    on("act.act_tanabata_ask_list_s2c", answer => {
      cache.lastAskTime = answer.time
      normalEvent.emit(ActivityValentineEvent.OnActivityQixiAskList, answer)
    })
    on("act.act_tanabata_deal_ask_s2c", answer => {
      if (answer.code) tip(Texts.AlreadyInCompany)
      else if (answer.type === InvitationAnswer.Accept) {
        uiMgr.close("ActivityValentineSelectView")
        return
      } else tip(Texts.PolitelyDeclined)
      normalEvent.emit(ActivityValentineEvent.OnActivityQixiAsk, answer)
    })
    on("act.act_tanabata_flower_search_s2c", ({ code, role }) => {
      if (code) tip(Texts.NobodyByThatName)
      else normalEvent.emit(ActivityValentineEvent.OnActivityQixiUidSearch, role)
    })
    on("act.act_tanabata_give_flower_s2c", answer => {
      uiMgr.openView("ActivityValentineSendSuccessView", answer)
      // The gift has changed both lists.
      this.send_24_145()
      this.send_24_35(FlowerList.Sent, 1)
    })
  }

  /** Requests the state of the couple. */
  send_24_24(): void {
    netManager.send("act.act_tanabata_battlepass_info_c2s", {})
  }

  /** Requests possible partners. Tab 1: of similar combat power, 2: from the guild, 3: the strongest players. */
  send_24_25(tab: number): void {
    netManager.send("act.act_tanabata_search_teammate_c2s", { type: tab })
  }

  /** Invites a player to become the partner. */
  send_24_26(role_id: number): void {
    netManager.send("act.act_tanabata_ask_teammate_c2s", { role_id })
  }

  /** Requests the invitations that the player has received. */
  send_24_27(): void {
    netManager.send("act.act_tanabata_ask_list_c2s", {})
  }

  /** Answers an invitation. */
  send_24_28(role_id: number, type: InvitationAnswer): void {
    netManager.send("act.act_tanabata_deal_ask_c2s", { role_id, type })
  }

  /** Claims the reward for the affection of both partners. */
  send_24_30(): void {
    netManager.send("act.act_tanabata_get_reward_c2s", {})
  }

  /** Confirms that the player has seen the notice about a tier from the partner. */
  send_24_31(gift_type: Tier): void {
    netManager.send("act.act_tanabata_gift_tips_c2s", { gift_type })
  }

  /** Searches for players by name or id. */
  send_24_32(uid: string): void {
    netManager.send("act.act_tanabata_flower_search_c2s", { uid })
  }

  send_24_33(role_id: number, flower_id: number, num: number): void {
    netManager.send("act.act_tanabata_give_flower_c2s", { role_id, flower_id, num })
  }

  /** Requests a page of a flower history. The first page is 1. */
  send_24_35(type: FlowerList, page: number): void {
    netManager.send("act.act_tanabata_flower_history_c2s", { type, page })
  }

  /** Requests suggestions for players to send flowers to. */
  send_24_145(): void {
    netManager.send("act.act_valentine_role_info_c2s", {})
  }
}
