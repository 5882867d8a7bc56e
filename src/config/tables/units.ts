/** Units of fights: templates, models and the looks on them. */

import { animation, big, goodsList, list, masked, maskedRef, num, point, ref, str, table, tuple } from "../columns"
import { control, reachAndRates, resistances } from "../unitAttributes"

/** Everything that fights: heroes by their job, pets, monsters, bosses and summoned creatures. */
export const Unit = table("id", {
  id: num,
  model: ref("UnitModel"),
  type: ref("UnitType"),
  /** Hatred flags of `UnitConfig`: the events that create hatred. */
  hatred_type: num,
  /** A key of `aiMap`. */
  ai: str,
  att_skill: ref("Skill"),
  skills: list(ref("Skill")),
  passiveSkills: list(ref("Skill")),
  /** Skills that run on the unit when it dies. */
  dead_skills: list(ref("Skill")),
  /** Effect shown instead of the death animation. */
  dead_effect: ref("Effect"),
  att: big,
  def: masked,
  hp: big,
  ...reachAndRates,
  /** Bullet of the normal attack. 0: melee. */
  bullet: maskedRef("Bullet"),
  destoryTime: num,
  ...control,
  skill_dam_extra: masked,
  ...resistances,
  kill_reward: goodsList,
  first_kill_reward: goodsList,
  petrace: ref("Petrace"),
  /** When the unit speaks: [event, unused, pause in seconds, number of times, chance up to 1]. */
  dialogue: list(list(num)),
  /** Only the first list is used. Its `Dialogue` ids start at the third element. */
  dialogue_list: list(list(num)),
  /** Weapon look of a unit without a weapon. */
  apperanceID: ref("Appearance"),
})

/** One character model. */
export const UnitModel = table("id", {
  id: num,
  path: str,
  /** Size of the unit. Distances are measured between the edges of units. */
  radius: num,
  /** In percent. */
  scale: num,
  // Timing by the name of the animation.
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
  /** Length of the hit reaction in logic frames. */
  hitTime: num,
  /** Length of the appearing state in seconds. 0: starts idle. */
  chuxian_time: num,
  /** Length of the dead state in seconds. */
  deadTime: num,
  // Bind points: offsets at which effects, hit-point bars and texts attach.
  bp_bottom: point,
  bp_top: point,
  bp_lead: point,
  /** Position in `binds` of `Mount`, from 1. 0: can't ride. */
  mountPos: num,
  /** Size limit of the model's asset pool. */
  maxNum: num,
  /** How long the pool keeps unused models. */
  maxTime: num,
  /** Skin that is added to the skeleton. */
  skin: str,
  skin_scale: num,
})

/** The rules for one type of unit. */
export const UnitType = table("id", {
  id: num,
  /** Type of the hit-point bar. Empty: none. */
  bar: str,
  /** 1: target searches ignore the unit. */
  target: num,
  /** Counter-attack. */
  counter: ref("Skill"),
  /** Buff on targets that the unit stuns. */
  vertigo_time: ref("Buff"),
  /** [height, duration in seconds] of the knock-up that the unit causes. */
  suspend_time: tuple(num, num),
  /** Normal attack. */
  att_skill: ref("Skill"),
})

/** Looks that heroes wear. A weapon's look also brings the normal attack that fits it. */
export const Appearance = table("id", {
  id: num,
  /** 1 to 10: equipment, 11: artifact, 12: wings. */
  part: num,
  spine: str,
  bullet: ref("Bullet"),
  /** Sound of the normal attack. */
  soundid: ref("Sound"),
  soundid_hit: ref("Sound"),
  /** Animation of the normal attack. */
  ani: str,
})
