/*
 * Describes for each guild setting who may change it, what it costs and which values are accepted.
 * The `read` of an entry turns a client's wish into changed fields of the guild, using `s`, `v` or
 * `l` depending on the setting. Nothing here modifies a guild or takes the cost.
 */
import type { GuildInfo, Messages } from "../../build/generated/messages"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { GuildSetting, PermissionType } from "../../src/config/contract/guild"
import type { GoodsPair } from "../economy"
import { withoutMarks } from "../heroName"
import type { World } from "../World"
import type { Guild } from "./Guild"
import { isGuildName } from "./joining"

interface Setting {
  permission: PermissionType
  /**
   * Gets the guild because a price can depend on its present state, as that of the flag does.
   */
  cost?(guild: Guild): readonly GoodsPair[]
  /** Returns the changed fields, or undefined if the value is invalid. */
  read(world: World, wish: Messages["guild.guild_setting_c2s"]): Partial<Guild> | undefined
  /** The field of `GuildInfo` that holds the setting. */
  field: keyof GuildInfo
}

/** Smallest and largest value of each part of a flag. */
const flagRanges = [
  [1, ConfigGlobal.guild_flag_shape.length],
  [1, ConfigGlobal.guild_flag_color.length],
  [1, ConfigGlobal.guild_flag_design.length],
  [1, ConfigGlobal.guild_flag_design_color.length],
  [-360, 360],
  ConfigGlobal.guild_flag_moving_range,
  ConfigGlobal.guild_flag_moving_range,
  ConfigGlobal.guild_flag_design_size.map(size => size * 10),
]
const [, LONGEST] = ConfigGlobal.guild_notice_length

/** By `GuildSetting`. */
export const settings: Readonly<Record<number, Setting | undefined>> = {
  [GuildSetting.Name]: {
    permission: PermissionType.Name,
    cost: () => ConfigGlobal.change_guild_name_cost,
    read(_, { s }) {
      // Marks are removed before the check, so the checked name is also the one returned.
      const name = withoutMarks(s)
      return isGuildName(name) ? { name } : undefined
    },
    field: "name",
  },
  [GuildSetting.Notice]: {
    permission: PermissionType.Notice,
    read: (_, { s }) => (s.length <= LONGEST ? { notice: s } : undefined),
    field: "notice",
  },
  [GuildSetting.AutoJoin]: {
    permission: PermissionType.AutoJoin,
    read: (_, { v }) => ({ autoJoin: v ? 1 : 0 }),
    field: "is_auto_join",
  },
  [GuildSetting.JoinLimit]: {
    permission: PermissionType.JoinLimit,
    read: (_, { v }) => (ConfigGlobal.guild_apply_level_limit.includes(v) ? { lowestLevel: v } : undefined),
    field: "join_limit_lv",
  },
  [GuildSetting.Flag]: {
    permission: PermissionType.Flag,
    // Free as long as the guild has no flag yet.
    cost: ({ flag }) => (flag.length ? ConfigGlobal.change_guild_flag_cost : []),
    read(_, { l }) {
      // Parts are matched to ranges by position. A missing part becomes NaN, which fails the
      // integer test, so a list that is too short is refused. Surplus parts are ignored, and keys
      // are numbered anew from 1.
      const isFlag = flagRanges.every(([least = 0, most = 0], i) => {
        const value = l[i]?.v ?? Number.NaN
        return Number.isInteger(value) && value >= least && value <= most
      })
      return isFlag ? { flag: flagRanges.map((_, i) => ({ k: i + 1, v: l[i]!.v, s: "" })) } : undefined
    },
    field: "guild_flag",
  },
  [GuildSetting.NationFlag]: {
    permission: PermissionType.NationFlag,
    // 0 needs no row in the table.
    read: (world, { v }) => (!v || world.tables.Nation_flag.getDataByKey(v) ? { country: v } : undefined),
    field: "country",
  },
  [GuildSetting.GVGNotice]: {
    permission: PermissionType.GVGNotice,
    read: (_, { s }) => (s.length <= LONGEST ? { warNotice: s } : undefined),
    field: "gvg_notice",
  },
}
