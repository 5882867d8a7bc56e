import type { Messages } from "../../../../build/generated/messages"
import { ShareDefine, ShareWxUrlId } from "./ShareDefine"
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

  /** Shares any of the cards. */
  share(): void {
    roleControl.send_3_30(SHARED, 0)
    const { text, url, urlId, share_id } = ShareWxUrlId[Math.floor(Math.random() * ShareWxUrlId.length)]!
    sdkControl.weinxinShare(text, url, urlId, share_id, "0")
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
