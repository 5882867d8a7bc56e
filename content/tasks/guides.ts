/*
 * Describes which buttons lead a player to the screen for a kind of task, and turns this into
 * guide steps. `ways` is the single source: `guideTo` looks up a kind in it and returns an id, and
 * `guides` writes the rows that carry the same id. Both derive the id from the position in `ways`,
 * so the ids in the task tables and those of the rows agree as long as both use this one array.
 */
import { TaskKind as Kind } from "./kinds"

/** A button that a guide points at, with its text. */
interface Step {
  /** Defaults to the main screen. */
  scene?: string
  /**
   * Path of the button inside the scene. It must match the names of the nodes there exactly, since
   * it is a plain string that the compiler can't check.
   */
  clickObj: string
  /**
   * Without an English text the step shows none: `guides` tests this one alone, so a German text
   * on its own is dropped.
   */
  en?: string
  de?: string
}

/** The first button to tap for some kinds of tasks, and the buttons after it. */
interface Way extends Step {
  /**
   * A kind should appear in one way only, because `guideTo` takes the first match.
   */
  kinds: readonly Kind[]
  /**
   * Steps in the order of tapping. They don't inherit the scene of the first button, but fall back
   * to the main screen themselves.
   */
  behind?: readonly Step[]
}

/**
 * Id of the first way. The others count up from it: `Kind.BoxLevel`, second in the list, has 2002.
 */
const FIRST = 2001
const box = "subRoots/boxRoot"
/**
 * The path is relative, so it serves the main screen as it is and a panel's own tabs through `on`.
 * `tab(1)` opens a panel, while `on("RoleView", tab(12))` selects a tab inside it.
 */
const tab = (number: number) => `tab/scrollTab/view/content/${number}`
/** Returns the path of a button on a panel of the main screen. */
const on = (panel: string, path: string) => `container/${panel}/${panel}/${path}`
/** The shop's tab for draws. The shop may open at another tab, where something is free. */
const draws: Step = { clickObj: on("ShopMainView", tab(51)) }

/**
 * The position of a way decides its id, so moving one changes the ids of its neighbours in all
 * tables built from here. `Kind.Summon` and `Kind.Pets` both begin at tab 5, but need separate
 * ways, as the one for pets also taps `tabs/tab1` before it draws.
 */
const ways: readonly Way[] = [
  {
    kinds: [Kind.OpenBoxes, Kind.WearPieces, Kind.SellPieces, Kind.Level],
    clickObj: `${box}/btnBox`,
    en: "Every box holds a piece of equipment. Wear the better one, sell the other: that is how heroes grow.",
    de: "In jeder Kiste steckt ein Ausrüstungsteil. Trag das bessere, verkauf das andere: So wachsen Helden.",
  },
  {
    kinds: [Kind.BoxLevel],
    clickObj: `${box}/btnLevel`,
    en: "A better box holds better things.",
    de: "In einer besseren Kiste stecken bessere Dinge.",
  },
  {
    kinds: [Kind.Power],
    clickObj: "subRoots/equipRoot/attributes",
    en: "Your power is the sum of all this. Equipment, skills and pets add to it.",
    de: "Deine Stärke ist die Summe von alldem. Ausrüstung, Fertigkeiten und Begleiter tragen dazu bei.",
  },
  {
    kinds: [Kind.Rest],
    clickObj: "btnRoot/btnIdle",
    en: "The road gives something even while you do nothing.",
    de: "Der Weg gibt etwas her, selbst wenn du nichts tust.",
  },
  {
    kinds: [Kind.DailyTasks],
    clickObj: "btnRoot/btnTask",
    en: "Something new to do every day, and a reward for each.",
    de: "Jeden Tag gibt es Neues zu tun, und für alles einen Lohn.",
  },
  {
    kinds: [Kind.Skills, Kind.UseSkills],
    clickObj: tab(1),
    en: "Here is your hero, with callings and skills.",
    de: "Hier ist dein Held, mit Berufungen und Fertigkeiten.",
    behind: [
      { clickObj: on("RoleView", tab(12)) },
      {
        clickObj: on("RoleView", "SkillMainView/buttons/btnWearAll"),
        en: "This takes the strongest skills you have.",
        de: "Das nimmt die stärksten Fertigkeiten, die du hast.",
      },
    ],
  },
  {
    kinds: [Kind.Calling],
    clickObj: tab(1),
    en: "You are ready for more. Look at your callings.",
    de: "Du bist bereit für mehr. Sieh dir deine Berufungen an.",
    behind: [{ clickObj: on("RoleView", tab(11)) }],
  },
  {
    kinds: [Kind.UsePets],
    clickObj: tab(2),
    en: "Whoever follows you lives here.",
    de: "Wer dir folgt, der wohnt hier.",
    behind: [{ clickObj: on("PetMainView", "buttons/btnWearAll") }],
  },
  {
    kinds: [Kind.WinTrials],
    clickObj: tab(3),
    en: "Trials are short, hard and worth it.",
    de: "Prüfungen sind kurz, schwer und lohnen sich.",
    behind: [{ clickObj: on("DungeonMainView", "scroll/view/content/0") }],
  },
  {
    kinds: [Kind.DigBlocks],
    clickObj: tab(4),
    en: "The mine lies behind your house.",
    de: "Die Mine liegt hinter deinem Haus.",
    behind: [{ clickObj: on("MysteryMainView", "mine") }],
  },
  {
    kinds: [Kind.Summon],
    clickObj: tab(5),
    en: "Skills and pets answer to those who call them.",
    de: "Fertigkeiten und Begleiter kommen zu denen, die sie rufen.",
    behind: [draws, { clickObj: on("ShopMainView", "DrawMainView/page/draws/btnDraw0") }],
  },
  {
    kinds: [Kind.ArenaFights],
    clickObj: "btnRoot/btnPvp",
    en: "Other heroes wait here, and they are not shy.",
    de: "Hier warten andere Helden, und schüchtern sind sie nicht.",
  },
  {
    kinds: [Kind.Parts, Kind.DefeatMonsters],
    scene: "BattleHubView",
    clickObj: "BattleMainPanel/plate",
    en: "Your hero walks and fights alone. Is a boss too strong? Grow, then call it back here.",
    de: "Dein Held geht und kämpft allein. Ist ein Boss zu stark? Wachse, dann ruf ihn hier zurück.",
  },
  {
    kinds: [Kind.MountLevel],
    clickObj: "subRoots/equipRoot/left/mount",
    en: "Your mount carries you further when it is looked after.",
    de: "Dein Reittier trägt dich weiter, wenn du dich darum kümmerst.",
  },
  {
    kinds: [Kind.Pets],
    clickObj: tab(5),
    en: "Pets come to those who whistle for them.",
    de: "Begleiter kommen zu denen, die nach ihnen pfeifen.",
    behind: [
      draws,
      ...["tabs/tab1", "draws/btnDraw0"].map(path => ({
        clickObj: on("ShopMainView", `DrawMainView/page/${path}`),
      })),
    ],
  },
]

/** Returns the id of the guide for a kind of task, or 0 if it needs none. */
export function guideTo(kind: Kind): number {
  const index = ways.findIndex(({ kinds }) => kinds.includes(kind))
  // A missing kind has the index -1. Without this test it would get 2000, an id that no row has.
  return index < 0 ? 0 : FIRST + index
}

/**
 * One row for each button, numbered from 1 within its way. `Kind.Summon` is at index 10, so it
 * yields three rows with the id 2011 and the steps 1 to 3. `kinds` is still part of `first`, but
 * doesn't reach the rows, since the inner function picks its fields by name.
 */
export const guides = ways.flatMap(({ behind = [], ...first }, i) =>
  [first, ...behind].map(({ scene = "MainView", clickObj, en = "", de = "" }, step) => ({
    id: FIRST + i,
    step: step + 1,
    scene,
    clickObj,
    text_type: 1,
    text: en && { en, de },
    pop_up_view: "all",
  })),
)
