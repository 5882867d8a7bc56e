import type { KV, Messages } from "../../build/generated/messages"
import { Texts } from "../../build/generated/texts"
import { printLogWarn } from "../../src/base/log"
import { partsOfLevel } from "../../src/battle/chapter/chapterTables"
import { ChapterType } from "../../src/battle/enums"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { OpenFunction } from "../../src/config/contract/functions"
import { amountOf, type GoodsPair, give, pay, rewardsOf } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Habit } from "../people/Bot"
import { Refusal, refuse } from "../refuse"
import { sendNoTeam, TEAM_SIZE, Team } from "../team/Team"
import { bestOf, passLevel } from "../trials"
import type { World } from "../World"
import { speakLine } from "./chat"
import { functionsOf } from "./role"

declare module "../Feature" {
  interface PlayerData {
    team: {
      /** The pet that comes along; 0: nobody has chosen yet. */
      pet: number
    }
  }
}

/** A chat card that calls into a team. */
const CALL = 3
/** Seconds until somebody has heard that company is wanted. */
const SEARCH = 3
const [ROPE, KNOT] = [1009, 1010]
const [FOR_ROPE, FOR_HELP] = [1, 2]
const DEFENCE = 1
const [GONE, NO_ROOM] = [301, 302]
/** [what is left of the gate, more of the reward in per cent] */
const bonuses = [
  [10, 100],
  [7, 50],
  [4, 20],
] as const

interface Known {
  last: number
  teams: Team[]
}
const known = new WeakMap<World, Known>()

/** Three heroes go down together: teams find each other, get ready and fight. */
export default feature({
  name: "team",
  fresh: () => ({ pet: 0 }),
  botData: () => ({ pet: 0 }),

  onEnter: tell,

  /** Whoever has used up their ropes may still help others. */
  onNewDay(player) {
    const missing = ConfigGlobal.legacy_team_chapter_recover[3] - amountOf(player, KNOT)
    if (missing > 0) give(player, [[KNOT, missing]])
  },

  everySecond({ world }) {
    for (const { missing } of [...teamsOf(world).teams]) missing.forEach(leave)
  },

  runningFight(player) {
    const team = teamOf(player)
    return team?.isFighting(player) ? { type: ChapterType.Team3, dungeon_id: team.fight!.chapterId } : undefined
  },

  /** The cast follows calls as is their habit. */
  onChatCard(from, to, type) {
    const team = teamOf(from)
    if (type !== CALL || !team) return false
    team.invited.add(to.id)
    sendCalled(from)
    const comes = () => {
      const canCome = teamsOf(to.world).teams.includes(team) && isFree(to) && !team.isFull
      if (canCome) team.join(to)
      else declines()
    }
    const declines = () => {
      if (!to.isOnline) return
      speakLine(to, Texts.CantJoinTeam, from)
      // They may be asked again.
      team.invited.delete(to.id)
      sendCalled(from)
    }
    to.ask(Habit.Accept, comes, declines)
    return true
  },

  requests: {
    "team.team_info_c2s": tell,

    "team.team_create_c2s"(player) {
      const isOpen = functionsOf(player).includes(OpenFunction.FUNC_LEAGUE_TEAM_CHAPTER)
      if (isOpen && !teamOf(player)) found(player)
      if (!isOpen) refuse(player, Refusal.NotOpen)
      tell(player)
      player.send("team.team_create_s2c", { code: isOpen ? 0 : Refusal.NotOpen })
    },

    "team.team_match_c2s"(player, { diff }) {
      const team = teamOf(player)
      if (team?.leader !== player || team.isFull) {
        refuse(player, Refusal.Invalid)
        return
      }
      team.isMatching = diff > 0
      if (team.isMatching) search(player, team)
      team.sendInfo()
      player.send("team.team_match_s2c", {})
    },

    "team.team_join_c2s"(player, { team_id }) {
      const team = teamsOf(player.world).teams.find(({ id }) => id === team_id)
      const isIn = !!team && team === teamOf(player)
      const code = !functionsOf(player).includes(OpenFunction.FUNC_LEAGUE_TEAM_CHAPTER)
        ? Refusal.NotOpen
        : !team
          ? GONE
          : team.isFull
            ? NO_ROOM
            : 0
      if (!code && !isIn) {
        leave(player)
        team!.join(player)
      }
      player.send("team.team_join_s2c", { code: isIn ? 0 : code })
    },

    "team.team_exit_c2s"(player) {
      leave(player)
      player.send("team.team_exit_s2c", {})
    },

    "team.team_ready_c2s"(player, { is_ready }) {
      teamOf(player)?.setReady(player, is_ready === 1)
      player.send("team.team_ready_s2c", {})
    },

    "team.team_choose_pet_c2s"(player, { pet_list }) {
      const pet = pet_list[0]?.v ?? 0
      if (player.data("pet").levels[pet]) player.data("team").pet = pet
      else refuse(player, Refusal.Invalid)
      teamOf(player)?.sendInfo()
      player.send("team.team_choose_pet_s2c", {})
    },

    "team.team_choose_diff_c2s"(player, { diff }) {
      const team = teamOf(player)
      if (team?.members.length === 1 && diff >= 1 && diff <= levelOpenTo(player)) team.level = diff
      team?.sendInfo()
      player.send("team.team_choose_diff_s2c", {})
    },

    "team.team_apply_c2s": sendCalled,

    "team.team_combat_c2s"(player) {
      const team = teamOf(player)
      if (team?.isFighting(player)) player.send("team.team_combat_s2c", team.fight!.start)
    },

    "team.team_result_c2s": finish,
  },

  console: {
    /** "team": two of the cast stand at the player's side. */
    team(player) {
      const team = teamOf(player) ?? found(player)
      gather(team)
    },
  },
})

function found(player: Player): Team {
  const known = teamsOf(player.world)
  const team = new Team(++known.last, player, levelOpenTo(player), levelOpenTo)
  known.teams.push(team)
  return team
}

function teamsOf(world: World): Known {
  const found = known.get(world) ?? { last: 0, teams: [] }
  known.set(world, found)
  return found
}

function teamOf(player: Player): Team | undefined {
  return teamsOf(player.world).teams.find(({ members }) => members.includes(player))
}

/** The next level after the deepest that the leader has won, if its day has come. */
function levelOpenTo(leader: Player): number {
  const { world } = leader
  const today = world.openDay()
  const open = (world.tables.Legacy_team_chapter.getDatas() ?? []).filter(({ unlock_day }) => unlock_day <= today)
  return Math.min(bestOf(leader, ChapterType.Team3) + 1, open.at(-1)?.level ?? 1)
}

function isFree(player: Player): boolean {
  return player.isOnline && !teamOf(player)
}

function tell(player: Player): void {
  const team = teamOf(player)
  if (team) team.sendInfo()
  else sendNoTeam(player)
}

function sendCalled(player: Player): void {
  player.send("team.team_apply_s2c", { apply_list: [...(teamOf(player)?.invited ?? [])] })
}

/** The cast doesn't stay behind alone. */
function leave(player: Player): void {
  const team = teamOf(player)
  team?.leave(player)
  const known = teamsOf(player.world)
  known.teams = known.teams.filter(({ leader }) => leader)
}

/** Others who look for company come first, then the cast. */
function search(player: Player, team: Team): void {
  const { world } = player
  const others = teamsOf(world).teams.find(
    other =>
      other !== team &&
      other.isMatching &&
      other.level === team.level &&
      other.members.length + team.members.length <= TEAM_SIZE,
  )
  if (others) {
    for (const member of [...team.members]) {
      leave(member)
      others.join(member)
    }
    return
  }
  world.after(SEARCH, () => {
    if (team.isMatching) gather(team)
  })
}

/** Two of the cast at most, of about the leader's strength. */
function gather(team: Team): void {
  const { leader, members } = team
  if (!leader) return
  for (const member of leader.world.people.near(leader, TEAM_SIZE - members.length, isFree)) team.join(member)
}

/** How the last descent of each ended. A client whose line broke before it heard of that tells it again. */
const ended = new WeakMap<Player, Messages["team.team_result_s2c"]>()

/**
 * A player's client has shown the fight to its end. Each pays with their own rope; without one, helping brings a
 * little.
 */
function finish(player: Player, { result, ext }: { result: number; ext: readonly KV[] }): void {
  const descent = teamOf(player)?.finish(player)
  if (!descent) {
    const last = ended.get(player)
    if (last) player.send("team.team_result_s2c", last)
    else refuse(player, Refusal.Invalid)
    return
  }
  const { defence, level } = descent
  const shown = ext.find(({ k }) => k === DEFENCE)?.v ?? 0
  if (result !== descent.result || shown !== defence) printLogWarn(`world: descent ${level} was decided otherwise`)
  const [reward_type, loot] = descent.result ? [0, []] : prizeOf(player, level, defence)
  give(player, loot)
  if (!descent.result) passLevel(player, ChapterType.Team3, level)
  const end = { result: descent.result, reward_type, reward_list: rewardsOf(loot), defence }
  ended.set(player, end)
  player.send("team.team_result_s2c", end)
  // Without a rope there is no way back into the room.
  if (amountOf(player, ROPE)) teamOf(player)?.sendInfo()
  else leave(player)
}

function prizeOf(player: Player, level: number, defence: number): [type: number, loot: readonly GoodsPair[]] {
  if (pay(player, [[ROPE, 1]])) {
    const more = 1 + (bonuses.find(([least]) => defence >= least)?.[1] ?? 0) / 100
    const { reward = [] } = partsOfLevel(player.world.tables, ChapterType.Team3, level).at(-1)!
    return [FOR_ROPE, reward.map(([gtid = 0, num = 0]) => [gtid, Math.floor(num * more)])]
  }
  return pay(player, [[KNOT, 1]]) ? [FOR_HELP, ConfigGlobal.legacy_team_chapter_assist_reward] : [0, []]
}
