import { Goods } from "../../build/generated/goods"
import { tidy } from "../curve"
import { guideTo } from "./guides"
import { TaskKind as Kind } from "./kinds"

/** Goods id and count. */
type Reward = readonly [gtid: number, num: number]

const boxes = (num: number): Reward => [Goods.Box, num]
const diamonds = (num: number): Reward => [Goods.Diamond, num]
const gold = (num: number): Reward => [Goods.Gold, num]
const scrolls = (num: number): Reward => [Goods.Scroll, num]
const oats = (num: number): Reward => [Goods.Oats, num]
const whistles = (num: number): Reward => [Goods.Whistle, num]

/** Descriptions in English and German. `%s` is the target. */
const texts: Partial<Record<Kind, readonly [string, string]>> = {
  [Kind.Level]: ["Reach level %s", "Erreiche Stufe %s"],
  [Kind.Parts]: ["Walk %s stretches of the road", "Geh %s Abschnitte des Weges"],
  [Kind.OpenBoxes]: ["Open %s treasure boxes", "Öffne %s Schatzkisten"],
  [Kind.WearPieces]: ["Wear %s pieces of equipment", "Trag %s Ausrüstungsteile"],
  [Kind.BoxLevel]: ["Raise the treasure box to level %s", "Bring die Schatzkiste auf Stufe %s"],
  [Kind.DefeatMonsters]: ["Defeat %s monsters", "Besiege %s Monster"],
  [Kind.Power]: ["Reach a power of %s", "Erreiche eine Stärke von %s"],
  [Kind.SellPieces]: ["Sell %s spare pieces", "Verkauf %s überzählige Teile"],
  [Kind.Skills]: ["Own %s different skills", "Besitze %s verschiedene Fertigkeiten"],
  [Kind.UseSkills]: ["Take %s skills into the fight", "Nimm %s Fertigkeiten mit in den Kampf"],
  [Kind.Pets]: ["Own %s different pets", "Besitze %s verschiedene Begleiter"],
  [Kind.UsePets]: ["Let %s pets fight beside you", "Lass %s Begleiter an deiner Seite kämpfen"],
  [Kind.WinTrials]: ["Win %s trials", "Bestehe %s Prüfungen"],
  [Kind.DigBlocks]: ["Break %s blocks in the mine", "Zerschlag %s Blöcke in der Mine"],
  [Kind.Summon]: ["Summon %s times", "Beschwöre %s-mal"],
  [Kind.DailyTasks]: ["Finish %s daily tasks", "Erledige %s Tagesaufgaben"],
  [Kind.Rest]: ["Take what the road gave while you rested", "Nimm, was der Weg während der Rast gebracht hat"],
  [Kind.ArenaFights]: ["Fight %s times in the arena", "Kämpf %s-mal in der Arena"],
  [Kind.MountLevel]: ["Raise your mount to level %s", "Bring dein Reittier auf Stufe %s"],
  [Kind.Calling]: ["Follow a new calling", "Folge einer neuen Berufung"],
}
/** Descriptions for the target 1. */
const single: Partial<Record<Kind, readonly [string, string]>> = {
  [Kind.Parts]: ["Walk the first stretch of the road", "Geh den ersten Abschnitt des Weges"],
  [Kind.OpenBoxes]: ["Open a treasure box", "Öffne eine Schatzkiste"],
  [Kind.WearPieces]: ["Wear what you found", "Leg an, was du gefunden hast"],
  [Kind.DailyTasks]: ["Finish a daily task", "Erledige eine Tagesaufgabe"],
  [Kind.Pets]: ["Summon your first pet", "Beschwöre deinen ersten Begleiter"],
  [Kind.UseSkills]: ["Take a skill into the fight", "Nimm eine Fertigkeit mit in den Kampf"],
  [Kind.UsePets]: ["Let a pet fight beside you", "Lass einen Begleiter an deiner Seite kämpfen"],
  [Kind.Summon]: ["Summon for the first time", "Beschwöre zum ersten Mal"],
  [Kind.ArenaFights]: ["Fight in the arena", "Kämpf in der Arena"],
  [Kind.WinTrials]: ["Win a trial", "Bestehe eine Prüfung"],
}

type Step = readonly [kind: Kind, target: number, reward: Reward]

/** Tasks of the first hour. They introduce each feature as soon as it unlocks, between fights and boxes. */
const first: readonly Step[] = [
  [Kind.OpenBoxes, 1, boxes(4)],
  [Kind.WearPieces, 1, diamonds(20)],
  [Kind.Parts, 1, boxes(5)],
  [Kind.WearPieces, 4, boxes(6)],
  [Kind.OpenBoxes, 10, diamonds(30)],
  [Kind.Parts, 5, boxes(10)],
  [Kind.BoxLevel, 2, boxes(12)],
  [Kind.Level, 3, diamonds(30)],
  [Kind.WearPieces, 8, diamonds(30)],
  [Kind.Parts, 10, boxes(12)],
  // Enough for the first summons of skills and pets.
  [Kind.Level, 4, scrolls(3)],
  [Kind.Summon, 1, diamonds(50)],
  [Kind.UseSkills, 1, boxes(15)],
  [Kind.Rest, 1, diamonds(40)],
  [Kind.OpenBoxes, 50, gold(1500)],
  [Kind.Level, 5, diamonds(50)],
  [Kind.DailyTasks, 1, boxes(15)],
  [Kind.Parts, 25, diamonds(40)],
  [Kind.Level, 6, whistles(3)],
  [Kind.BoxLevel, 4, boxes(20)],
  [Kind.Level, 7, diamonds(50)],
  [Kind.Pets, 1, boxes(15)],
  [Kind.UsePets, 1, diamonds(50)],
  [Kind.WearPieces, 10, diamonds(50)],
  [Kind.OpenBoxes, 150, gold(3000)],
  [Kind.Parts, 45, boxes(15)],
  [Kind.Level, 8, diamonds(50)],
  [Kind.DigBlocks, 10, boxes(15)],
  [Kind.DefeatMonsters, 300, boxes(20)],
  [Kind.Power, 500, diamonds(50)],
  [Kind.Level, 9, boxes(20)],
  [Kind.WinTrials, 1, diamonds(60)],
  [Kind.DigBlocks, 25, boxes(20)],
  [Kind.BoxLevel, 5, diamonds(50)],
  [Kind.Parts, 60, boxes(20)],
  [Kind.Level, 10, diamonds(60)],
  [Kind.UseSkills, 2, boxes(20)],
  [Kind.OpenBoxes, 350, gold(6000)],
  [Kind.Level, 11, diamonds(60)],
  [Kind.ArenaFights, 1, boxes(25)],
  [Kind.Summon, 20, boxes(20)],
  [Kind.Parts, 75, diamonds(60)],
  [Kind.Level, 12, boxes(25)],
  [Kind.WinTrials, 3, diamonds(60)],
  [Kind.BoxLevel, 6, boxes(25)],
  [Kind.Power, 700, diamonds(60)],
  [Kind.Level, 13, boxes(25)],
  [Kind.DailyTasks, 5, diamonds(60)],
  [Kind.OpenBoxes, 700, gold(10000)],
  [Kind.Parts, 95, boxes(25)],
  [Kind.Level, 14, diamonds(80)],
  [Kind.Power, 850, diamonds(60)],
  [Kind.Level, 15, diamonds(100)],
  [Kind.Calling, 1, diamonds(100)],
  [Kind.UsePets, 2, boxes(25)],
  [Kind.OpenBoxes, 1000, gold(15000)],
  [Kind.Level, 16, boxes(30)],
  [Kind.BoxLevel, 7, diamonds(80)],
  [Kind.DefeatMonsters, 1200, boxes(30)],
  [Kind.Parts, 115, diamonds(60)],
]

/** From this round on, levels take days, so each round asks for only one more. */
const SLOW = 28
const levelOf = (round: number) => 15 + 3 * Math.min(round, SLOW) + Math.max(0, round - SLOW)

/** Returns the day on which players who don't pay reach the level of a round. */
function dayOf(round: number): number {
  const late = Math.max(0, round - SLOW)
  return 1.5 * 1.113 ** Math.min(round, SLOW) + 0.9 * late + 0.022 * late ** 2
}
/** The boxes that such a player has opened, and the monsters that the hero has defeated, by day. */
const boxesBy = (day: number) => tidy(2140 * (day - 1.2) ** 1.09)
/** The highest target for boxes in the first hour. */
const MOST_BOXES = 1000
const monstersBy = (day: number) => tidy(2185 * (day - 0.8))

/**
 * Tasks after the first hour. They repeat in rounds with rising targets, until the highest level. The player waits for
 * boxes, a level and monsters in turn.
 */
const rounds: readonly Step[] = Array.from({ length: 79 }, (_, i) => i + 1).flatMap((round): Step[] => [
  [Kind.OpenBoxes, Math.max(MOST_BOXES + 100 * round, boxesBy(dayOf(round - 0.4))), boxes(25 + 5 * round)],
  // Mounts open at the first of these levels.
  [Kind.Level, levelOf(round), round === 1 ? oats(20) : diamonds(60)],
  [Kind.DefeatMonsters, monstersBy(dayOf(round + 0.4)), gold(tidy(12000 * 1.2 ** Math.min(round, SLOW)))],
  [Kind.Power, tidy(500 * 1.06 ** (levelOf(round) - 1)), boxes(25 + 5 * round)],
  ...(round <= 10 ? ([[Kind.BoxLevel, 7 + round, diamonds(80)]] as const) : []),
  [Kind.Parts, Math.floor(85 + 4.4 * levelOf(round)), diamonds(50)],
])

const steps = [...first, ...rounds]

/** Kinds of tasks in screens that are new to the player. Claiming the previous task starts a guide to them. */
const { BoxLevel, Summon, UseSkills, Rest, DailyTasks, DigBlocks, WinTrials, Calling } = Kind
const places = [BoxLevel, Summon, UseSkills, Rest, DailyTasks, DigBlocks, WinTrials, Calling]
const isNewPlace = (kind: Kind, i: number) => places.includes(kind) && steps.findIndex(step => step[0] === kind) === i

export default steps.map(([kind, target, reward], i) => {
  const [en, de] = (target === 1 && single[kind]) || texts[kind]!
  return {
    id: i + 1,
    desc_client: { en, de },
    desc_parm: [target],
    guide: guideTo(kind),
    force_guide: steps[i + 1] && isNewPlace(steps[i + 1]![0], i + 1) ? guideTo(steps[i + 1]![0]) : 0,
    // 1: the guide only starts while the main chapter is running.
    trigger: Number(kind === Kind.Parts),
    condition: [kind, 0, target],
    reward: [reward],
    next: i + 2 > steps.length ? 0 : i + 2,
  }
})
