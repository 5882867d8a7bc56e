const [ATTACK, HEALTH, DEFENCE] = [1001, 1002, 1024]

/** Sum of chances and shares, in parts of 10000, that doubles the combat power. */
const DOUBLING = 40000

/** Returns the combat power of attributes. `multiplier` is the sum of the chances and shares that raise it. */
export function combatPower(value: (attribute: number) => number, multiplier: number): number {
  return baseAttributePower(value) * (1 + multiplier / DOUBLING)
}

/** Returns how a change of attributes changes a hero's combat power. `power` is the power before it. */
export function combatPowerChange(value: (attribute: number) => number, multiplier: number, power: number): number {
  return baseAttributePower(value) + (power * multiplier) / DOUBLING
}

function baseAttributePower(value: (attribute: number) => number): number {
  return value(ATTACK) + value(HEALTH) / 50 + 1.1 * value(DEFENCE)
}
