/*
 * Gives each diamond pack a first gift equal to its diamonds.
 */
import packs from "./diamondPacks"

export default packs.map(([id, , diamonds]) => ({ id, recharge: diamonds, first_gift: diamonds }))
