/*
 * Shows the handbook entries of one kind at a time and lets the player collect or raise them.
 * Choosing a tab rebuilds the list from the config table and the levels in AchievementDataCache;
 * each EntryRow then draws one entry and passes its conditions to ConditionCells. A tap on the
 * button only sends a request. The reply changes the cache, whose AchievementUpdate event makes
 * the view rebuild the list, so the rows never change levels themselves.
 */
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { percent } from "../../../base/numbers"
import { HandbookKind } from "../../../config/contract/handbook"
import type { Row } from "../../../config/Tables"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { RedPointType } from "../../../ui/red/RedPointType"
import { tip } from "../../../ui/text/tip"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { TabRow } from "../../../ui/widgets/TabRow"
import { showPetSlot } from "../../shared/loadouts/pets"
import { showSkillSlot } from "../../shared/loadouts/skills"
import { frameOf } from "../../shared/widgets/frameOf"
import { RowSlide } from "../../shared/widgets/RowSlide"
import { type Condition, partLevel } from "./AchievementDataCache"
import { AchievementEventDefine, AchievementState } from "./AchievementDefine"

/**
 * The table row for the entry's current level, together with its state in the cache.
 */
interface Shown {
  readonly row: Row<"Illustrated">
  readonly state: AchievementState
}

/**
 * Handbook kinds by page: page 0 shows kind 1, page 1 shows kind 2.
 */
const TABS = [1, 2]
const MET = 0x2e8b57
const MISSING = 0xd0433b
/** Entries that can be raised come first, locked ones last. */
const order = [AchievementState.Reward, AchievementState.Normal, AchievementState.Lock]

/**
 * Carries the state of the whole entry, because the cell's dimming depends on it.
 */
interface ShownCondition {
  readonly condition: Condition
  readonly state: AchievementState
}

class ConditionCell extends ListItem<ShownCondition> {
  override onRender({ condition: [kind, id, level], state }: ShownCondition): void {
    const [skill, pet] = [this.need("skill"), this.need("pet")]
    const owned = partLevel(kind, id)
    // Level 3 of a needed 5 is missing, and so is a part that isn't owned, which counts as level
    // 0. Conditions of other types give undefined and are never missing, just as the cache treats
    // them as met.
    const isMissing = owned !== undefined && owned < level
    skill.active = kind === HandbookKind.Skill
    pet.active = kind === HandbookKind.Pet
    if (kind === HandbookKind.Skill) {
      showSkillSlot(this.view, skill, { id })
      // Here skills have the frames of goods.
      const { quality = 1 } = configSkill.getDataByKey(id) ?? {}
      this.view.loadIcon(this.need("skill/imgFrame", Sprite), ...frameOf(quality))
    }
    if (kind === HandbookKind.Pet) showPetSlot(this.view, pet, { id })
    const label = this.need("txtNeeded", Label)
    label.text = owned === undefined ? "" : `Lv.${owned}/${level}`
    label.color = isMissing ? MISSING : MET
    // A locked entry is dimmed as a whole.
    skill.opacity = pet.opacity = isMissing && state !== AchievementState.Lock ? 0.5 : 1
  }
}

class EntryRow extends ListItem<Shown> {
  #conditions!: UIList<ConditionCell>
  readonly #slide = new RowSlide(this)

  override onInit(): void {
    this.#conditions = this.view.addList(this.need("conditions", ScrollView), ConditionCell, {
      atOnce: true,
      scrolls: false,
    })
    this.onClick("btnRaise", () => this.#raise())
  }

  override onRender({ row, state }: Shown): void {
    const { id, name, level, desc, desc_parm, urgrade_desc, condition } = row
    // The table has one row per level, so an entry is at its top when no row exists for the next
    // level.
    const isTop = !configIllustrated.getDataByKeys("id", id, "level", level + 1)
    this.need("txtName", Label).text = `${name} LV.${level}`
    this.need("bonus/txtDesc", Label).text = format(desc, ...desc_parm)
    // The match includes the percent sign, so "12.5%" is replaced as a whole by the result of
    // `percent("12.5")`.
    this.need("bonus/txtNext", Label).text = urgrade_desc.replace(/([\d.]+)%/g, (_, value: string) => percent(value))
    this.need("bonus/imgArrow").active = state === AchievementState.Reward
    this.#conditions.datas = condition.map(condition => ({ condition, state }))
    this.need("btnRaise").active = !isTop
    this.need("btnRaise/Label", Label).text = GetLanguage(level ? Texts.Raise : Texts.Collect)
    this.need("btnRaise", Button).grey = state !== AchievementState.Reward
    this.need("btnRaise/red").active = state === AchievementState.Reward
    this.need("full").active = isTop
    this.need("imgLocked").active = state === AchievementState.Lock
  }

  #raise(): void {
    // The button is also shown, in grey, for entries that can't be raised; a tap on it then
    // explains why nothing happens.
    if (this.data.state !== AchievementState.Reward) {
      tip(Texts.ConditionsMissing)
      return
    }
    audioMgr.playSound("common_shengji")
    // Read before the slide starts, so that the callback keeps the tapped entry even if the row
    // gets other data meanwhile.
    const { id, type } = this.data.row
    this.#slide.start(() => {
      // The reply to an earlier tap may have arrived during the slide.
      if (ISN("AchievementDataCache").GetCollectionStateByTypeAndId(type, id) === AchievementState.Reward)
        ISN("AchievementControl").reqCollectionEnhance(id)
    })
  }
}

/** Tab with the collection handbook: sets of skills and sets of pets, on a page each. */
export class AchievementView extends BaseSubView {
  readonly #cache = ISN("AchievementDataCache")
  #list!: UIList<EntryRow>
  #tabs!: TabRow

  override onInit(): void {
    this.#list = this.addList("scroll", EntryRow, { atOnce: true })
    this.#tabs = new TabRow(this, "pages/", TABS.keys(), page => this.RefreshSelectItem(page))
    for (const [page, kind] of TABS.entries())
      this.addRedPoint(`collect_red/${kind}`, this.#tabs.node(page), { x: 97, y: 13 }, RedPointType.Dot)
  }

  override registerUpdateHandler(): void {
    this.addEvent(AchievementEventDefine.AchievementUpdate, this.RefreshScroll)
  }

  override onAfterOpen(): void {
    // Clears the current page first. Otherwise RefreshSelectItem would return early when the page
    // to show is the one chosen last time, and the list would keep its old content.
    this.#tabs.choose(-1)
    // Opens the first page with a red dot. Without any, findIndex gives -1, which becomes page 0.
    this.RefreshSelectItem(
      Math.max(
        0,
        TABS.findIndex(kind => this.#cache.GetRedByType(kind)),
      ),
    )
  }

  RefreshSelectItem(page: number): void {
    if (page === this.#tabs.current) return
    // The page has to be chosen before the refresh, which reads the kind from `current`.
    this.#tabs.choose(page)
    this.RefreshScroll()
    this.#list.scrollTo(0, 0.1)
  }

  RefreshScroll(): void {
    const kind = TABS[this.#tabs.current]!
    // The rows of level 0 serve as the list of entries, so entries that the player hasn't
    // collected appear too.
    const entries = configIllustrated.rows.filter(({ type, level }) => type === kind && !level)
    this.#list.datas = entries
      .flatMap(({ id }) => {
        const level = this.#cache.GetCollectionLevelByTypeAndId(kind, id)
        // Skips levels without a row in the table.
        const row = configIllustrated.getDataByKeys("id", id, "level", level)
        return row ? { row, state: this.#cache.GetCollectionStateByTypeAndId(kind, id) } : []
      })
      .sort((a, b) => order.indexOf(a.state) - order.indexOf(b.state) || a.row.id - b.row.id)
  }
}
