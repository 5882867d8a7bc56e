import type { KV, SoloBoxInfo, SoloBoxRecord } from "../../build/generated/messages"
import { Texts } from "../../build/generated/texts"
import { HOUR } from "../../src/base/seconds"
import type { ChapterSolo } from "../../src/battle/chapter/ChapterSolo"
import { ChapterType } from "../../src/battle/enums"
import type { BattleMainServer } from "../../src/battle/runner/BattleMainServer"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { BOSS_LEVEL, DenResult } from "../../src/config/contract/fights"
import { OpenFunction } from "../../src/config/contract/functions"
import { GuildRank } from "../../src/config/contract/guild"
import { Chest, DEN_KEY } from "../../src/config/contract/hunt"
import { amountOf, type GoodsPair, give, pay, reward } from "../economy"
import { feature } from "../Feature"
import { damageBoard } from "../guilds/damageBoard"
import type { Guild } from "../guilds/Guild"
import { guildOf, guildsIn, membersOf } from "../guilds/guilds"
import { huntBoard } from "../guilds/huntRecords"
import { hourOf } from "../Hours"
import type { Player } from "../Player"
import { Bot, Habit } from "../people/Bot"
import { Refusal, refuse, refuseWith } from "../refuse"
import { passLevel, sendTrial } from "../trials"
import type { World } from "../World"
import { functionsOf } from "./role"

declare module "../Feature" {
  interface PlayerData {
    den: {
      /** The best damage in a fight this week. */
      best: number
      /** Time of the next key, in seconds. 0 while the player has enough keys. */
      keyAt: number
      /** Number of chests claimed today. */
      taken: [plain: number, golden: number]
    }
  }
}

/** The chests and fights of a guild today. */
interface Spoils {
  day: number
  chests: [plain: number, golden: number]
  /** Name of the player who found the last golden chest. */
  finder: string
  records: SoloBoxRecord[]
}

const [PAUSE, MOST_KEYS] = ConfigGlobal.league_solo_chapter_recover
const SHOWN = 20
/** Number of lives after which the boss's level rises. */
const TAMED = 30
/** Number of lives for each additional plain chest. */
const LIVES_A_CHEST = 10

/** Hours at which bots fight in any case, so that there are chests if the world was off for most of the day. */
const BOT_HOURS = [8, 13, 18]

const daily = () => ({ taken: [0, 0] as [number, number] })
const weekly = () => ({ best: 0 })

/** The den, whose boss members fight alone. Each fight brings chests for the whole guild. */
export default feature({
  name: "den",
  fresh: () => ({ keyAt: 1, ...daily(), ...weekly() }),
  daily,
  weekly,

  botData: (member, draw) => ({ keyAt: 0, ...daily(), best: guess(member, 0.85 + 0.3 * draw()).damage }),

  /** Lets bots fight in the den. */
  habits: {
    [Habit.Duel](member) {
      const guild = guildOf(member)
      if (guild) fightAsBot(member, guild)
    },
  },

  hours: Object.fromEntries(
    BOT_HOURS.map(hour => [
      hourOf([hour]),
      // If the hour was missed yesterday, its chests are lost.
      world => world.seconds() >= world.midnight() + hour * HOUR && letBotsFight(world),
    ]),
  ),

  due: player => (functionsOf(player).includes(OpenFunction.FUNC_LEAGUE_SOLO_CHAPTER) ? player.data("den").keyAt : 0),

  /** Restores keys one by one, also for the time in which the player was offline. */
  onDue(player) {
    const record = player.data("den")
    const now = player.world.seconds()
    while (record.keyAt && record.keyAt <= now) {
      const held = amountOf(player, DEN_KEY)
      if (held < MOST_KEYS) give(player, [[DEN_KEY, 1]])
      record.keyAt = held + 1 < MOST_KEYS ? record.keyAt + PAUSE : 0
    }
    sendTrial(player, ChapterType.Solo)
  },

  /** Sends the reset chests. */
  onNewDay: player => player.session && sendSpoils(player),

  requests: {
    "dungeon.dungeon_league_solo_info_c2s": sendSpoils,

    "dungeon.dungeon_league_solo_get_reward_c2s"(player, { type }) {
      const guild = guildOf(player)
      const row = guild && player.world.tables.League_solo_chapter_chest.getDataByKey(guild.level)
      if (!guild || !row || (type !== Chest.Plain && type !== Chest.Golden)) {
        refuse(player, Refusal.Invalid)
        return
      }
      const { taken } = player.data("den")
      const spoils = spoilsOf(player.world, guild)
      const limit = type === Chest.Plain ? row.normal_chest_limit : row.rare_chest_limit
      if (taken[type - 1]! >= limit) refuseWith(player, Texts.NoMoreToday)
      else if (taken[type - 1]! >= spoils.chests[type - 1]!) refuseWith(player, Texts.NothingThere)
      else {
        taken[type - 1]!++
        reward(player, type === Chest.Plain ? row.normal_chest_reward : row.rare_chest_reward)
        player.send("dungeon.dungeon_league_solo_update_box_s2c", { box_info: chestsFor(player, spoils) })
      }
    },

    "guild.guild_rank_my_info_c2s"(player) {
      player.send("guild.guild_rank_my_info_s2c", { my_rank: boardFor(player).my_rank })
    },

    "guild.guild_rank_info_c2s"(player, { rank_type }) {
      const guild = guildOf(player)
      if (!guild) {
        refuseWith(player, Texts.NoGuildYet)
        return
      }
      const board = rank_type === GuildRank.Solo ? { ...boardFor(player), ext: [] } : huntBoard(player, guild)
      player.send("guild.guild_rank_info_s2c", { guild_id: guild.id, rank_type, ...board })
    },
  },

  console: {
    /** "den 6": lets 6 bots of the guild fight in the den. */
    den(player, [count]) {
      const guild = guildOf(player)
      const others = guild ? membersOf(player.world, guild).filter(member => member instanceof Bot) : []
      for (const member of others.slice(0, Number(count) || 1)) fightAsBot(member, guild!)
    },
  },
})

/** Ends a fight in which the boss has lost at least one life. Returns its rewards and figures. */
export function endDenFight(player: Player, level: number, fight: BattleMainServer) {
  const { hpNum: lives, hurtNum: damage } = (fight.chapter as ChapterSolo).boss
  const record = player.data("den")
  const guild = guildOf(player)
  if (guild) addFight(player, guild, damage, lives)
  record.best = Math.max(record.best, damage)
  pay(player, [[DEN_KEY, 1]])
  // Starts the timer of the next key.
  if (amountOf(player, DEN_KEY) < MOST_KEYS) record.keyAt ||= player.world.seconds() + PAUSE
  const stages = player.world.tables.League_solo_chapter.getDataByList("index", level)!
  const { reward: whole, current_reward } = stages[0]!
  // The last life repeats until the time is up.
  const paidLives = Math.min(lives, stages.length)
  const loot: GoodsPair[] = [...whole, ...current_reward.map(([gtid, num]) => [gtid, num * paidLives])]
  const ext: KV[] = [
    { k: DenResult.Damage, v: damage },
    { k: DenResult.Lives, v: lives },
    { k: DenResult.Best, v: record.best },
    { k: BOSS_LEVEL, v: TAMED * (level - 1) + lives },
  ]
  give(player, loot)
  // The boss's level rises only after enough lives in one fight.
  passLevel(player, ChapterType.Solo, lives < TAMED ? level - 1 : level)
  return { loot, ext }
}

/** Adds a fight and its chests: plain ones for lives, and a golden one for a new best of the week. */
function addFight(who: Player, guild: Guild, hurt: number, lives: number): void {
  const { world } = who
  const spoils = spoilsOf(world, guild)
  const { best } = who.data("den")
  const chests = [1 + Math.floor(lives / LIVES_A_CHEST), Number(best > 0 && hurt > best)] as const
  spoils.chests = [spoils.chests[0] + chests[0], spoils.chests[1] + chests[1]]
  if (chests[1]) spoils.finder = who.saved.name
  const box_info = chests.map((v, i) => ({ k: i + 1, v }))
  spoils.records = [{ name: who.saved.name, hurt, box_info }, ...spoils.records].slice(0, SHOWN)
  for (const member of membersOf(world, guild))
    member.send("dungeon.dungeon_league_solo_update_box_s2c", { box_info: chestsFor(member, spoils) })
}

function letBotsFight(world: World): void {
  for (const guild of guildsIn(world))
    for (const member of membersOf(world, guild))
      if (member instanceof Bot && member.habits.has(Habit.Duel)) fightAsBot(member, guild)
}

function fightAsBot(member: Bot, guild: Guild): void {
  const { damage, lives } = guess(member, 0.7 + 0.4 * Math.random())
  addFight(member, guild, damage, lives)
}

/** Estimates the result of a bot's fight. */
function guess({ power }: Bot, luck: number) {
  return { damage: Math.round(12 * luck * power ** 1.2), lives: Math.round((luck * power ** 0.6) / 4.4) }
}

function spoilsOf(world: World, guild: Guild): Spoils {
  const byGuild = world.store.shared<Record<number, Spoils>>("den", () => ({}))
  if (byGuild[guild.id]?.day !== world.day())
    byGuild[guild.id] = { day: world.day(), chests: [0, 0], finder: "", records: [] }
  return byGuild[guild.id]!
}

function sendSpoils(player: Player): void {
  const guild = guildOf(player)
  const spoils = guild && spoilsOf(player.world, guild)
  player.send("dungeon.dungeon_league_solo_info_s2c", {
    record_list: spoils?.records ?? [],
    reward_status: Number(!!guild),
    box_list: spoils ? chestsFor(player, spoils) : [],
  })
}

function chestsFor(player: Player, { chests, finder }: Spoils): SoloBoxInfo[] {
  const { taken } = player.data("den")
  return [Chest.Plain, Chest.Golden].map(type => ({
    type,
    count: chests[type - 1]!,
    got_count: taken[type - 1]!,
    rare_offer_name: type === Chest.Golden ? finder : "",
  }))
}

/** Returns this week's damage ranks of the player's guild. */
function boardFor(player: Player) {
  const guild = guildOf(player)
  const members = guild ? membersOf(player.world, guild) : [player]
  return damageBoard(
    player,
    members.map(who => ({ who, damage: who.data("den").best })),
  )
}
