import type { BaseChapter } from "../../../battle/chapter/BaseChapter"
import { ChapterSolo } from "../../../battle/chapter/ChapterSolo"
import { ChapterTeam20 } from "../../../battle/chapter/ChapterTeam20"
import { ChapterTowerDef } from "../../../battle/chapter/ChapterTowerDef"
import { ChapterWaves } from "../../../battle/chapter/ChapterWaves"
import { chapterServerMap } from "../../../battle/chapter/chapterServerMap"
import { duelRules } from "../../../battle/chapter/DuelRules"
import { ChapterType } from "../../../battle/enums"
import type { BattleMain } from "../../../battle/runner/BattleMain"
import type { BattleMainCC } from "./BattleMainCC"
import { BossFlow } from "./flows/BossFlow"
import { CrossWarFlow } from "./flows/CrossWarFlow"
import { DuelFlow } from "./flows/DuelFlow"
import { DungeonFlow } from "./flows/DungeonFlow"
import type { FightFlow } from "./flows/FightFlow"
import { MainFlow } from "./flows/MainFlow"
import { MountFlow } from "./flows/MountFlow"
import { PreviewFlow } from "./flows/PreviewFlow"
import { Team3Flow } from "./flows/Team3Flow"
import { Team20Flow } from "./flows/Team20Flow"
import { TowerDefFlow } from "./flows/TowerDefFlow"
import type { PanelName } from "./hub/panels"

type Rules = new (runner: BattleMain) => BaseChapter
type Flow = new (battle: BattleMainCC) => FightFlow

export interface Mode {
  readonly rules: Rules
  readonly flow: Flow
  /** The parts of the HUD that it needs. */
  readonly panels: readonly PanelName[]
}

const all: Map<ChapterType, Mode> = new Map()

/** Modes that can run headless have their rules from there. */
function enter(types: Iterable<ChapterType>, flow: Flow, panels: readonly PanelName[], rules?: Rules): void {
  for (const type of types) all.set(type, { rules: rules ?? chapterServerMap.get(type)!, flow, panels })
}

const trial: PanelName[] = ["BattleDungeonPanel", "BattleSkillPanel"]
const duel: PanelName[] = ["BattlePvpInfo", "BattleSkillPanel"]
const { Main, Coin, Diamond, Fate, StrategyActivity, ArtifactGem, Wing, Wing2, Wing3 } = ChapterType

enter([Main], MainFlow, ["BattleMainPanel", "BattleSkillPanel"])
enter([Coin, Diamond, Fate, StrategyActivity, ArtifactGem], DungeonFlow, trial)
enter([Wing, Wing2, Wing3], DungeonFlow, trial, ChapterWaves)
enter([ChapterType.Mount], MountFlow, [...trial, "BattleMountPanel"], ChapterWaves)
enter([ChapterType.Solo, ChapterType.WorldBoss], BossFlow, trial)
enter([ChapterType.Seven], BossFlow, trial, ChapterSolo)
enter(duelRules.keys(), DuelFlow, duel)
enter([ChapterType.CrossWarPvp, ChapterType.CrossWarMonster], CrossWarFlow, duel)
enter([ChapterType.Team3], Team3Flow, ["BattleChapterTeam3Panel", "BattleSkillPanel"])
enter([ChapterType.Team20], Team20Flow, ["BattleTeam20Panel", "BattleSkillPanel"], ChapterTeam20)
enter([ChapterType.TowerDef], TowerDefFlow, ["BattleTowerDefInfo"], ChapterTowerDef)
enter([ChapterType.ShenQi], PreviewFlow, ["BattleSkillPanel", "BattlePreviewPanel"], ChapterWaves)

/** How each mode runs on the screen: by the rules that decide it anywhere, in a flow of its own. */
export const modes: ReadonlyMap<ChapterType, Mode> = all
