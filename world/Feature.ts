import type { ChatExt, Messages, PlayerInfoList, RoleFigure, RoleSnapshot } from "../build/generated/messages"
import type { TaskKind } from "../content/tasks/kinds"
import type { ActivityType } from "../src/config/contract/activities"
import type { PlanKey } from "../src/config/contract/plans"
import type { Row } from "../src/config/Tables"
import type { Draw } from "./chance"
import type { TimedActions } from "./Hours"
import type { Player } from "./Player"
import type { Bot, Habit } from "./people/Bot"
import type { Strength } from "./strength"
import type { World } from "./World"

/** What is kept of a player, by feature; each feature adds its part beside its rules. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface PlayerData {}

/** The part of a feature's data that belongs to editions, by activity. */
export type Editions<T> = { [activity: number]: T & { round: number } }

/** Features that keep something of editions, and what. */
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

/** What the world does on a request. The reply and whatever else changed go out through `player.send`. */
export type Requests = { [K in RequestName]?: (player: Player, body: Messages[K]) => void }

/** Something that takes its time and can be hurried by goods, films and friends. */
export interface Timer {
  /** Seconds to go. */
  left: number
  shorten(seconds: number): void
}

/** How much of what tasks ask for a player has done or has. */
export type Count = (player: Player, which: number) => number

/** Tasks of one kind, with the rows of their table. */
export interface TaskSet {
  type: number
  rows: readonly { id: number; condition: readonly number[]; reward: readonly (readonly number[])[] }[]
  /** Tasks that are paid for; the task system adds to it. */
  received: number[]
}

/** What developers can type to try things out, by the first word. Some have an answer. */
export type Commands = Readonly<Record<string, (player: Player, words: readonly string[]) => unknown>>

/** A choice that build plans hold. */
export interface PlanChoice {
  part: PlanKey
  current(player: Player): number
  canChoose(player: Player, value: number): boolean
  /** Without a word to the client. */
  choose(player: Player, value: number): void
}

/** The server's side of one feature: a file of `world/features` exports it as its default. */
export interface Feature<K extends keyof PlayerData = keyof PlayerData> {
  name: K
  /** What a new character starts with. Old ones get what they have none of yet; so it only tells, and does nothing. */
  fresh(player: Player): PlayerData[K]
  /**
   * What somebody has of it whom nobody plays, at their level. It is made anew each day and never saved; without it they
   * keep what they started with and what has been done to it, like players.
   */
  botData?(member: Bot, draw: Draw): PlayerData[K]
  /** What the cast does of itself, one thing every few minutes. */
  habits?: Readonly<Partial<Record<Habit, (member: Bot) => void>>>
  requests: Requests
  /** Right after each role login, and when a client is back whose line was broken: it may have missed anything. */
  onEnter?(player: Player): void
  /** What begins anew each day of the server, for everybody: fields with their first values. */
  daily?(): Partial<PlayerData[K]>
  /** What begins anew each Monday, for everybody: fields with their first values. */
  weekly?(): Partial<PlayerData[K]>
  /**
   * What begins anew with each edition of these activities. `player.edition` has it: still that of the last edition when
   * it is over, until the next one opens.
   */
  editions?: {
    types: readonly ActivityType[]
    fresh(player: Player, type: ActivityType): Omit<EditionOf<K>, "round">
    /** An edition has opened, for players who are here or come while it is open. */
    onOpen?(player: Player, type: ActivityType): void
  }
  /**
   * An edition of an activity is over: once for the realm, with everybody's records as they were at its end, also if the
   * realm slept at that time.
   */
  onEventEnd?(world: World, type: ActivityType): void
  /** A new day has begun, for players who are here and who aren't; the day's fields are as in the morning. */
  onNewDay?(player: Player, isNewWeek: boolean): void
  /** What the realm does at certain times, once for all: `{ "21:00": pay, "Mon 05:00": startSeason }`. Days end after it. */
  hours?: TimedActions
  /** When something of it is due, in server seconds: a research ends, a tool has grown back. 0: nothing. */
  due?(player: Player): number | readonly number[]
  /** Something of it is due, or was while the player was away. It may also be called when nothing is. */
  onDue?(player: Player): void
  /** Once a second while the player is here. What ends at a known time is `due` instead. */
  everySecond?(player: Player): void
  /** After each request and each second: what follows from what has changed. */
  afterChanges?(player: Player): void
  /** What it adds to the character's attributes; the client hears of changes by itself. */
  strength?(player: Player): Strength
  /** Adds to what players are told of each other, by the client's ids. */
  addInfo?(player: Player, info: PlayerInfoList): void
  /** What others see of it on the character. */
  addToFigure?(player: Player, figure: RoleFigure): void
  /** What it brings into fights besides attributes. */
  addToSnapshot?(player: Player, snapshot: RoleSnapshot): void
  /**
   * Somebody hands a card to somebody else in the chat, or to the guild, by the kinds of its links. True where the feature
   * has the cast answer it: then they make no small talk.
   */
  onChatCard?(from: Player, to: Player, type: number): boolean
  /** A fight of many that goes on and has a place for the player: whoever logs in is led back to it. */
  runningFight?(player: Player): Messages["dungeon.dungeon_type_s2c"] | undefined
  /** Somebody writes into a channel of the chat; gives the marks that their words get. */
  onChatMessage?(player: Player, channel: number, text: string): ChatExt[]
  /** A bundle was paid for: what it unlocks besides goods. The client hears of it before it hears that all is done. */
  onBundleBought?(player: Player, bundle: Row<"Pay_mall">): void
  /** How many times as much an activity's tasks bring, and as often its bundles can be bought. */
  eventMultiplier?(player: Player, activity: ActivityType): number
  /** What films bring, by the rows of `Ads`, where that is more than goods: how much of it, and what was asked for. */
  adRewards?: Readonly<Record<number, (player: Player, amount: number, ext: number) => void>>
  /** What using goods does that don't become others, by their template. False where they are of no use now. */
  goodsEffects?: Readonly<Record<number, (player: Player, count: number) => boolean>>
  /** What of it runs now, by the kinds that requests name: 1 the treasure box, 2 science, 3 the farm. */
  timer?(player: Player, kind: number, part: number): Timer | undefined
  /** How much of what tasks ask for the player has done or has, in all. `which` narrows it where a task names one. */
  counts?: Readonly<Partial<Record<TaskKind, Count>>>
  /** What tasks ask for and it tells of with `did`, which keeps the count. */
  countedTasks?: readonly TaskKind[]
  /** Tasks that it sets; the task system counts and pays them. */
  tasks?(player: Player): TaskSet
  /** Its part of a build plan. */
  plan?: PlanChoice
  /** How far a player has come in what there are ranks for, by the rows of `Ranktype`; 0 for those who aren't ranked. */
  scores?: Readonly<Record<number, (player: Player) => number>>
  console?: Commands
}

export function feature<K extends keyof PlayerData>(value: Feature<K>): Feature<K> {
  return value
}
