import { Texts } from "../../../../build/generated/texts"
import { deployment } from "../../../base/deployment"
import { LoginDataCache } from "../../../net/login/LoginDataCache"
import { readRecord } from "../../../net/readRecord"
import { queryOf } from "../../../net/signedQuery"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { PayEventDefine } from "../payment/PayDefine"

/** Claims the reward of the publisher's own shop, and opens that shop in the browser. */
export class PayOfficialRewardView extends BaseView {
  override poolTime = 3000

  override onInit(): void {
    this.onClick("btnGo", () => {
      ISN("PayControl").send_19_12()
      const url = shopUrl()
      if (url) NativeToJs.openURL(url)
      else tip(Texts.OfficialShopIsUnreachable)
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(PayEventDefine.PAY_OFFICIAL_REWARD_UPDATE, red => this.#showDot(red > 0))
  }

  override onAfterOpen(): void {
    this.#showDot(ISN("PayDataCache").cashRedPoint === 1)
  }

  #showDot(isShown: boolean): void {
    this.need("btnGo/red").active = isShown
  }
}

/** The URL contains the player's token, so it must use HTTPS or lead to this machine. */
const SAFE = /^https:|^http:\/\/(localhost|127\.0\.0\.1)[:/]/

/**
 * Returns the URL of the publisher's shop, or undefined without a token or a safe URL. Never log it: it contains the
 * player's token.
 */
function shopUrl(): string | undefined {
  const { zephgid, sdkExt } = IS(LoginDataCache)
  const token = readRecord<{ access_token: string }>(sdkExt)?.access_token
  if (!token || !SAFE.test(deployment.shopSite)) return undefined
  const query = queryOf([
    ["domain_area", "eru"],
    ["client_id", zephgid],
    ["oauth_token", token],
    ["area_id", NativeToJs.GetBagAreaId()],
    ["server_id", ISN("RoleDataCache").GetServerId()],
    ["role_id", ISN("RoleDataCache").GetRoleId()],
  ])
  return `${deployment.shopSite}?${query}`
}
