import { UnityType } from "../enums"
import type { TestRows } from "./testTables"

/** Units that only have a normal attack: 1 player, 2 pet, 3 monster, 5 boss, 7 boss that searches never find. */
export const plainRows: TestRows = {
  UnitModel: [{ id: 1, bp_lead: [0, 40] }],
  UnitType: Object.values(UnityType)
    .filter(id => typeof id === "number")
    .map(id => ({ id, target: id === UnityType.NotHurtBoss ? 1 : 0 })),
  Unit: [1, 2, 3, 5, 7].map(type => ({ id: type, model: 1, type, ai: type === 1 ? "player" : "common" })),
  Skill: [{ id: 1, action: "normal" }],
}
