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
import type { FramingName } from "./field/MapCameraCC"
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
  /** How it lies on the screen. */
  readonly framing: FramingName
}

const all: Map<ChapterType, Mode> = new Map()

interface Entry extends Partial<Mode> {
  readonly flow: Flow
  readonly panels: readonly PanelName[]
}

/** Modes that can run headless have their rules from there. */
function enter(types: Iterable<ChapterType>, entry: Entry): void {
  for (const type of types) all.set(type, { rules: chapterServerMap.get(type)!, framing: "trial", ...entry })
}

const trial: PanelName[] = ["BattleDungeonPanel", "BattleSkillPanel"]
const duel: PanelName[] = ["BattlePvpInfo", "BattleSkillPanel"]
const { Main, Coin, Diamond, Fate, StrategyActivity, ArtifactGem, Wing, Wing2, Wing3, Mount, ShenQi } = ChapterType
const { Solo, Seven, WorldBoss, Team3, Team20, TowerDef, CrossWarPvp, CrossWarMonster } = ChapterType

enter([Main], { flow: MainFlow, panels: ["BattleMainPanel", "BattleSkillPanel"], framing: "road" })
enter([Coin, Diamond, Fate, StrategyActivity, ArtifactGem], { flow: DungeonFlow, panels: trial })
enter([Wing, Wing2, Wing3], { flow: DungeonFlow, panels: trial, rules: ChapterWaves })
enter([Mount], { flow: MountFlow, panels: [...trial, "BattleMountPanel"], rules: ChapterWaves })
enter([Solo], { flow: BossFlow, panels: trial })
enter([Seven], { flow: BossFlow, panels: trial, rules: ChapterSolo })
enter([WorldBoss], { flow: BossFlow, panels: trial, framing: "crowd" })
enter(duelRules.keys(), { flow: DuelFlow, panels: duel, framing: "duel" })
enter([CrossWarPvp, CrossWarMonster], { flow: CrossWarFlow, panels: duel, framing: "duel" })
enter([ShenQi], { flow: PreviewFlow, panels: ["BattleSkillPanel", "BattlePreviewPanel"], rules: ChapterWaves })
enter([Team3], { flow: Team3Flow, panels: ["BattleChapterTeam3Panel", "BattleSkillPanel"], framing: "team" })
enter([Team20], {
  flow: Team20Flow,
  panels: ["BattleTeam20Panel", "BattleSkillPanel"],
  rules: ChapterTeam20,
  framing: "crowd",
})
enter([TowerDef], { flow: TowerDefFlow, panels: ["BattleTowerDefInfo"], rules: ChapterTowerDef, framing: "lanes" })

const withBossBar: readonly PanelName[] = ["BattleMainPanel", "BattleDungeonPanel", "BattleTeam20Panel"]

/** Whether what a boss has left is seen over the field. Elsewhere it is over the boss itself. */
export const hasBossPanel = ({ panels }: Mode) => panels.some(name => withBossBar.includes(name))

/** How each mode runs on the screen: by the rules that decide it anywhere, in a flow of its own. */
export const modes: ReadonlyMap<ChapterType, Mode> = all
