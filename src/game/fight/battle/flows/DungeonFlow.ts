import type { BattleCommand, KV, Messages } from "../../../../../build/generated/messages"
import { type Command, CommandType } from "../../../../battle/runner/Record"
import { FightFlow } from "./FightFlow"

/** A fight in a dungeon. The server gives the reward after it has received the result. */
export class DungeonFlow extends FightFlow {
  /** Additional values that are sent with the result. */
  protected get args(): KV[] {
    return []
  }

  protected override report(result: number): void {
    netManager.send("dungeon.dungeon_battle_result_c2s", this.outcome(result))
  }

  /** Returns the result, with the manual casts that the server needs to check the fight. */
  protected outcome(result: number): Messages["dungeon.dungeon_battle_result_c2s"] {
    const { data, curRecord } = this.battle
    const isManual = !!curRecord?.manual
    return {
      type: data.chapterType,
      dungeon_id: data.chapterId ?? 0,
      result,
      args: this.args,
      manual_operators: Number(isManual),
      operators: isManual ? curRecord.collects.map(toMessage) : [],
    }
  }
}

function toMessage({ frame, id, skill_id = 0 }: Command): BattleCommand {
  return { type: CommandType.Skill, frame, id, skill_id, cur_hp: 0, health: 0, health_type: 0 }
}
