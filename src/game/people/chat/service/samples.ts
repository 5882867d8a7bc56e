export { prepare } from "../samples"

export const samples = {
  VipBannerView: () => {
    ISN("ChatDataCache").vipBtnShowState = 2
    return []
  },
}
