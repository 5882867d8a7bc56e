/*
 * Lists the tasks of the frog festival in three blocks: rounds won at the pond, everyday tasks
 * from around the game, and one long flight. The first block is computed from `levels`, the second
 * is expanded by `eventTasks`, and the last is written out by hand.
 */
import { Goods } from "../../build/generated/goods"
import { eventTasks } from "../activities/eventTasks"
import { TaskKind } from "../tasks/kinds"

/** Levels of the hammer game to win for each task. Each task also unlocks a hammer. */
const levels = [2, 4, 5, 6]

/**
 * Ids and rewards of the pond tasks follow the position in `levels`, not the level itself. The
 * third entry, 5, gets id 113003, 30 boxes and 90 diamonds. Inserting a level in the middle
 * therefore shifts the ids and rewards of those after it.
 */
export default [
  ...levels.map((level, i) => ({
    id: 113001 + i,
    desc: { en: `Win ${level} rounds at the pond`, de: `Gewinne ${level} Runden am Teich` },
    condition: [TaskKind.PondLevels, 0, level],
    reward: [
      [Goods.Box, 10 * (i + 1)],
      [Goods.Diamond, 30 * (i + 1)],
    ],
  })),
  ...eventTasks([
    [115001, TaskKind.DefeatMonsters, 100, Goods.WaterLily, 10, "Defeat 100 monsters", "Besiege 100 Monster"],
    [115002, TaskKind.OpenBoxes, 40, Goods.FatFly, 1, "Open 40 treasure boxes", "Öffne 40 Schatzkisten"],
    [115003, TaskKind.DigBlocks, 30, Goods.Dewdrop, 2, "Dig up 30 blocks", "Grabe 30 Blöcke aus"],
    [115004, TaskKind.ArenaFights, 3, Goods.FatFly, 1, "Fight 3 times in the arena", "Kämpfe 3-mal in der Arena"],
    [115006, TaskKind.WinTrials, 3, Goods.SilverSpoon, 4, "Win 3 trials", "Gewinne 3 Prüfungen"],
    [115005, TaskKind.Minutes, 20, Goods.WaterLily, 10, "Stay for 20 minutes", "Bleib 20 Minuten"],
  ]),
  {
    id: 118001,
    desc: { en: "Pass 10 gates in one flight", de: "Durchfliege 10 Tore ohne Pause" },
    condition: [TaskKind.FrogGates, 0, 10],
    reward: [
      [Goods.Box, 30],
      [Goods.Diamond, 100],
    ],
  },
]
