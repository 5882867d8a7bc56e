import type { GuildBossMember } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

/** On `normalEvent`. */
export const GuildBossEventDefine = {
  TYPE_GUILD_WAR_SINGUP_SUCCESS: event("TYPE_GUILD_WAR_SINGUP_SUCCESS"),
  /** Others have come to the camp. */
  TYPE_GUILD_WAR_WAIT_UPDATE: event<[members: readonly GuildBossMember[]]>("TYPE_GUILD_WAR_WAIT_UPDATE"),
  TYPE_SOLO_BOX_INFO_UPDATE: event("TYPE_SOLO_BOX_INFO_UPDATE"),
}

/** How far today's hunt is. */
export enum Stage {
  SignUp = 0,
  Camp = 1,
  Fight = 2,
}

/** Chests from the den. */
export enum Chest {
  Plain = 1,
  Golden = 2,
}

/** Opens the den once. */
export const DEN_KEY = 7002
