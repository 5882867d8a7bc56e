import { ChapterType } from "../../../../battle/enums"
import { type Skill, SkillState } from "../../../../battle/skill/Skill"
import type { ActiveSkillSlot } from "../../../../battle/unit/UnitData"
import { OpenFunction } from "../../../../config/contract/functions"
import { ALL_SKILL_PLACES } from "../../../../config/contract/skills"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { EasingMethod } from "../../../../ui/tween/EasingMethod"
import { need } from "../../../../ui/view/need"
import { PanelTabType } from "../../../../ui/view/PanelTabType"
import { SKILLEventDefine } from "../../../hero/skill/SkillDefine"
import { showSkillSlot } from "../../../shared/loadouts/skills"
import { GameSettingKey } from "../../../shared/settings/GameSettingKeyDefine"
import { BattleHubEvent } from "../BattleDefine"
import { FightPanel } from "./FightPanel"

const RED = "MainView/tab-1/tab-12/equip/pos-"
/** Distance from the lower edge when the main screen's panel is below. */
const OVER_MAIN = 692
/** Distance from the lower edge without the main screen's panel. */
const ALONE = 56
/** Horizontal offset of the skills if the switch beside them is hidden. */
const ASIDE = 26
/** Number of steps in which the cooldown is drawn. */
const STEPS = 60

interface Place {
  readonly node: Node
  readonly cooling: Sprite
  info?: ActiveSkillSlot
  skill?: Skill
  /** The displayed cooldown in steps. -1: not drawn yet. */
  shown: number
}

/** Shows the hero's active skills with their cooldowns. In some modes the player can cast them. */
export class BattleSkillPanel extends FightPanel {
  #places: readonly Place[] = []

  override onInit(): void {
    this.#places = ALL_SKILL_PLACES.map(place => {
      const node = this.need(`slot${place}`)
      this.onClick(node, () => this.#onTap(place))
      return { node, cooling: need(node, "cooling", Sprite), shown: -1 }
    })
    this.onClick("btnAuto", () => this.#switchAuto())
  }

  override registerUpdateHandler(): void {
    for (const event of [BattleHubEvent.SKILLS_CHANGED, SKILLEventDefine.ACTIVE_SKILL_POS_UNLOCK])
      this.addEvent(event, this.#show)
  }

  override begin(): void {
    this.lift(this.#isMain ? OVER_MAIN : ALONE)
    this.#show()
  }

  override onUpdate(): void {
    for (const place of this.#places) if (place.skill) this.#cool(place, place.skill)
  }

  get #isManual(): boolean {
    return configChapter_type.getDataByKey(battleMain.data.chapterType)?.manual_skill === 1
  }

  get #isMain(): boolean {
    return battleMain.data.chapterType === ChapterType.Main
  }

  #show(): void {
    const data = this.hero?.data
    if (!data) return
    const hasOwnSkills = ![ChapterType.Farm, ChapterType.StrategyActivity].includes(battleMain.data.chapterType)
    for (const [i, place] of this.#places.entries()) {
      const info = data.ativeSkills?.find(({ pos_id }) => pos_id === i + 1)
      place.info = info
      place.skill = info && info.skill_id > 0 ? data.getSkill(info.skill_id) : undefined
      place.shown = -1
      // The previous fight may have ended during the animation of #pop.
      place.node.setScale(1)
      place.cooling.node.active = false
      const isLocked = !info || info.skill_id < 0
      showSkillSlot(this, place.node, place.skill ? { id: info!.skill_id } : isLocked ? "locked" : "empty")
      if (hasOwnSkills) this.addRedPoint(RED + (i + 1), place.node, { x: 28, y: 26 })
      else this.removeRedPoint(RED + (i + 1))
    }
    this.#showAuto()
  }

  #cool(place: Place, skill: Skill): void {
    const steps = Math.ceil(coverOf(skill) * STEPS)
    if (steps === place.shown) return
    const wasReady = place.shown === 0
    const isFirst = place.shown < 0
    place.shown = steps
    place.cooling.node.active = steps > 0
    place.cooling.fillRange = steps / STEPS
    if (isFirst || (!wasReady && steps > 0)) return
    // The skill has just been used, or is ready again.
    this.#pop(place.node, steps > 0 ? 0.8 : 1.18)
  }

  #pop(node: Node, scale: number): void {
    this.addTween(scale, 1, 0.28, (_, value) => node.setScale(value))
      .easing(EasingMethod.BACK_OUT)
      .start()
  }

  #onTap(place: number): void {
    const { info, skill } = this.#places[place - 1]!
    if (skill) this.#cast(skill)
    else if (!info || info.skill_id < 0) ISN("SkillModel").tryShowPosLockTips(place)
    else if (this.#isMain && ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_SKILL, true))
      ISN("MainViewModel").TryJumpToMainViewPanel(PanelTabType.Main_Role, PanelTabType.Role_Skill)
  }

  #cast(skill: Skill): void {
    if (!this.#isManual || skill.state !== SkillState.Ready) return
    this.hero?.addUnlimitSkill(skill)
    this.#setManual()
  }

  #switchAuto(): void {
    battleMain.playerAuto = !battleMain.playerAuto
    ISN("GameSetting").set(GameSettingKey.AUTO_SKILL, battleMain.playerAuto)
    this.#setManual()
    this.#showAuto()
  }

  /** Marks the recorded fight as played manually. */
  #setManual(): void {
    if (battleMain.collectRecord === 1) battleMain.curRecord!.manual = true
  }

  #showAuto(): void {
    this.need("btnAuto").active = this.#isManual
    this.node.x = this.#isManual ? 0 : ASIDE
    this.need("btnAuto/on").active = battleMain.playerAuto
    this.need("btnAuto/off").active = !battleMain.playerAuto
  }
}

/** Returns the covered share of a skill: the elapsed part of its use, then the power that it still needs. */
function coverOf({ state, config, currenPower, currenRelease }: Skill): number {
  const { maxPower, releaseTime } = config
  if (state === SkillState.Releasing && releaseTime > 0) return Math.min(currenRelease / releaseTime, 1)
  return state === SkillState.Ready || !maxPower ? 0 : 1 - currenPower / maxPower
}
