import { TaskKind } from "../tasks/kinds"

/** Levels of the hammer game to hold; each brings a hammer, too. */
const levels = [2, 4, 5, 6]

export default [
  ...levels.map((level, i) => ({
    id: 113001 + i,
    desc: { en: `Hold ${level} levels of the pond`, de: `Halte ${level} Stufen des Teichs` },
    condition: [TaskKind.PondLevels, level],
    reward: [
      [1001, 10 * (i + 1)],
      [2, 30 * (i + 1)],
    ],
  })),
  {
    id: 118001,
    desc: { en: "Pass 10 gates in one flight", de: "Durchfliege 10 Tore ohne Pause" },
    condition: [TaskKind.FrogGates, 10],
    reward: [
      [1001, 30],
      [2, 100],
    ],
  },
]
