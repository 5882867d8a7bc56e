/*
 * Holds the mounts from which the other mount tables are built. Tamed mounts come with the shared
 * level, and found ones also carry the goods, skill and attribute that `foundLooks` works with.
 * `pictureOf` derives the one picture name that these tables use for a mount.
 */
import { AttribDefine } from "../../src/config/contract/attributes"
import type { Both } from "../both"
import type { Found } from "../foundLooks"

type Seats = readonly (readonly [x: number, y: number])[]

interface Ride {
  /**
   * For tamed mounts the id equals the position counted from 1. `Mount_level` picks them by
   * position and writes that number to `unlock`, so order and ids must change together.
   */
  readonly id: number
  readonly name: Both
  /**
   * `pictureOf` puts `mount_` in front: `boar` becomes `mount_boar`.
   */
  readonly model: string
  readonly quality: number
  /** 1: drawn in front of its rider. 2: behind. 3: both. */
  readonly type: number
  readonly binds: Seats
}

const saddle: Seats = [
  [0, 50],
  [-18, 48],
  [14, 48],
  [0, 58],
]
/**
 * Gives four equal seats, so `deck(30)` is `[0, 30]` four times. `as const` keeps each pair a
 * tuple, as `Seats` demands.
 */
const deck = (height: number): Seats => [0, 1, 2, 3].map(() => [0, height] as const)
/**
 * Spread into each mount that uses the saddle, so they all share one `binds` array.
 */
const animal = { type: 3, binds: saddle }

/** Mounts that the shared level unlocks, one for each tier. */
export const tamed: readonly Ride[] = [
  { id: 1, name: ["Dapple", "Apfelschimmel"], model: "dapple", quality: 2, ...animal },
  { id: 2, name: ["Old Tusk", "Alter Hauer"], model: "boar", quality: 3, ...animal },
  {
    id: 3,
    name: ["Cloud Rug", "Wolkenteppich"],
    model: "cloud",
    quality: 4,
    type: 2,
    binds: deck(30),
  },
  {
    id: 4,
    name: ["Sunday Balloon", "Sonntagsballon"],
    model: "balloon",
    quality: 5,
    type: 1,
    binds: deck(20),
  },
  { id: 5, name: ["Forest Prince", "Waldprinz"], model: "forest_stag", quality: 6, ...animal },
  { id: 6, name: ["Night Prowler", "Nachtpirscher"], model: "night_wolf", quality: 7, ...animal },
  { id: 7, name: ["Ember Drake", "Glutdrache"], model: "ember_dragon", quality: 8, ...animal },
]

/** Mounts that are unlocked with goods. */
export const found: readonly (Ride & Found)[] = [
  {
    id: 101,
    name: ["Ginger Fox", "Ingwerfuchs"],
    model: "fox",
    icon: "fox",
    quality: 5,
    ...animal,
    goods: 27101,
    skill: 6801,
    art: ["Sly Start", "Schlauer Start"],
    attribute: AttribDefine.double_hit,
    value: 150,
  },
  {
    id: 102,
    name: ["Snow Bear", "Schneebär"],
    model: "snow_bear",
    icon: "polar-bear",
    quality: 6,
    ...animal,
    goods: 27102,
    skill: 6802,
    art: ["Thick Fur", "Dickes Fell"],
    attribute: AttribDefine.resist,
    value: 150,
  },
  {
    id: 103,
    name: ["Wishing Carpet", "Wunschteppich"],
    model: "carpet_gold",
    icon: "magic-swirl",
    quality: 7,
    type: 2,
    binds: deck(26),
    goods: 27103,
    skill: 6803,
    art: ["Three Wishes", "Drei Wünsche"],
    attribute: AttribDefine.crit_rate,
    value: 200,
  },
]

/** Returns the picture of a mount, for lists and for the goods that unlock it. */
export const pictureOf = ({ model }: Ride) => `mount_${model}`
