import { ChapterType } from "../../src/battle/enums"
import { openEdition } from "../activities"
import { figureOf, headOf } from "../character"
import { type Duel, fightDuel, isAgreed, isFirstReport } from "../duels"
import { type GoodsPair, give, rewardsOf } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { readyFor } from "../presets"
import { Refusal, refuse } from "../refuse"
import { hasSeenAll } from "./films"

declare module "../Feature" {
  interface PlayerData {
    thieves: Hunt
  }
}

interface Hunt {
  /** Who is next, from 1. */
  chapter: number
  /** Today's thieves. */
  line: number[]
  /** The next one is beaten, and has so many sweets left. */
  isBeaten: boolean
  sweets: number
  offered: number[]
  tricks: number[]
}

const DEN = 121
const FIELD = 50001
const SWEET = 1154
/** Whoever has seen all of today's films with something to eat strikes harder. */
const [FILM, WELL_FED] = [28, 1511]
/** How strong they are, seen from the player. */
const shares = [0.5, 0.65, 0.8, 0.95, 1.1]

/** The fight that each player is shown now. */
const shown = new WeakMap<Player, Duel>()

const daily = (): Hunt => ({ chapter: 1, line: [], isBeaten: false, sweets: 0, offered: [], tricks: [] })

/** Five thieves a day stand between the player and the stolen sweets. */
export default feature({
  name: "thieves",
  fresh: daily,
  daily,

  /** The next band comes. */
  onNewDay: player => player.session && openEdition(player.world, DEN) && tell(player),

  requests: {
    "act.act_halloween_arena_info_c2s": tell,

    "act.act_halloween_arena_combat_c2s"(player) {
      const { chapter, isBeaten, tricks } = player.data("thieves")
      const thief = openEdition(player.world, DEN) && !isBeaten && thiefOf(player)
      if (!thief) {
        refuse(player, Refusal.Invalid)
        player.send("act.act_halloween_arena_combat_s2c", { seed: 0, chapter })
        return
      }
      const own = readyFor(player, ChapterType.HalloweenPvp)
      const helping = hasSeenAll(player, FILM) ? [...tricks, WELL_FED] : tricks
      own.role_skill?.passive_skill.push(...helping.map(skill_id => ({ skill_id, skill_lv: 1 })))
      const duel = fightDuel(
        player.world,
        ChapterType.HalloweenPvp,
        FIELD,
        own,
        readyFor(thief, ChapterType.HalloweenPvp),
      )
      shown.set(player, duel)
      const { seed, atk_data, def_data } = duel
      player.send("act.act_halloween_arena_combat_s2c", {
        ...{ seed, chapter, atk_battle_role: atk_data, def_battle_role: def_data },
      })
    },

    "act.act_halloween_arena_result_c2s"(player, { chapter, result }) {
      const hunt = player.data("thieves")
      const duel = shown.get(player)
      if (!duel || chapter !== hunt.chapter) {
        refuse(player, Refusal.Invalid)
        return
      }
      isAgreed(duel, result ? player.id : duel.def_data.id)
      const isWon = duel.winner === player.id
      const { skills = [], reward = [] } = isWon ? (rowOf(player) ?? {}) : {}
      if (isFirstReport(duel)) {
        if (isWon) Object.assign(hunt, { isBeaten: true, sweets: 2 + Math.floor(Math.random() * 2) })
        hunt.offered = skills.filter(skill => !hunt.tricks.includes(skill))
        // The client shows these itself.
        give(player, reward)
      }
      player.send("act.act_halloween_arena_result_s2c", {
        ...{ chapter, result: Number(isWon), reward: rewardsOf(reward), choose_buff: hunt.offered },
      })
    },

    "act.act_halloween_arena_trick_c2s"(player) {
      const hunt = player.data("thieves")
      if (!hunt.isBeaten) {
        refuse(player, Refusal.Invalid)
        return
      }
      const found: GoodsPair[] = hunt.sweets ? [[SWEET, 5 * hunt.chapter]] : []
      if (hunt.sweets) hunt.sweets--
      else Object.assign(hunt, { isBeaten: false, chapter: hunt.chapter + 1 })
      give(player, found)
      player.send("act.act_halloween_arena_trick_s2c", {
        can_candy: Number(hunt.isBeaten),
        reward: rewardsOf(found),
      })
    },

    "act.act_halloween_arena_choose_buff_c2s"(player, { choose_buff }) {
      const hunt = player.data("thieves")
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

function tell(player: Player): void {
  const { chapter, isBeaten, offered, tricks } = player.data("thieves")
  const thief = openEdition(player.world, DEN) && thiefOf(player)
  player.send("act.act_halloween_arena_info_s2c", {
    chapter,
    can_candy: Number(isBeaten),
    def_data: thief ? { name: thief.saved.name, head: headOf(thief), figure: figureOf(thief) } : null,
    choose_buff: offered,
    buff_list: tricks,
  })
}

/** Who stands there now; nobody when all are beaten. */
function thiefOf(player: Player): Player | undefined {
  const hunt = player.data("thieves")
  const { people } = player.world
  if (!hunt.line.length) hunt.line = people.rivals(player, shares).map(({ id }) => id)
  return people.find(hunt.line[hunt.chapter - 1] ?? 0)
}

function rowOf(player: Player) {
  const { chapter } = player.data("thieves")
  return player.world.tables.Trick_or_treat_chapter.getDataByList("type", DEN)?.[chapter - 1]
}
