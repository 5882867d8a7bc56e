import type { KV, Messages } from "../../build/generated/messages"
import { Texts } from "../../build/generated/texts"
import { getOrAdd } from "../../src/base/getOrAdd"
import { printLogWarn } from "../../src/base/log"
import { partsOfLevel } from "../../src/battle/chapter/chapterTables"
import { ChapterType } from "../../src/battle/enums"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ChatLinkType } from "../../src/config/contract/chat"
import { OpenFunction } from "../../src/config/contract/functions"
import { KNOT, ROPE } from "../../src/config/contract/goods"
import { DEFENCE_KEY, TEAM_SIZE, TeamReward } from "../../src/config/contract/team"
import { amountOf, type GoodsPair, give, pay, rewardsOf } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Habit } from "../people/Bot"
import { Refusal, refuse } from "../refuse"
import { sendNoTeam, Team } from "../team/Team"
import { bestOf, passLevel } from "../trials"
import type { World } from "../World"
import { sayText } from "./chat"
import { functionsOf } from "./role"

declare module "../Feature" {
  interface PlayerData {
    team: {
      /** The pet for team fights. 0: not chosen yet. */
      pet: number
    }
  }
}

/** Seconds until bots join a team that searches for members. */
const SEARCH_TIME = 3

interface Known {
  last: number
  teams: Team[]
}
const teamsByWorld = new WeakMap<World, Known>()

/** Teams of three players for the team dungeon. */
export default feature({
  name: "team",
  fresh: () => ({ pet: 0 }),
  botData: () => ({ pet: 0 }),

  onEnter: sendTeam,

  /** Refills the tickets for helping others. */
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

  /** Lets an invited bot join or decline. */
  onChatCard(from, to, type) {
    const team = teamOf(from)
    if (type !== ChatLinkType.MakeTeam || !team) return false
    team.invited.add(to.id)
    const comes = () => {
      const canCome = teamsOf(to.world).teams.includes(team) && isFree(to) && !team.isFull
      if (canCome) team.join(to)
      else declines()
    }
    const declines = () => {
      if (!to.isOnline) return
      sayText(to, Texts.CantJoinTeam, from)
      // The bot can be invited again.
      team.invited.delete(to.id)
    }
    to.ask(Habit.Accept, comes, declines)
    return true
  },

  requests: {
    "team.team_info_c2s": sendTeam,

    "team.team_create_c2s"(player) {
      const isOpen = functionsOf(player).includes(OpenFunction.FUNC_LEAGUE_TEAM_CHAPTER)
      if (isOpen && !teamOf(player)) found(player)
      if (!isOpen) refuse(player, Refusal.NotOpen)
      sendTeam(player)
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
    },

    "team.team_join_c2s"(player, { team_id }) {
      const team = teamsOf(player.world).teams.find(({ id }) => id === team_id)
      const isIn = !!team && team === teamOf(player)
      const code = !functionsOf(player).includes(OpenFunction.FUNC_LEAGUE_TEAM_CHAPTER)
        ? Refusal.NotOpen
        : !team
          ? Refusal.TeamGone
          : team.isFull
            ? Refusal.TeamFull
            : 0
      if (!code && !isIn) {
        leave(player)
        team!.join(player)
      }
      player.send("team.team_join_s2c", { code: isIn ? 0 : code })
    },

    "team.team_exit_c2s"(player) {
      leave(player)
    },

    "team.team_ready_c2s"(player, { is_ready }) {
      if (is_ready) ended.delete(player)
      teamOf(player)?.setReady(player, is_ready === 1)
    },

    "team.team_choose_pet_c2s"(player, { pet_list }) {
      const pet = pet_list[0]?.v ?? 0
      if (player.data("pet").levels[pet]) player.data("team").pet = pet
      else refuse(player, Refusal.Invalid)
      teamOf(player)?.sendInfo()
    },

    "team.team_choose_diff_c2s"(player, { diff }) {
      const team = teamOf(player)
      if (team?.members.length === 1 && diff >= 1 && diff <= levelOpenTo(player)) team.level = diff
      team?.sendInfo()
    },

    "team.team_apply_c2s": sendCalled,

    "team.team_combat_c2s"(player) {
      const team = teamOf(player)
      if (team?.isFighting(player)) player.send("team.team_combat_s2c", team.fight!.start)
    },

    "team.team_result_c2s": finish,
  },

  console: {
    /** "team": fills the player's team with bots. */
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
  // Ids begin at the current time, so that invitations from before a restart never match a new team.
  return getOrAdd(teamsByWorld, world, () => ({ last: world.seconds(), teams: [] }))
}

function teamOf(player: Player): Team | undefined {
  return teamsOf(player.world).teams.find(({ members }) => members.includes(player))
}

/** Returns the highest level that the leader can choose: one above the best won level, if it has been unlocked. */
function levelOpenTo(leader: Player): number {
  const { world } = leader
  const today = world.openDay()
  const open = world.tables.Legacy_team_chapter.rows.filter(({ unlock_day }) => unlock_day <= today)
  return Math.min(bestOf(leader, ChapterType.Team3) + 1, open.at(-1)?.level ?? 1)
}

function isFree(player: Player): boolean {
  return player.isOnline && !teamOf(player)
}

function sendTeam(player: Player): void {
  const team = teamOf(player)
  if (team) team.sendInfo()
  else sendNoTeam(player)
}

function sendCalled(player: Player): void {
  player.send("team.team_apply_s2c", { apply_list: [...(teamOf(player)?.invited ?? [])] })
}

/** Removes a player from the team. Teams without players are deleted. */
function leave(player: Player): void {
  const team = teamOf(player)
  team?.leave(player)
  const known = teamsOf(player.world)
  known.teams = known.teams.filter(({ leader }) => leader)
}

/** Joins another searching team, or adds bots after a while. */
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
  world.after(SEARCH_TIME, () => {
    if (team.isMatching) gather(team)
  })
}

/** Fills a team with bots that are about as strong as the leader. */
function gather(team: Team): void {
  const { leader, members } = team
  if (!leader) return
  for (const member of leader.world.people.near(leader, TEAM_SIZE - members.length, isFree)) team.join(member)
}

/**
 * Each player's last result, until the next fight. It is sent again if the client lost its connection and repeats the
 * report.
 */
const ended = new WeakMap<Player, Messages["team.team_result_s2c"]>()

/**
 * Handles a client's report of the fight's end. Each player pays with a ticket, and gets a smaller reward for helping
 * without one.
 */
function finish(player: Player, { result, ext }: { result: number; ext: readonly KV[] }): void {
  const fight = teamOf(player)?.finish(player)
  if (!fight) {
    const last = ended.get(player)
    if (last) player.send("team.team_result_s2c", last)
    else refuse(player, Refusal.TeamGone)
    return
  }
  const { defence, level } = fight
  const shown = ext.find(({ k }) => k === DEFENCE_KEY)?.v ?? 0
  if (result !== fight.result || shown !== defence)
    printLogWarn(`world: team fight, level ${level} was decided otherwise`)
  const [reward_type, loot] = fight.result ? [0, []] : prizeOf(player, level, defence)
  give(player, loot)
  if (!fight.result) {
    const team = teamOf(player)
    // A full team can't choose its level.
    const goesOn = team?.leader === player && level === levelOpenTo(player)
    passLevel(player, ChapterType.Team3, level)
    if (goesOn) team.level = levelOpenTo(player)
  }
  const end = { result: fight.result, reward_type, reward_list: rewardsOf(loot), defence }
  ended.set(player, end)
  player.send("team.team_result_s2c", end)
  // The team room needs a ticket.
  if (amountOf(player, ROPE)) teamOf(player)?.sendInfo()
  else leave(player)
}

function prizeOf(player: Player, level: number, defence: number): [type: number, loot: readonly GoodsPair[]] {
  if (pay(player, [[ROPE, 1]])) {
    const [, percent = 100] = ConfigGlobal.legacy_team_chapter_bonus.findLast(([least]) => defence >= least) ?? []
    const { reward = [] } = partsOfLevel(player.world.tables, ChapterType.Team3, level).at(-1)!
    return [TeamReward.Ticket, reward.map(([gtid = 0, num = 0]) => [gtid, Math.floor((num * percent) / 100)])]
  }
  return pay(player, [[KNOT, 1]]) ? [TeamReward.Help, ConfigGlobal.legacy_team_chapter_assist_reward] : [0, []]
}
