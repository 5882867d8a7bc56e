/** Skills with their effects, buffs, bullets and traps. */

import { list, masked, mixed, num, openRule, ref, str, table, text, tuple } from "../columns"

/** One skill of a player, pet, monster, artifact, mount or chapter. */
export const Skill = table("id", {
  id: num,
  name: text,
  /** 1: active, 2: attribute bonus that the server applies, 3: passive, 4: passive skill of a pet. */
  type: num,
  /** [fight mode, part type] in which a passive skill works. Empty: everywhere. */
  chapter_type: list(list(num)),
  /** Maximum distance to an enemy for casting. 0: any distance. */
  autoDis: masked,
  quality: num,
  icon: str,
  /** Permanent buffs of a passive skill on its owner. */
  buffGroup: list(ref("Buff")),
  /** [races, skill]: gives the skill to partners of these races. */
  addSkill: tuple(list(ref("Petrace")), ref("Skill")),
  /** Seconds during which the skill repeats every `releaseInterval` seconds. */
  releaseTime: num,
  releaseInterval: num,
  /** [`TargetFilter`, count, `TargetSelectFilter`] */
  targetType: list(num),
  targetRange: num,
  /** Effects at the target. */
  skillEffect1: list(ref("Skilleffcet")),
  /** Pairs a, b: each gives a point a × b in front of the caster. */
  rangeType: list(num),
  /** Effects at each point of `rangeType`. */
  skillEffect2: list(ref("Skilleffcet")),
  /** Coefficients for skills that a chapter adds. Reading code unmasks each element. */
  skillPar: list(masked),
  initialPower: masked,
  /** Power at which the skill is ready. */
  maxPower: masked,
  /** Power gained per second. */
  powerRecovery: masked,
  /** A key of `skillMap`. */
  action: str,
  bullet: ref("Bullet"),
  /** Animation. Empty: "skill1". */
  anim: str,
  /** 1: skill of an event. */
  if_activity: num,
  open_time: openRule,
  /** Delay of `passive_artiact` skills in milliseconds. */
  immediate_time: num,
})

/** One effect of a skill. */
export const Skilleffcet = table("id", {
  id: num,
  type: num,
  trapId: list(ref("Trap")),
  /** [`TargetFilter`, count, `TargetSelectFilter`] */
  targetType: list(num),
  targetRange: num,
  bullet: ref("Bullet"),
  /** [interval, total time] in seconds. */
  execute: list(num),
  /** [group, buff, unused, seconds] */
  buffGroup: list(tuple(num, ref("Buff"), num, num)),
  randomType: num,
  /** [group of `buffGroup`, chance from 0 to 1] */
  buffRate: list(tuple(num, num)),
  /** [buff, seconds] at the point of the effect. */
  buffGroup2: list(tuple(ref("Buff"), num)),
  /** Effects that follow on each target. */
  skillEffect: list(ref("Skilleffcet")),
  /** [effect, chance in parts of 10000] that may follow on each target. */
  skillEffect_rate: list(tuple(ref("Skilleffcet"), num)),
  effctId: ref("Effect"),
  /** 1: shakes the camera on a hit. */
  shake: num,
  /** For each entry of `buffGroup`, the position of its coefficient in the skill's list, from 1. */
  skillPar: list(num),
  /** Delay before the first run in milliseconds. */
  effectDelay: num,
  soundid: ref("Sound"),
})

/** One buff. */
export const Buff = table("id", {
  id: num,
  name: text,
  /** 0: takes effect once and is removed. */
  type: num,
  /** `BuffGroupType`. */
  group: num,
  icon: str,
  effect: ref("Effect"),
  /** Effect of a second buff with this id. 1: replaces the first, 2: is ignored, 3: renews the time, else: is added. */
  mutex: num,
  /** Maximum number of these buffs with `mutex` 3. 0: no limit. */
  add_max: num,
  /** `BindType` of the effect on the owner. */
  bind: num,
  /** A key of `buffMap`. The parameters depend on it. */
  action: str,
  param1: num,
  param2: num,
  param3: num,
  param4: num,
  param5: list(mixed),
})

/** One bullet. */
export const Bullet = table("id", {
  id: num,
  /** 1: straight, 2: in an arc. */
  type: num,
  effect: ref("Effect"),
  destroy_effect: ref("Effect"),
  start_bind: num,
  end_bind: num,
  speed: num,
  /** Maximum height of the arc. */
  hegiht: num,
})

/** One trap on the ground. */
export const Trap = table("id", {
  id: num,
  /** 0: triggers once, 1: once for each unit while it stays inside, 2: repeatedly. */
  type: num,
  duration: num,
  triggerRange: num,
  triggerTarget: num,
  /** [`TargetFilter`, count, `TargetSelectFilter`] of the affected units. */
  target: list(num),
  /** [buff, seconds] */
  buffId: list(tuple(ref("Buff"), num)),
  /** [interval, total time] in seconds. */
  execute: list(num),
  range: num,
  /** Effect while the trap is armed. */
  effectId: ref("Effect"),
  /** Effect when the trap triggers. */
  teffectId: ref("Effect"),
})

/** One visual effect. */
export const Effect = table("id", {
  id: num,
  path: str,
  radius: num,
  scale: num,
  /** Default lifetime in seconds. */
  dead_time: num,
  max_num: num,
  max_time: num,
  /** 1: below the units. */
  layer: num,
  /** 1: hidden in simple mode. */
  is_ban: num,
})
