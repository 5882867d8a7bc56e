import type { TeamMember } from "../../../../build/generated/messages"
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"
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
  update(player.data("pet").levels, { 2302: 4, 2401: 6, 2403: 1, 2502: 8, 2503: 2, 2601: 5, 2602: 3, 2701: 1 })
  update(player.saved.goods, { 1009: 2, 1010: 2 })
  const { world } = player
  player.data("friend").friends = world.people.near(player, 9).map(({ id }) => id)
  // A team without players is deleted. The hero counts as present until the client has logged in.
  player.saved.last_seen = world.seconds() + 600
  world.command(player, "team")
}
