/*
 * Shows whether the account is linked, and lets the player link it or claim the reward for that. A
 * tap goes to the native shell or to WelfareControl, the server's answer lands in
 * WelfareDataCache, and the cache's event makes the tab draw itself again. The tab holds no link
 * or reward state of its own.
 */
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { PlatformUtil } from "../../../core/util/PlatformUtil"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { SdkEventDefine } from "../../../net/sdk/SdkEventDefine"
import type { UIList } from "../../../ui/list/UIList"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { GoodsCell } from "../../shared/widgets/GoodsCell"
import { WelfareEvent } from "./WelfareDefine"

/**
 * Compared strictly with the code from the native shell, so it has to stay a string: the number 1
 * would not match.
 */
const BOUND = "1"

/** Tab for linking a guest account to a permanent one, which earns a reward. */
export class WelfareBindView extends BaseSubView {
  readonly #cache = ISN("WelfareDataCache")
  #rewards!: UIList<GoodsCell>

  override onInit(): void {
    this.#rewards = this.addList("rewards", GoodsCell, { atOnce: true })
    this.#rewards.lackCenter = true
    this.onClick("btnBind", () => NativeToJs.bindTempAccount())
    this.onClick("btnReward", () => {
      // The button stays visible after the claim, so this test keeps a further tap from sending
      // another request.
      if (!this.#cache.rewardState) ISN("WelfareControl").reqBindReward()
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(WelfareEvent.BIND_INFO_UPDATE, () => {
      const { bindState, rewardState } = this.#cache
      // The dot lasts until both steps are done: linked but unclaimed (1 and 0) gives 1, linked
      // and claimed (1 and 1) gives 0.
      this.#cache.bindRedPoint = Number(!bindState || !rewardState)
      this.#show()
    })
    this.addEvent(SdkEventDefine.WELFARE_BIND_CALLBACK, code => {
      // The callback changes no state here. The server is asked, and its reply updates the tab
      // through the cache.
      if (code === BOUND) ISN("WelfareControl").reqBindInfo()
    })
  }

  override onAfterOpen(): void {
    // The reply comes later, so the call of #show below draws what the cache holds until then.
    ISN("WelfareControl").reqBindInfo()
    this.#rewards.datas = ConfigGlobal.account_bind_reward
    const isApple = PlatformUtil.systemInfo.platform === "ios"
    this.need("imgApple").active = isApple
    this.need("imgPublisher").active = !isApple
    this.#show()
  }

  #show(): void {
    const { bindState, rewardState } = this.#cache
    const isBound = bindState > 0
    // A claim counts only together with a link: with bindState 0 and rewardState 1 the tab still
    // offers btnBind.
    const isClaimed = isBound && rewardState === 1
    this.need("btnBind").active = this.need("btnBind/red").active = !isBound
    this.need("btnReward").active = isBound
    this.need("btnReward", Button).grey = isClaimed
    this.need("btnReward/Label", Label).text = GetLanguage(isClaimed ? Texts.Claimed : Texts.ClaimShareReward)
    this.need("btnReward/red").active = !isClaimed
  }
}
