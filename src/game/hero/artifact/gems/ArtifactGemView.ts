/*
 * Shows the worn gems with their total effect, and below them the owned gems of a slot or a set.
 * `#listing` and `#listedId` say what is listed; taps change them through `list`, and `#showList`
 * derives the visibility of the whole body from them. `#shownGem` remembers the gem whose details
 * are open, so an update from the server can redraw the details as well. Reading and filtering go
 * through `ArtifactDataCache`, while the buttons below the cards belong to `GemActions`.
 */
import type { GemInfo } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { GEM_SLOTS } from "../../../../config/contract/gems"
import type { Row } from "../../../../config/Tables"
import { Label } from "../../../../engine/components/Label"
import { RichText } from "../../../../engine/components/RichText"
import { Sprite } from "../../../../engine/components/Sprite"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { coloured } from "../../../shared/colours"
import { type ConditionChange, EquipEventDefine } from "../../equip/EquipDefine"
import { ArtifactEvent } from "../ArtifactDefine"
import { GemActions } from "./GemActions"
import { bonusText, GemCard } from "./GemCard"
import { gemAmount, showGem, showGemRing } from "./showGem"

/** Minimum height of a set's row. */
const MIN_HEIGHT = 140
/** Height that a set's row needs in addition to its text. */
const EXTRA_HEIGHT = 60
/** Horizontal offset of the left one of two gem cards. */
const LEFT_CARD = -176

/** What the view lists: the gems of a slot, the gems of a set, or all sets to choose from. */
type Listing = "slot" | "set" | "sets"

/**
 * Draws a gem with its marks for worn, locked and new, and passes taps on to the view.
 */
class GemItem extends ListItem<GemInfo, ArtifactGemView> {
  override onRender(gem: GemInfo): void {
    showGem(this.view, this.node, gem)
    this.need("imgUsed").active = ISN("ArtifactDataCache").isWorn(gem)
    this.need("imgLock").active = gem.is_lock === 1
    this.need("imgDot").active = gem.is_red === 1
  }

  override onTap(): void {
    this.view.choose(this.data)
  }
}

const HEADING = 0x8a5a2b

/**
 * Draws a set with its two bonuses in a row as high as the text needs. A tap lists the gems of the
 * set.
 */
class SetItem extends ListItem<Row<"Artifact_gemsets">, ArtifactGemView> {
  override onRender({ id, name, icon, bonus2_desc, bonus4_desc }: Row<"Artifact_gemsets">): void {
    const cache = ISN("ArtifactDataCache")
    this.view.loadIcon(this.need("imgIcon", Sprite), "icon_gem", icon)
    this.need("txtName", Label).text = name
    const bonus = this.need("txtBonus", RichText)
    const line = (title: Texts, desc: string) => `<b>${coloured(`${GetLanguage(title)}:`, HEADING)} ${desc}</b>`
    bonus.text = `${line(Texts.TwoOfTheSet, bonus2_desc)}<br/>${line(Texts.FourOfTheSet, bonus4_desc)}`
    // Read after the text is set, as the height follows from it. A text of 60 stays at the minimum
    // of 140, since 60 + 60 = 120; one of 100 gives 160.
    this.node.height = Math.max(MIN_HEIGHT, EXTRA_HEIGHT + bonus.node.height)
    // The dot means that the player owns a gem of this set whose slot is still empty.
    this.need("imgDot").active = [...cache.gem_list.values()].some(({ suit, pos }) => suit === id && !cache.gemIn(pos))
  }

  override onTap(): void {
    this.view.list("set", this.data.id)
  }
}

/** Lists all gems by slot or by set. A tap compares a gem with the worn one. */
export class ArtifactGemView extends BaseView {
  /** The slot whose gems are listed first. */
  declare openArgs: [slot?: number]
  override poolTime = 3000
  readonly #cache = ISN("ArtifactDataCache")
  #gems!: UIList<GemItem>
  #sets!: UIList<SetItem>
  /**
   * The two cards are made once and filled again for each gem that is tapped.
   */
  #chosen!: GemCard
  #worn!: GemCard
  #actions!: GemActions
  /**
   * Change it together with `#listedId`, whose meaning depends on it.
   */
  #listing: Listing = "slot"
  /** Id of the listed slot or set. 0: all sets. */
  #listedId = 1
  /** 0: any. Kept while the view is in the pool. */
  #mainAttribute = 0
  /** Id of a gem, or 0. */
  #shownGem = 0

  override onInit(): void {
    this.#gems = this.addList("body/gems", GemItem, { atOnce: true })
    this.#sets = this.addList("body/sets", SetItem, { atOnce: true })
    // The height of its rows depends on their texts.
    this.#sets.virtual = false
    this.#chosen = new GemCard(this, this.need("detail/cards/chosen"))
    this.#worn = new GemCard(this, this.need("detail/cards/worn"))
    // The callback lets the buttons close the details without knowing this view.
    this.#actions = new GemActions(this, this.need("detail/buttons"), () => this.#closeDetail())
    // The ring and the row of buttons both lead to a slot, but the ring also opens the worn gem.
    for (const slot of GEM_SLOTS) {
      this.onClick(`top/ring/slot${slot}`, () => this.#openSlot(slot))
      this.onClick(`body/slots/btn${slot}`, () => this.list("slot", slot))
    }
    this.onClick("filters/btnPos", () => this.list("slot", 1))
    // Leads to the choice of sets first; a tap on one of them then lists its gems.
    this.onClick("filters/btnType", () => this.list("sets"))
    this.onClick("body/setTitle/btnBack", () => this.list("sets"))
    this.onClick("filters/btnAttr", () => this.#chooseAttribute())
    this.onClick("detail/shade", () => this.#closeDetail())
  }

  override registerUpdateHandler(): void {
    // Changed gems affect the totals, the ring, the list and open details, whereas a changed dot
    // affects just the list.
    this.addEvent(ArtifactEvent.TYPE_ARTIFACT_GEM_INFO_UPDATE, this.#showAll)
    this.addEvent(ArtifactEvent.TYPE_ARTIFACT_GEM_INFO_UPDATE_RED, this.#showList)
    this.addEvent(EquipEventDefine.AUTO_OPEN_CONDITION_CHANGE, this.#onAttribute)
    this.addEvent(EquipEventDefine.CONDITION_LIST_VIEW_CLOSE, () => {
      this.need("filters/btnAttr/imgArrow").flipY = false
    })
  }

  override onAfterOpen(): void {
    this.#listing = "slot"
    this.#listedId = this.openArgs[0] ?? 1
    // Resets `#shownGem`, so `#showAll` doesn't bring back details from an earlier opening.
    this.#closeDetail()
    this.#showAll()
  }

  override onBeforeClose(): void {
    this.#shownGem = 0
  }

  /**
   * Also called by the rows of sets. The id is a slot or a set depending on `listing`, and stays 0
   * for the choice of sets. Both lists return to their start, as a former position would mean
   * nothing in the new content.
   */
  list(listing: Listing, id = 0): void {
    this.#listing = listing
    this.#listedId = id
    this.#showList()
    this.#gems.scrollTo(0, 0)
    this.#sets.scrollTo(0, 0)
  }

  choose({ id, is_red }: GemInfo): void {
    // Tells the server that the gem has been seen; the dot goes when the update comes back.
    if (is_red) ISN("ArtifactControl").reqRedRead(id)
    this.#showDetail(id)
  }

  #openSlot(slot: number): void {
    const gem = this.#cache.gemIn(slot)
    // An empty slot has no details, but its gems are listed below in either case.
    if (gem) this.#showDetail(gem.id)
    this.list("slot", slot)
  }

  #showAll(): void {
    this.#showTotals()
    showGemRing(this, this.need("top/ring"))
    this.#showList()
    // Draws open details again with fresh data, or closes them if the gem no longer exists.
    if (this.#shownGem) this.#showDetail(this.#shownGem)
  }

  #showList(): void {
    const [listing, id] = [this.#listing, this.#listedId]
    this.need("filters/btnPos/imgChosen").active = listing === "slot"
    // Choosing a set and viewing one both count as listing by set.
    this.need("filters/btnType/imgChosen").active = listing !== "slot"
    this.need("body/slots").active = listing === "slot"
    this.need("body/setTitle").active = listing === "set"
    this.need("body/sets").active = listing === "sets"
    this.need("body/gems").active = listing !== "sets"
    for (const place of GEM_SLOTS) {
      const isChosen = listing === "slot" && place === id
      const numeral = this.need(`body/slots/btn${place}/imgNumeral`, Sprite)
      // For slot 2 the name is `sq_ui_luoma02` if it is chosen and `sq_ui_an_luoma02` if not.
      this.loadIcon(numeral, "sq", `sq_ui_${isChosen ? "" : "an_"}luoma0${place}`)
      this.need(`body/slots/btn${place}/imgChosen`).active = isChosen
      this.need(`body/slots/btn${place}/red`).active = this.#cache.canFill(place)
    }
    if (listing === "set")
      this.need("body/setTitle/txtName", Label).text = configArtifact_gemsets.getDataByKey(id)?.name ?? ""
    // Both notes are hidden first, because the choice of sets doesn't run `#listGems`, which would
    // decide about them.
    this.need("body/txtNoSlotGem").active = this.need("body/txtNoSetGem").active = false
    if (listing === "sets") {
      this.need("filters/btnAttr").active = false
      this.#sets.datas = configArtifact_gemsets.rows
    } else this.#listGems()
  }

  #listGems(): void {
    const bySlot = this.#listing === "slot"
    // The same id is compared with the slot or with the set, depending on the listing.
    const all = this.#cache.getSortedGemList().filter(({ pos, suit }) => (bySlot ? pos : suit) === this.#listedId)
    // The notes go by the gems before the attribute filter: they mean that the player owns none
    // here, not that the filter found none.
    this.need("body/txtNoSlotGem").active = !all.length && bySlot
    this.need("body/txtNoSetGem").active = !all.length && !bySlot
    // A set without gems offers nothing to filter, while a slot keeps the button even when empty.
    this.need("filters/btnAttr").active = all.length > 0 || bySlot
    // Compares the first base attribute with the filter; 0 lets all gems pass.
    this.#gems.datas = all.filter(({ base_attr }) => !this.#mainAttribute || base_attr[0]?.k === this.#mainAttribute)
    this.need("filters/btnAttr/txtName", Label).text = this.#mainAttribute
      ? (configAttribute.getDataByKey(this.#mainAttribute)?.name ?? "")
      : GetLanguage(Texts.Anything)
  }

  #chooseAttribute(): void {
    const button = this.need("filters/btnAttr")
    this.need("filters/btnAttr/imgArrow").flipY = true
    uiMgr.openView("EquipConditionListView", {
      typeStr: "artifactattr",
      selectValue: this.#mainAttribute,
      targetNode: button,
    })
  }

  #onAttribute({ typeStr, selectValue }: ConditionChange): void {
    // Other views use this event too, for example with the type for qualities.
    if (typeStr !== "artifactattr") return
    this.#mainAttribute = Number(selectValue)
    this.#showList()
  }

  // Details of the tapped gem

  #showDetail(id: number): void {
    // Set even before the gem is looked up; if there is none, `#closeDetail` resets it to 0.
    this.#shownGem = id
    const gem = this.#cache.getStoneInfoByID(id)
    if (!gem) {
      // A remembered gem may be gone by the time an update draws the details again.
      this.#closeDetail()
      return
    }
    const worn = this.#cache.gemIn(gem.pos)
    // There is nothing to compare if the slot is empty or the chosen gem is itself the worn one.
    const other = worn && worn.id !== gem.id ? worn : undefined
    this.need("detail").active = true
    this.need("detail/cards/worn").active = !!other
    this.#chosen.show(gem)
    if (other) this.#worn.show(other)
    this.#actions.show(gem)
    // The buttons belong to the chosen gem, which is on the left if two gems are shown.
    this.need("detail/buttons").x = other ? LEFT_CARD : 0
  }

  #closeDetail(): void {
    this.#shownGem = 0
    this.need("detail").active = false
  }

  // Sums of all worn gems

  #showTotals(): void {
    // A set counts from two worn gems, and the one with the most comes first. Counts of 1, 2 and 4
    // leave the sets with 4 and 2, in this order.
    const sets = [...this.#cache.getStoneSuitInfo()].filter(([, worn]) => worn >= 2).sort(([, a], [, b]) => b - a)
    const sums = this.#cache.getAllGemAttr()
    this.need("top/txtNothing").active = !sums.length
    // The old text has to be emptied, or it would remain behind the note that no gem is set.
    if (!sums.length) {
      this.need("top/totals/view/content/txtTotals", RichText).text = ""
      return
    }
    const heading = (text: Texts) => `<b>${coloured(GetLanguage(text), HEADING)}</b>`
    const lines = [
      heading(Texts.AllGemsTogether),
      ...sums.map(
        ({ attr, value }) => `${configAttribute.getDataByKey(attr)?.name ?? ""}  <b>${gemAmount(attr, value)}</b>`,
      ),
      "",
      heading(Texts.Sets),
    ]
    // Reached when gems are worn but no two of them share a set.
    if (!sets.length) lines.push(GetLanguage(Texts.NoSetIsActiveYet))
    for (const [set, worn] of sets) {
      const { name = "", bonus2_desc = "", bonus4_desc = "" } = configArtifact_gemsets.getDataByKey(set) ?? {}
      lines.push(`<b>${name}</b>`, bonusText(Texts.TwoOfTheSet, bonus2_desc, true))
      // Four worn gems list both bonuses; with two or three, the second one is left out.
      if (worn >= 4) lines.push(bonusText(Texts.FourOfTheSet, bonus4_desc, true))
    }
    this.need("top/totals/view/content/txtTotals", RichText).text = lines.join("<br/>")
  }
}
