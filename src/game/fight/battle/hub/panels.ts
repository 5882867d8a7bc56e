/*
 * Gathers the panel classes under their names, so that a mode can choose its panels by name and
 * the view can register them all at once.
 */
import { BattleChapterTeam3Panel } from "./BattleChapterTeam3Panel"
import { BattleDungeonPanel } from "./BattleDungeonPanel"
import { BattleMainPanel } from "./BattleMainPanel"
import { BattleMountPanel } from "./BattleMountPanel"
import { BattlePreviewPanel } from "./BattlePreviewPanel"
import { BattlePvpInfo } from "./BattlePvpInfo"
import { BattleSkillPanel } from "./BattleSkillPanel"
import { BattleTeam20Panel } from "./BattleTeam20Panel"
import { BattleTowerDefInfo } from "./BattleTowerDefInfo"

/** The panels of the HUD, by the names of their nodes. */
export const panels = {
  BattleMainPanel,
  BattleSkillPanel,
  BattleDungeonPanel,
  BattleMountPanel,
  BattlePvpInfo,
  BattleChapterTeam3Panel,
  BattleTeam20Panel,
  BattleTowerDefInfo,
  BattlePreviewPanel,
}

/**
 * Derived from the keys above, so a mode that names a panel not listed there fails to compile.
 */
export type PanelName = keyof typeof panels
