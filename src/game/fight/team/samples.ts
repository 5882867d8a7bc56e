import type { TeamMember } from "../../../../build/generated/messages"
import type { Player } from "../../../../world/Player"
import { prepare as dress } from "../../hero/equip/samples"
import { prepare as company } from "../../hero/pet/samples"

export const samples = {
  MakeTeamView: [],
  FriendInviteView: () => {
    ISN("TeamControl").reqTeamApply(true)
  },
  PetSelectView: [],
  RewardGetView: () => {
    const members: readonly TeamMember[] = ISN("TeamDataCache").member_list
    const rewards = [
      { gtid: 7, num: 320, type: 0 },
      { gtid: 2, num: 20, type: 0 },
    ]
    return [1, rewards, members, 8]
  },
}

/** Gives the player a full team, friends and pets. */
export function prepare(player: Player): void {
  dress(player)
  company(player)
  Object.assign(player.saved.goods, { 1009: 2, 1010: 2 })
  const { world } = player
  player.data("friend").friends = world.people.near(player, 9).map(({ id }) => id)
  world.command(player, "team")
}
