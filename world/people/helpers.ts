import type { Player } from "../Player"
import { type Bot, Habit } from "./Bot"

/** The power with which bots defeat an opponent, relative to the opponent's. */
const STRONG = 1.2

export function canDefeat(one: Player, opponent: Player): boolean {
  return one.power > STRONG * opponent.power
}

/**
 * Returns a bot that accepts requests and can defeat the opponent, if there is one. Of several, the one whose power is
 * closest to that of `player`.
 */
export function helperAgainst(opponent: Player, player: Player, canHelp: (bot: Bot) => boolean): Bot | undefined {
  const isFitting = (bot: Bot) => bot.habits.has(Habit.Accept) && canDefeat(bot, opponent) && canHelp(bot)
  return player.world.people.near(player, 1, isFitting)[0]
}
