import buffs from "../chapters/Mount_chapter_bufflist.json"

/** What is learnt for one adventure has one level. */
export default buffs.map(({ skill_id, buff_desc }) => ({ id: skill_id, level: 1, desc: buff_desc }))
