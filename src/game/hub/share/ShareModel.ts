import type { Messages } from "../../../../build/generated/messages"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { SdkDataCache } from "../../../net/sdk/SdkDataCache"
import { countRed } from "../../../ui/red/countRed"
import { ShareWxUrlId } from "./ShareDefine"

declare global {
  interface Singletons {
    ShareModel: ShareModel
  }
}

/** Value of `opt`: the message only updates the number of shares. */
const NUMBER_ONLY = 1

/** The player's number of shares, and the claimed milestones. */
export class ShareModel {
  share_num: number | undefined
  get_list: number[] | undefined

  constructor() {
    IS(SdkDataCache).sharePictures = ShareWxUrlId
    normalEvent.on(LoginEventDefine.LOGIN_SUCCESS, this.#onLogin, this)
  }

  updateShareInfo({ opt, num, geted }: Messages["operate.operate_share_info_s2c"]): void {
    this.share_num = num
    if (opt !== NUMBER_ONLY) this.get_list = [...geted]
  }

  getShareAwardBack(id: number): void {
    this.get_list ??= []
    if (!this.get_list.includes(id)) this.get_list.push(id)
  }

  GetShareNum(): number {
    return this.share_num ?? 0
  }

  IsGetAward(id: number): boolean {
    return !!this.get_list?.includes(id)
  }

  /** Counts the claimable milestones, including those that `ShareView` doesn't list. */
  GetRed(): number {
    return configShare.rows.filter(({ id, num }) => num <= this.GetShareNum() && !this.IsGetAward(id)).length
  }

  #onLogin(): void {
    sdkControl.onShareParamState()
    ISN("ShareControl").reqOperateInfo()
  }
}

countRed("Share_Redpoint", () => ISN("ShareModel").GetRed())
