import { BossAI } from "./BossAI"
import { CommonAI } from "./CommonAI"
import type { IAIHandle } from "./IAIHandle"
import { PlayerAI } from "./PlayerAI"
import { T20BossAI } from "./T20BossAI"
import { T20PlayerAI } from "./T20PlayerAI"
import { TFMonsterAI } from "./TFMonsterAI"
import { TFPlayerAI } from "./TFPlayerAI"

/** AI classes by the `ai` column of the unit tables. */
export const aiMap: ReadonlyMap<string, new () => IAIHandle> = new Map<string, new () => IAIHandle>([
  ["common", CommonAI],
  ["player", PlayerAI],
  ["tfmonster", TFMonsterAI],
  ["tfplayer", TFPlayerAI],
  ["t20player", T20PlayerAI],
  ["boss", BossAI],
  ["t20boss", T20BossAI],
])
