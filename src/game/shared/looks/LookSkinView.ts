/*
 * Shows a list of looks with details of the selected one, and passes the player's actions on to
 * `kind`, which a subclass supplies. Buttons don't redraw anything themselves: they call `kind`,
 * and the events registered in `registerUpdateHandler` bring the page up to date. A tapped look
 * also takes this way, through `chosenEvent` to `#choose`. `#show` redraws everything for
 * `skinIDSel`, while the narrower handlers redraw just the gold, the skill buttons or the next
 * level.
 */
import { Texts } from "../../../../build/generated/texts"
import type { Event } from "../../../base/event"
import { percent } from "../../../base/numbers"
import { ItemIdDefine } from "../../../config/contract/goods"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { ScrollView } from "../../../engine/components/ScrollView"
import { Sprite } from "../../../engine/components/Sprite"
import { quickTaps } from "../../../engine/quickTaps"
import type { UIList } from "../../../ui/list/UIList"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { showSkillSlot, skillText } from "../loadouts/skills"
import { firstOf, owned, priceColour, showPurse } from "../prices"
import { ItemGrid } from "../widgets/ItemGrid"
import { showUse } from "../widgets/showUse"
import { LookCell, type LookChooser } from "./LookCell"
import type { LookKind } from "./LookKind"
import { bestFirst, type LookEntry, LookState, skillOf } from "./looks"

/**
 * Number of stars, and also the number of levels after which each star has gained one more mark.
 */
const STARS = 5
/** Level of the skill's last milestone. */
const LAST_MILESTONE = 10

/** A look in the list, with a red dot if the player can pay its next level. */
class RaisableLook extends LookCell<LookSkinView> {
  override onRender(entry: LookEntry): void {
    super.onRender(entry)
    // A look that isn't owned gets no dot, whatever `canRaise` returns.
    this.need("imgDot").active = entry.state !== LookState.NotOwned && this.view.kind.canRaise(entry.skin)
  }
}

/** Unlocks, upgrades and uses looks. The skill in use can belong to another look than the one in use. */
export abstract class LookSkinView extends BaseSubView implements LookChooser {
  override poolTime = 3000
  /**
   * Must be set before `onInit` runs, which reads `kind.tryOut`.
   */
  abstract readonly kind: LookKind
  /**
   * 0 means that there is no look to select; `#show` then hides the details.
   */
  skinIDSel = 0
  #entries: LookEntry[] = []
  #list!: UIList<RaisableLook>
  #cost!: ItemGrid
  /** The shown look, and its effect. */
  #shown = 0
  #effect = 0
  /**
   * The effect node's original height, kept because `#showLook` overwrites it for looks with an
   * adjustment of their own.
   */
  #restY = 0

  override onInit(): void {
    this.#list = this.addList("looks", RaisableLook, { atOnce: true })
    this.#cost = new ItemGrid(this, this.need("raise/cost/itemGrid"))
    this.#restY = this.need("show/effect").y
    this.onClick("show/arrows/btnLeft", () => this.#step(-1))
    this.onClick("show/arrows/btnRight", () => this.#step(1))
    this.onClick("show/btnUse", () => this.kind.use(this.skinIDSel))
    this.onClick("show/btnCancel", () => this.kind.use(0))
    // The button is missing on pages without `canTry`, so it is only looked up for kinds that
    // offer a fight.
    if (this.kind.tryOut) this.onClick("show/btnTry", () => this.kind.tryOut?.(this.skinIDSel))
    this.onClick("skill/btnUse", () => this.kind.useSkill(this.skinIDSel))
    this.onClick("skill/btnNoUse", () => this.kind.useSkill(0))
    this.onClick("skill/btnUpgrade", () =>
      uiMgr.openView(this.kind.milestones, this.skinIDSel, this.kind.levelOf(this.skinIDSel)),
    )
    this.onClick("raise/btnUnlock", () => this.kind.raise(this.skinIDSel))
  }

  get looks(): LookKind {
    return this.kind
  }

  get usedLook(): number {
    return this.kind.inUse()
  }

  get chosenEvent(): Event<[look: number]> {
    return this.kind.events.chosen
  }

  override registerUpdateHandler(): void {
    const { changed, chosen, skill } = this.kind.events
    this.addEvent(changed, this.#show)
    this.addEvent(chosen, this.#choose)
    this.addEvent(skill, this.#showSkillButtons)
    this.addEvent(BagEventDefine.GOODS_LIST_UPDATE, this.#onGoods)
    this.addEvent(RoleEventDefine.ROLE_RES_UPDATE, this.#showGold)
  }

  override onAfterOpen(): void {
    // Forgetting the shown look makes `#showLook` load its effect and texts again, even if the
    // same look is selected as before.
    this.#shown = 0
    this.#entries = bestFirst(this.kind)
    this.skinIDSel = this.#entries[0]?.skin ?? 0
    this.#show()
  }

  /** New goods may pay for a look. The list only scrolls to the selected look if the looks' order has changed. */
  #onGoods(): void {
    const entries = bestFirst(this.kind)
    // Compares the ids position by position. A look at a new position, or one more at the end,
    // counts as a change.
    if (entries.some(({ skin }, i) => skin !== this.#entries[i]?.skin)) this.#show()
    else if (this.skinIDSel) {
      // The rows get new entries even in the same order, because goods can change whether a look
      // can be raised.
      this.#list.datas = this.#entries = entries
      this.#showNextLevel()
    }
  }

  #choose(id: number): void {
    if (id === this.skinIDSel) return
    this.skinIDSel = id
    this.#show()
  }

  #step(by: number): void {
    // Beyond either end of the list there is no entry, so the step does nothing.
    const next = this.#entries[this.#place + by]
    if (next) this.#choose(next.skin)
  }

  /**
   * Position of the selected look in `#entries`, or −1 if it isn't there.
   */
  get #place(): number {
    return this.#entries.findIndex(({ skin }) => skin === this.skinIDSel)
  }

  #show(): void {
    const has = this.skinIDSel > 0
    for (const part of ["show", "skill", "raise"]) this.need(part).active = has
    // The methods below read the selected look's data, so they don't run without one.
    if (!has) return
    this.#showLook()
    this.#showSkill()
    this.#showNextLevel()
    this.#showSkillButtons()
    this.#showGold()
  }

  #showGold(): void {
    showPurse(this, this.need("show/gold"), ItemIdDefine.Gold)
  }

  #showLook(): void {
    const { kind, skinIDSel: id } = this
    const picture = kind.pictureOf(id)
    // The effect is only replaced when another look is selected. After a mere change of level, it
    // keeps running and the skill's text keeps its scroll position.
    if (id !== this.#shown && picture) {
      this.#shown = id
      this.removeUIEffect(this.#effect)
      const place = this.need("show/effect")
      // An adjustment of 0 counts as none and falls back to the original height.
      place.y = picture.back_location_adjust || this.#restY
      this.#effect = this.addUIEffect(picture.path, place, -1, { x: 0, y: 0 }, kind.scale)
      this.need("show/txtName", Label).text = picture.name
      this.need("skill/scroll", ScrollView).scrollToTop()
    }
    // Has to come before the scrolling and the arrows, since `#place` searches these entries.
    this.#entries = bestFirst(this.kind)
    this.#list.datas = this.#entries
    this.#list.scrollTo(Math.max(0, this.#place), 0)
    const level = kind.levelOf(id)
    for (const [i, count] of starsOf(level).entries())
      for (const [k, mark] of this.need(`show/stars/star${i + 1}`).children.entries()) {
        // A star without levels still shows one mark, in the dark picture, so five stars can be
        // seen even at level 0.
        mark.active = k < Math.max(count, 1)
        mark.get(Sprite)!.picture = `kit/glyph-36/${count ? "gold" : "night"}/star`
      }
    this.need("show/arrows/btnLeft").active = this.#place > 0
    this.need("show/arrows/btnRight").active = this.#place < this.#entries.length - 1
    // A visible `btnCancel` (take the look off) covers `btnUse`.
    this.need("show/btnUse").active = level > 0
    this.need("show/btnCancel").active = kind.inUse() === id
  }

  #showSkill(): void {
    const { kind, skinIDSel: id } = this
    const level = kind.levelOf(id)
    const [skill, skillLevel] = skillOf(kind, id)
    // No level is passed, so the slot shows none.
    showSkillSlot(this, this.need("skill/slot"), { id: skill })
    this.need("skill/txtName", Label).text = configSkill.getDataByKey(skill)?.name ?? ""
    this.need("skill/scroll/view/content/txtDesc", RichText).text = skillText(skill, skillLevel)
    // The row of a level holds the cost of the next one. An empty cost, or no row, means that the
    // look can't be raised further.
    const isTop = !kind.levelAt(id, level)?.expend.length
    // The comparison with the next milestone is offered from level 1 to 9, unless the look is
    // already at its top.
    this.need("skill/btnUpgrade").active = level >= 1 && level < LAST_MILESTONE && !isTop
  }

  #showSkillButtons(): void {
    const { kind, skinIDSel: id } = this
    const isOwned = kind.levelOf(id) > 0
    // `skillInUse` returns the id of the look that the skill belongs to, not the id of the skill.
    showUse(this.need("skill/btnUse"), this.need("skill/btnNoUse"), isOwned, kind.skillInUse() === id)
  }

  #showNextLevel(): void {
    const { kind, skinIDSel: id } = this
    const level = kind.levelOf(id)
    // For a look that isn't owned, `now` is the row of level 0, whose cost is the price of
    // unlocking it.
    const [now, next] = [kind.levelAt(id, level), kind.levelAt(id, level + 1)]
    const isTop = !now?.expend.length
    for (const part of ["change/txtNext", "change/imgArrow", "cost", "btnUnlock"])
      this.need(`raise/${part}`).active = !isTop
    this.need("raise/nodeTop").active = isTop
    // The attribute comes from the next level while there is one, because the current row may have
    // none yet. At the top, the current row supplies it.
    const [attribute, value] = firstOf((isTop ? now : next)?.attr)
    this.need("raise/txtEffect", Label).text = `${configAttribute.getDataByKey(attribute)?.[kind.attributeName] ?? ""}:`
    this.need("raise/change/txtBase", Label).text = percent(firstOf(now?.attr)[1] / 100)
    this.need("raise/change/txtNext", Label).text = percent(value / 100)
    // A current row without attributes marks a look that is still to be unlocked, which changes
    // the button's text from raising to unlocking.
    const isNew = !now?.attr.length
    this.need("raise/btnUnlock/txtUnlock", Label).text = GetLanguage(
      isTop ? Texts.Finished : isNew ? Texts.Unlock : Texts.Raise,
    )
    quickTaps.setSubject(this.need("raise/btnUnlock"), isNew)
    // The cost is hidden at the top, so its old content can stay.
    if (isTop) return
    const [gtid, count] = firstOf(now?.expend)
    this.#cost.SetItemId(gtid)
    const label = this.need("raise/cost/txtCost", Label)
    label.text = `${owned(gtid)}/${count}`
    label.color = priceColour(owned(gtid) >= count)
  }
}

/** Returns the levels of the five stars. Each level of the look adds one to the next star, in turn. */
export function starsOf(level: number): number[] {
  // Star i gains a mark at the levels i + 1, i + 6, i + 11 and so on, counting i from 0. Level 3
  // gives 1 1 1 0 0, and level 7 gives 2 2 1 1 1.
  return Array.from({ length: STARS }, (_, i) => Math.ceil(Math.max(0, level - i) / STARS))
}
