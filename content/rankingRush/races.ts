/*
 * Holds the races from which the other tables of this folder are derived. `groupsOf` turns `kind`,
 * `day` and `task` into tasks, while the remaining fields feed the terms, rankings, bundles and
 * rank rewards. A new race is therefore one more row here, and `rankOfRace` keeps the ranking ids
 * in the terms and in `Ranktype.ts` equal.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { TaskKind } from "../tasks/kinds"

/** A race: a ranking by the number of actions in a week. Its activity, ranking and rewards are derived from this row. */
export interface Race {
  /**
   * Must be unique, as the ids of terms, groups, tasks, bundles and rankings are computed from it.
   * A type of 81 would give term 8101, groups 8101 and 8102, and tasks 810101 to 810203.
   */
  type: ActivityType
  /** The action that counts. */
  kind: TaskKind
  /** How often a very active player does it in a day. */
  day: number
  /**
   * Names both the activity and its ranking.
   */
  name: { en: string; de: string }
  /** The text before the score. */
  unit: { en: string; de: string }
  /**
   * Gets the rounded goal. The texts have no singular form; the smallest goal is 2, from 10 arena
   * fights a day times 0.2.
   */
  task: { en(goal: number): string; de(goal: number): string }
  /** The main goods of its packs and rewards. */
  goods: number
  /**
   * If set, the race has no tasks and no bundles, its ranking is one of guilds, and leaders get a
   * doubled reward.
   */
  isOfGuilds?: true
}

/**
 * `day` sets all six goals of a race between players. The 65 summons of a day become 13, 33 and 65
 * in the first stage and 98, 163 and 260 in the second, halves being rounded up.
 */
export const races: readonly Race[] = [
  {
    type: ActivityType.RankRush_1,
    kind: TaskKind.DefeatMonsters,
    day: 2600,
    name: { en: "The great chase", de: "Die große Jagd" },
    unit: { en: "Beaten: ", de: "Besiegt: " },
    task: { en: goal => `Defeat ${goal} monsters`, de: goal => `Besiege ${goal} Monster` },
    goods: Goods.Hourglass,
  },
  {
    type: ActivityType.RankRush_2,
    kind: TaskKind.OpenBoxes,
    day: 3500,
    name: { en: "Lid after lid", de: "Deckel um Deckel" },
    unit: { en: "Boxes: ", de: "Kisten: " },
    task: { en: goal => `Open ${goal} treasure boxes`, de: goal => `Öffne ${goal} Schatzkisten` },
    goods: Goods.Box,
  },
  {
    type: ActivityType.RankRush_3,
    kind: TaskKind.Summon,
    day: 65,
    name: { en: "A rush of scrolls", de: "Der Rollenrausch" },
    unit: { en: "Summoned: ", de: "Beschworen: " },
    task: { en: goal => `Summon ${goal} times`, de: goal => `Beschwöre ${goal}-mal` },
    goods: Goods.Scroll,
  },
  {
    type: ActivityType.RankRush_4,
    kind: TaskKind.MountFood,
    day: 120,
    name: { en: "Full mangers", de: "Volle Krippen" },
    unit: { en: "Oats: ", de: "Hafer: " },
    task: { en: goal => `Gather ${goal} oats`, de: goal => `Sammle ${goal} Hafer` },
    goods: Goods.Oats,
  },
  {
    type: ActivityType.RankRush_5,
    kind: TaskKind.DailyTasks,
    day: 12,
    name: { en: "Many hands", de: "Viele Hände" },
    unit: { en: "Tasks: ", de: "Aufgaben: " },
    task: { en: goal => `Do ${goal} daily tasks`, de: goal => `Erledige ${goal} Tagesaufgaben` },
    goods: Goods.Box,
    isOfGuilds: true,
  },
  {
    type: ActivityType.RankRush_6,
    kind: TaskKind.SellPieces,
    day: 3500,
    name: { en: "Spring clean", de: "Frühjahrsputz" },
    unit: { en: "Sold: ", de: "Verkauft: " },
    task: { en: goal => `Sell ${goal} pieces`, de: goal => `Verkaufe ${goal} Teile` },
    goods: Goods.Box,
  },
  {
    type: ActivityType.RankRush_7,
    kind: TaskKind.DigBlocks,
    day: 100,
    name: { en: "Deeper and deeper", de: "Tiefer und tiefer" },
    unit: { en: "Blocks: ", de: "Blöcke: " },
    task: { en: goal => `Dig up ${goal} blocks`, de: goal => `Grabe ${goal} Blöcke aus` },
    goods: Goods.Feather,
  },
  {
    type: ActivityType.RankRush_8,
    kind: TaskKind.WinTrials,
    day: 24,
    name: { en: "Trial upon trial", de: "Prüfung auf Prüfung" },
    unit: { en: "Won: ", de: "Gewonnen: " },
    task: { en: goal => `Win ${goal} trials`, de: goal => `Gewinne ${goal} Prüfungen` },
    goods: Goods.MintKey,
  },
  {
    type: ActivityType.RankRush_9,
    kind: TaskKind.ArenaFights,
    day: 10,
    name: { en: "Week of blades", de: "Woche der Klingen" },
    unit: { en: "Fights: ", de: "Kämpfe: " },
    task: { en: goal => `Fight ${goal} times in the arena`, de: goal => `Kämpfe ${goal}-mal in der Arena` },
    goods: Goods.Whistle,
  },
]

/** The row of `Ranktype` for a race. */
export const rankOfRace = (type: ActivityType) => 3100 + type
