import { Texts } from "../../../../../build/generated/texts"
import type { Event, EventValues } from "../../../../base/event"
import { freeBuffList } from "../../../../battle/buff/BuffCtr"
import { BuffGroupType, EventDefine, SpBuffState, TargetFilter, UnityType } from "../../../../battle/enums"
import type { Unit } from "../../../../battle/unit/Unit"
import type { UnitData } from "../../../../battle/unit/UnitData"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { AttribDefine } from "../../../../config/contract/attributes"
import { PlayerAttr } from "../../../../config/contract/character"
import { cameraMgr } from "../../../../core/cameraMgr"
import { StorageUtil } from "../../../../core/util/StorageUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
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
import { heroKey } from "../../../shared/heroKey"
import { BattleHubEvent } from "../BattleDefine"
import type { DrawnUnit } from "../field/DrawnUnit"
import { FightFlow } from "./FightFlow"

/** The chapter with the game's first boss, after which new players learn what treasure boxes are for. */
const FIRST_BOSS = 5
/** Seconds until the animation of the boss's death is over. */
const FALL = 0.9
const closedStates: readonly UIViewState[] = [UIViewState.LoadFail, UIViewState.Close, UIViewState.Destroy]
/** Events after which the hero's appearance is updated. */
const lookEvents = [
  HorseEvent.TYPE_HORSE_CHANGE,
  ArtifactEvent.TYPE_ARTIFACT_CHANGE,
  WingEvent.TYPE_WING_CHANGE,
  FateEventDefine.OnFateInfoUpdate,
  RoleEventDefine.ROLE_SKIN_CHANGE,
  RoleEventDefine.ROLE_REGENDER,
]
const petEvents = [PetEventDefine.PET_LIST_UPDATE, PetEventDefine.PET_ATTR_UPDATE]

/** Distance between the hero and the origin of the side's positions. */
const HERO_PLACE = 220

/** The main chapter. It continues automatically, and changes of the hero take effect during the fight. */
export class MainFlow extends FightFlow {
  readonly #changes: readonly (readonly [events: readonly Event[], change: () => void])[] = [
    [[RoleEventDefine.ROLE_ATTR_LIST_UPDATE], this.#updateAttributes],
    [[SKILLEventDefine.ACTIVE_SKILL_LIST_UPDATE, SKILLEventDefine.SKILL_ATTR_UPDATE], this.#updateSkills],
    [[EquipEventDefine.EQUIP_SKIN_UPDATE, ...lookEvents], this.#updateLook],
    [petEvents, this.#updatePets],
    [[SKILLEventDefine.PASSIVE_SKILL_LIST_UPDATE], this.#updatePassives],
  ]

  /** Explains treasure boxes after the first boss. */
  #lootView?: BaseView

  override onStart(): void {
    super.onStart()
    this.battle.on(EventDefine.UnitDead, this.#onDead, this)
    for (const [events, change] of this.#changes) for (const event of events) normalEvent.on(event, change, this)
    normalEvent.on(RoleEventDefine.ROLE_INFO_UPDATE, this.#onRole, this)
  }

  override onPartWon(chapterId: number): void {
    ISN("ChapterControl").reqResult(chapterId, 0)
    normalEvent.emit(BattleHubEvent.PART_CHANGED)
    // Dead pets are replaced here, because this fight has no end after which they would be created again.
    if (this.battle.mainCtr?.units.some(unit => unit.kind === UnityType.Partner && unit.isDead)) this.#updatePets()
  }

  override onDecided(result: number, timeout: boolean): void {
    super.onDecided(result, timeout)
    const { chapterId = 0 } = this.battle.data
    if (result) this.#showAdvice(chapterId)
    else if (chapterId === FIRST_BOSS) {
      this.battle.after(FALL, () => {
        if (uiMgr.isMainScreenFree()) this.#lootView = uiMgr.openView("LampGetView")
      })
    }
  }

  /** Waits until the player has closed the explanation. */
  override finish(result: number, timeout: boolean): void {
    if (this.#lootView && !closedStates.includes(this.#lootView.state))
      this.battle.after(0.2, () => this.finish(result, timeout))
    else super.finish(result, timeout)
  }

  override destroy(): void {
    super.destroy()
    for (const [events, change] of this.#changes) for (const event of events) normalEvent.off(event, change, this)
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

  /** Shows advice after a defeat: each time to new players, later only once in a while. */
  #showAdvice(chapterId: number): void {
    if (uiMgr.checkBanDefeatView()) return
    const now = TimeUtil.serverTime
    // Server time in seconds at which this player last saw the advice.
    const key = heroKey("DEFEAT_ADVICE")
    const isKnown = chapterId >= ConfigGlobal.defeat_tips && now - StorageUtil.number(key) < ConfigGlobal.fail_cd
    // Only a short message is shown while another screen is open.
    if (isKnown || !uiMgr.isMainScreenFree()) {
      tip(Texts.Beaten)
      return
    }
    StorageUtil.set(key, now)
    uiMgr.openView("DungeonDefeatView")
  }

  #updateAttributes(): void {
    const data = this.#hero?.data
    if (!data) return
    changeAttributes(data, () => chapterDataCache.setPlayerAttrib(data))
    // The pets' attack depends on the hero's.
    const equipped = chapterDataCache.createPets(data)
    for (const pet of this.#pets) updatePet(pet, equipped)
  }

  #updateSkills(): void {
    const data = this.#hero?.data
    if (!data) return
    chapterDataCache.setPlayerSkill(data)
    normalEvent.emit(BattleHubEvent.SKILLS_CHANGED)
  }

  #updatePassives(): void {
    const hero = this.#hero
    if (hero && !hero.isDead)
      hero.skillctr.changePassiveSkills(chapterDataCache.createPassives(this.battle.data.chapterId!))
  }

  #onRole(changed: EventValues<typeof RoleEventDefine.ROLE_INFO_UPDATE>[0]): void {
    if (changed[PlayerAttr.ROLE_ATTR_CUR_JOB] || changed[PlayerAttr.ROLE_ATTR_STYLE]) this.#updateLook()
  }

  #updateLook(): void {
    const hero = this.#hero
    if (!hero) return
    chapterDataCache.setPlayerEquip(hero.data)
    chapterDataCache.setPlayerMount(hero.data)
    if (hero.modelObj) hero.modelObj.mount = hero.data.mount
    // The attack animations of another job have other durations.
    hero.animatorctr.init(hero)
  }

  /** Updates the attributes of the same pets, or replaces the pets if others are equipped. */
  #updatePets(): void {
    const { battle } = this
    const side = battle.mainCtr
    const hero = side?.player
    if (!side || !hero || hero.isDead) return
    const equipped = chapterDataCache.createPets(hero.data)
    const pets = this.#pets
    if (pets.length === equipped.length && equipped.every((data, i) => isSamePet(pets[i]!, data))) {
      for (const pet of pets) updatePet(pet, equipped)
      return
    }
    for (const pet of pets) pet.destroy()
    hero.skillctr.unloadPetPassiveSkill()
    side.units = [hero, ...equipped.map(data => battle.unitMgr.addPlayer(data, 0))]
    side.positionSelected(hero.position.x - HERO_PLACE, true, true)
    // The pets follow a hero who is walking to the next part of the map.
    if (battle.runningToPart) side.positionSelected(battle.mapCamera.offsetX, false, true)
    battle.chapter?.letAdvance(side)
    if (hero.data.getBuffState(SpBuffState.PetAddBuff) <= 0) return
    const buffs = hero.buffCtr.getBuffByType(BuffGroupType.ADDBUFF_TOPET)
    for (const buff of buffs) buff.checkTarget(TargetFilter.CastPartner)
    freeBuffList(buffs)
  }
}

function isSamePet({ data, isDead }: Unit, { petId, idleIndex }: UnitData): boolean {
  return !isDead && data.petId === petId && data.idleIndex === idleIndex
}

/** Sets a pet's attributes to those of the same pet in `equipped`. */
function updatePet(pet: Unit, equipped: readonly UnitData[]): void {
  const now = equipped.find(data => isSamePet(pet, data))
  if (now) changeAttributes(pet.data, () => pet.data.setAttribs(({ id }) => now.getAttribMeta(id).baseValue))
}

/** Changes attributes. If the maximum of hit points rises, the current value rises by the same amount. */
function changeAttributes(data: UnitData, change: () => void): void {
  const before = data.getAttrib(AttribDefine.hp)
  change()
  data.maxHp = data.getAttrib(AttribDefine.hp)
  data.currenHp = Math.min(data.currenHp + Math.max(data.maxHp - before, 0), data.maxHp)
}
