/** Who fights: unit templates, their models and the looks they wear. */

import { animation, big, goodsList, hidden, list, masked, num, point, ref, str, table, tuple } from "../columns"
import { control, reachAndRates, resistances } from "../unitAttributes"

/**
 * One unit template: the body of a job (the model of Jobs), a pet (the unitId of Pet), a monster, a boss or a
 * summoned unit, with its model, kind, AI, skills, base attributes, normal-attack bullet, speech and weapon look.
 */
export const Unit = table("id", {
  id: num,
  model: ref("UnitModel"),
  type: ref("UnitType"),
  hatred_type: num,
  ai: str,
  att_skill: ref("Skill"),
  skills: list(ref("Skill")),
  passiveSkills: list(ref("Skill")),
  dead_skills: list(ref("Skill")),
  dead_effect: ref("Effect"),
  att: big,
  def: masked,
  hp: big,
  ...reachAndRates,
  bullet: hidden("Bullet"),
  destoryTime: num,
  ...control,
  skill_dam_extra: masked,
  ...resistances,
  kill_reward: goodsList,
  first_kill_reward: goodsList,
  petrace: ref("Petrace"),
  dialogue: list(list(num)),
  dialogue_list: list(list(num)),
  apperanceID: ref("Appearance"),
})

/**
 * One character model: prefab path, size, scale, action timing of each skill animation, bind points, rider position,
 * pool sizing and skeleton skin.
 */
export const UnitModel = table("id", {
  id: num,
  path: str,
  radius: num,
  scale: num,
  skill1: animation,
  skill2: animation,
  skill3: animation,
  skill4: animation,
  skill5: animation,
  skill6: animation,
  skill7: animation,
  bigskill1: animation,
  bigskill2: animation,
  bigskill3: animation,
  bigskill4: animation,
  bigskill5: animation,
  hitTime: num,
  chuxian_time: num,
  deadTime: num,
  bp_bottom: point,
  bp_top: point,
  bp_lead: point,
  mountPos: num,
  maxNum: num,
  maxTime: num,
  skin: str,
  skin_scale: num,
})

/**
 * The rules of one unit kind: hit-point bar, whether it can be targeted, counter-attack, the stun and knock-up it
 * inflicts, normal attack.
 */
export const UnitType = table("id", {
  id: num,
  bar: str,
  target: num,
  counter: ref("Skill"),
  vertigo_time: ref("Buff"),
  suspend_time: tuple(num, num),
  att_skill: ref("Skill"),
})

/** One look worn on a model (an equipment piece, the artifact or the wing) with the normal attack it brings. */
export const Appearance = table("id", {
  id: num,
  part: num,
  spine: str,
  bullet: ref("Bullet"),
  soundid: ref("Sound"),
  soundid_hit: ref("Sound"),
  ani: str,
})
