import type { LangInfo } from "../../build/generated/messages"
import { Appeal, MarqueeTip, NEW_VERSION } from "../../src/config/contract/chat"
import { ItemIdDefine } from "../../src/config/contract/goods"
import { ArgumentKind } from "../../src/config/contract/text"
import { give, reward } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import type { World } from "../World"
import { grantBuff } from "./gainBuff"

declare module "../Feature" {
  interface PlayerData {
    /** How often the player has appealed against a ban. */
    common: { appeals: number }
  }
}

const LONGEST_REPORT = 2000

/** Announcements, the developer console, reports of players, and appeals against bans. */
export default feature({
  name: "common",
  fresh: () => ({ appeals: 0 }),

  /** Commands such as `add 1 500` and `level 60`. */
  console: {
    add: (player, [gtid, num]) => give(player, [[Number(gtid), Number(num) || 1]]),
    level(player, [level]) {
      const { expend = 0 } = player.world.tables.Level.getDataByKey(Number(level)) ?? {}
      give(player, [
        [ItemIdDefine.Experience, Math.max(expend - (player.saved.goods[ItemIdDefine.Experience] ?? 0), 0)],
      ])
    },
    /** Opens a function by its id, or all functions by 0. */
    open(player, [id]) {
      const all = player.world.tables.NewFuncOpen.rows.map(row => row.id)
      player.data("role").opened.push(...(Number(id) ? [Number(id)] : all))
    },
    buff: (player, [kind]) => grantBuff(player, Number(kind)),
    error: (player, [code, ...text]) => refuse(player, Number(code), text.join(" ")),
    marquee: (player, words) => announce(player.world, words.join(" ")),
    /** Announces a release by its build number. Clients with another build offer a restart. */
    release: (player, [build = ""]) => announce(player.world, build, NEW_VERSION),
    reward(player, words) {
      const numbers = words.map(Number)
      reward(
        player,
        Array.from({ length: numbers.length >> 1 }, (_, i) => numbers.slice(i * 2, i * 2 + 2)),
      )
    },
  },

  requests: {
    "system.system_open_gm_c2s"(player) {
      player.send("system.system_open_gm_s2c", { result: canCommand(player) ? "GMView" : "Invalid" })
    },

    "system.system_gm_c2s"(player, { content }) {
      if (!canCommand(player, content)) refuse(player, Refusal.DevelopersOnly)
      else if (!player.world.command(player, content).done) refuse(player, Refusal.UnknownCommand)
    },

    "role.role_complaint_check_c2s"(player, { role_id }) {
      if (role_id !== player.id && player.world.people.find(role_id))
        player.send("role.role_complaint_check_s2c", { role_id })
      else refuse(player, Refusal.Invalid)
    },

    "role.role_complaint_c2s"(player, { type, content }) {
      const { Complaint } = player.world.tables
      const isKnown = Complaint.rows.some(row => type.includes(row.complaint_type))
      if (isKnown && content.length <= LONGEST_REPORT) player.send("role.role_complaint_s2c", {})
      else refuse(player, Refusal.Invalid)
    },

    "role.role_appeal_c2s"(player, { type, content }) {
      const record = player.data("common")
      if (type === Appeal.Submit) {
        if (!content || content.length > LONGEST_REPORT) {
          refuse(player, Refusal.Invalid)
          return
        }
        record.appeals++
      }
      player.send("role.role_appeal_s2c", { type, num: record.appeals })
    },
  },
})

/** Sends an announcement to all players. By default it moves across the screen. */
function announce(world: World, text: string, type = 1): void {
  const content: LangInfo = { id: 0, arg_list: [{ k: ArgumentKind.Name, v: 0, name: text }] }
  world.broadcast("system.system_marquee_s2c", { type, tips: MarqueeTip.Roll, content })
}

/** The command that the client sends when a developer buys a bundle. */
const PURCHASE = /^recharge \d+ 1$/

/**
 * Accounts whose id begins with "dev" belong to developers. On other machines, they can only buy for free: anybody can
 * log in as a developer, and commands change the game for everybody.
 */
function canCommand({ saved, session }: Player, command = ""): boolean {
  return saved.uid.startsWith("dev") && (!!session?.isFromHere || PURCHASE.test(command))
}
