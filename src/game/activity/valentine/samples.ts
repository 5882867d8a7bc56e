import { editionsOf, openEdition, startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { ActivityType } from "../../../config/contract/activities"

const couple = {
  my_value: 120,
  ta_id: 900_002,
  ta_value: 84,
  ta_name: "Ida",
  ta_figure: { job_figure: 1411, hair_figure: 2, equip_list: [], skin_list: [], gender: 2, mount_figure: 0 },
  gift_status: 1,
}

export const samples = {
  ActivityValentineView: [],
  ActivityValentinePopView: [],
  ActivityValentineTaskView: [23],
  ActivityValentineOptionalGiftView: [],
  ActivityValentineOptionalDetailView: () => [configCustom_mall.getDataByKey(21002)!.custom_reward, 21002, [], 1],
  ActivityValentinePayView: [22],
  ActivityValentineRankView: [25],
  ActivityValentineInviteView: [],
  ActivityValentineSelectView: [],
  ActivityValentineSendView: [],
  ActivityValentineSendTipsView: [900_002],
  ActivityValentineSendSuccessView: [{ old_give_flower: 40, give_flower: 60, old_value: 38, new_value: 58 }],
  ActivityValentinePassView: [],
  ActivityValentinePassSendView: [couple],
  ActivityValentinePassReceiveView: [couple],
}

export function prepare(player: Player): void {
  if (!openEdition(player.world, ActivityType.Qixi)) {
    startNow(player.world, ActivityType.Qixi, 11)
    // It goes on for some days: everybody has given flowers.
    for (const type of [21, 23, 25, 26]) editionsOf(player.world)[type]!.open -= 4 * 86_400
  }
  Object.assign(player.saved.goods, { 1118: 24, 1119: 3 })
  player.world.command(player, "partner")
  player.world.command(player, "lovers 120 84")
}
