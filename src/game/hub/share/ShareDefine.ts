import type { Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import type { SharePicture } from "../../../net/sdk/SdkDataCache"

/** On `normalEvent`. */
export const ShareDefine = {
  ShareInfoBack: event<[reply: Messages["operate.operate_share_info_s2c"]]>("ShareInfoBack"),
  ShareAwardBack: event<[reply: Messages["operate.operate_share_reward_s2c"]]>("ShareAwardBack"),
}

/** A publisher puts the pictures of its platform in: their address and number there. `text` is a row of the texts. */
const card = (share_id: number, text: number): SharePicture => ({
  share_id,
  url: "",
  urlId: "",
  get text() {
    return GetLanguage(text)
  },
})

const [HARVEST, WISH, SKELETONS, JOIN, SLINGSHOT] = [910000432, 910000433, 910000434, 910000435, 910000436]

export const ShareWxUrlId: readonly SharePicture[] = [
  card(1, HARVEST),
  card(2, WISH),
  card(4, SKELETONS),
  card(5, JOIN),
  card(7, JOIN),
]

/** What the moon festival shares. */
export const ShareSpeWxUrlId: readonly SharePicture[] = [card(8, SLINGSHOT)]
