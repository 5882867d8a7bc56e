import type { Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import type { SharePicture } from "../../../net/sdk/SdkDataCache"

/** On `normalEvent`. */
export const ShareDefine = {
  ShareInfoBack: event<[reply: Messages["operate.operate_share_info_s2c"]]>("ShareInfoBack"),
  ShareAwardBack: event<[reply: Messages["operate.operate_share_reward_s2c"]]>("ShareAwardBack"),
}

/** A publisher puts the pictures of its platform in: their address and number there. */
const card = (share_id: number, text: string): SharePicture => ({ share_id, url: "", urlId: "", text })

export const ShareWxUrlId: readonly SharePicture[] = [
  card(1, "点击即可前往偷菜！"),
  card(2, "你也要来许个愿吗？"),
  card(4, "保护小骷髅，从我做起。"),
  card(5, "快来加入我们吧！"),
  card(7, "快来加入我们吧！"),
]

/** What the moon festival shares. */
export const ShareSpeWxUrlId: readonly SharePicture[] = [card(8, "Biu-看谁射的远！")]
