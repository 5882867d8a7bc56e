import { Goods } from "../../build/generated/goods"
import { FarmGoods } from "../../src/config/contract/farm"
import { ItemIdDefine } from "../../src/config/contract/goods"
import { amountOf } from "../../world/economy"
import type { Player } from "../../world/Player"

/** Goods that actions cost. */
const PRICES = [Goods.SunOil, FarmGoods.Seed, FarmGoods.HelpFertilizer, Goods.Box, Goods.Pickaxe]

/** Returns how many of some goods an action gives. */
export function gainOf(hero: Player, gtid: number, act: () => void): number {
  const before = amountOf(hero, gtid)
  act()
  return amountOf(hero, gtid) - before
}

/** Raises a hero to level 100, with plenty of everything that actions cost. */
export function enrich(hero: Player): Player {
  hero.saved.level = 100
  hero.saved.goods = Object.fromEntries([ItemIdDefine.Experience, ...PRICES].map(gtid => [gtid, 1e8]))
  return hero
}
