import type { Event } from "../../../../base/event"
import { AttribDefine } from "../../../../battle/attr/AttribDefine"
import { BuffGroupType, EventDefine, SpBuffState, TargetFilter, UnityType } from "../../../../battle/enums"
import type { Unit } from "../../../../battle/unit/Unit"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { cameraMgr } from "../../../../core/cameraMgr"
import { platform } from "../../../../engine/platform"
import { tip } from "../../../../ui/text/tip"
import type { BaseView } from "../../../../ui/view/BaseView"
import { UIViewState } from "../../../../ui/view/ViewDefine"
import { ArtifactEvent } from "../../../hero/artifact/ArtifactDefine"
import { EquipEventDefine } from "../../../hero/equip/EquipDefine"
import { FateEventDefine } from "../../../hero/fate/FateDefine"
import { HorseEvent } from "../../../hero/mount/HorseDefine"
import { PetEventDefine } from "../../../hero/pet/PetDefine"
import { RoleEventDefine } from "../../../hero/role/RoleDefine"
import { SKILLEventDefine } from "../../../hero/skill/SkillDefine"
import { WingEvent } from "../../../hero/wing/WingDefine"
import { BattleHubEvent } from "../BattleDefine"
import type { DrawnUnit } from "../field/DrawnUnit"
import { FightFlow } from "./FightFlow"

/** The first boss of all shows the newcomer what treasure boxes are for. */
const FIRST_BOSS = 5
/** Seconds in which a boss is seen to fall. */
const FALL = 0.9
const gone: readonly UIViewState[] = [UIViewState.LoadFail, UIViewState.Close, UIViewState.Destroy]
/** Events after which the hero on the road has to be drawn anew. */
const looks = [
  HorseEvent.TYPE_HORSE_CHANGE,
  ArtifactEvent.TYPE_ARTIFACT_CHANGE,
  WingEvent.TYPE_WING_CHANGE,
  FateEventDefine.OnFateInfoUpdate,
]
const pets = [PetEventDefine.PET_LIST_UPDATE, PetEventDefine.PET_ATTR_UPDATE]

/** When the player was last told at length why a fight was lost. */
let toldAt = Number.NEGATIVE_INFINITY

/** The road: it goes on by itself, while the hero may change in the middle of a fight. */
export class MainFlow extends FightFlow {
  readonly #changes: readonly (readonly [events: readonly Event[], take: () => void])[] = [
    [[RoleEventDefine.ROLE_ATTR_LIST_UPDATE], this.#takeAttributes],
    [[SKILLEventDefine.ACTIVE_SKILL_LIST_UPDATE, SKILLEventDefine.SKILL_ATTR_UPDATE], this.#takeSkills],
    [[EquipEventDefine.EQUIP_SKIN_UPDATE, ...looks], this.#takeLook],
    [pets, this.#takePets],
  ]

  /** What shows the newcomer the first boss's treasure. */
  #loot?: BaseView

  override onStart(): void {
    super.onStart()
    this.battle.on(EventDefine.UnitDead, this.#onDead, this)
    for (const [events, take] of this.#changes) for (const event of events) normalEvent.on(event, take, this)
  }

  override onPartWon(chapterId: number): void {
    ISN("ChapterControl").reqResult(chapterId, 0)
    normalEvent.emit(BattleHubEvent.PART_CHANGED)
    // The road has no end at which those who fell would get up again.
    if (this.battle.mainCtr?.units.some(unit => unit.kind === UnityType.Partner && unit.isDead)) this.#takePets()
  }

  override onDecided(result: number, timeout: boolean): void {
    super.onDecided(result, timeout)
    const { chapterId = 0 } = this.battle.data
    if (result) this.#explain(chapterId)
    else if (chapterId === FIRST_BOSS) {
      normalEvent.emit(BattleHubEvent.TREASURE_FALLS)
      this.battle.after(FALL, () => {
        if (uiMgr.isMainScreenFree()) this.#loot = uiMgr.openView("LampGetView")
      })
    }
  }

  /** Nobody is led on who still looks at what the boss has left. */
  override finish(result: number, timeout: boolean): void {
    if (this.#loot && !gone.includes(this.#loot.state)) this.battle.after(0.2, () => this.finish(result, timeout))
    else super.finish(result, timeout)
  }

  override destroy(): void {
    super.destroy()
    for (const [events, take] of this.#changes) for (const event of events) normalEvent.off(event, take, this)
  }

  protected override report(result: number): void {
    ISN("ChapterControl").reqResult(this.battle.data.chapterId!, result)
  }

  get #hero(): Unit | undefined {
    return this.battle.mainCtr?.player
  }

  #onDead({ teamId, config, position, modelObj }: Unit): void {
    if (teamId !== 1) return
    const place = cameraMgr.battleCamera.toStage((modelObj as DrawnUnit | undefined)?.place ?? position)
    ISN("ChapterControl").reqKillReward(this.battle.data.chapterId!, config.id, place)
  }

  /** Newcomers are told each time, others now and then. */
  #explain(chapterId: number): void {
    if (uiMgr.checkBanDefeatView()) return
    const now = platform.now()
    const isKnown = chapterId >= ConfigGlobal.defeat_tips && now - toldAt < ConfigGlobal.fail_cd * 1000
    // Nobody wants to be told at length while busy with something else.
    if (isKnown || !uiMgr.isMainScreenFree()) {
      tip(910000304)
      return
    }
    toldAt = now
    uiMgr.openView("DungeonDefeatView")
  }

  #takeAttributes(): void {
    const data = this.#hero?.data
    if (!data) return
    const before = data.getAttrib(AttribDefine.hp)
    chapterDataCache.setPlayerAttrib(data)
    // A higher maximum also heals by what was added: the bar must not drop.
    const more = data.getAttrib(AttribDefine.hp) - before
    data.currenHp = Math.min(data.currenHp + Math.max(more, 0), data.getAttrib(AttribDefine.hp))
    data.maxHp = data.getAttrib(AttribDefine.hp)
  }

  #takeSkills(): void {
    const data = this.#hero?.data
    if (!data) return
    chapterDataCache.setPlayerSkill(data)
    normalEvent.emit(BattleHubEvent.SKILLS_CHANGED)
  }

  #takeLook(): void {
    const hero = this.#hero
    if (!hero) return
    chapterDataCache.setPlayerEquip(hero.data)
    chapterDataCache.setPlayerMount(hero.data)
    if (hero.modelObj) hero.modelObj.mount = hero.data.mount
  }

  #takePets(): void {
    const { battle } = this
    const side = battle.mainCtr
    const hero = side?.player
    if (!side || !hero || hero.isDead) return
    for (const unit of side.units) if (unit.kind === UnityType.Partner) unit.destroy()
    hero.skillctr.unloadPetPassiveSkill()
    const pets = chapterDataCache.createPets(hero.data).map(data => battle.unitMgr.addPlayer(data, 0))
    side.units = [hero, ...pets]
    side.positionSelected(battle.mapCamera.offsetX, true, true)
    battle.chapter?.letAdvance(side)
    if (hero.data.getBuffState(SpBuffState.PetAddBuff) <= 0) return
    for (const buff of hero.buffCtr.getBuffByType(BuffGroupType.ADDBUFF_TOPET))
      buff.checkTarget(TargetFilter.CastPartner)
  }
}
