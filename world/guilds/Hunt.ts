import type {
  GuildBossCombatEntry,
  GuildBossHpState,
  GuildBossMember,
  Messages,
  RoleSnapshot,
} from "../../build/generated/messages"
import { Texts } from "../../build/generated/texts"
import { UnityType } from "../../src/battle/enums"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { AttribDefine } from "../../src/config/contract/attributes"
import { FighterExt } from "../../src/config/contract/fighters"
import { CampEntry, Stage } from "../../src/config/contract/hunt"
import type { Row } from "../../src/config/Tables"
import { newSeed, pickOne } from "../chance"
import { figureOf, snapshotOf } from "../character"
import type { Player } from "../Player"
import { Bot } from "../people/Bot"
import { refuseWith } from "../refuse"
import type { World } from "../World"
import type { Guild } from "./Guild"
import { guildOf, membersOf, sendGuild } from "./guilds"
import { recordsIn } from "./huntRecords"

/** A member in the fight. */
export interface Hunter {
  readonly who: Player
  readonly role: RoleSnapshot
  /** Hit points left, of `life`. */
  hp: number
  readonly life: number
  damage: number
  /** Seconds spent in the fight. */
  seconds: number
  /** The player has left the fight, and may return. */
  isGone: boolean
}

/** Largest number of members in the fight. The camp has no limit. */
const MOST = 20
/** Seconds between the start message and the first hit. */
const AHEAD = ConfigGlobal.league_gve_chapter_count_down / 1000
const DAMAGE = 1
/** Seconds between two hits of the boss. */
const STRIKE = 2
/** The share of the hunters' hit points that the boss takes in a whole fight. */
const TOLL = 0.8
/** Seconds between two of the boss's skills. */
const ROAR = 12

/** A guild's hunt, from the opening of the camp to the end of the fight, which it calculates for all clients. */
export class Hunt {
  stage = Stage.Camp
  readonly hunters = new Map<number, Hunter>()
  readonly level: number
  /** Number of lives that the boss has lost. With each life its level rises by 1. */
  broken = 0
  readonly #camp = new Set<Player>()
  readonly #lives: readonly Row<"Unit">[]
  readonly #seed = newSeed()
  #hp: number
  #startsAt = 0

  constructor(
    readonly world: World,
    readonly guild: Guild,
    /** End of the stage, in server seconds. */
    public endsAt: number,
    readonly length: number,
  ) {
    const { League_gve_chapter, Unit } = world.tables
    this.level = recordsIn(world).levels[guild.id] ?? 1
    const rows = League_gve_chapter.rows.filter(({ id }) => id >= this.level)
    this.#lives = rows.map(({ bossID }) => Unit.getDataByKey(bossID)!)
    this.#hp = this.#lives[0]!.hp
    this.#sendStage()
  }

  get isOver(): boolean {
    return this.stage === Stage.Fight && (this.isSlain || this.world.seconds() >= this.endsAt)
  }

  /** Lets a player into the camp, or into the running fight. */
  enter(player: Player): void {
    if (this.stage === Stage.Fight) {
      this.#joinFight(player)
      return
    }
    const isNew = !this.#camp.has(player)
    this.#camp.add(player)
    const others = [...this.#camp].filter(member => member !== player)
    if (isNew)
      this.world.broadcast("guild_boss.guild_boss_enter_s2c", membersMessage(CampEntry.Others, [player]), others)
    player.send("guild_boss.guild_boss_enter_s2c", membersMessage(CampEntry.Player, [...this.#camp]))
  }

  leave(player: Player): void {
    this.#camp.delete(player)
    const hunter = this.hunters.get(player.id)
    // After the end, clients leave before the rewards are paid.
    if (hunter && !this.isOver) hunter.isGone = true
  }

  everySecond(): void {
    this.#removeStrangers()
    if (this.stage === Stage.Fight) {
      if (this.world.seconds() >= this.#startsAt && !this.isOver) this.#fightSecond()
    } else if (this.world.seconds() >= this.endsAt) this.#begin()
  }

  #begin(): void {
    this.#startsAt = this.world.seconds() + AHEAD
    this.endsAt = this.#startsAt + this.length
    this.stage = Stage.Fight
    this.#sendStage()
    const present = [...this.#camp].filter(({ isOnline, id }) => isOnline && this.guild.members[id])
    // Players come before bots.
    present.sort((a, b) => Number(a instanceof Bot) - Number(b instanceof Bot))
    for (const player of present.slice(0, MOST)) this.#addHunter(player)
    for (const player of present.slice(MOST)) refuseAsFull(player)
    this.world.broadcast("guild_boss.guild_boss_start_s2c", this.#start(), this.#present)
  }

  /** Removes players who have left the guild. */
  #removeStrangers(): void {
    const present = this.stage === Stage.Fight ? this.#present : [...this.#camp]
    for (const player of present) {
      if (guildOf(player) === this.guild) continue
      this.leave(player)
      player.send("guild_boss.guild_boss_exit_s2c", {})
    }
  }

  #joinFight(player: Player): void {
    const before = this.hunters.get(player.id)
    if (!before && this.hunters.size >= MOST) {
      refuseAsFull(player)
      return
    }
    const others = this.#present.filter(other => other !== player)
    const hunter = before ?? this.#addHunter(player)
    hunter.isGone = false
    player.send("guild_boss.guild_boss_enter_s2c", membersMessage(CampEntry.Player, []))
    player.send("guild_boss.guild_boss_start_s2c", this.#start())
    if (!before) this.world.broadcast("guild_boss.guild_boss_combat_acc_s2c", { add_role: [hunter.role] }, others)
  }

  #addHunter(who: Player): Hunter {
    const role = { ...snapshotOf(who), ext: [{ k: FighterExt.Position, v: this.hunters.size + 1 }] }
    const life = role.attr_list.find(({ k }) => k === AttribDefine.hp)?.v ?? 1
    const hunter: Hunter = { who, role, hp: life, life, damage: 0, seconds: 0, isGone: false }
    this.hunters.set(who.id, hunter)
    return hunter
  }

  /** The players whose clients show the fight. */
  get #present(): Player[] {
    return [...this.hunters.values()].filter(({ isGone }) => !isGone).map(({ who }) => who)
  }

  get isSlain(): boolean {
    return this.broken === this.#lives.length
  }

  #start(): Messages["guild_boss.guild_boss_start_s2c"] {
    const hunters = [...this.hunters.values()]
    return {
      start_time: this.#startsAt,
      end_time: this.endsAt,
      level: this.level,
      random_seed: this.#seed,
      roles: hunters.map(({ role }) => role),
      hp_state_list: [this.#bossState(), ...hunters.map(stateOf)],
    }
  }

  #bossState(): GuildBossHpState {
    return { unit_type: UnityType.Boss, unit_index: this.broken, role_id: 0, hp: this.#hp }
  }

  #fightSecond(): void {
    const here = [...this.hunters.values()].filter(({ isGone }) => !isGone)
    // Time in the fight also counts after a defeat.
    for (const hunter of here) hunter.seconds++
    const standing = here.filter(({ hp }) => hp > 0)
    const combat_list: GuildBossCombatEntry[] = []
    for (const hunter of standing) {
      if (this.isSlain) break
      const hurt = Math.round(0.2 * hunter.who.power ** 1.2 * (0.7 + 0.6 * Math.random()))
      hunter.damage += hurt
      this.#hurtBoss(hurt)
      combat_list.push(blow(UnityType.Boss, 0, hurt, this.isSlain))
    }
    const hp_state_list = [this.#bossState()]
    const second = this.world.seconds() - this.#startsAt
    if (standing.length && !this.isSlain && second % STRIKE === 0) {
      // The boss hits the hunter with the most life left. Random hits could defeat one hunter early.
      const hunter = standing.reduce((best, one) => (one.hp / one.life > best.hp / best.life ? one : best))
      const share = (TOLL * here.length * STRIKE) / this.length
      const hurt = Math.min(hunter.hp, Math.round(hunter.life * share * (0.7 + 0.6 * Math.random())))
      hunter.hp -= hurt
      combat_list.push(blow(UnityType.Player, hunter.who.id, hurt, hunter.hp === 0))
      hp_state_list.push(stateOf(hunter))
    }
    this.world.broadcast("guild_boss.guild_boss_combat_s2c", { combat_list, hp_state_list }, this.#present)
    if (second % ROAR === 0) this.#cast(0, this.#lives[0]!.skills)
    else if (standing.length) {
      const { who, role } = pickOne(standing)
      this.#cast(who.id, role.role_skill?.active_skill.map(({ skill_id }) => skill_id) ?? [])
    }
  }

  #hurtBoss(hurt: number): void {
    this.#hp -= hurt
    while (this.#hp <= 0 && !this.isSlain) {
      this.broken++
      this.#hp += this.#lives[this.broken]?.hp ?? 0
    }
    this.#hp = Math.max(this.#hp, 0)
  }

  #cast(user_id: number, skills: readonly number[]): void {
    const known = skills.filter(Boolean)
    if (known.length)
      this.world.broadcast("guild_boss.guild_boss_skill_s2c", { user_id, skill_id: pickOne(known) }, this.#present)
  }

  #sendStage(): void {
    sendGuild(this.world, this.guild, "guild_boss.guild_boss_stage_s2c", { stage: this.stage, end_time: this.endsAt })
  }

  /** Lets bots into the camp. */
  callBots(isComing: (member: Bot) => boolean): void {
    for (const member of membersOf(this.world, this.guild))
      if (member instanceof Bot && isComing(member) && !this.#camp.has(member)) this.enter(member)
  }
}

/** Tells a player that the fight is full, and closes the camp. */
function refuseAsFull(player: Player): void {
  refuseWith(player, Texts.NoPlacesLeft)
  player.send("guild_boss.guild_boss_exit_s2c", {})
}

function membersMessage(is_force: CampEntry, members: readonly Player[]): Messages["guild_boss.guild_boss_enter_s2c"] {
  const member_list = members.map(
    (member): GuildBossMember => ({ role_id: member.id, role_name: member.saved.name, figure: figureOf(member) }),
  )
  return { is_force, member_list }
}

function blow(def_type: UnityType, def_id: number, hurt: number, isKill: boolean): GuildBossCombatEntry {
  return { def_type, def_id, hurt, type: DAMAGE, is_kill: Number(isKill) }
}

function stateOf({ who, hp }: Hunter): GuildBossHpState {
  return { unit_type: UnityType.Player, unit_index: 0, role_id: who.id, hp }
}
