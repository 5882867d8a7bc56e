import type { Player } from "../../../../world/Player"

export const samples = {
  MarryDialogView: [],
  MarryFavorView: [],
  MarryDateView: [],
  MarryFavorDetailView: () => {
    const friends = ISN("MarryDialogDataCache").GetFavorFriendInfo()?.friend_list
    const friend = friends?.[0] ?? { role_id: 900_040, favor: 260, favor_lv: 104 }
    return [friend.role_id, friend]
  },
  MarrySendFlowerView: [900_040, "Juniper 4"],
  MarryFlowerBuyView: [1106, 10],
  MarryFavorWeekTaskView: [],
  MarryProposeView: [900_040],
  MarryAcceptView: [900_040, "The lantern boats leave at nine. I have two tickets. Come with me?"],
  MarryWeddingAcceptView: [900_040, "Ida and Rowan are getting married! The feast begins at 2027/1/5 20:10."],
  MarryRingUpgradeView: [],
  MarryFireUseTipsView: [3],
  MarryInviteView: [],
  MarryWeddingInfoView: [],
  MarryMapSceneView: [],
  MarryPhotoView: [],
  MarryShotView: () => [{ width: 476, height: 335, pixels: new Uint8Array(476 * 335 * 4).fill(220) }],
  MarrySceneQAView: () => {
    ISN("MarryDataCache").SetQuestion({ question: 1, answer_id: 1, answer: 0 })
    return []
  },
  MarryWeddingNoticeView: () => {
    const party = { wedding_id: 1, stage: 2, stage_time: 0, fire_val: 0, party_type: 3 }
    ISN("MarryDataCache").SetMarryStageInfo({ ...party, bride_list: [], ext: [], member_list: [] })
    return []
  },
}

/** Gives the hero friends, flowers and a ring, and begins a wedding. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 2_000_000
  Object.assign(player.saved.goods, { 2: 1200, 1106: 24, 1114: 45 })
  player.data("ring").exp = 130
  const near = player.world.people.near(player, 12)
  player.data("friend").friends = near.map(({ id }) => id)
  for (const [i, { saved }] of near.entries())
    player.world.command(player, `favor ${saved.name} ${Math.max(0, 260 - 40 * i)}`)
  player.world.command(player, "wedding 3")
}
