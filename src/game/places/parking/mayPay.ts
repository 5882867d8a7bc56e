import { Payers } from "../../../config/contract/parking"

/** Whether the owner of a car park protects the player's mounts. */
export function mayPay(owner: number, type: Payers): boolean {
  const isFriend = ISN("FriendModel").IsFriend(owner)
  const isMember = ISN("GuildDataCache").IsGuildMember(owner)
  const payers: Record<number, boolean> = {
    [Payers.All]: true,
    [Payers.Guild]: isMember,
    [Payers.Friends]: isFriend,
    [Payers.Both]: isFriend || isMember,
  }
  return !!payers[type]
}
