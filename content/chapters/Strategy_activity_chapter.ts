/*
 * Builds one row per plan, with its name, land, waves and rewards. Everything is derived from the
 * plan's number, which starts at 1.
 */
import { Goods } from "../../build/generated/goods"
import { type Both, both } from "../both"
import { levels } from "../curve"
import { landOf, PLANS, unitOf } from "./plans"

/**
 * Matched to the plans by position. There must be at least `PLANS` names, since `both` can't take
 * apart a missing one.
 */
const names: readonly Both[] = [
  ["Leaves and antlers", "Laub und Geweihe"],
  ["Don't wake the bear", "Weck den Bären nicht"],
  ["Mud to the knees", "Schlamm bis zum Knie"],
  ["The captain's nap", "Des Hauptmanns Schlaf"],
  ["Eight arms, one hero", "Acht Arme, ein Held"],
  ["A riddle and a club", "Rätsel und Keule"],
  ["The last knight", "Der letzte Ritter"],
  ["Cold feet", "Kalte Füße"],
  ["As bright as the moon", "Hell wie der Mond"],
  ["The glittering end", "Das glitzernde Ende"],
]

/** Five waves, which start even if monsters of the last wave are left. The last wave has the boss. */
const wave = (plan: number, count: number) => levels(count, i => [unitOf(plan, 0), 1 + i])

/**
 * Two plans share a level, so plans 3 and 4 have level 2. The waves have 3, 4, 4 and 5 monsters,
 * placed from point 2 on; the fifth has two of them and the boss at point 1. Plan 4 gives 40
 * diamonds and 36 ideas.
 */
export default levels(PLANS, plan => ({
  id: plan,
  index: plan,
  level: 1 + Math.floor((plan - 1) / 2),
  diff: 1,
  map: landOf(plan).map,
  time: 120,
  name: both(names[plan - 1]!),
  interval_in_wave: [0.5],
  interval_between_wave: [12],
  monster_refresh1: wave(plan, 3),
  monster_refresh2: wave(plan, 4),
  monster_refresh3: wave(plan, 4),
  monster_refresh4: wave(plan, 5),
  monster_refresh5: [...wave(plan, 2), [unitOf(plan, 1), 1]],
  reward: [
    [Goods.Diamond, 20 + 5 * plan],
    [Goods.Idea, 20 + 4 * plan],
    [Goods.StrategyLaurel, 10],
  ],
  extra_supply: [[Goods.Idea, plan]],
}))
