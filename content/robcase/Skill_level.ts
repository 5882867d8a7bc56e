import buffs from "../chapters/Mount_chapter_bufflist.json"
import skills from "../chapters/Skill.json"

/** The tricks of the dens have one level, with the coefficient of the skill itself. */
export default buffs.map(({ skill_id, buff_desc }) => ({
  id: skill_id,
  level: 1,
  desc: buff_desc,
  skillCoefficient: skills.find(({ id }) => id === skill_id)!.skillPar,
}))
