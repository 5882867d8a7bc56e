import { TaskKind } from "../tasks/kinds"

export default [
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
