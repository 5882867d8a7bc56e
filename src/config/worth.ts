const [ATTACK, HEALTH, DEFENCE] = [1001, 1002, 1024]

/** Sum of chances and shares, in parts of 10000, that doubles the combat power. */
const DOUBLING = 40000

/** Returns the combat power of attributes. `beyond` is the sum of the chances and shares that multiply it. */
export function worthOfHero(value: (attribute: number) => number, beyond: number): number {
  return worthOfBases(value) * (1 + beyond / DOUBLING)
}

/** Returns how a change of attributes changes a hero's combat power. `power` is the power before it. */
export function worthOfChange(value: (attribute: number) => number, beyond: number, power: number): number {
  return worthOfBases(value) + (power * beyond) / DOUBLING
}

function worthOfBases(value: (attribute: number) => number): number {
  return value(ATTACK) + value(HEALTH) / 50 + 1.1 * value(DEFENCE)
}
