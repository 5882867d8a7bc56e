import { update } from "../../src/base/update"
import { ChapterType } from "../../src/battle/enums"
import { ActivityType } from "../../src/config/contract/activities"
import { ADS_TYPE } from "../../src/config/contract/ads"
import { HalloweenGoods, RobCaseGoods } from "../../src/config/contract/eventGoods"
import { openEdition } from "../activities"
import { between } from "../chance"
import { figureOf, headOf } from "../character"
import { endDuel, fightDuel, repeatDuel, showDuel } from "../duels"
import { type GoodsPair, give, rewardsOf } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { snapshotFor } from "../presets"
import { Refusal, refuse } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"
import { hasSeenAll } from "./ads"

declare module "../Feature" {
  interface PlayerData {
    thieves: { hunts: Partial<Record<number, Hunt>> }
  }
}

interface Hunt {
  /** The place of the next opponent, from 1. */
  chapter: number
  /** Today's opponents. */
  line: number[]
  /** Whether the current opponent is beaten, and the number of sweets that are left. */
  isBeaten: boolean
  sweets: number
  offered: number[]
  tricks: number[]
}

/** The events' dens: the sweets of the opponents, and the ad that strengthens the hero. */
const dens: Readonly<Partial<Record<number, { sweet: number; ad: ADS_TYPE }>>> = {
  [ActivityType.HalloweenPvp]: { sweet: HalloweenGoods.Coin, ad: ADS_TYPE.AD_TRICK_OR_TREAT },
  [ActivityType.RobCasePvp]: { sweet: RobCaseGoods.Coin, ad: ADS_TYPE.AD_REWARD_GOLD_TRACKING },
}
/** The skill of players who have watched all ads of the day. */
const WELL_FED = 1511
/** The power of the opponents, relative to the player's. */
const shares = [0.5, 0.65, 0.8, 0.9, 1]
/** The power of the opponent after a defeat, relative to the previous one. */
const EASIER = 0.8

const daily = () => ({ hunts: {} })

/** The events' dens. Each has five opponents a day, who carry sweets. */
export default feature({
  name: "thieves",
  fresh: daily,
  daily,

  /** New opponents come each day. */
  onNewDay(player) {
    for (const den of Object.keys(dens).map(Number))
      if (player.session && openEdition(player.world, den)) sendDen(player, den)
  },

  requests: {
    "act.act_halloween_arena_info_c2s": (player, { act_type }) => sendDen(player, denOf(act_type)),

    "act.act_halloween_arena_combat_c2s"(player, request) {
      if (repeatDuel(player, ChapterType.HalloweenPvp)) return
      const act_type = denOf(request.act_type)
      const hunt = huntOf(player, act_type)
      const { chapter, isBeaten, tricks } = hunt
      const isOver = refuseIfShut(player, act_type)
      const thief = !isBeaten && thiefOf(player, act_type)
      if (!thief) {
        if (!isOver) refuse(player, Refusal.Invalid)
        player.send("act.act_halloween_arena_combat_s2c", { seed: 0, chapter })
        return
      }
      const own = snapshotFor(player, ChapterType.HalloweenPvp)
      const helping = hasSeenAll(player, dens[act_type]?.ad ?? 0) ? [...tricks, WELL_FED] : tricks
      own.role_skill?.passive_skill.push(...helping.map(skill_id => ({ skill_id, skill_lv: 1 })))
      const duel = fightDuel(player.world, ChapterType.HalloweenPvp, own, snapshotFor(thief, ChapterType.HalloweenPvp))
      const isWon = duel.winner === player.id
      const { skills = [], reward = [] } = isWon ? (rowOf(player, act_type) ?? {}) : {}
      if (isWon) update(hunt, { isBeaten: true, sweets: between(2, 3) })
      else makeEasier(player, act_type)
      hunt.offered = skills.filter(skill => !tricks.includes(skill))
      const { seed, atk_data: atk_battle_role, def_data: def_battle_role } = duel
      const result = { chapter, result: Number(isWon), reward: rewardsOf(reward), choose_buff: hunt.offered }
      showDuel(
        player,
        duel,
        ["act.act_halloween_arena_combat_s2c", { seed, chapter, atk_battle_role, def_battle_role }],
        ["act.act_halloween_arena_result_s2c", result],
      )
      // The client shows these rewards from the result.
      give(player, reward)
    },

    "act.act_halloween_arena_result_c2s"(player, { act_type, result }) {
      endDuel(player, ChapterType.HalloweenPvp, result === 1)
      // The client shows the den after the fight without a request.
      sendDen(player, act_type)
    },

    "act.act_halloween_arena_trick_c2s"(player, { act_type }) {
      const hunt = huntOf(player, act_type)
      const { sweet = 0 } = dens[act_type] ?? {}
      if (!hunt.isBeaten) {
        refuse(player, Refusal.Invalid)
        return
      }
      const found: GoodsPair[] = hunt.sweets ? [[sweet, hunt.chapter]] : []
      if (hunt.sweets) hunt.sweets--
      else update(hunt, { isBeaten: false, chapter: hunt.chapter + 1 })
      give(player, found)
      player.send("act.act_halloween_arena_trick_s2c", {
        can_candy: Number(hunt.isBeaten),
        reward: rewardsOf(found),
      })
    },

    "act.act_halloween_arena_choose_buff_c2s"(player, { act_type, choose_buff }) {
      const hunt = huntOf(player, act_type)
      if (!hunt.offered.includes(choose_buff)) {
        refuse(player, Refusal.Invalid)
        return
      }
      hunt.tricks.push(choose_buff)
      hunt.offered = []
      player.send("act.act_halloween_arena_choose_buff_s2c", { buff_list: hunt.tricks })
    },
  },
})

/** Requests for information and fights name the Halloween den by the event's group purchases. */
function denOf(act_type: number): ActivityType {
  return act_type === ActivityType.HalloweenBuy ? ActivityType.HalloweenPvp : act_type
}

function sendDen(player: Player, den: number): void {
  const { chapter, isBeaten, offered, tricks } = huntOf(player, den)
  const thief = thiefOf(player, den)
  player.send("act.act_halloween_arena_info_s2c", {
    chapter,
    can_candy: Number(isBeaten),
    def_data: thief ? { name: thief.saved.name, head: headOf(thief), figure: figureOf(thief) } : null,
    choose_buff: offered,
    buff_list: tricks,
  })
}

/** The player's state in a den today. */
function huntOf(player: Player, den: number): Hunt {
  const { hunts } = player.data("thieves")
  hunts[den] ??= { chapter: 1, line: [], isBeaten: false, sweets: 0, offered: [], tricks: [] }
  return hunts[den]
}

/** The current opponent. Undefined if all are beaten or the den is closed. */
function thiefOf(player: Player, den: number): Player | undefined {
  if (!dens[den] || !openEdition(player.world, den)) return undefined
  const hunt = huntOf(player, den)
  const { people } = player.world
  if (!hunt.line.length) hunt.line = people.rivals(player, shares).map(({ id }) => id)
  return people.find(hunt.line[hunt.chapter - 1] ?? 0)
}

/** Replaces an opponent who has won with a weaker one, because power alone does not decide a fight. */
function makeEasier(player: Player, den: ActivityType): void {
  const { line, chapter } = huntOf(player, den)
  const last = thiefOf(player, den)
  if (!last) return
  const share = (EASIER * last.power) / player.power
  const [next] = player.world.people.rivals(player, [share], ({ id }) => !line.includes(id))
  if (next && next.power < last.power) line[chapter - 1] = next.id
}

function rowOf(player: Player, den: ActivityType) {
  const { chapter } = huntOf(player, den)
  return player.world.tables.Trick_or_treat_chapter.getDataByList("type", den)?.[chapter - 1]
}
