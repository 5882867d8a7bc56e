/*
 * Holds sample arguments for opening the role views, and sets up the two players that they show.
 * `samples` refers to the shared object `other`, which `prepare` completes with the id and power
 * of a newly added hero. The comparison view's sample therefore has its final contents only after
 * `prepare` has run.
 */
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"
import { prepare as dress } from "../equip/samples"

const pair = (k: number, v: number) => ({ k, v })
/**
 * Turns `[1001, 2400]` into `{ k: 1001, v: 2400 }`.
 */
const list = (...pairs: [number, number][]) => pairs.map(([k, v]) => pair(k, v))

/**
 * Compared with `theirs`, this covers each outcome: higher (1002), lower (1001), equal (2 and 3),
 * and an id that one side lacks (1016 here, 1017 there).
 */
const mine = list(
  [1001, 2400],
  [1002, 36000],
  [1, 3100],
  [2, 41000],
  [24, 480],
  [3, 10000],
  [1004, 1500],
  [1016, 800],
  [3001, 1200],
)
const theirs = list(
  [1001, 2600],
  [1002, 31000],
  [1, 2900],
  [2, 41000],
  [24, 520],
  [3, 10000],
  [1004, 900],
  [1017, 600],
  [3001, 900],
)

/** The player to compare with. */
const other = {
  // Set by `prepare`, as the combat power.
  role_id: 0,
  info_list: { kv: list([1015, 1]), ks: [{ k: 1004, s: "Juniper 412" }] },
  figure: {
    job_figure: 1121,
    hair_figure: 2,
    equip_list: [],
    skin_list: [pair(2, 9)],
    gender: 2,
    mount_figure: 0,
    artifact_figure: 0,
    current_title: 1,
  },
  other_equip_list: [],
  friend_type: 0,
  ext: [],
  function_list: [],
  sp_list: theirs,
}

/**
 * The values of my systems add up to 3100 and those of the other player to 2900, the same numbers
 * as `me_val` and `other_val` below. Type 8 exists on my side only.
 */
const reply = {
  my_attr: mine,
  target_attr: theirs,
  my_system_sp: [
    { type: 1, attr_list: list([1001, 900], [1002, 24000]) },
    { type: 2, attr_list: list([1001, 700], [1002, 12000]) },
    { type: 3, attr_list: list([1001, 420]) },
    { type: 4, attr_list: list([1001, 380]) },
    { type: 5, attr_list: list([1001, 300]) },
    { type: 6, attr_list: list([1001, 160]) },
    { type: 7, attr_list: list([1001, 140]) },
    { type: 8, attr_list: list([1001, 100]) },
  ],
  target_system_sp: [
    { type: 1, attr_list: list([1001, 840]) },
    { type: 2, attr_list: list([1001, 790]) },
    { type: 3, attr_list: list([1001, 420]) },
    { type: 4, attr_list: list([1001, 310]) },
    { type: 5, attr_list: list([1001, 240]) },
    { type: 6, attr_list: list([1001, 190]) },
    { type: 7, attr_list: list([1001, 110]) },
  ],
}

export const samples = {
  RoleView: () => void ISN("MainViewModel").TryJumpToMainViewPanel(1),
  RoleAttrDetailView: [],
  RoleAttrCompareView: [1, { other_role_info: [other] }],
  RoleAttrCompareTipsView: [100_002, { id: 1, me_val: 3100, other_val: 2900 }, reply, "Juniper 412"],
}

/** A hero with equipment and a title, at a level at which all screens are open, and a weaker one to compare with. */
export function prepare(player: Player): void {
  const hero = player.world.addHero("Juniper")
  hero.saved.goods[3] = 8_000_000
  dress(hero)
  other.role_id = hero.id
  // Read after `dress`, so that the number is the hero's power with the equipment on.
  other.info_list.kv.push(pair(1020, hero.power))
  // The next transfer is due at level 120.
  update(player.data("role"), { job: 1411, style: 1411, jobTimes: 5 })
  dress(player)
  player.saved.goods[3] = 10_000_000
  player.world.command(player, "title 2")
  player.world.answer(player, "title.title_wear_c2s", { cfg_id: 2 })
}
