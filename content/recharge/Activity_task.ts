/*
 * Turns each step of `goals` into a task whose id, goal and reward come from that step.
 */
import { ActivityType } from "../../src/config/contract/activities"
import { HUNDREDTHS } from "../../src/config/contract/bundles"
import { TaskKind } from "../tasks/kinds"
import { goals } from "./goals"

function rechargeText(type: ActivityType, goal: number): { en: string; de: string } {
  if (type === ActivityType.AccRechargeDaily) return { en: `Spend US$${goal} today`, de: `Gib heute ${goal} US$ aus` }
  return { en: `Spend US$${goal} in all`, de: `Gib insgesamt ${goal} US$ aus` }
}

/**
 * Covers just the two kinds that `goals` uses; a task of another kind would end up without a
 * description.
 */
const texts = (type: ActivityType, goal: number): Partial<Record<TaskKind, { en: string; de: string }>> => ({
  [TaskKind.Recharge]: rechargeText(type, goal),
  [TaskKind.RechargeDays]:
    goal === 1
      ? { en: "Buy something on one day", de: "Kaufe an einem Tag etwas" }
      : { en: `Buy something on ${goal} days`, de: `Kaufe an ${goal} Tagen etwas` },
})

/**
 * The condition counts money in hundredths, while the text keeps whole dollars. Days go into both
 * unchanged. `Object.entries` yields string keys, hence `Number(type)`.
 */
export default Object.entries(goals).flatMap(([type, { kind, steps }]) =>
  steps.map(([id, goal, reward]) => ({
    id,
    condition: [kind, 0, kind === TaskKind.Recharge ? goal * HUNDREDTHS : goal],
    reward,
    desc: texts(Number(type), goal)[kind],
  })),
)
