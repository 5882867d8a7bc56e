import type { Messages } from "../../../../build/generated/messages"
import type { SharePicture } from "../../../net/sdk/SdkDataCache"
import { ShareDefine } from "./ShareDefine"
import { ShareModel } from "./ShareModel"

declare global {
  interface Singletons {
    ShareControl: ShareControl
  }
}

/** In the log of what players do: a share was begun. */
const SHARED = 2

/** Lets players share the game. How often they did is the server's to say. */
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

  /** Shares any of the cards. What it is shared for can be told. */
  share(cards: readonly SharePicture[], key = "0"): void {
    roleControl.send_3_30(SHARED, 0)
    const { text, url, urlId, share_id } = cards[Math.floor(Math.random() * cards.length)]!
    sdkControl.weinxinShare(text, url, urlId, share_id, key)
  }

  onInfo(reply: Messages["operate.operate_share_info_s2c"]): void {
    IS(ShareModel).updateShareInfo(reply)
    normalEvent.emit(ShareDefine.ShareInfoBack, reply)
  }

  onReward(reply: Messages["operate.operate_share_reward_s2c"]): void {
    const [goods] = configShare.getDataByKey(reply.id)?.reward ?? []
    if (goods) uiMgr.openView("GoodsGetView", [{ gtid: goods[0]!, num: goods[1]!, type: 0 }])
    IS(ShareModel).getShareAwardBack(reply.id)
    normalEvent.emit(ShareDefine.ShareAwardBack, reply)
  }
}
