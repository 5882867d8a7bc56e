import { format } from "../../../base/format"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { Button } from "../../../engine/components/Button"
import { Clip } from "../../../engine/components/Clip"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { SelectedType, type UIList } from "../../../ui/list/UIList"
import { RedPointType } from "../../../ui/red/RedPointType"
import { tip } from "../../../ui/text/tip"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { LOCKED_PLACE, type SharedSkill, SKILL_PLACES } from "../../shared/loadouts/sharedSkills"
import { showSkillSlot } from "../../shared/loadouts/skills"
import { firstOf, owned } from "../../shared/prices"
import { BagEventDefine } from "../bag/BagDefine"
import { SkillCell, showPieces } from "./SkillCell"
import { redPathOf, SkillDataCache } from "./SkillDataCache"
import { SKILLEventDefine } from "./SkillDefine"
import { SkillModel } from "./SkillModel"
import { SkillTabRow } from "./SkillTabRow"

/** As the chat names them: a message that shows something, and what it shows. */
const [SHARE, SKILL_TAB] = [3, 13]
const [SKILLS, ALL_AT_ONCE] = [0, 1]
const TABS = Array.from({ length: ConfigGlobal.skill_tab_num }, (_, i) => i + 1)

/** The page of the hero's skills: those worn, all others, and the player's sets of them. */
export class SkillMainView extends BaseSubView {
  readonly #model = IS(SkillModel)
  readonly #cache = IS(SkillDataCache)
  #list!: UIList<SkillCell>
  #tabs!: UIList<SkillTabRow>
  #recommended: readonly number[] = []
  #skills: number[] = []
  #canUpgradeList: number[] = []
  /** Waits for the player to say which skill makes room; 0 is none. */
  #curChooseSkillId = 0

  override onInit(): void {
    this.#list = this.addUIList(this.need("box/scroll", ScrollView), SkillCell)
    this.#list.selectedMode = SelectedType.SINGLE
    this.#list.repeatEventSingle = true
    this.#tabs = this.addUIList(this.need("strip/panel/scroll", ScrollView), SkillTabRow, true, 0, 0)
    for (const pos of SKILL_PLACES) {
      this.onClick(`worn/slot${pos}/skill`, () => this.#onPlace(pos))
      this.onClick(`worn/slot${pos}/btnRemove`, () => this.wearAt(pos, 0))
    }
    this.onClick("wearMask", () => this.#choose(0))
    this.onClick("worn/btnTabs", () => this.#showTabs(!this.need("strip").active))
    this.onClick("strip/mask", () => this.#showTabs(false))
    this.onClick("worn/btnHelp", () =>
      ISN("MessageView").showBoxTip({ tip: GetLanguage(201101), btnCnt: 1, horizontalAlign: "left" }),
    )
    this.onClick("buttons/btnWearAll", () => this.#wearBest())
    this.onClick("buttons/btnUpgradeAll", () => this.#upgradeAll())
    this.onClick("buttons/btnComposeAll", () =>
      ISN("BagControl").reqGoodsComposeSkillPet(ALL_AT_ONCE, SKILLS, this.#model.getAllComposeSkill()),
    )
    const dots = { btnWearAll: "equip", btnUpgradeAll: "upgrade", btnComposeAll: "compose" } as const
    for (const [button, family] of Object.entries(dots))
      this.addRedPoint(redPathOf(family), this.need(`buttons/${button}`), { x: 96, y: 28 }, RedPointType.Dot)
  }

  override registerUpdateHandler(): void {
    this.addEvent(SKILLEventDefine.SYSTEM_SKILL_LIST_UPDATE, this.#showSkills)
    this.addEvent(SKILLEventDefine.ACTIVE_SKILL_LIST_UPDATE, () => {
      this.#showWorn()
      this.#list.updateAll()
    })
    this.addEvent(SKILLEventDefine.SKILL_INFO_VIEW_SELECT_WEAR, this.#choose)
    this.addEvent(SKILLEventDefine.SKILL_TAB_INFO_UPDATE, this.#showTabNames)
    this.addEvent(SKILLEventDefine.SKILL_CUR_TAB_CHANGE, this.#showTabNames)
    this.addEvent(BagEventDefine.GOODS_LIST_UPDATE, () => {
      this.#showWorn()
      this.#showSkills()
    })
  }

  override onAfterOpen(): void {
    audioMgr.playSound("common_jiemian")
    this.#skills = ConfigGlobal.skill_system.filter(id => this.#model.checkSkillCanShow(id))
    this.#recommended = configJobs.getDataByKey(ISN("RoleDataCache").GetJob())?.recommend_skill ?? []
    this.#choose(0)
    this.#list.datas = this.#skills
    this.#tabs.datas = TABS
    this.#showSkills()
    this.#showTabNames()
    const cache = this.#cache
    cache.updateSkillUpgradeRootRedPoint()
    cache.updateSkillEquipRootRedPoint()
    cache.updateSkillComposeRootRedPoint()
  }

  override onBeforeClose(): void {
    this.#showTabs(false)
  }

  isRecommended(skillId: number): boolean {
    return this.#recommended.includes(skillId)
  }

  /** Wears a skill at the first free place, or asks which skill makes room. */
  wear(skillId: number): void {
    const pos = this.#model.getEmptyPos()
    if (pos) this.wearAt(pos, skillId)
    else this.#choose(skillId)
  }

  wearAt(pos: number, skillId: number): void {
    if (!this.#curChooseSkillId) ISN("SkillControl").reqWearSkill([{ k: pos, v: skillId }])
  }

  /** Puts a set of skills into the chat's line; the player says to whom it goes. */
  share(tab: number): void {
    if (ISN("RoleDataCache").GetLevel() < ConfigGlobal.chat_level) {
      tip(200490, ConfigGlobal.chat_level)
      return
    }
    if (!("ChatView" in ModuleInclude)) {
      tip(200114)
      return
    }
    const places = SKILL_PLACES.map((pos): SharedSkill => {
      const place = this.#model.placeOf(tab, pos)
      if (typeof place === "string") return { pos, skill_id: place === "locked" ? LOCKED_PLACE : 0, skill_lv: 0 }
      return { pos, skill_id: place.id, skill_lv: place.level ?? 0 }
    })
    uiMgr.openView("ChatView", undefined, undefined, {
      contentType: SHARE,
      linkType: SKILL_TAB,
      showString: GetLanguage(200162),
      cacheData: { tabName: this.#model.getTabName(tab), skillListStr: JSON.stringify(places) },
    })
  }

  // Worn skills

  #showWorn(): void {
    for (const pos of SKILL_PLACES) {
      const place = this.need(`worn/slot${pos}`)
      const info = this.#model.getActiveSkillByPos(pos)
      const id = info?.skill_id ?? 0
      showSkillSlot(this, place.find("skill")!, !info ? "locked" : id ? { id, level: info.skill_lv } : "empty")
      const pieces = place.find("pieces")!
      pieces.active = id > 0
      if (id) showPieces(pieces, id, info!.skill_lv, false)
      place.find("btnRemove")!.active = id > 0 && !this.#curChooseSkillId
    }
  }

  #onPlace(pos: number): void {
    const info = this.#model.getActiveSkillByPos(pos)
    if (!info) this.#model.tryShowPosLockTips(pos)
    else if (!info.skill_id) return
    else if (!this.#curChooseSkillId) uiMgr.openView("SkillInfoView", info.skill_id)
    else {
      const chosen = this.#curChooseSkillId
      this.#choose(0)
      this.wearAt(pos, chosen)
    }
  }

  #choose(skillId: number): void {
    this.#curChooseSkillId = skillId
    this.need("wearMask").active = skillId > 0
    this.need("txtChoose").active = skillId > 0
    this.#showWorn()
  }

  /** Recommended skills first, then the finest and the highest. */
  #wearBest(): void {
    const model = this.#model
    const levelOf = (id: number) => model.getSystemSkillInfoBySkillId(id)?.skill_lv ?? 0
    const qualityOf = (id: number) => configSkill.getDataByKey(id)!.quality
    const best = this.#skills
      .filter(levelOf)
      .sort(
        (a, b) =>
          Number(this.isRecommended(b)) - Number(this.isRecommended(a)) ||
          qualityOf(b) - qualityOf(a) ||
          levelOf(b) - levelOf(a) ||
          b - a,
      )
    if (!best.length) {
      tip(200112)
      return
    }
    const changes = []
    for (const [i, pos] of SKILL_PLACES.entries()) {
      const info = model.getActiveSkillByPos(pos)
      if (!info) break
      const wanted = best[i] ?? 0
      if (info.skill_id !== wanted) changes.push({ k: pos, v: wanted })
    }
    if (changes.length) ISN("SkillControl").reqWearSkill(changes)
  }

  // All skills

  #showSkills(): void {
    this.#list.updateAll()
    this.#canUpgradeList = this.#skills.filter(id => {
      const price = this.#model.getSystemSkillInfoBySkillId(id) && this.#model.priceOfNext(id)
      const [piece, count] = firstOf(price)
      return !!price && owned(piece) >= count
    })
    this.need("buttons/btnUpgradeAll", Button).grey = !this.#canUpgradeList.length
    this.need("buttons/btnComposeAll").active = this.#model.checkAnySkillCompose()
    this.need("worn/txtEffect", Label).text = format(GetLanguage(200099), this.#totalEffect())
  }

  #upgradeAll(): void {
    if (!this.#canUpgradeList.length) {
      tip(200605)
      return
    }
    audioMgr.playSound("common_tanchu")
    ISN("SkillControl").reqSkillLv(this.#canUpgradeList)
  }

  /** What owning skills gives, in per cent. */
  #totalEffect(): number {
    const sums = new Map<number, number>()
    for (const id of this.#skills) {
      const level = this.#model.getSystemSkillInfoBySkillId(id)?.skill_lv
      const row = level ? configSkill_level.getDataByKeys("id", id, "level", level) : undefined
      for (const [attribute = 0, value = 0] of row?.ownEffect ?? [])
        sums.set(attribute, (sums.get(attribute) ?? 0) + value)
    }
    return (sums.get(Math.min(...sums.keys())) ?? 0) / 100
  }

  // Sets

  #showTabs(on: boolean): void {
    this.need("strip").active = on
    this.need("worn/btnTabs/imgArrow").angle = on ? 180 : 0
    if (!on) return
    this.need("strip/panel/scroll", ScrollView).scrollToTop()
    this.need("strip/panel", Clip).play()
  }

  #showTabNames(): void {
    this.need("worn/btnTabs/txtName", Label).text = this.#model.getTabName(this.#cache.curTab)
    this.#tabs.updateAll()
  }
}
