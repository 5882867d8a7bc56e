/** What a skill does, step by step. */

import { list, masked, mixed, num, openRule, ref, str, table, text, tuple } from "../columns"

/** One skill, whoever has it: a player, a pet, a monster, an artifact, a mount or a chapter. */
export const Skill = table("id", {
  id: num,
  name: text,
  /** 1 used, 2 an attribute bonus of the server's, 3 passive, 4 given by a pet. */
  type: num,
  /** [fight mode, part type] in which a passive acts; empty is everywhere. */
  chapter_type: list(list(num)),
  /** How near an enemy must be for it to be cast; 0 is any distance. */
  autoDis: masked,
  quality: num,
  icon: str,
  /** What a passive puts on its owner for good. */
  buffGroup: list(ref("Buff")),
  /** [races, skill]: partners of these races get the skill. */
  addSkill: tuple(list(ref("Petrace")), ref("Skill")),
  /** Seconds over which it repeats every `releaseInterval`. */
  releaseTime: num,
  releaseInterval: num,
  /** [filter, how many, which first] */
  targetType: list(num),
  targetRange: num,
  skillEffect1: list(ref("Skilleffcet")),
  /** Pairs (a, b): points at a × b ahead. */
  rangeType: list(num),
  /** Run at each point of `rangeType`. */
  skillEffect2: list(ref("Skilleffcet")),
  /** Coefficients of a skill that a chapter adds; each is unmasked where it is read. */
  skillPar: list(masked),
  initialPower: masked,
  /** Ready when this much power has gathered. */
  maxPower: masked,
  /** Power gained a second. */
  powerRecovery: masked,
  /** A key of `skillMap`. */
  action: str,
  bullet: ref("Bullet"),
  /** Empty is "skill1". */
  anim: str,
  /** 1 belongs to an event. */
  if_activity: num,
  open_time: openRule,
  /** Milliseconds. */
  immediate_time: num,
})

/** One effect that a skill sets off. */
export const Skilleffcet = table("id", {
  id: num,
  type: num,
  trapId: list(ref("Trap")),
  /** [filter, how many, which first] */
  targetType: list(num),
  targetRange: num,
  bullet: ref("Bullet"),
  /** [seconds between, seconds in all] */
  execute: list(num),
  /** [group, buff, unread, seconds] */
  buffGroup: list(tuple(num, ref("Buff"), num, num)),
  randomType: num,
  /** [group, chance from 0 to 1] */
  buffRate: list(tuple(num, num)),
  /** Buffs put at the point itself, and their seconds. */
  buffGroup2: list(tuple(ref("Buff"), num)),
  /** Tasks that follow on each target. */
  skillEffect: list(ref("Skilleffcet")),
  /** Tasks that follow on each target by chance, in parts of 10000. */
  skillEffect_rate: list(tuple(ref("Skilleffcet"), num)),
  effctId: ref("Effect"),
  /** 1 shakes the camera. */
  shake: num,
  /** Which coefficient of the skill each buff takes, from 1. */
  skillPar: list(num),
  /** Milliseconds. */
  effectDelay: num,
  soundid: ref("Sound"),
})

/** One buff. */
export const Buff = table("id", {
  id: num,
  name: text,
  /** 0 acts at once and is gone. */
  type: num,
  /** By which fights look it up. */
  group: num,
  icon: str,
  effect: ref("Effect"),
  /** A second one: 1 replaces, 2 is refused, 3 renews the time. */
  mutex: num,
  /** How many may add up. */
  add_max: num,
  /** Where on its owner the effect shows. */
  bind: num,
  /** A key of `buffMap`, which also tells what the parameters mean. */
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
  /** 1 flies straight, 2 in an arc. */
  type: num,
  effect: ref("Effect"),
  destroy_effect: ref("Effect"),
  start_bind: num,
  end_bind: num,
  speed: num,
  /** How high the arc may rise. */
  hegiht: num,
})

/** One trap on the ground. */
export const Trap = table("id", {
  id: num,
  /** 0 once, 1 each unit once while it stays, 2 again and again. */
  type: num,
  duration: num,
  triggerRange: num,
  triggerTarget: num,
  /** [filter, how many, which first] */
  target: list(num),
  /** Buffs and their seconds. */
  buffId: list(tuple(ref("Buff"), num)),
  /** [seconds between, seconds in all] */
  execute: list(num),
  range: num,
  /** While it waits. */
  effectId: ref("Effect"),
  /** When it goes off. */
  teffectId: ref("Effect"),
})

/** One visual effect. */
export const Effect = table("id", {
  id: num,
  path: str,
  radius: num,
  scale: num,
  /** Seconds, where the caller gives none. */
  dead_time: num,
  max_num: num,
  max_time: num,
  /** 1 lies below the units. */
  layer: num,
  /** 1 is not drawn in simple mode. */
  is_ban: num,
})
