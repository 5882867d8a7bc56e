import { reward } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"

declare module "../Feature" {
  interface PlayerData {
    /** The number of login days, the last one, and the days whose rewards are claimed. */
    loginDays: { days: number; last: number; paid: number[] }
  }
}

/** A reward for each login day, up to the last row of the table. */
export default feature({
  name: "loginDays",
  fresh: () => ({ days: 0, last: 0, paid: [] }),

  onEnter: countDay,

  onNewDay(player) {
    if (!player.session) return
    countDay(player)
    sendDays(player)
  },

  console: {
    /** `loginday 9`: sets the number of login days. */
    loginday(player, [days]) {
      player.data("loginDays").days = Math.max(1, Number(days) || 1)
      sendDays(player)
    },
  },

  requests: {
    "role.role_seven_login_info_c2s": sendDays,

    "role.role_seven_login_reward_c2s"(player, { day }) {
      const { days, paid } = player.data("loginDays")
      const goods = player.world.tables.Sevenlogin.getDataByKey(day)?.goods
      if (!goods || day > days) refuse(player, Refusal.Invalid)
      else if (paid.includes(day)) refuse(player, Refusal.AlreadyTaken)
      else {
        paid.push(day)
        player.send("role.role_seven_login_reward_s2c", { get_day: paid })
        reward(player, goods)
      }
    },
  },
})

function countDay(player: Player): void {
  const record = player.data("loginDays")
  const today = player.world.day()
  if (record.last === today) return
  record.last = today
  record.days = Math.min(record.days + 1, player.world.tables.Sevenlogin.rows.length)
}

function sendDays(player: Player): void {
  const { days, paid } = player.data("loginDays")
  player.send("role.role_seven_login_info_s2c", { day: days, get_day: paid, if_day_first: 0 })
}
