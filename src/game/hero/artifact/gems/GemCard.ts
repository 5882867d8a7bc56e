/*
 * Turns a gem into the title, attribute rows, set bonuses and padlock of a card. `show` keeps the
 * gem and fills everything, while `showLock` looks the gem up again by its id, so the padlock can
 * be refreshed alone after an update. The constructor must find its nodes under the names that
 * `GemPaper` gives them.
 */
import type { GemInfo } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { Label } from "../../../../engine/components/Label"
import { RichText } from "../../../../engine/components/RichText"
import { ScrollView } from "../../../../engine/components/ScrollView"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { quickTaps } from "../../../../engine/quickTaps"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { coloured, colourOf } from "../../../shared/colours"
import { gemAmount, gemTitle, showGem } from "./showGem"

interface GemAttribute {
  /**
   * The key of the attribute in `configAttribute`; `v` is its amount.
   */
  readonly k: number
  readonly v: number
  /** Random attributes are coloured by their value. */
  readonly isMain: boolean
}

const ACTIVE = 0x315f14
const INACTIVE = 0x867b72
const PLAIN = 0x533e2a

/**
 * Takes only the first base attribute, so there is at most one main row, and it comes before the
 * random ones. A gem with one base and three random attributes gives four rows.
 */
export function attributesOf({ base_attr, rand_attr }: GemInfo): GemAttribute[] {
  return [
    ...base_attr.slice(0, 1).map(({ k, v }) => ({ k, v, isMain: true })),
    ...rand_attr.map(({ k, v }) => ({ k, v, isMain: false })),
  ]
}

/** An attribute of a gem. Its node has the labels `txtName` and `txtValue`. */
class GemAttributeRow extends ListItem<GemAttribute> {
  override onRender({ k, v, isMain }: GemAttribute): void {
    const [name, value] = [this.need("txtName", Label), this.need("txtValue", Label)]
    name.text = configAttribute.getDataByKey(k)?.name ?? ""
    value.text = `+${gemAmount(k, v)}`
    const colour = isMain ? PLAIN : colourOf(ISN("ArtifactDataCache").getGemAttrColor(k, v))
    name.color = value.color = colour
  }
}

/** Fills a `GemPaper` with the details of a gem. Its button locks and unlocks the gem. */
export class GemCard {
  readonly #list: UIList<GemAttributeRow>
  #gem?: GemInfo

  constructor(
    readonly view: BaseView,
    readonly node: Node,
  ) {
    this.#list = view.addList(need(node, "attributes", ScrollView), GemAttributeRow, { atOnce: true, scrolls: false })
    // Sends only the id. The picture changes when `showLock` runs, not at the tap.
    view.onClick(need(node, "btnLock"), () => this.#gem && ISN("ArtifactControl").reqGemLock(this.#gem.id))
  }

  show(gem: GemInfo): void {
    const { node } = this
    // Must run before `#gem` is replaced, or the ids would always match. Showing the same gem
    // again keeps the player's scroll position.
    if (gem.id !== this.#gem?.id) need(node, "scroll", ScrollView).scrollToTop()
    this.#gem = gem
    showGem(this.view, need(node, "slot"), gem)
    // `showGem` has just written the level into the slot. The card has its own label for it, so
    // this must come afterwards.
    need(node, "slot/txtLevel", Label).text = ""
    need(node, "txtTitle", Label).text = gemTitle(gem)
    need(node, "txtLevel", Label).text = `Lv.${gem.lv}`
    this.#list.datas = attributesOf(gem)
    const { bonus2_desc = "", bonus4_desc = "" } = configArtifact_gemsets.getDataByKey(gem.suit) ?? {}
    // Counts the worn gems of this gem's set, whether or not this gem is worn. With 3 worn, the
    // first bonus is active and the second is not.
    const worn = ISN("ArtifactDataCache").getStoneSuitInfo().get(gem.suit) ?? 0
    const bonuses = [
      bonusText(Texts.TwoOfTheSet, bonus2_desc, worn >= 2),
      bonusText(Texts.FourOfTheSet, bonus4_desc, worn >= 4),
    ]
    need(node, "scroll/view/content/txtSet", RichText).text = bonuses.join("<br/>")
    this.showLock()
  }

  /** Updates the padlock. Does nothing if the player no longer has the gem. */
  showLock(): void {
    // The kept gem may be out of date, so the lock state comes from the cache.
    const gem = this.#gem && ISN("ArtifactDataCache").getStoneInfoByID(this.#gem.id)
    if (!gem) return
    const button = need(this.node, "btnLock", Sprite)
    button.picture = gem.is_lock ? "kit/token-52/gold/padlock" : "kit/token-52/quiet/padlock-open"
    quickTaps.setSubject(button.node, gem.is_lock)
  }
}

/** Returns markup for a bonus of a set. */
export function bonusText(title: Texts, desc: string, isActive: boolean): string {
  return coloured(`<b>${GetLanguage(title)}:</b><br/>${desc}`, isActive ? ACTIVE : INACTIVE)
}
