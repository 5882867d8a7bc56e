import { TaskKind } from "../tasks/kinds"
import { goals } from "./goals"

const HUNDREDTHS = 100
/** The activity whose goals are reset each day. */
const DAILY = 2

const texts = (goal: number, isDaily: boolean): Partial<Record<TaskKind, { en: string; de: string }>> => ({
  [TaskKind.Recharge]: isDaily
    ? { en: `Spend US$${goal} today`, de: `Gib heute ${goal} US$ aus` }
    : { en: `Spend US$${goal} in all`, de: `Gib insgesamt ${goal} US$ aus` },
  [TaskKind.RechargeDays]:
    goal === 1
      ? { en: "Buy something on one day", de: "Kaufe an einem Tag etwas" }
      : { en: `Buy something on ${goal} days`, de: `Kaufe an ${goal} Tagen etwas` },
})

export default Object.entries(goals).flatMap(([type, { kind, steps }]) =>
  steps.map(([goal, reward], i) => ({
    id: Number(type) * 100 + i + 1,
    condition: [kind, 0, kind === TaskKind.Recharge ? goal * HUNDREDTHS : goal],
    reward,
    desc: texts(goal, Number(type) === DAILY)[kind],
  })),
)
