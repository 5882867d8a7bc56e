/*
 * Shows one pet in a popup and sends the requests of its buttons. `onAfterOpen` stores whose pet
 * it is and the list to step through, then `#showPet` draws what depends on the kind of pet and
 * ends in `#showLevel`, which draws what depends on the level. The arrows go back through
 * `#showPet`, while changes of the pet or of the goods repeat just `#showLevel`. A tap on upgrade
 * or compose changes nothing here by itself: it sends a request, and later events redraw the
 * popup.
 */
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { decimal } from "../../../base/numbers"
import { WHOLE } from "../../../base/shares"
import { AttribDefine } from "../../../config/contract/attributes"
import { DrawPool } from "../../../config/contract/draws"
import { ComposeAmount, ComposeKind } from "../../../config/contract/goods"
import { TEAM_PET } from "../../../config/contract/team"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { cloneNode } from "../../../engine/Prefab"
import { modelSize } from "../../../ui/model/modelSize"
import { RedPointType } from "../../../ui/red/RedPointType"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { showPetSlot } from "../../shared/loadouts/pets"
import { showPieces } from "../../shared/loadouts/showPieces"
import { skillText } from "../../shared/loadouts/skills"
import { firstOf, owned } from "../../shared/prices"
import { showUse } from "../../shared/widgets/showUse"
import { BagEventDefine } from "../bag/BagDefine"
import { FOR_TEAM, PetEventDefine } from "./PetDefine"
import type { SharedPet } from "./sharedPets"

/**
 * Keys under which `onInit` attaches the dots and `#showLevel` sets their values. Both must use
 * the same keys, or a dot wouldn't follow its value.
 */
const dots = { upgrade: "PetInfoView/btnUpgrade", compose: "PetInfoView/btnCompose" }

/** Details of a pet: one of the player's by its id, or another player's by its record. `isOnlyShown` hides the buttons. */
export class PetInfoView extends BaseView {
  /**
   * `buttons` matters only when it equals `FOR_TEAM`: it then shows the choose button and keeps
   * the arrows even if `isOnlyShown` is set. Without `among`, the arrows step through all visible
   * pets.
   */
  declare openArgs: [
    pet: number | SharedPet,
    isOnlyShown?: boolean | number,
    buttons?: number,
    among?: readonly number[],
  ]
  readonly #model = ISN("PetModel")
  #petId = 0
  /** The record of another player's pet. Undefined for the player's own pets. */
  #others: SharedPet | undefined
  /** Ids of the pets that the arrows step through. */
  #among: readonly number[] = []

  override onInit(): void {
    this.onClick("show/arrows/btnLeft", () => this.#step(-1))
    this.onClick("show/arrows/btnRight", () => this.#step(1))
    this.onClick("buttons/btnWear", () => this.#wear())
    // Slot 0 means not worn, so moving the pet there takes it off.
    this.onClick("buttons/btnRemove", () => ISN("PetControl").reqPetSetPos(this.#petId, 0))
    this.onClick("buttons/btnUpgrade", () => this.#upgrade())
    this.onClick("buttons/btnCompose", () => this.#compose())
    this.onClick("buttons/btnGo", () => {
      const { Main_Shop, Shop_Draw } = PanelTabType
      if (ISN("MainViewModel").TryJumpToMainViewPanel(Main_Shop, Shop_Draw, [DrawPool.Pets])) this.close()
    })
    this.onClick("btnChoose", () => {
      ISN("TeamControl").reqTeamChoosePet([{ k: TEAM_PET, v: this.#petId }])
      uiMgr.close("PetSelectView")
      this.close()
    })
    const corner = { x: 118, y: 28 }
    this.addRedPoint(dots.upgrade, this.need("buttons/btnUpgrade"), corner, RedPointType.Dot)
    this.addRedPoint(dots.compose, this.need("buttons/btnCompose"), corner, RedPointType.Dot)
  }

  override registerUpdateHandler(): void {
    this.addEvent(PetEventDefine.PET_INFO_UPDATE, id => {
      // The event concerns the player's own pets. Another player's pet can have the same id, hence
      // the check of `#others`.
      if (!this.#others && id === this.#petId) this.#showLevel()
    })
    this.addEvent(BagEventDefine.GOODS_LIST_UPDATE, this.#showLevel)
  }

  override onAfterOpen(): void {
    const [pet, isOnlyShown, buttons = 0, among = ISN("PetDataCache").getSortAllPetList()] = this.openArgs
    // Must be set before `#showPet` runs, since `#record` reads it to decide whose level to show.
    this.#others = typeof pet === "object" ? pet : undefined
    this.#among = among
    this.need("pieces").active = !this.#others
    this.need("buttons").active = !isOnlyShown
    this.need("btnChoose").active = buttons === FOR_TEAM
    this.#showPet(typeof pet === "object" ? pet.pet_id : pet)
  }

  /**
   * Undefined for a pet the player doesn't own; `#showLevel` then presents it as locked.
   */
  get #record(): { readonly level: number; readonly pos: number } | undefined {
    return this.#others ?? this.#model.getPetInfoByPetId(this.#petId)
  }

  #rowAt(level: number) {
    return configPetlevel.getDataByKeys("id", this.#petId, "level", level)
  }

  #step(by: number): void {
    // An index past either end gives undefined, so the step does nothing. For a pet that isn't in
    // the list `indexOf` is -1, and a step to the right lands on the first entry.
    const next = this.#among[this.#among.indexOf(this.#petId) + by]
    if (next) this.#showPet(next)
  }

  #showPet(id: number): void {
    const row = configPet.getDataByKey(id)
    if (!row) {
      this.close()
      return
    }
    this.#petId = id
    const [, isOnlyShown, buttons] = this.openArgs
    const canStep = !isOnlyShown || buttons === FOR_TEAM
    const place = this.#among.indexOf(id)
    this.need("show/arrows/btnLeft").active = canStep && place > 0
    this.need("show/arrows/btnRight").active = canStep && place < this.#among.length - 1
    this.need("show/txtName", Label).text = row.name
    showPetSlot(this, this.need("show/card/slot"), { id })
    this.need("show/imgEvent").active = row.if_activity === 1
    const quality = ISN("EquipModel").getEquipQualityNameAndColor(row.quality)
    const name = this.need("show/quality/txtQuality", Label)
    name.text = quality.nameStr
    name.color = quality.nameColor
    this.#showRaces(row.type.flatMap(race => configPetrace.getDataByKey(race)?.name ?? []))
    const size = modelSize(configUnitModel.getDataByKey(row.unitId))
    this.showMonster(row.unitId, this.need("show/model"), size * 2.25)
    this.#showLevel()
  }

  #showRaces(races: readonly string[]): void {
    const row = this.need("show/races")
    // Tags are cloned on demand and never removed. Stepping from a pet with three races to one
    // with a single race leaves three tags, and the loop below hides the last two.
    while (row.children.length < races.length) row.addChild(cloneNode(row.children[0]!))
    for (const [i, tag] of row.children.entries()) {
      tag.active = i < races.length
      need(tag, "txtRace", Label).text = races[i] ?? ""
    }
  }

  #showLevel(): void {
    const id = this.#petId
    const record = this.#record
    const level = record?.level ?? 1
    const row = this.#rowAt(level)
    // With a record at level 3, `row` is level 3 and `next` is level 4. For a pet not owned both
    // are the row of level 1, so the popup previews that level and shows the pieces it takes. At
    // the highest level `next` is undefined, which swaps the upgrade button for the compose button
    // and the level text for `imgMax`.
    const next = this.#rowAt(record ? level + 1 : level)
    const isOwn = !this.#others && !!record
    const shown = {
      btnGo: !record && configPet.getDataByKey(id)?.if_activity !== 1,
      btnUpgrade: !!record && !!next,
      btnCompose: !!record && !next,
    }
    for (const [button, on] of Object.entries(shown)) this.need(`buttons/${button}`).active = on
    showUse(this.need("buttons/btnWear"), this.need("buttons/btnRemove"), isOwn, !!record?.pos)
    this.need("facts/level/txtLevel", Label).text = record ? format("Lv.%s", level) : GetLanguage(Texts.Locked)
    this.need("facts/level/txtLevel").active = !!next
    this.need("facts/level/imgMax").active = !next
    const statOf = (base: number, attribute: AttribDefine) =>
      record ? this.#model.getPetFactAttrValue(base, id, attribute) : base
    const attack = Math.floor(statOf(row?.partner_dam ?? 0, AttribDefine.partner_dam)) / WHOLE
    // Cuts to two decimals: a value of 12345 becomes 123, then 1.23.
    const speed = Math.floor(statOf(row?.att_speed ?? 0, AttribDefine.att_speed) / 100) / 100
    this.need("facts/attack/txtValue", Label).text = decimal(attack)
    this.need("facts/speed/txtValue", Label).text = decimal(speed)
    this.need("txtOwn", RichText).text = row ? format(row.desc, ...row.desc_parm) : ""
    const [skill] = row?.equipEffect ?? []
    this.need("txtWhileWorn").active = !!skill
    this.need("txtWorn", RichText).text = skill ? textWith(Texts.InFights, skillText(...skill)) : ""
    // At the highest level there is no `next`, so the current row tells which piece to show.
    if (!this.#others)
      showPieces(this, firstOf((next ?? row)?.expend), !next, quality => this.#model.checkHasPetByQuality(quality))
    const red = ISN("RedPointMgr")
    red.changeValue(dots.upgrade, ISN("PetDataCache").getPetUpgradeRedPoint(id))
    red.changeValue(dots.compose, ISN("PetDataCache").getPetComposeRedPoint(id))
  }

  #wear(): void {
    // A slot with a pending request for another pet doesn't count as free, so two quick choices
    // don't aim at the same slot.
    const place = this.#model.getEmptyPos(this.#petId)
    if (place) ISN("PetControl").reqPetSetPos(this.#petId, place)
    else normalEvent.emit(PetEventDefine.PET_INFO_VIEW_SELECT_WEAR, this.#petId)
    this.close()
  }

  #upgrade(): void {
    const price = this.#model.priceOfNext(this.#petId)
    // `price` is undefined at the highest level, so that case is tested before the number of
    // pieces.
    const [piece, count] = firstOf(price)
    if (!price) tip(Texts.HighestPetLevel)
    else if (owned(piece) < count) tip(Texts.TooFewYet)
    else ISN("PetControl").reqPetLevUp(this.#petId)
  }

  #compose(): void {
    const [piece] = firstOf(this.#rowAt(this.#record?.level ?? 1)?.expend)
    const mix = configMix.getDataByKey(piece)
    // Makes as many as the pieces allow: 14 pieces at a cost of 3 give 4, and 2 pieces remain.
    // Without a recipe or a cost it is 0, which also avoids dividing by zero.
    const times = mix?.cost ? Math.floor(owned(piece) / mix.cost) : 0
    // The order of the checks picks the message: no recipe, then no pet of the next quality, then
    // too few pieces.
    if (!mix?.cost) tip(Texts.NoNextQuality)
    else if (!this.#model.checkHasPetByQuality(mix.quality + 1)) tip(Texts.PetOfNextQuality)
    else if (times <= 0) tip(Texts.TooFewYet)
    else ISN("BagControl").reqGoodsComposeSkillPet(ComposeAmount.One, ComposeKind.Pets, [{ k: piece, v: times }])
  }
}
