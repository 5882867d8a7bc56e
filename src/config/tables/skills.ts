/** What a skill does, step by step. */

import { list, masked, mixed, num, openRule, ref, str, table, text, tuple } from "../columns"

/**
 * One skill of a unit, the player, a pet, the artifact, a mount, a job or a chapter buff: name, kind, quality, icon,
 * targeting, effect lists, power figures, handler, bullet and animation.
 */
export const Skill = table("id", {
  id: num,
  name: text,
  type: num,
  chapter_type: list(list(num)),
  autoDis: masked,
  quality: num,
  icon: str,
  buffGroup: list(ref("Buff")),
  addSkill: tuple(list(ref("Petrace")), ref("Skill")),
  releaseTime: num,
  releaseInterval: num,
  targetType: list(num),
  targetRange: num,
  skillEffect1: list(ref("Skilleffcet")),
  rangeType: list(num),
  skillEffect2: list(ref("Skilleffcet")),
  skillPar: list(masked),
  initialPower: masked,
  maxPower: masked,
  powerRecovery: masked,
  action: str,
  bullet: ref("Bullet"),
  anim: str,
  if_activity: num,
  open_time: openRule,
  immediate_time: num,
})

/**
 * One effect task of a skill: traps, targeting, bullet, timing, buffs with their chances, chained tasks, visual
 * effect, screen shake, coefficient indexes, delay and sound.
 */
export const Skilleffcet = table("id", {
  id: num,
  type: num,
  trapId: list(ref("Trap")),
  targetType: list(num),
  targetRange: num,
  bullet: ref("Bullet"),
  execute: list(num),
  buffGroup: list(tuple(num, ref("Buff"), num, num)),
  randomType: num,
  buffRate: list(tuple(num, num)),
  buffGroup2: list(tuple(ref("Buff"), num)),
  skillEffect: list(ref("Skilleffcet")),
  skillEffect_rate: list(tuple(ref("Skilleffcet"), num)),
  effctId: ref("Effect"),
  shake: num,
  skillPar: list(num),
  effectDelay: num,
  soundid: ref("Sound"),
})

/** One buff: kind, stacking rule, handler and its parameters, icon and effect. */
export const Buff = table("id", {
  id: num,
  name: text,
  type: num,
  group: num,
  icon: str,
  effect: ref("Effect"),
  mutex: num,
  add_max: num,
  bind: num,
  action: str,
  param1: num,
  param2: num,
  param3: num,
  param4: num,
  param5: list(mixed),
})

/** One bullet: path kind, effects, launch and target points, speed and arc height. */
export const Bullet = table("id", {
  id: num,
  type: num,
  effect: ref("Effect"),
  destroy_effect: ref("Effect"),
  start_bind: num,
  end_bind: num,
  speed: num,
  hegiht: num,
})

/** One ground trap: trigger rule, victims, buffs, repetition and effects. */
export const Trap = table("id", {
  id: num,
  type: num,
  duration: num,
  triggerRange: num,
  triggerTarget: num,
  target: list(num),
  buffId: list(tuple(ref("Buff"), num)),
  execute: list(num),
  range: num,
  effectId: ref("Effect"),
  teffectId: ref("Effect"),
})

/** One visual effect: prefab path, scale, lifetime, pool sizing, layer and low-graphics rule. */
export const Effect = table("id", {
  id: num,
  path: str,
  radius: num,
  scale: num,
  dead_time: num,
  max_num: num,
  max_time: num,
  layer: num,
  is_ban: num,
})
