export { prepare } from "../../../hero/equip/samples"

export const samples = {
  VipBannerView: () => {
    // Equals `SHOWN` in `VipBannerView.ts`, the state that makes `normal` active.
    ISN("ChatDataCache").vipBtnShowState = 2
    return []
  },
}
