/*
 * Shows one level of a dungeon at a time and starts fights or sweeps through `DungeonControl`.
 * `#level` is the shared state: opening the view or a progress update sets it to the next level to
 * win, the arrows move it, and `#show` draws everything from it. Keys are drawn separately,
 * because they also change with the bag. Both buttons check the keys before they send a request.
 */
import { Texts } from "../../../../build/generated/texts"
import { percent } from "../../../base/numbers"
import type { ChapterType } from "../../../battle/enums"
import { textWith } from "../../../core/util/textWith"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { mapPicture } from "../../shared/mapPicture"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { ChapterEventDefine } from "../chapter/ChapterEventDefine"
import { drawsOf, isOpen, keysOf, keysText, levelOf, prizesOf, rowsOf } from "./dungeonEntries"

/** Height of the prizes in their well, with and without chances below them. */
const SLOTS_WITH_CHANCES = -5
/**
 * The labels with the chances hang 26 below the slots. Without them, the slots move down by 12
 * into that space.
 */
const SLOTS_ALONE = -17

/** Shows the levels of a dungeon with boss and rewards. The player can fight or sweep them here. */
export class DungeonInfoView extends BaseView {
  declare openArgs: [type: ChapterType]
  override fullScreen = true
  #prizes!: ItemSlots
  #key!: ItemGrid
  /**
   * Counted from 1. `#show` and both buttons read it, so a fight or sweep concerns the level on
   * display.
   */
  #level = 1

  override onInit(): void {
    this.#prizes = new ItemSlots(this, this.need("panel/prizes/slots"))
    this.#key = new ItemGrid(this, this.need("panel/keys/item"))
    this.onClick("stage/btnLeft", () => this.#turn(-1))
    this.onClick("stage/btnRight", () => this.#turn(1))
    this.onClick("panel/buttons/btnFight", () => this.#fight())
    this.onClick("panel/buttons/btnSweep", () => this.#sweep())
  }

  override registerUpdateHandler(): void {
    this.addEvent(BagEventDefine.GOODS_LIST_UPDATE, this.#showKeys)
    // A progress update also leaves an earlier level that the player has turned to, whereas a bag
    // update keeps the level and refreshes just the keys.
    this.addEvent(ChapterEventDefine.DUNGEON_UPDATE, this.#showNext)
  }

  override onAfterOpen(): void {
    this.need("title/txtTitle", Label).text = configChapter_type.getDataByKey(this.#type)?.name ?? ""
    this.#showNext()
  }

  get #type(): ChapterType {
    return this.openArgs[0]
  }

  /** Shows the next level to win, or the last one if all are won. */
  #showNext(): void {
    const next = levelOf(this.#type)
    // If the dungeon has ten levels and `levelOf` gives 11, there are no rows for 11, and level 10
    // is shown.
    this.#level = rowsOf(this.#type, next).length ? next : next - 1
    this.#show()
  }

  /**
   * Doesn't check the range itself. It relies on `#show`, which hides the left arrow on level 1
   * and the right one where no further level may be seen.
   */
  #turn(by: number): void {
    this.#level += by
    this.#show()
  }

  #show(): void {
    const [first] = rowsOf(this.#type, this.#level)
    if (!first) return
    // Levels are won in order: if `levelOf` gives 5, levels 1 to 4 are won.
    const isWon = this.#level < levelOf(this.#type)
    this.need("imgBg", Sprite).picture = mapPicture(first.map)
    this.need("panel/txtLevel", Label).text = textWith(Texts.LevelIs, this.#level)
    this.need("stage/done").active = isWon
    this.need("stage/btnLeft").active = this.#level > 1
    // With level 5 next, the arrow leads from 4 to 5 but not on to 6, since 5 isn't won yet.
    this.need("stage/btnRight").active = isWon && rowsOf(this.#type, this.#level + 1).length > 0
    this.need("panel/buttons/btnSweep").active = isWon
    this.showMonster(first.bossModel ?? 0, this.need("stage/model"), 3)
    this.#showPrizes()
    this.#showKeys()
  }

  #showPrizes(): void {
    const prizes = prizesOf(this.#type, this.#level)
    const draws = drawsOf(this.#type, this.#level)
    this.need("panel/prizes/txtHeld", Label).text = draws
      ? textWith(Texts.ItHoldsOfThese, draws)
      : GetLanguage(Texts.WhatItHolds)
    // A single prize with a chance is enough to move the whole row up.
    const hasChances = prizes.some(({ chance }) => chance !== undefined)
    this.need("panel/prizes/slots").y = hasChances ? SLOTS_WITH_CHANCES : SLOTS_ALONE
    const slots = this.#prizes.show(prizes.map(({ gtid, count }) => [gtid, count]))
    for (const [i, { node }] of slots.entries()) {
      // Slots and prizes are matched by index, so the order passed to `show` must stay that of
      // `prizes`. A chance of 0 is still written as a percentage; undefined clears the label.
      const chance = prizes[i]?.chance
      need(node, "txtChance", Label).text = chance === undefined ? "" : percent(chance)
    }
  }

  #showKeys(): void {
    const keys = keysOf(this.#type)
    this.need("panel/keys").active = !!keys
    if (!keys) return
    this.#key.SetItemId(keys.gtid)
    this.need("panel/keys/txtKeys", Label).text = keysText(keys)
    for (const name of ["btnFight", "btnSweep"]) this.need(`panel/buttons/${name}`, Button).grey = !keys.held
  }

  /** Returns true if no key is left, and then offers an ad for a key or shows a message. */
  #offerAdIfKeyless(): boolean {
    const keys = keysOf(this.#type)
    // Dungeons without keys have no limit here and pass.
    if (!keys || keys.held > 0) return false
    const ad = configChapter_type.getDataByKey(this.#type)?.ad
    if (ad) ISN("AdModel").tryWatchAd(ad)
    else tip(Texts.NoAttemptsLeft)
    // Also true when an ad is offered, so the fight or sweep doesn't go on by itself afterwards.
    // The player has to press the button again.
    return true
  }

  #fight(): void {
    const mode = configChapter_type.getDataByKey(this.#type)
    // The lock is checked before the keys, so that a locked dungeon never leads to an ad.
    if (!mode || !isOpen(mode, true) || this.#offerAdIfKeyless()) return
    // `enter` closes the open screens itself. While another fight is pending it does nothing, and
    // this view stays open.
    ISN("DungeonControl").enter(this.#type, this.#level, rowsOf(this.#type, this.#level)[0]?.bossModel)
  }

  #sweep(): void {
    // Whether the level is won isn't checked again, as `#show` activates the button on won levels
    // only.
    if (!this.#offerAdIfKeyless()) ISN("DungeonControl").reqSweep(this.#type, this.#level, 1)
  }
}
