import type { V2 } from "../../base/V2"
import { BattleFlag } from "../enums"
import type { BattleMain } from "./BattleMain"
import type { BattleEffect, RenderLayer } from "./RenderMgr"

/** Whether the fight is visible on the screen. */
export function isDrawn({ battleFlag }: BattleMain): boolean {
  return (battleFlag & (BattleFlag.OPEN_GRAPHIC | BattleFlag.UI_MASK)) === BattleFlag.OPEN_GRAPHIC
}

/**
 * Shows an effect that follows a point. Returns undefined if the fight isn't visible, or if the simple mode leaves the
 * effect out. `life`: seconds. −1: until freed, 0: the effect's own duration.
 */
export function showEffect(
  battle: BattleMain,
  effectId: number,
  point: V2,
  life = 0,
  scale = battle.effectScale,
  parent?: RenderLayer,
): BattleEffect | undefined {
  if (effectId <= 0 || !isDrawn(battle)) return undefined
  if (battle.battleFlag & BattleFlag.SIMP_MODEL && battle.tables.Effect.getDataByKey(effectId)?.is_ban) return undefined
  const effect = battle.renderMgr.allocEffect(effectId, parent, life)
  if (!effect) return undefined
  effect.position = point
  effect.scale *= scale
  return effect
}
