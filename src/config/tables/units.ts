/** Who fights: unit templates, their models and the looks they wear. */

import { animation, big, goodsList, hidden, list, masked, num, point, ref, str, table, tuple } from "../columns"
import { control, reachAndRates, resistances } from "../unitAttributes"

/** One unit template: the body of a job, a pet, a monster, a boss or a summoned unit. */
export const Unit = table("id", {
  id: num,
  model: ref("UnitModel"),
  type: ref("UnitType"),
  /** Bits of `UnitConfig`: what makes it notice whom. */
  hatred_type: num,
  /** A key of `aiMap`. */
  ai: str,
  att_skill: ref("Skill"),
  skills: list(ref("Skill")),
  passiveSkills: list(ref("Skill")),
  /** Run on itself when it dies. */
  dead_skills: list(ref("Skill")),
  /** Shown in place of the dead model. */
  dead_effect: ref("Effect"),
  att: big,
  def: masked,
  hp: big,
  ...reachAndRates,
  /** Of its normal attack; 0 strikes by hand. */
  bullet: hidden("Bullet"),
  destoryTime: num,
  ...control,
  skill_dam_extra: masked,
  ...resistances,
  kill_reward: goodsList,
  first_kill_reward: goodsList,
  petrace: ref("Petrace"),
  /** [trigger, unread, seconds between, limit, chance from 0 to 1] */
  dialogue: list(list(num)),
  /** `Dialogue` ids of the first list, after its first two elements. */
  dialogue_list: list(list(num)),
  /** The weapon it fights with when it wears none. */
  apperanceID: ref("Appearance"),
})

/** One character model. */
export const UnitModel = table("id", {
  id: num,
  path: str,
  /** Distances are measured between edges. */
  radius: num,
  /** In percent. */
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
  /** Logic frames. */
  hitTime: num,
  /** Seconds of its appearing; 0 stands there at once. */
  chuxian_time: num,
  /** Seconds. */
  deadTime: num,
  /** Where effects, bars and texts attach. */
  bp_bottom: point,
  bp_top: point,
  bp_lead: point,
  /** Its seat on a mount, from 1; 0 can't ride. */
  mountPos: num,
  maxNum: num,
  maxTime: num,
  /** Added to the skeleton's skins. */
  skin: str,
  skin_scale: num,
})

/** The rules of one kind of units. */
export const UnitType = table("id", {
  id: num,
  /** The kind of hit-point bar; empty is none. */
  bar: str,
  /** 1 is never found as an enemy. */
  target: num,
  /** The skill of counter-attacks. */
  counter: ref("Skill"),
  /** The buff on those it stuns. */
  vertigo_time: ref("Buff"),
  /** [height, seconds] of its knock-up. */
  suspend_time: tuple(num, num),
  att_skill: ref("Skill"),
})

/** One look worn on a model (an equipment piece, the artifact or the wing) with the normal attack it brings. */
export const Appearance = table("id", {
  id: num,
  /** 1 to 10 equipment, 11 artifact, 12 wing. */
  part: num,
  spine: str,
  bullet: ref("Bullet"),
  soundid: ref("Sound"),
  soundid_hit: ref("Sound"),
  /** The animation of its normal attack. */
  ani: str,
})
