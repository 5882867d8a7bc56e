/*
 * Builds the input of an arena fight between two heroes who differ in skills, attack range and
 * figure. The pets, level 50 and chapter 50001 that it names have their rows in sampleRows, so the
 * tables passed in need to contain such rows.
 */
import { AttribDefine } from "../../config/contract/attributes"
import type { Tables } from "../../config/Tables"
import { ChapterType } from "../enums"
import type { BattleData } from "../runner/BattleData"
import type { RoleSnapshot } from "../runner/BattleDataFill"
import { fightOf } from "../runner/fightOf"
import type { TestAttribs } from "./TestFight"

/**
 * One skill bar for each hero, found by id − 1, so sampleRole works only for the ids 1 and 2.
 */
const SKILLS = [
  [1101, 1102, 1104, 1106, 1108, 1109],
  [1103, 1105, 1107, 1110, 1111, 1112],
]

const ATTRIBS: TestAttribs = {
  att: 1000,
  def: 200,
  hp: 50000,
  att_speed: 12000,
  att_range: 60,
  detection_range: 1200,
  speed: 200,
  crit_rate: 2000,
  crit_dam: 16000,
  crit_def: 10000,
  miss: 800,
  double_hit: 2000,
  double_hit_dam: 9000,
  counter: 1500,
  counter_dam: 9000,
  suspend: 500,
  vertigo: 500,
  vertigo_times: 10000,
  skill_crit_rate: 2000,
  skill_crit_dam: 5000,
  att_dam: 10000,
  power_recovery: 10000,
  skill_dam_extra: 10000,
  target_num: 1,
}

/** A hero with a full skill bar and five pets, as sent by the server. */
function sampleRole(id: number): RoleSnapshot {
  // Hero 1 keeps the range of 60 and hero 2 gets 340. The spread makes a copy, so ATTRIBS itself
  // stays unchanged for the next call.
  const attribs = { ...ATTRIBS, att_range: id === 1 ? 60 : 340 }
  return {
    id,
    name: `Hero ${id}`,
    lev: 50,
    figure: { job_figure: id, hair_figure: 1 },
    attr_list: Object.entries(attribs).map(([key, v]) => ({ k: AttribDefine[key as keyof TestAttribs], v })),
    role_skill: {
      active_skill: SKILLS[id - 1]!.map((skill_id, i) => ({
        pos_id: i + 1,
        skill_id,
        skill_lv: 10,
        delay_time: 500 * i,
      })),
      passive_skill: [1201, 1203, 1204, 1206].map(skill_id => ({ skill_id, skill_lv: 1 })),
    },
    pet_list: [1, 2, 3, 4, 5].map(pet => ({ pet_id: pet, pet_lev: 1, pet_pos: pet })),
  }
}

/** Creates an arena fight of two such heroes. A fight changes its data, so each fight needs its own. */
export function sampleDuel(tables: Tables, seed: number): BattleData {
  return fightOf(tables, ChapterType.Arena, 50001, seed, [1, 2].map(sampleRole))
}
