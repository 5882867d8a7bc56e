/*
 * Runs the rewards for social tasks, which go from Open through Done to Claimed. A row's button
 * opens a page or a share dialog, some of these actions are reported to the server as Done, and a
 * tap on the item of a Done reward claims it. The states live in WelfareDataCache; its event
 * redraws the rows after a reply. Slots are created once in onInit and filled again by #show.
 */
import { deployment } from "../../../base/deployment"
import { SocialState } from "../../../config/contract/tasks"
import { MulLanguageUtil } from "../../../core/util/MulLanguageUtil"
import { SdkEventDefine } from "../../../net/sdk/SdkEventDefine"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { GameSettingKey } from "../../shared/settings/GameSettingKeyDefine"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { Social, WelfareEvent } from "./WelfareDefine"

/**
 * A string, because the native shell's answer is compared with it strictly.
 */
const SUCCESS = "1"

/** Links to web pages. The client doesn't report these visits; only the server can unlock their rewards. */
const pages = [
  { node: "twitter", reward: Social.Twitter, page: "twitterPage" },
  { node: "youtube", reward: Social.YouTube, page: "youtubePage" },
  { node: "tiktok", reward: Social.TikTok, page: "tiktokPage" },
] as const

/** Tab with rewards for sharing the game and for joining its communities. */
export class WelfareShareView extends BaseSubView {
  /**
   * Shared with WelfareControl, which writes the replies into it; this tab just reads it.
   */
  readonly #cache = ISN("WelfareDataCache")
  /**
   * Item slots by the name of their row. #showReward expects an entry for the row it is given, so
   * a new row needs #addReward in onInit first.
   */
  readonly #slots = new Map<string, ItemGrid>()
  /** Facebook, or VK if the language is Russian. */
  #share = Social.Facebook

  override onInit(): void {
    // Passed as a function because onAfterOpen may change #share later. A plain value would fix
    // the slot to Facebook.
    this.#addReward("share", () => this.#share)
    this.#addReward("community", () => Social.Discord)
    for (const { node, reward, page } of pages) {
      this.#addReward(node, () => reward)
      this.onClick(`${node}/btnGo`, () => NativeToJs.openURL(deployment[page]))
    }
    this.onClick("share/btnGo", () => this.#shareGame())
    this.onClick("community/btnGo", () => {
      this.#report(Social.Discord)
      NativeToJs.openURL(deployment.discordInvite)
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(WelfareEvent.FB_REWARD_UPDATE, this.#show)
    // Facebook's share dialog reports its outcome here, so the task counts as done after a success
    // and not at the tap.
    this.addEvent(SdkEventDefine.WELFARE_SHARE_CALLBACK, answer => {
      if (answer === SUCCESS) ISN("WelfareControl").sendFbShareReward(Social.Facebook, SocialState.Done)
    })
    this.addEvent(SdkEventDefine.WELFARE_LIKE_CALLBACK, answer => {
      if (answer === SUCCESS) ISN("WelfareControl").sendFbLikeReward(SocialState.Done)
    })
  }

  override onAfterOpen(): void {
    // Has to come before #show, which looks up the first row's reward and state by #share.
    this.#share = MulLanguageUtil.GetGurLanuage() === "ru" ? Social.Vk : Social.Facebook
    this.need("share/facebook").active = this.#share === Social.Facebook
    this.need("share/vk").active = this.#share === Social.Vk
    ISN("WelfareControl").reqFbRewardInfo()
    this.#show()
  }

  override onBeforeClose(): void {
    // Stored before the request, since setSocial adds 1 to the share tab's red count as long as
    // this setting is empty.
    ISN("GameSetting").set(GameSettingKey.FACEBOOK_SHARE, 1)
    // The reply counts the red dot again.
    ISN("WelfareControl").reqFbRewardInfo()
  }

  #show(): void {
    this.#showReward("share", this.#share)
    this.#showReward("community", Social.Discord)
    for (const { node, reward } of pages) {
      this.#showReward(node, reward)
      // These rewards stay hidden until the server unlocks them.
      this.need(`${node}/itemGrid`).active = this.#cache.stateOf(reward) !== SocialState.Open
    }
  }

  #showReward(node: string, reward: Social): void {
    // A reward without a row in the table falls back to item 0 with count 0 instead of failing.
    const [gtid = 0, count = 0] = configFacebookshare.getDataByKey(reward)?.reward ?? []
    // Done shows the red dot, Claimed shows the tick, and Open shows neither.
    const state = this.#cache.stateOf(reward)
    this.#slots.get(node)!.SetItemId(gtid, count)
    this.need(`${node}/red`).active = state === SocialState.Done
    this.need(`${node}/imgClaimed`).active = state === SocialState.Claimed
  }

  /**
   * Ties a row's item to its reward. The state is read at the moment of the tap: Done sends the
   * claim, and any other state opens the item's tips. The callback may use `slot` because it runs
   * after the assignment.
   */
  #addReward(node: string, reward: () => Social): void {
    const slot = new ItemGrid(this, this.need(`${node}/itemGrid`), () => {
      if (this.#cache.stateOf(reward()) === SocialState.Done)
        ISN("WelfareControl").sendFbShareReward(reward(), SocialState.Claimed)
      else ISN("BagModel").OpenItemTips(slot.itemId, slot.node)
    })
    this.#slots.set(node, slot)
  }

  /**
   * Facebook's dialog is reported through the callback above. For VK just a page is opened, so the
   * task is reported right here.
   */
  #shareGame(): void {
    if (this.#share === Social.Facebook) {
      NativeToJs.fbShowShareDialog()
      return
    }
    NativeToJs.openURL(deployment.vkPage)
    this.#report(this.#share)
  }

  /** Reports a social task as done, unless it was reported before. */
  #report(reward: Social): void {
    // Without this test a visit after the reward is Done or Claimed would report the task again.
    if (this.#cache.stateOf(reward) === SocialState.Open)
      ISN("WelfareControl").sendFbShareReward(reward, SocialState.Done)
  }
}
