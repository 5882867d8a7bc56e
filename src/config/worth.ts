const [ATTACK, HEALTH, DEFENCE] = [1001, 1002, 1024]

/** Chances and shares of so many ten-thousandths double a hero's power. */
const DOUBLING = 40000

/** What attributes are worth as combat power; `beyond` are the chances and shares that multiply it. */
export function worthOfHero(value: (attribute: number) => number, beyond: number): number {
  return worthOfBases(value) * (1 + beyond / DOUBLING)
}

/** What a change of attributes does to a hero's power. */
export function worthOfChange(value: (attribute: number) => number, beyond: number, power: number): number {
  return worthOfBases(value) + (power * beyond) / DOUBLING
}

function worthOfBases(value: (attribute: number) => number): number {
  return value(ATTACK) + value(HEALTH) / 50 + 1.1 * value(DEFENCE)
}
