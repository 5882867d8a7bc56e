import type { BattleCommand, KV, Messages } from "../../../../../build/generated/messages"
import { type Command, CommandType } from "../../../../battle/runner/Record"
import { FightFlow } from "./FightFlow"

/** A fight of a dungeon. The server gives the reward when it has heard the result. */
export class DungeonFlow extends FightFlow {
  /** Figures that go with the result. */
  protected get args(): KV[] {
    return []
  }

  protected override report(result: number): void {
    netManager.send("dungeon.dungeon_battle_result_c2s", this.outcome(result))
  }

  /** The result, with the casts that the server needs to follow a fight played by hand. */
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
