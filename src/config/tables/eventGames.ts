/** The small games of single events. */

import { goods, goodsList, list, mixed, num, range, ref, str, table, text, textOrId, tuple } from "../columns"

/** One riddle of a riddle activity's round. */
export const Moonfestival_riddle = table("id", {
  id: num,
  type: num,
  group_id: num,
  rank_num: num,
  subject: text,
  subject_detail: text,
  answer: list(tuple(num, textOrId)),
  right_answer: num,
  open_time: num,
  join_reward: goodsList,
  right_reward: goodsList,
})

/** The field of the hammer game. */
export const Mole_main = table("id", {
  id: num,
  type: num,
  level: num,
  guard_zone: list(num),
  safety_zone: list(num),
  monster_spawning_area: list(num),
  special_move: num,
  special_move_damage: num,
  hammer: num,
})

/** Levels of the hammer game, and after them the stages of its endless challenge. */
export const Mole_level = table("id", {
  id: num,
  type: num,
  group: num,
  challenge_level: num,
  time: num,
  monster_id: list(ref("Mole_enemy")),
  guard_point: num,
  enemy_refresh: range,
  enemy_nub: range,
  boss: num,
  boss_id: list(ref("Mole_enemy")),
  boss_time: num,
  hp_score: num,
  open: num,
})

/** The enemies of the hammer game. */
export const Mole_enemy = table("id", {
  id: num,
  type: num,
  hp: num,
  attack: num,
  speed: num,
  shape: num,
  /** 2: moves underground, 3: appears at its spawn point. Others enter from the edge. */
  enter: num,
  stop: num,
  energy: num,
  score: num,
  wait: num,
  name: text,
  icon: str,
  anim: str,
})

/** The hammers of the hammer game. */
export const Mole_hammer = table("id", {
  id: num,
  type: num,
  group: num,
  name: text,
  attack: num,
  attack_range: num,
  energy_multiplier: num,
  kill_multiplier: num,
  /** [1, task]. Empty: always unlocked. */
  unlock_condition: tuple(num, ref("Activity_task")),
  dec_mission: text,
  dec_effect: text,
  hammer_shape: str,
  anim: str,
})

/** One difficulty step of the flappy game. */
export const Flappy_bird = table("score", {
  /** The lowest score at which the step applies. */
  score: num,
  scene_speed: num,
  safe_length: range,
  lower_half_length: range,
  length_offset: range,
  barrier_interval: range,
})

/** One chapter of the match-3 game. */
export const Corvan_chapter = table("chapter_id", {
  chapter_id: num,
  monster: list(ref("Corvan_monster")),
  initial_bead: list(ref("Corvan_bead")),
  open_day: num,
  /** The number of moves. */
  limit: num,
  /** The highest number of moves for three, two and one star. */
  star_step: list(num),
})

/** One bead kind. */
export const Corvan_bead = table("bead_id", {
  bead_id: num,
  icon: str,
  effect: str,
})

/** One monster that a chapter's beads attack. */
export const Corvan_monster = table("monster_id", {
  monster_id: num,
  spine: str,
  monster_hp: num,
  scale: num,
})

/** One level of the mining game. */
export const Mining_level = table(
  "id",
  {
    id: num,
    group: num,
    round: list(num),
    condition: list(num),
    buy: num,
    gift: list(num),
    gift2: list(num),
    open_time: num,
    mining_row: num,
    boss: str,
    boss_size: num,
  },
  ["group"],
)

/** One line of soil of one mining round. */
export const Mining_config = table(
  "id",
  {
    id: num,
    group: num,
    row: list(list(ref("Mining_soil"))),
  },
  ["group"],
)

/** One soil or ore kind. */
export const Mining_soil = table("level", {
  level: num,
  hp: num,
  attack: num,
  image: str,
  spine: str,
  price: num,
  effect: list(tuple(num, num)),
  boss: num,
})

/** One pickaxe level, or the gift item. */
export const Mining_item = table("level", {
  /** Two pickaxes of the same level merge into one of the next level. */
  level: num,
  hp: num,
  attack: num,
  image: str,
  price: num,
  gift: num,
})

/** The game's starting settings. */
export const Mining_main = table("id", {
  id: num,
  level: num,
  initial_coin: num,
  initial_pick: list(num),
})

/** One cell of the dice board. */
export const Monopoly = table("id", {
  id: num,
  name: text,
  type: num,
  city_lvl_reward: list(tuple(num, goods)),
  reward: goodsList,
  random: list(ref("Monopoly_random")),
  pack: list(num),
  desc: text,
  icon: str,
})

/** One chance event of the dice board. */
export const Monopoly_random = table("id", {
  id: num,
  type: list(mixed),
  desc: text,
})

/** One level of the pipe puzzle. */
export const Connect_pipe_chapter = table("id", {
  id: num,
  open_day: num,
  template: list(ref("Connect_pipe_grid")),
})

/** One cell of the pipe grid. */
export const Connect_pipe_grid = table("id", {
  id: num,
  path_way: list(num),
  type: num,
  rotate: num,
  identifier: num,
})
