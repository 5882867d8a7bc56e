/** Ads and the ad-reward wheel. */

import { goods, list, mixed, num, str, table, text, textId, tuple } from "../columns"

/** One rewarded-ad slot. */
export const Ads = table("id", {
  id: num,
  serv_macro: str,
  name: text,
  /** [not read, goods id or a list that starts with it, [step, base, cap]]. `adGoods` returns the goods id. */
  reward: tuple(num, mixed, tuple(num, num, num)),
  times: num,
  cd: num,
  desc: text,
  ad_id: str,
  ios_ad_id: str,
  hw_ad_id: str,
  sa_ad_id: str,
  ad_banner: str,
  ad_banner_desc: list(textId),
})

/** The app-ad settings of one publisher channel. */
export const Appid = table("zephchannel", {
  zephchannel: str,
  appid: str,
  type: num,
})

/** One app ad unit. */
export const Appads = table("id", {
  id: num,
  zephchannel: str,
  desc: str,
  key: str,
})

/** One segment of the ad-reward wheel. */
export const Turntable = table("id", {
  id: num,
  reward: goods,
  weight: num,
})
