import type { Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { event } from "../../../base/event"
import type { SharePicture } from "../../../net/sdk/SdkDataCache"

/** On `normalEvent`. */
export const ShareDefine = {
  ShareInfoBack: event<[reply: Messages["operate.operate_share_info_s2c"]]>("ShareInfoBack"),
  ShareAwardBack: event<[reply: Messages["operate.operate_share_reward_s2c"]]>("ShareAwardBack"),
}

/** Creates a share picture. Publishers enter its address and its id on their platform as `url` and `urlId`. */
const picture = (share_id: number, text: Texts): SharePicture => ({
  share_id,
  url: "",
  urlId: "",
  get text() {
    return GetLanguage(text)
  },
})

export const ShareWxUrlId: readonly SharePicture[] = [
  picture(1, Texts.TapAndPickWhatsRipe),
  picture(2, Texts.DoYouWantToMakeAWishToo),
  picture(4, Texts.SkeletonShareText),
  picture(5, Texts.ComeAndJoinUs),
  picture(7, Texts.ComeAndJoinUs),
]

/** Pictures shared by the moon festival. */
export const ShareSpeWxUrlId: readonly SharePicture[] = [picture(8, Texts.WhooshWhoShootsFarthest)]
