import type { Messages } from "../../../../build/generated/messages"
import { ClientLog } from "../../../config/contract/clientData"
import { ObjectUtil } from "../../../core/util/ObjectUtil"
import type { SharePicture } from "../../../net/sdk/SdkDataCache"
import { ShareDefine } from "./ShareDefine"

declare global {
  interface Singletons {
    ShareControl: ShareControl
  }
}

/** Shares the game, and claims the rewards for it. Only the server counts the shares. */
export class ShareControl {
  constructor() {
    netManager.addEventListener("operate.operate_share_info_s2c", this.onInfo, this)
    netManager.addEventListener("operate.operate_share_reward_s2c", this.onReward, this)
  }

  reqOperateInfo(): void {
    netManager.send("operate.operate_share_info_c2s", {})
  }

  reqOperateAward(id: number): void {
    netManager.send("operate.operate_share_reward_c2s", { id })
  }

  /** Shares a random one of some pictures. `key` is the id of the event that counts the share, or "0". */
  share(pictures: readonly SharePicture[], key = "0"): void {
    roleControl.send_3_30(ClientLog.Share, 0)
    const { text, url, urlId, share_id } = ObjectUtil.getRandomValueInArray(pictures)!
    sdkControl.weinxinShare(text, url, urlId, share_id, key)
  }

  onInfo(reply: Messages["operate.operate_share_info_s2c"]): void {
    ISN("ShareModel").updateShareInfo(reply)
    normalEvent.emit(ShareDefine.ShareInfoBack, reply)
  }

  onReward(reply: Messages["operate.operate_share_reward_s2c"]): void {
    const [goods] = configShare.getDataByKey(reply.id)?.reward ?? []
    if (goods) uiMgr.openView("GoodsGetView", [{ gtid: goods[0], num: goods[1], type: 0 }])
    ISN("ShareModel").getShareAwardBack(reply.id)
    normalEvent.emit(ShareDefine.ShareAwardBack, reply)
  }
}
