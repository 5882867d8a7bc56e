/*
 * Checks that `readSharedSkills` returns five slots whatever text it gets. Each case is sent as
 * JSON, and the result is written as `id/level` in slot order, beginning with slot 2.
 */
import { expect, test } from "vitest"
import { setUpFeature } from "../testing/setUpFeature"
import { readSharedSkills } from "./sharedSkills"

// 1001 is the only known skill, so 4711 must be read as an empty slot.
setUpFeature({ Skill: [{ id: 1001 }] })

/**
 * The parameters are `unknown` so that cases can send wrong types, such as the position "2".
 */
const skill = (pos: unknown, skill_id: unknown, skill_lv: unknown = 1) => ({ pos, skill_id, skill_lv })

// In the third case, the id "1001" is text and therefore counts as 0, while the level −3 is raised
// to 0 and its skill stays.
test.each([
  ["a complete loadout", [skill(2, 1001, 7), skill(4, -1, 0)], "1001/7 0/0 -1/0 0/0 0/0"],
  ["unknown slots and broken entries", [skill(9, 1001), skill("2", 1001), null, 5], "0/0 0/0 0/0 0/0 0/0"],
  ["skills that don't exist", [skill(2, 4711), skill(3, "1001"), skill(4, 1001, -3)], "0/0 0/0 1001/0 0/0 0/0"],
  ["no list", { pos: 2 }, "0/0 0/0 0/0 0/0 0/0"],
])("reads what other players share: %s", (_, sent, read) => {
  const shown = readSharedSkills(JSON.stringify(sent)).map(({ skill_id, skill_lv }) => `${skill_id}/${skill_lv}`)
  expect(shown.join(" ")).toBe(read)
})

// `JSON.parse` throws here, which must lead to the same result as an empty list.
test("reads invalid JSON as an empty loadout", () => {
  expect(readSharedSkills("[{").map(({ skill_id }) => skill_id)).toEqual([0, 0, 0, 0, 0])
})
