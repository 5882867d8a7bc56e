import type { GuildBossMember } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

/** On `normalEvent`. */
export const GuildBossEventDefine = {
  /** The player has signed up for the hunt. */
  TYPE_GUILD_WAR_SINGUP_SUCCESS: event("TYPE_GUILD_WAR_SINGUP_SUCCESS"),
  /** Members have entered the camp. `members` has at least the new ones. */
  TYPE_GUILD_WAR_WAIT_UPDATE: event<[members: readonly GuildBossMember[]]>("TYPE_GUILD_WAR_WAIT_UPDATE"),
  /** The chests of the guild's den have changed. */
  TYPE_SOLO_BOX_INFO_UPDATE: event("TYPE_SOLO_BOX_INFO_UPDATE"),
}
