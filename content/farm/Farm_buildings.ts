import { HOUR } from "../../src/base/seconds"
import { AttributeBonus } from "../../src/config/contract/attributes"
import { BuildingId, FarmAttribute, FarmGoods } from "../../src/config/contract/farm"
import { levels, tidy } from "../curve"

const TOP = 10
/** The attack bonus of the barn for fights against thieves. */
const ATTACK_PER_LEVEL = 300

/** The effects of each building by level. */
const buildings: [id: number, attribute: number, amount: number][] = [
  [BuildingId.Barn, FarmAttribute.SeedStore, 2],
  [BuildingId.Mill, FarmAttribute.Harvest, 500],
  [BuildingId.Hothouse, FarmAttribute.Growth, 400],
]

export default buildings.flatMap(([id, attribute, amount]) =>
  levels(TOP, level => ({
    id,
    level,
    effect: [[attribute, amount * level]],
    pvp_effect: id === BuildingId.Barn ? [[AttributeBonus.Attack, ATTACK_PER_LEVEL * level]] : [],
    time: Math.round(0.25 * HOUR * level ** 1.5),
    // The other buildings require the barn.
    condition: id === BuildingId.Barn || level === 1 ? [] : [[BuildingId.Barn, level - 1]],
    cost: [[FarmGoods.Timber, tidy(4 * level * (level + 1) * 1.08 ** (level - 1))]],
  })),
)
