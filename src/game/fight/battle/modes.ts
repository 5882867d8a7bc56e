/*
 * Builds, once on import, the table that ties each chapter type to its rules, flow, panels and
 * camera framing. The calls of `add` fill a private map and supply defaults for rules and framing;
 * `modes` exposes the same map as read-only. If a type is added twice, the later call replaces the
 * whole earlier entry, so the order of the calls matters.
 */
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

/**
 * The table stores classes, not instances, so building it creates no chapter and no flow.
 */
type Rules = new (runner: BattleMain) => BaseChapter
type Flow = new (battle: BattleMainCC) => FightFlow

export interface Mode {
  readonly rules: Rules
  readonly flow: Flow
  /** The panels of the HUD. */
  readonly panels: readonly PanelName[]
  /** Position and zoom of the camera. */
  readonly framing: FramingName
}

const all: Map<ChapterType, Mode> = new Map()

/**
 * Only `rules` and `framing` may be left out. `flow` and `panels` are declared again as required
 * because `add` has no default for them.
 */
interface Entry extends Partial<Mode> {
  readonly flow: Flow
  readonly panels: readonly PanelName[]
}

/** Adds modes. The default rules are those of the headless fight. */
function add(types: Iterable<ChapterType>, entry: Entry): void {
  // The entry is spread last so that its values win: Coin keeps the default rules and "trial",
  // while Wing brings `ChapterWaves`. A type without its own `rules` must be in
  // `chapterServerMap`; the `!` hides a gap from the compiler.
  for (const type of types) all.set(type, { rules: chapterServerMap.get(type)!, framing: "trial", ...entry })
}

/**
 * Several modes share this one array, so extend it by copying, as Mount does, and not by changing
 * it in place.
 */
const trial: PanelName[] = ["BattleDungeonPanel", "BattleSkillPanel"]
const duel: PanelName[] = ["BattlePvpInfo", "BattleSkillPanel"]
const { Main, Coin, Diamond, Fate, StrategyActivity, ArtifactGem, Wing, Wing2, Wing3, Mount, ShenQi } = ChapterType
const { Solo, Seven, WorldBoss, Team3, Team20, TowerDef, CrossWarPvp, CrossWarMonster } = ChapterType

add([Main], { flow: MainFlow, panels: ["BattleMainPanel", "BattleSkillPanel"], framing: "mainChapter" })
add([Coin, Diamond, Fate, StrategyActivity, ArtifactGem], { flow: DungeonFlow, panels: trial })
add([Wing, Wing2, Wing3], { flow: DungeonFlow, panels: trial, rules: ChapterWaves })
add([Mount], { flow: MountFlow, panels: [...trial, "BattleMountPanel"], rules: ChapterWaves })
add([Solo], { flow: BossFlow, panels: trial })
add([Seven], { flow: BossFlow, panels: trial, rules: ChapterSolo })
add([WorldBoss], { flow: BossFlow, panels: trial, framing: "crowd" })
// The types come from the keys of `duelRules`, so a duel added there gets its flow, panels and
// camera without a change here.
add(duelRules.keys(), { flow: DuelFlow, panels: duel, framing: "duel" })
add([CrossWarPvp, CrossWarMonster], { flow: CrossWarFlow, panels: duel, framing: "duel" })
add([ShenQi], { flow: PreviewFlow, panels: ["BattleSkillPanel", "BattlePreviewPanel"], rules: ChapterWaves })
add([Team3], { flow: Team3Flow, panels: ["BattleChapterTeam3Panel", "BattleSkillPanel"], framing: "team" })
add([Team20], {
  flow: Team20Flow,
  panels: ["BattleTeam20Panel", "BattleSkillPanel"],
  rules: ChapterTeam20,
  framing: "crowd",
})
// The only mode without `BattleSkillPanel`: its single panel holds the cards that the player
// drags.
add([TowerDef], { flow: TowerDefFlow, panels: ["BattleTowerDefInfo"], rules: ChapterTowerDef, framing: "lanes" })

/**
 * Add each new panel that has a boss bar, or `hasBossPanel` returns false for its modes. Coin
 * counts through `BattleDungeonPanel`; duels and Team3 don't.
 */
const withBossBar: readonly PanelName[] = ["BattleMainPanel", "BattleDungeonPanel", "BattleTeam20Panel"]

/** Whether a panel shows the boss's hit points. In other modes a bar above the boss does. */
export const hasBossPanel = ({ panels }: Mode) => panels.some(name => withBossBar.includes(name))

/** The rules, flow, panels and camera of each mode. */
export const modes: ReadonlyMap<ChapterType, Mode> = all
