import type { ChatExt, Messages, PlayerInfoList, RoleFigure, RoleSnapshot } from "../build/generated/messages"
import type { TaskKind } from "../content/tasks/kinds"
import type { ActivityType } from "../src/config/contract/activities"
import type { PlanKey } from "../src/config/contract/plans"
import type { TaskType } from "../src/config/contract/tasks"
import type { Row } from "../src/config/Tables"
import type { Draw } from "./chance"
import type { GoodsPair } from "./economy"
import type { TimedActions } from "./Hours"
import type { Player } from "./Player"
import type { Bot, Habit } from "./people/Bot"
import type { Strength } from "./strength"
import type { World } from "./World"

/** The saved data of a player, by feature. Each feature declares its part beside its rules. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface PlayerData {}

/** Saved data with one record per activity, which is replaced with each edition. */
export type Editions<T> = { [activity: number]: T & { round: number } }

/** Names of the features whose data is of the type `Editions`. */
export type HasEditions = {
  [K in keyof PlayerData]: number extends keyof PlayerData[K]
    ? PlayerData[K] extends Editions<unknown>
      ? K
      : never
    : never
}[keyof PlayerData]
export type EditionOf<K extends keyof PlayerData> =
  PlayerData[K] extends Editions<infer T> ? T & { round: number } : never

type RequestName = Extract<keyof Messages, `${string}_c2s`>

/** Handlers of requests. They send replies that have fields, and other changes, with `player.send`. */
export type Requests = { [K in RequestName]?: (player: Player, body: Messages[K]) => void }

/** Something that takes time, which goods, ads and friends can shorten. */
export interface Timer {
  /** Remaining seconds. */
  left: number
  shorten(seconds: number): void
}

/** Returns a player's progress in one kind of task. */
export type Count = (player: Player, which: number) => number

/** Tasks of one kind, with the rows of their table. */
export interface TaskSet {
  type: TaskType
  rows: readonly { id: number; condition: readonly number[]; reward: readonly (readonly number[])[] }[]
  /** Ids of the tasks whose rewards are claimed. The task system adds to it. */
  received: number[]
}

/** Commands of the developer console, by their first word. A returned value is printed. */
export type Commands = Readonly<Record<string, (player: Player, words: readonly string[]) => unknown>>

/** A choice that is saved in build plans. */
export interface PlanChoice {
  part: PlanKey
  current(player: Player): number
  canChoose(player: Player, value: number): boolean
  /** Sends nothing to the client. */
  choose(player: Player, value: number): void
}

/** The rules of one feature. Each file of `world/features` exports one as its default. */
export interface Feature<K extends keyof PlayerData = keyof PlayerData> {
  name: K
  /** Returns the data of a new character. Must change nothing: it also fills in missing fields. */
  fresh(player: Player): PlayerData[K]
  /** Adapts saved data to tables that have changed. Runs once after each start, before anything else reads the data. */
  adapt?(player: Player): void
  /**
   * Returns a bot's data for its level. It is created anew each day and never saved. Without this function, bots start
   * with `fresh`, and their data is saved like that of players.
   */
  botData?(member: Bot, draw: Draw): PlayerData[K]
  /** What bots do by themselves, each about every ten minutes. */
  habits?: Readonly<Partial<Record<Habit, (member: Bot) => void>>>
  requests: Requests
  /** Runs after each login and each reconnect. The client may have missed any message before. */
  onEnter?(player: Player): void
  /** Returns the fields that are reset each day, with their first values. */
  daily?(): Partial<PlayerData[K]>
  /** Returns the fields that are reset each Monday, with their first values. */
  weekly?(): Partial<PlayerData[K]>
  /**
   * Data that is reset with each edition of some activities. Read it with `player.edition`. It stays after an edition's
   * end, until the next one opens.
   */
  editions?: {
    types: readonly ActivityType[]
    fresh(player: Player, type: ActivityType): Omit<EditionOf<K>, "round">
    /** Runs once per player when an edition has opened, or when the player logs in while it is open. */
    onOpen?(player: Player, type: ActivityType): void
  }
  /**
   * Runs once per world when an edition of an activity has ended, before any data is reset. At midnight, `onDayEnd` runs
   * first. If the world wasn't running then, it runs after the next start.
   */
  onEventEnd?(world: World, type: ActivityType): void
  /**
   * Claims what a player earned in an activity whose edition has just ended. The player gets the goods by mail. It is
   * called for all activities, including those of other features.
   */
  claimRest?(player: Player, type: ActivityType): readonly GoodsPair[]
  /**
   * Runs after each start of the world, and after the computer has slept, before any action that was missed. `stoppedAt`
   * is when the world last ran, in server seconds, up to a minute too early.
   */
  onResume?(world: World, stoppedAt: number): void
  /** Runs for every player at the end of a day, online or not, before any daily or weekly field is reset. */
  onDayEnd?(player: Player, isWeekEnd: boolean): void
  /** Runs for every player at the start of a day, online or not, after the daily fields are reset. */
  onNewDay?(player: Player, isNewWeek: boolean): void
  /** Actions of the world at fixed times: `{ "21:00": pay, "Mon 05:00": startSeason }`. They run before `onNewDay`. */
  hours?: TimedActions
  /** Returns the times at which `onDue` must run, in server seconds. 0: none. */
  due?(player: Player): number | readonly number[]
  /** Runs when a time of `due` has come, or at the login if the player was offline. */
  onDue?(player: Player): void
  /** Runs once a second while the player is online. For known times use `due`. */
  everySecond?(player: Player): void
  /** Runs after each request and each second, to update what depends on other features. */
  afterChanges?(player: Player): void
  /** Returns what the feature adds to the character's attributes. Changes are sent to the client automatically. */
  strength?(player: Player): Strength
  /** Adds fields to the public information about a player, by `PlayerAttr`. */
  addInfo?(player: Player, info: PlayerInfoList): void
  /** Adds to the character's appearance. */
  addToFigure?(player: Player, figure: RoleFigure): void
  /** Adds skills, pets and the like to the character in fights. */
  addToSnapshot?(player: Player, snapshot: RoleSnapshot): void
  /**
   * Runs when a player sends a card in the chat. `to` is the partner, or a bot that reads the channel. `type` is a
   * `ChatLinkType`. Returns true if bots react to the card, so that they don't answer with small talk.
   */
  onChatCard?(from: Player, to: Player, type: number): boolean
  /** Returns the running fight that the player belongs to. The client returns to it after a login. */
  runningFight?(player: Player): Messages["dungeon.dungeon_type_s2c"] | undefined
  /** Runs when a player writes into a chat channel. Returns extra fields for the message. */
  onChatMessage?(player: Player, channel: number, text: string): ChatExt[]
  /** Whether a bundle would unlock nothing, for example because it is already unlocked. It is sold out then. */
  isBundleUnlocked?(player: Player, bundle: Row<"Pay_mall">): boolean
  /**
   * Runs when a bundle was paid for, before the client is told. The player can be offline. Its goods are given by the
   * payment rules.
   */
  onBundleBought?(player: Player, bundle: Row<"Pay_mall">): void
  /** Returns the factor for the task rewards of an activity and for the purchase limits of its bundles. */
  eventMultiplier?(player: Player, activity: ActivityType): number
  /** Rewards of ads other than goods, by the ids of `Ads`. They get the row's amount and the `ext` of the request. */
  adRewards?: Readonly<Record<number, (player: Player, amount: number, ext: number) => void>>
  /** Effects of using goods, by their ids. They return false if the goods can't be used now. */
  goodsEffects?: Readonly<Record<number, (player: Player, count: number) => boolean>>
  /** Returns a running timer. `kind` is that of the request (`HelpType`). */
  timer?(player: Player, kind: number, part: number): Timer | undefined
  /** Progress in tasks that the feature can compute from its data. `which` narrows it if the task names one thing. */
  counts?: Readonly<Partial<Record<TaskKind, Count>>>
  /** Kinds of tasks whose progress the feature reports with `countTask`. */
  countedTasks?: readonly TaskKind[]
  /** Returns the feature's own tasks. The task system counts them and gives the rewards. */
  tasks?(player: Player): TaskSet
  /** The choice that build plans save. */
  plan?: PlanChoice
  /** Scores for rank lists, by the ids of `Ranktype`. 0: not ranked. */
  scores?: Readonly<Record<number, (player: Player) => number>>
  console?: Commands
}

/** Checks the types of a feature's rules. */
export function feature<K extends keyof PlayerData>(value: Feature<K>): Feature<K> {
  return value
}
