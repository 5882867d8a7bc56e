import type { Messages, PetInfo, TeamMember } from "../../build/generated/messages"
import { ChapterType } from "../../src/battle/enums"
import { READY_KEY, TEAM_PET, TEAM_SIZE, TeamState } from "../../src/config/contract/team"
import { figureOf, publicInfoOf } from "../character"
import type { Player } from "../Player"
import { Bot } from "../people/Bot"
import { snapshotFor } from "../presets"
import { TeamFight } from "./TeamFight"

/** Seconds that a member may be offline before leaving the team. */
const MAX_ABSENCE = 30

/** Up to three players for the team dungeon. The first one who isn't a bot is the leader. Teams aren't saved. */
export class Team {
  readonly members: Player[]
  /** Ids of the invited players. */
  readonly invited = new Set<number>()
  isMatching = false
  fight?: TeamFight
  /** Members whose client hasn't reported the end of the fight. A client that was closed before never does. */
  readonly #fighting = new Set<Player>()
  readonly #ready = new Set<Player>()

  constructor(
    readonly id: number,
    leader: Player,
    public level: number,
    private readonly highestFor: (leader: Player) => number,
  ) {
    this.members = [leader]
  }

  get leader(): Player | undefined {
    return this.members.find(member => !(member instanceof Bot))
  }

  get isFull(): boolean {
    return this.members.length === TEAM_SIZE
  }

  /** Whether the player is in a running fight. */
  isFighting(player: Player): boolean {
    return this.#fighting.has(player) && !!this.fight?.isRunning
  }

  join(player: Player): void {
    this.members.push(player)
    if (this.isFull) this.isMatching = false
    this.sendInfo()
  }

  leave(player: Player): void {
    this.members.splice(this.members.indexOf(player), 1)
    this.#fighting.delete(player)
    this.#ready.delete(player)
    this.isMatching = false
    sendNoTeam(player)
    this.sendInfo()
  }

  /** Members who have been offline for too long. */
  get missing(): Player[] {
    const isGone = (member: Player) => !member.isOnline && member.world.seconds() > member.lastSeen + MAX_ABSENCE
    return this.members.filter(member => !(member instanceof Bot) && isGone(member))
  }

  /** Sets whether a member is ready. The fight starts when all three are. Bots always are. */
  setReady(player: Player, isReady: boolean): void {
    if (isReady) this.#ready.add(player)
    else this.#ready.delete(player)
    this.sendInfo()
    if (!this.isFull || !this.members.every(member => this.#isReady(member))) return
    if (this.members.some(member => this.isFighting(member))) return
    this.#ready.clear()
    this.fight = new TeamFight(player.world, this.level, this.members, petOf)
    for (const member of this.members) if (!(member instanceof Bot)) this.#fighting.add(member)
    player.world.broadcast("team.team_combat_s2c", this.fight.start, this.members)
  }

  /** Called when a client reports the end of the fight. Returns the fight at the first report only. */
  finish(player: Player): TeamFight | undefined {
    return this.#fighting.delete(player) ? this.fight : undefined
  }

  sendInfo(): void {
    const { leader } = this
    if (!leader) return
    const info: Messages["team.team_info_s2c"] = {
      team_id: this.id,
      team_type: ChapterType.Team3,
      leader_id: leader.id,
      state: this.isMatching ? TeamState.Matching : TeamState.Closed,
      member_list: this.members.map(member => this.#rowOf(member)),
      team_diff: this.level,
      max_diff: this.highestFor(leader),
    }
    leader.world.broadcast("team.team_info_s2c", info, this.members)
  }

  #isReady(member: Player): boolean {
    return member instanceof Bot || this.#ready.has(member)
  }

  #rowOf(member: Player): TeamMember {
    return {
      role_id: member.id,
      ext: [{ k: READY_KEY, v: Number(this.#isReady(member)) }],
      pet_list: petOf(member).map(({ pet_id }) => ({ pet_pos: TEAM_PET, pet_id })),
      info_list: publicInfoOf(member),
      figure: figureOf(member),
    }
  }
}

export function sendNoTeam(player: Player): void {
  player.send("team.team_info_s2c", {
    team_id: 0,
    team_type: 0,
    leader_id: 0,
    state: 0,
    member_list: [],
    team_diff: 0,
    max_diff: 0,
  })
}

/** Returns the member's pet: the chosen one, or else the first of its loadout. */
function petOf(hero: Player): PetInfo[] {
  const { pet } = hero.data("team")
  const level = hero.data("pet").levels[pet]
  if (level) return [{ pet_id: pet, level, pos: TEAM_PET }]
  const [first] = snapshotFor(hero, ChapterType.Team3).pet_list.sort((a, b) => a.pet_pos - b.pet_pos)
  return first ? [{ pet_id: first.pet_id, level: first.pet_lev, pos: TEAM_PET }] : []
}
