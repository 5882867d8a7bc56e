import type { EquipInfo } from "../../../../build/generated/messages"
import { combatPower } from "../../../config/combatPower"
import { BATTLE_MODULE } from "../../../config/contract/character"
import { withBonuses } from "../attributes/withBonuses"

type Piece = Pick<EquipInfo, "config_id" | "base_attr" | "rand_attr">
/** Changes by attribute. */
type Gains = Map<number, number>

/** Returns how the base and extra attributes change if a piece replaces the worn one. */
export function attributesGained(piece: Piece, worn: Piece): Gains {
  const gains: Gains = new Map()
  for (const { k, v } of [...piece.base_attr, ...piece.rand_attr]) add(gains, k, v)
  for (const { k, v } of [...worn.base_attr, ...worn.rand_attr]) add(gains, k, -v)
  return gains
}

/** Returns how the hero's combat power changes if a piece replaces the worn one. 0: both are equally good. */
export function powerGained(piece: Piece, worn: Piece): number {
  const gains = attributesGained(piece, worn)
  const [suit, wornSuit] = [suitOf(piece), suitOf(worn)]
  if (suit !== wornSuit) {
    for (const [k, v] of bonusOf(suit, countOf(suit) + 1)) add(gains, k, v)
    for (const [k, v] of bonusOf(wornSuit, countOf(wornSuit))) add(gains, k, -v)
  }
  const power = powerWith(gains, 0)
  const gain = powerWith(gains, 1) - power
  // Right after a swap, the stored attributes are still those with the removed piece.
  const gainAfterSwap = power - powerWith(gains, -1)
  return gain * gainAfterSwap > 0 ? gain : 0
}

/** Returns the combat power of the stored attributes after `times` the changes. */
function powerWith(gains: Gains, times: number): number {
  const stored = (id: number) => ISN("RoleAttrDataCache").getRoleAttrById(id)
  const value = (id: number) => {
    const percentages = withBonuses(1, id, other => (other === id ? 0 : stored(other)))
    return withBonuses(stored(id) / percentages, id, other => {
      const gain = times * (gains.get(other) ?? 0)
      return other === id ? gain : stored(other) + gain
    })
  }
  return combatPower(value, configAttribute.getDataByList("module", BATTLE_MODULE) ?? [])
}

function add(gains: Gains, attribute: number, value: number): void {
  gains.set(attribute, (gains.get(attribute) ?? 0) + value)
}

const suitOf = ({ config_id }: Piece) => configEquipment.getDataByKey(config_id)!.suitId
const countOf = (suit: number) => ISN("EquipModel").getEquipWearCountBySuitId(suit)

/** Returns the bonus that a set gains with its `count`th piece. */
function bonusOf(suit: number, count: number): readonly (readonly [attribute: number, value: number])[] {
  const steps = (suit && configEquipment_suit.getDataByList("suit_id", suit)) || []
  return steps.filter(({ num }) => num === count).flatMap(({ effect }) => effect)
}
