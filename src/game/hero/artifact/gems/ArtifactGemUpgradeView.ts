/*
 * Lets the player spend gems and polishing cloths on one gem, previews the outcome, sends the
 * request and animates the answer. The selection lives in `#feed`; a tap or the automatic choice
 * changes it and then calls `#showPreview`, which redraws marks, bars, attributes and hint. While
 * `#change` is set, an animation is running and updates of gems and goods don't rebuild the list.
 * `#endAnimation` then clears the selection and lists the materials anew, which also closes the
 * view if the gem can't rise further.
 */
import type { GemInfo } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { GEM_STEP } from "../../../../config/contract/gems"
import { CLOTH } from "../../../../config/contract/goods"
import { StringUtil } from "../../../../core/util/StringUtil"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { Sprite } from "../../../../engine/components/Sprite"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { colourOf } from "../../../shared/colours"
import { confirm } from "../../../shared/message/confirm"
import { owned } from "../../../shared/prices"
import { BagEventDefine } from "../../bag/BagDefine"
import { type ConditionChange, EquipEventDefine } from "../../equip/EquipDefine"
import { ArtifactEvent, type GemChange } from "../ArtifactDefine"
import { attributesOf } from "./GemCard"
import { clothWorth, GemFeed, neededAt, topOf } from "./GemFeed"
import { gemAmount, gemTitle, showGem } from "./showGem"

/** Material for an upgrade: a gem, or one polishing cloth. */
type Material = GemInfo | "cloth"

/** An attribute of the upgraded gem. `next` is the main attribute's value after the upgrade. */
interface AttributePreview {
  readonly k: number
  readonly v: number
  readonly next?: number
  /**
   * Used for the name and the present value; the next value keeps the colour from the prefab.
   */
  readonly colour: number
}

/**
 * Counts random attributes, without the main one.
 */
const MOST_ATTRIBUTES = 4
/** Quality from which the player must confirm that a gem is used up. */
const PRECIOUS = 7
/**
 * Colour of the main attribute. Random ones are coloured by their value.
 */
const PLAIN = 0x533e2a
/** Duration of each phase of the animation, in seconds. */
const PHASE = 1

class MaterialItem extends ListItem<Material, ArtifactGemUpgradeView> {
  override onRender(material: Material, index: number): void {
    const isCloth = material === "cloth"
    const icon = this.need("imgIcon", Sprite)
    // A cloth isn't a gem, so the slot is first drawn without one.
    showGem(this.view, this.node, isCloth ? undefined : material)
    if (isCloth) {
      // Follows `showGem`, so that the cloth's icon is visible and upright whatever the slot
      // showed before.
      icon.node.active = true
      icon.node.angle = 0
      this.view.loadIcon(icon, "icon_item", String(CLOTH))
    }
    this.need("imgDot").active = !isCloth && isNew(material)
    // The row keeps no selection of its own. It asks the view each time it is drawn, so
    // `updateAll` is enough to refresh the marks.
    this.need("imgSelected").active = this.view.isChosen(material, index)
  }

  override onTap(): void {
    this.view.toggle(this.data, this.index)
  }
}

class AttributePreviewRow extends ListItem<AttributePreview> {
  override onRender({ k, v, next, colour }: AttributePreview): void {
    const [name, value] = [this.need("txtName", Label), this.need("txtValue", Label)]
    name.text = configAttribute.getDataByKey(k)?.name ?? ""
    value.text = `+${gemAmount(k, v)}`
    name.color = value.color = colour
    // The next value is undefined for random attributes and while the level doesn't rise; the
    // arrow and its label are then hidden.
    this.need("imgArrow").active = this.need("txtNext").active = next !== undefined
    if (next !== undefined) this.need("txtNext", Label).text = `+${gemAmount(k, next)}`
  }
}

/** Upgrades a gem with other gems and polishing cloths, and previews the result. */
export class ArtifactGemUpgradeView extends BaseView {
  declare openArgs: [gem: number]
  override poolTime = 3000
  readonly #cache = ISN("ArtifactDataCache")
  /**
   * The selection: cloths by their index in the list, gems by their id. It outlives a single
   * drawing of the list and is cleared on opening, closing, sending and at the end of the
   * animation.
   */
  readonly #feed = new GemFeed()
  #list!: UIList<MaterialItem>
  #attributes!: UIList<AttributePreviewRow>
  /**
   * What the list shows, cloths first. The automatic choice relies on this order.
   */
  #materials: Material[] = []
  /**
   * The automatic choice leaves gems above this quality alone. Tapping them by hand still works.
   */
  #highestAutoQuality = 1
  /** The selected material suffices for the highest level. */
  #isMax = false
  /** The upgrade whose animation is running. */
  #change?: GemChange
  /** The timer of the animation's second phase. */
  #secondPhase = 0

  /**
   * The materials and the attributes are separate lists; the latter doesn't scroll.
   */
  override onInit(): void {
    this.#list = this.addList("body/materials", MaterialItem, { atOnce: true })
    this.#attributes = this.addList("attributes", AttributePreviewRow, { atOnce: true, scrolls: false })
    this.onClick("choices/btnAttr", () => this.#chooseQuality())
    this.onClick("choices/btnAutoSel", () => this.#chooseAll())
    this.onClick("btnConfirm", () => this.#confirm())
    this.onClick("block", () => this.#endAnimation())
  }

  override registerUpdateHandler(): void {
    // The answer to an upgrade arrives as this event and starts the animation.
    this.addEvent(ArtifactEvent.TYPE_ARTIFACT_GEM_INFO_UPDATE_UP, this.#animate)
    // After an upgrade, the end of the animation rebuilds the list. These updates come after a reconnect.
    this.addEvent(ArtifactEvent.TYPE_ARTIFACT_GEM_INFO_UPDATE, () => this.#change || this.#listMaterials())
    // Other goods don't matter here, as cloths are the one material that is counted in the bag.
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, (_stack, gtid) => {
      if (gtid === CLOTH && !this.#change) this.#listMaterials()
    })
    // Just the dots change, so the rows are redrawn without rebuilding the list.
    this.addEvent(ArtifactEvent.TYPE_ARTIFACT_GEM_INFO_UPDATE_RED, () => this.#list.updateAll())
    this.addEvent(EquipEventDefine.AUTO_OPEN_CONDITION_CHANGE, this.#onQuality)
    this.addEvent(EquipEventDefine.CONDITION_LIST_VIEW_CLOSE, () => {
      this.need("choices/btnAttr/imgArrow").flipY = false
    })
  }

  override onAfterOpen(): void {
    this.need("block").active = false
    // The view may come from the pool, so a former selection has to go before anything is drawn.
    this.#feed.clear()
    const gem = this.#gem
    if (!gem) return
    showGem(this, this.need("target/slot"), gem)
    // The level stands beside the slot, where `#showPreview` writes it.
    this.need("target/slot/txtLevel", Label).text = ""
    this.need("target/txtTitle", Label).text = gemTitle(gem)
    // Starts with the first quality that the cache offers, or 1 if it offers none.
    this.#highestAutoQuality = this.#cache.getGenQualityList()[0] ?? 1
    this.#showQuality()
    this.#listMaterials()
  }

  override onBeforeClose(): void {
    this.#feed.clear()
    // A tween that is still running compares its own change with this field and stops touching the
    // bars once they differ.
    this.#change = undefined
  }

  isChosen(material: Material, index: number): boolean {
    return material === "cloth" ? this.#feed.cloths.has(index) : this.#feed.gems.has(material.id)
  }

  /**
   * A tap on a new gem marks it as read even if the gem can't be added. Removing is possible at
   * any time, but adding is refused once the selection reaches the highest level.
   */
  toggle(material: Material, index: number): void {
    if (material !== "cloth" && isNew(material)) ISN("ArtifactControl").reqRedRead(material.id)
    if (this.isChosen(material, index)) {
      if (material === "cloth") this.#feed.cloths.delete(index)
      else this.#feed.remove(material)
    } else if (this.#isMax) {
      tip(Texts.HighestGemLevel)
      return
    } else if (material === "cloth") this.#feed.cloths.add(index)
    else this.#feed.add(material)
    // Also recalculates `#isMax`, on which the next tap depends.
    this.#showPreview()
  }

  /**
   * Looked up anew at each use, so it reflects the cache after an upgrade. It is undefined if the
   * cache no longer has the gem, and callers then do nothing.
   */
  get #gem(): GemInfo | undefined {
    return this.#cache.getStoneInfoByID(this.openArgs[0])
  }

  #listMaterials(): void {
    // Leaves out the gem being upgraded, worn gems and locked ones, so none of these can be used
    // up. The order is ascending quality, then descending level: quality 2 at level 3, quality 2
    // at level 0, quality 3 at level 5.
    const gems = [...this.#cache.gem_list.values()]
      .filter(gem => gem.id !== this.openArgs[0] && !this.#cache.isWorn(gem) && !gem.is_lock)
      .sort((a, b) => a.quality - b.quality || b.lv - a.lv || b.suit - a.suit)
    // Each owned cloth gets an entry of its own, so three cloths occupy the indices 0 to 2 and the
    // gems start at 3.
    this.#materials = [...new Array<Material>(owned(CLOTH)).fill("cloth"), ...gems]
    this.#list.datas = this.#materials
    this.need("body/txtNothing").active = !this.#materials.length
    this.#showPreview()
  }

  // Preview

  #showPreview(): void {
    const gem = this.#gem
    if (!gem) return
    const top = topOf(gem)
    // After the last possible upgrade there is nothing left to choose, so the view closes itself.
    if (gem.lv >= top) {
      this.close()
      return
    }
    this.#list.updateAll()
    // Calculates the result of the current selection without changing the gem.
    const next = this.#feed.outcome(gem)
    this.#isMax = next.lv >= top
    const needed = neededAt(gem.quality, next.lv)
    // The preview bar is full as soon as a level is gained, since the remaining experience belongs
    // to another level. Otherwise 30 of 100 gives 0.3. Both bars then divide by the same amount,
    // so they can be compared.
    const ratio = this.#isMax || next.lv > gem.lv ? 1 : next.exp / needed
    this.need("target/preview", ProgressBar).progress = ratio
    this.need("target/exp", ProgressBar).progress = gem.exp / neededAt(gem.quality, gem.lv)
    // The text shows the expected experience of the new level, not the present one.
    this.need("target/txtExp", Label).text = this.#isMax ? "MAX" : progressText(next.exp, needed)
    this.need("target/levels/txtLevel", Label).text = `Lv.${gem.lv}`
    this.need("target/levels/txtNext", Label).text = `Lv.${next.lv}`
    const rises = next.lv !== gem.lv
    this.need("target/levels/imgArrow").active = this.need("target/levels/txtNext").active = rises
    // Assumes that the main value grows in proportion to the level: 120 at level 4 becomes 120 / 4
    // * 6 = 180 at level 6. At level 0 the value is divided by 1 instead of 0. Random attributes
    // get no next value, as the preview doesn't predict them.
    this.#attributes.datas = attributesOf(gem).map(({ k, v, isMain }) => ({
      k,
      v,
      next: isMain && rises ? Math.round((v / Math.max(1, gem.lv)) * next.lv) : undefined,
      colour: isMain ? PLAIN : colourOf(this.#cache.getGemAttrColor(k, v)),
    }))
    // No level is passed if none is gained, which hides all hints.
    this.#showHint(gem, rises ? next.lv : undefined)
  }

  #showHint({ lv, rand_attr }: GemInfo, next?: number): void {
    // Compares whole steps. With a step of 4, going from level 3 to 5 crosses one (0 and 1), while
    // going from 4 to 7 doesn't (1 and 1).
    const reachesStep = next !== undefined && Math.floor(lv / GEM_STEP) !== Math.floor(next / GEM_STEP)
    const most = rand_attr.length >= MOST_ATTRIBUTES
    // 0 shows nothing and 4 says that no step is reached. At a step, the number of random
    // attributes decides: four or more give 3, one to three give 2, none gives 1.
    const shown = next === undefined ? 0 : !reachesStep ? 4 : most ? 3 : rand_attr.length ? 2 : 1
    for (const hint of [1, 2, 3, 4]) this.need(`hints/txt${hint}`).active = hint === shown
  }

  // Automatic selection

  #chooseAll(): void {
    const gem = this.#gem
    if (!gem) return
    if (this.#isMax) {
      tip(Texts.HighestGemLevel)
      return
    }
    // The experience still needed after what is already selected. The manual choice is kept and
    // just filled up.
    let missing = this.#feed.missing(gem)
    const cloth = clothWorth()
    // Cloths go first. If 250 is missing and a cloth is worth 100, three are taken and `missing`
    // ends at -50, which stops both this loop and the ones for gems.
    for (let i = 0; this.#materials[i] === "cloth" && missing > 0; i++)
      if (!this.#feed.cloths.has(i)) {
        this.#feed.cloths.add(i)
        missing -= cloth
      }
    // Within a quality, the list is sorted by descending level: start with the lowest one.
    for (const quality of this.#cache.getGenQualityList().filter(id => id <= this.#highestAutoQuality))
      for (let i = this.#materials.length - 1; i >= 0 && missing > 0; i--) {
        const material = this.#materials[i]!
        // Seen from the end, the first cloth means that the gems are done.
        if (material === "cloth") break
        if (material.quality !== quality || this.#feed.gems.has(material.id)) continue
        // `add` returns what the gem contributes, which brings the loop closer to its end.
        missing -= this.#feed.add(material)
      }
    this.#showPreview()
  }

  #chooseQuality(): void {
    // The arrow stays turned until the list of conditions reports that it has closed.
    this.need("choices/btnAttr/imgArrow").flipY = true
    uiMgr.openView("EquipConditionListView", {
      typeStr: "artifactquality",
      descStr: GetLanguage(Texts.OrLower),
      selectValue: this.#highestAutoQuality,
      onUp: true,
      targetNode: this.need("choices/btnAttr"),
    })
  }

  #onQuality({ typeStr, selectValue }: ConditionChange): void {
    // The same event serves other filters too, such as the attribute filter of `ArtifactGemView`,
    // so the type has to be checked. The new limit applies to the next automatic choice and leaves
    // the present selection as it is.
    if (typeStr !== "artifactquality") return
    this.#highestAutoQuality = Number(selectValue)
    this.#showQuality()
  }

  #showQuality(): void {
    const { nameStr, nameColor } = this.#cache.getGemQualityNameAndColor(this.#highestAutoQuality, true)
    const label = this.need("choices/btnAttr/txtName", Label)
    label.text = nameStr + GetLanguage(Texts.OrLower)
    label.color = nameColor
  }

  // Upgrade

  #confirm(): void {
    // Sends after the player has agreed; otherwise the selection stays untouched.
    const ask = (question: Texts) =>
      confirm(GetLanguage(question), () => this.#send(), { title: GetLanguage(Texts.Note) })
    // At most one question is asked. A loss of experience takes precedence over precious gems.
    if (this.#feed.losesExperience) ask(Texts.ConfirmExperienceLoss)
    else if ([...this.#feed.gems.values()].some(({ quality }) => quality >= PRECIOUS)) ask(Texts.ConfirmPreciousGems)
    else this.#send()
  }

  #send(): void {
    // Cloths are sent as a number, since their indices mean something just within this list.
    const cloths = [{ k: CLOTH, v: this.#feed.cloths.size }]
    ISN("ArtifactControl").reqGemUpInfo(this.openArgs[0], [...this.#feed.gems.keys()], cloths)
    // The ids were copied into a new array for the request, so clearing the selection doesn't
    // affect it.
    this.#feed.clear()
  }

  /** Animates the experience bar. If the gem has reached a new level, the bar starts again from 0. */
  #animate(change: GemChange): void {
    const { ori: before, new: now } = change
    // Ignores an answer during a running animation, one about another gem, and one that changed
    // neither level nor experience.
    if (this.#change || now.id !== this.openArgs[0] || (now.lv === before.lv && now.exp === before.exp)) return
    // Set before the tweens are made, because `#fill` remembers it to recognize its own animation.
    this.#change = change
    this.need("block").active = true
    const needed = neededAt(before.quality, before.lv)
    const end = () => this.#endAnimation()
    // Without a new level, one phase leads from the old experience to the new one.
    if (now.lv === before.lv) this.#fill(before.exp, now.exp, needed, end)
    else {
      // With a new level, the first phase fills the bar of the old level to its end.
      this.#fill(before.exp, needed, needed, () => {
        // The full preview would otherwise lie behind the bar while that starts again from 0.
        this.need("target/preview", ProgressBar).progress = 0
      })
      // Runs once however many levels were gained: from level 3 to 6, the bar fills up once and
      // then rises to the experience within level 6.
      this.#secondPhase = this.after(PHASE, () => this.#fill(0, now.exp, neededAt(now.quality, now.lv), end, now))
    }
  }

  /** Counts the experience. The bar of a `gem` at its highest level fills up, whatever its experience. */
  #fill(from: number, to: number, needed: number, done: () => void, gem?: GemInfo): void {
    // Remembered for the guards below: a tween that outlasts a skipped animation neither draws nor
    // calls `done`.
    const change = this.#change
    const isTop = !!gem && gem.lv >= topOf(gem)
    this.addTween(0, 1, PHASE, (_, part) => {
      if (this.#change !== change) return
      // With 20 to 80 of 100, half of the phase gives an experience of 50 and a bar at 0.5.
      const exp = from + part * (to - from)
      this.need("target/exp", ProgressBar).progress = isTop ? part : exp / needed
      this.need("target/txtExp", Label).text = progressText(Math.round(exp), needed)
    })
      .call(() => this.#change === change && done())
      .start()
  }

  /** Ends the animation. A tap skips it. */
  #endAnimation(): void {
    const change = this.#change
    // Reset before the list is rebuilt, so that updates are handled again and old tweens fall
    // silent.
    this.#change = undefined
    // If the player skips the first phase, the second one would still start. It would remember the
    // cleared `#change`, pass its own guard and move the bar.
    this.removeTimer(this.#secondPhase)
    this.need("block").active = false
    // Opened before the materials are listed, since that closes this view if the gem has reached
    // its highest level.
    if (change && change.new.lv > change.ori.lv) uiMgr.openView("ArtifactGemResultView", change.ori, change.new)
    // The selection refers to the previous list.
    this.#feed.clear()
    this.#listMaterials()
  }
}

/** Whether the player hasn't tapped a gem yet. The list still holds the gem as it was when the list was made. */
function isNew({ id }: GemInfo): boolean {
  // Asks the cache by id, so a gem that was read a moment ago loses its dot without a new list. A
  // gem that is gone counts as not new.
  return ISN("ArtifactDataCache").getStoneInfoByID(id)?.is_red === 1
}

function progressText(exp: number, needed: number): string {
  return `${StringUtil.GetNumString(exp)}/${StringUtil.GetNumString(needed)}`
}
