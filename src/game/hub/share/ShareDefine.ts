import type { Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { event } from "../../../base/event"
import type { SharePicture } from "../../../net/sdk/SdkDataCache"

/** On `normalEvent`. */
export const ShareDefine = {
  ShareInfoBack: event<[reply: Messages["operate.operate_share_info_s2c"]]>("ShareInfoBack"),
  ShareAwardBack: event<[reply: Messages["operate.operate_share_reward_s2c"]]>("ShareAwardBack"),
}

/** A publisher puts the pictures of its platform in: their address and number there. `text` is a row of the texts. */
const card = (share_id: number, text: Texts): SharePicture => ({
  share_id,
  url: "",
  urlId: "",
  get text() {
    return GetLanguage(text)
  },
})

export const ShareWxUrlId: readonly SharePicture[] = [
  card(1, Texts.TapAndPickWhatsRipe),
  card(2, Texts.DoYouWantToMakeAWishToo),
  card(4, Texts.SkeletonShareText),
  card(5, Texts.ComeAndJoinUs),
  card(7, Texts.ComeAndJoinUs),
]

/** What the moon festival shares. */
export const ShareSpeWxUrlId: readonly SharePicture[] = [card(8, Texts.WhooshWhoShootsFarthest)]
