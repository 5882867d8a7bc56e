import { TaskKind as Kind } from "./kinds"

/** A button to show for a task: where it is, and what is said there. */
interface Way {
  kinds: readonly Kind[]
  /** The main screen when not given. */
  scene?: string
  clickObj: string
  en: string
  de: string
}

const FIRST = 2001
const box = "subRoots/boxRoot"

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
    de: "Deine Kampfkraft ist die Summe von alldem. Ausrüstung, Fertigkeiten und Begleiter tragen dazu bei.",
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
    kinds: [Kind.Skills, Kind.UseSkills, Kind.Calling],
    clickObj: "tab/scrollTab/view/content/1",
    en: "Here is your hero, with callings and skills.",
    de: "Hier ist dein Held, mit Berufungen und Fertigkeiten.",
  },
  {
    kinds: [Kind.Pets, Kind.UsePets],
    clickObj: "tab/scrollTab/view/content/2",
    en: "Whoever follows you lives here.",
    de: "Wer dir folgt, der wohnt hier.",
  },
  {
    kinds: [Kind.WinTrials],
    clickObj: "tab/scrollTab/view/content/3",
    en: "Trials are short, hard and worth it.",
    de: "Prüfungen sind kurz, schwer und lohnen sich.",
  },
  {
    kinds: [Kind.DigBlocks],
    clickObj: "tab/scrollTab/view/content/4",
    en: "The mine lies behind your house.",
    de: "Die Mine liegt hinter deinem Haus.",
  },
  {
    kinds: [Kind.Summon],
    clickObj: "tab/scrollTab/view/content/5",
    en: "Skills and pets answer to those who call them.",
    de: "Fertigkeiten und Begleiter kommen zu denen, die sie rufen.",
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
]

/** The guide that shows where a kind of task is done; 0 where it happens by itself. */
export function guideTo(kind: Kind): number {
  const index = ways.findIndex(({ kinds }) => kinds.includes(kind))
  return index < 0 ? 0 : FIRST + index
}

export const guides = ways.map(({ scene = "MainView", clickObj, en, de }, i) => ({
  id: FIRST + i,
  step: 1,
  scene,
  clickObj,
  text_type: 1,
  text: { en, de },
  pop_up_view: "all",
}))
