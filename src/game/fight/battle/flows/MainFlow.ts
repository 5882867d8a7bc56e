import { Texts } from "../../../../../build/generated/texts"
import type { Event, EventValues } from "../../../../base/event"
import { AttribDefine } from "../../../../battle/attr/AttribDefine"
import { BuffGroupType, EventDefine, SpBuffState, TargetFilter, UnityType } from "../../../../battle/enums"
import type { Unit } from "../../../../battle/unit/Unit"
import type { UnitData } from "../../../../battle/unit/UnitData"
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
import { PlayerAttr, RoleEventDefine } from "../../../hero/role/RoleDefine"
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
  RoleEventDefine.ROLE_SKIN_CHANGE,
  RoleEventDefine.ROLE_REGENDER,
]
const pets = [PetEventDefine.PET_LIST_UPDATE, PetEventDefine.PET_ATTR_UPDATE]

/** How far the hero stands from where its side's places are counted. */
const HERO_PLACE = 220

/** When the player was last told at length why a fight was lost. */
let toldAt = Number.NEGATIVE_INFINITY

/** The road: it goes on by itself, while the hero may change in the middle of a fight. */
export class MainFlow extends FightFlow {
  readonly #changes: readonly (readonly [events: readonly Event[], take: () => void])[] = [
    [[RoleEventDefine.ROLE_ATTR_LIST_UPDATE], this.#takeAttributes],
    [[SKILLEventDefine.ACTIVE_SKILL_LIST_UPDATE, SKILLEventDefine.SKILL_ATTR_UPDATE], this.#takeSkills],
    [[EquipEventDefine.EQUIP_SKIN_UPDATE, ...looks], this.#takeLook],
    [pets, this.#takePets],
    [[SKILLEventDefine.PASSIVE_SKILL_LIST_UPDATE], this.#takePassives],
  ]

  /** What shows the newcomer the first boss's treasure. */
  #loot?: BaseView

  override onStart(): void {
    super.onStart()
    this.battle.on(EventDefine.UnitDead, this.#onDead, this)
    for (const [events, take] of this.#changes) for (const event of events) normalEvent.on(event, take, this)
    normalEvent.on(RoleEventDefine.ROLE_INFO_UPDATE, this.#onRole, this)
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
    normalEvent.off(RoleEventDefine.ROLE_INFO_UPDATE, this.#onRole, this)
  }

  protected override report(result: number): void {
    ISN("ChapterControl").reqResult(this.battle.data.chapterId!, result)
  }

  get #hero(): Unit | undefined {
    return this.battle.mainCtr?.player
  }

  get #pets(): Unit[] {
    return this.battle.mainCtr?.units.filter(unit => unit.kind === UnityType.Partner) ?? []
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
      tip(Texts.Beaten)
      return
    }
    toldAt = now
    uiMgr.openView("DungeonDefeatView")
  }

  #takeAttributes(): void {
    const data = this.#hero?.data
    if (!data) return
    changeAttributes(data, () => chapterDataCache.setPlayerAttrib(data))
    // Their attack comes from the hero's.
    const worn = chapterDataCache.createPets(data)
    for (const pet of this.#pets) strengthen(pet, worn)
  }

  #takeSkills(): void {
    const data = this.#hero?.data
    if (!data) return
    chapterDataCache.setPlayerSkill(data)
    normalEvent.emit(BattleHubEvent.SKILLS_CHANGED)
  }

  /** Passive skills come from artifacts, pets and others. */
  #takePassives(): void {
    const hero = this.#hero
    if (hero && !hero.isDead)
      hero.skillctr.changePassiveSkills(chapterDataCache.createPassives(this.battle.data.chapterId!))
  }

  #onRole(changed: EventValues<typeof RoleEventDefine.ROLE_INFO_UPDATE>[0]): void {
    if (changed[PlayerAttr.ROLE_ATTR_CUR_JOB] || changed[PlayerAttr.ROLE_ATTR_STYLE]) this.#takeLook()
  }

  #takeLook(): void {
    const hero = this.#hero
    if (!hero) return
    chapterDataCache.setPlayerEquip(hero.data)
    chapterDataCache.setPlayerMount(hero.data)
    if (hero.modelObj) hero.modelObj.mount = hero.data.mount
    // Another calling takes its own time for each blow.
    hero.animatorctr.init(hero)
  }

  /** Pets that are there already only get stronger; others come to the hero's side. */
  #takePets(): void {
    const { battle } = this
    const side = battle.mainCtr
    const hero = side?.player
    if (!side || !hero || hero.isDead) return
    const worn = chapterDataCache.createPets(hero.data)
    const pets = this.#pets
    if (pets.length === worn.length && worn.every((data, i) => isSamePet(pets[i]!, data))) {
      for (const pet of pets) strengthen(pet, worn)
      return
    }
    for (const pet of pets) pet.destroy()
    hero.skillctr.unloadPetPassiveSkill()
    side.units = [hero, ...worn.map(data => battle.unitMgr.addPlayer(data, 0))]
    side.positionSelected(hero.position.x - HERO_PLACE, true, true)
    // The hero is on the way to the next part of the map.
    if (battle.runningToPart) side.positionSelected(battle.mapCamera.offsetX, false, true)
    battle.chapter?.letAdvance(side)
    if (hero.data.getBuffState(SpBuffState.PetAddBuff) <= 0) return
    for (const buff of hero.buffCtr.getBuffByType(BuffGroupType.ADDBUFF_TOPET))
      buff.checkTarget(TargetFilter.CastPartner)
  }
}

function isSamePet({ data, isDead }: Unit, { petId, idleIndex }: UnitData): boolean {
  return !isDead && data.petId === petId && data.idleIndex === idleIndex
}

/** Gives a pet what it has among those that are worn now. */
function strengthen(pet: Unit, worn: readonly UnitData[]): void {
  const now = worn.find(data => isSamePet(pet, data))
  if (now) changeAttributes(pet.data, () => pet.data.setAttribs(({ id }) => now.getAttribMeta(id).baseValue))
}

/** A higher maximum also heals by what was added: the bar must not drop. */
function changeAttributes(data: UnitData, take: () => void): void {
  const before = data.getAttrib(AttribDefine.hp)
  take()
  data.maxHp = data.getAttrib(AttribDefine.hp)
  data.currenHp = Math.min(data.currenHp + Math.max(data.maxHp - before, 0), data.maxHp)
}
