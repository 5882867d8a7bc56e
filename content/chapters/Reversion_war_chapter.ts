/*
 * Builds one row per chapter, which unlocks on the day of the same number. `groups` needs an entry
 * for every chapter, or reading its id throws.
 */
import { levels } from "../curve"
import { groups } from "../reverse/tasks"
import { modelOf } from "./beasts"
import { CHAPTERS, defenders, landOf, titles } from "./reverse"

export default levels(CHAPTERS, chapter => ({
  id: chapter,
  index: chapter,
  level: chapter,
  diff: 1,
  unlock_day: chapter,
  task_group: groups[chapter - 1]!.id,
  time: 90,
  desc: titles[chapter - 1],
  map: landOf(chapter).map,
  bossList: defenders(chapter),
  bossModel: modelOf(landOf(chapter).boss),
}))
