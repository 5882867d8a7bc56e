import buffs from "../chapters/Mount_chapter_bufflist.json"
import skills from "../chapters/Skill.json"

/** What is learnt for one adventure has one level, as strong as the same gift elsewhere. */
export default buffs.map(({ skill_id, buff_desc }) => ({
  id: skill_id,
  level: 1,
  desc: buff_desc,
  skillCoefficient: skills.find(({ id }) => id === skill_id)!.skillPar,
}))
