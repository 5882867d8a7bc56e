/*
 * Shows the page on which the player equips, upgrades and composes skills or pets, and switches
 * between saved loadouts. What differs between skills and pets comes from `kind`, which a subclass
 * supplies. Cells and rows pass their taps to the page or to `kind`, and the page doesn't redraw
 * after a request: it waits for the events that `kind` names. If no slot is free, the page
 * remembers the chosen id, and the next tap on a filled slot replaces that slot's content.
 */
import { Texts } from "../../../../build/generated/texts"
import { ChatContentType } from "../../../config/contract/chat"
import { ComposeAmount } from "../../../config/contract/goods"
import { textWith } from "../../../core/util/textWith"
import { Button } from "../../../engine/components/Button"
import { Clip } from "../../../engine/components/Clip"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { ScrollView } from "../../../engine/components/ScrollView"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { quickTaps } from "../../../engine/quickTaps"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { RedPointType } from "../../../ui/red/RedPointType"
import { tip } from "../../../ui/text/tip"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { need } from "../../../ui/view/need"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { refuseBelowChatLevel } from "../../people/chat/public/refuseBelowChatLevel"
import { showRules } from "../message/showRules"
import { firstOf, owned } from "../prices"
import { showUse } from "../widgets/showUse"
import type { LoadoutKind } from "./LoadoutKind"
import { totalEffect } from "./totalEffect"

/** Tint of skills and pets that the player doesn't own. */
const DARK = 0x888888

/** A skill or pet in the list. */
class LoadoutCell extends ListItem<number, LoadoutMainView> {
  override onInit(): void {
    this.onClick("btnWear", () => this.view.wear(this.data))
    // The cell only knows its id, so the slot is looked up first. The id 0 empties it.
    this.onClick("btnRemove", () => this.view.wearAt(this.view.kind.wornAt(this.data), 0))
    // The whole cell handles taps.
    this.need("slot").get(Button)!.enabled = false
    // The lock must not cover the picture.
    const lock = this.need("slot/imgLock", Sprite)
    lock.picture = "kit/token-42/disabled/padlock"
    lock.node.setPosition(34, -26)
  }

  override onRender(id: number): void {
    const { kind } = this.view
    const level = kind.levelOf(id)
    // The top level is recognized by the missing price of the next one: at level 10 without a
    // price for 11, this is true. Level 0 means not owned and never counts as top.
    const isTop = level > 0 && !kind.priceAt(id, level + 1)
    const isWorn = kind.wornAt(id) > 0
    const slot = this.need("slot")
    kind.showSlot(this.view, slot, { id, level: isTop || !level ? undefined : level })
    // Both cases set a color, because the same cell is rendered again after updates and would
    // otherwise stay dark once the skill or pet is owned.
    for (const part of ["imgFrame", "imgIcon"]) need(slot, part, Sprite).color = level ? 0xffffff : DARK
    need(slot, "imgLock").active = !level
    this.need("imgMax").active = isTop
    this.need("imgRecommended").active = this.view.isRecommended(id)
    this.need("imgUpgrade").active = kind.canRaise(id)
    showUse(this.need("btnWear"), this.need("btnRemove"), level > 0, isWorn)
    this.need("imgWorn").active = level > 0 && isWorn
    this.need("txtLocked").active = !level
    showPieces(this.need("pieces"), kind, id, level, true)
  }

  override onTap(): void {
    this.view.kind.open(this.data)
  }
}

/** One of the player's loadouts. */
class LoadoutRow extends ListItem<number, LoadoutMainView> {
  override onInit(): void {
    const { kind } = this.view
    this.onClick("btnName", () => uiMgr.openView("TabRenameView", this.data, kind.system))
    this.onClick("btnShare", () => this.view.share(this.data))
    this.onClick("btnUse", () => kind.chooseTab(this.data))
    this.view.wireTab(this)
  }

  override onRender(tab: number): void {
    const { kind } = this.view
    this.need("imgIndex/txtIndex", Label).text = String(tab)
    this.need("btnName/txtName", Label).text = kind.tabName(tab)
    const isCurrent = kind.currentTab() === tab
    this.need("imgCurrent").active = isCurrent
    this.need("btnUse").active = !isCurrent
    for (const place of kind.places) kind.showSlot(this.view, this.need(`slot${place}`), kind.placeIn(tab, place))
  }
}

/** The page of all skills or pets, with the current and the saved loadouts. Its prefab is a `LoadoutPage`. */
export abstract class LoadoutMainView extends BaseSubView {
  /**
   * Must be available before `onInit`, which already reads the slots, texts and red point paths
   * from it.
   */
  abstract readonly kind: LoadoutKind
  #list!: UIList<LoadoutCell>
  #tabs!: UIList<LoadoutRow>
  /**
   * Read once per opening, like `#all`. Events redraw the cells but don't fetch these ids again.
   */
  #recommended: readonly number[] = []
  #all: number[] = []
  /**
   * Result of the last `#showAll`, which `#raiseAll` sends without checking the prices again.
   */
  #canRaise: number[] = []
  /** The skill or pet for which the player has to choose a slot. 0: none. */
  #chosen = 0

  /** Adds handlers for further buttons of a loadout's row. */
  wireTab(_row: ListItem<number, LoadoutMainView>): void {}

  override onInit(): void {
    const { kind } = this
    this.#list = this.addList("box/scroll", LoadoutCell)
    this.#tabs = this.addList("strip/panel/scroll", LoadoutRow, { atOnce: true })
    for (const place of kind.places) {
      this.onClick(`worn/slot${place}/slot`, () => this.#onPlace(place))
      this.onClick(`worn/slot${place}/btnRemove`, () => this.wearAt(place, 0))
    }
    this.onClick("wearMask", () => this.#choose(0))
    this.onClick("worn/btnTabs", () => this.#showTabs(!this.need("strip").active))
    this.onClick("strip/mask", () => this.#showTabs(false))
    this.onClick("worn/btnHelp", () => showRules(kind.texts.help))
    this.onClick("buttons/btnWearAll", () => kind.wearBest(this.#all))
    this.onClick("buttons/btnUpgradeAll", () => this.#raiseAll())
    this.onClick("buttons/btnComposeAll", () =>
      ISN("BagControl").reqGoodsComposeSkillPet(ComposeAmount.All, kind.composeType, kind.composable()),
    )
    // Maps each button's node name to its family of red points. `as const` keeps the values as
    // literals, since `redPath` doesn't accept any string.
    const dots = { btnWearAll: "equip", btnUpgradeAll: "upgrade", btnComposeAll: "compose" } as const
    for (const [button, family] of Object.entries(dots))
      this.addRedPoint(kind.redPath(family), this.need(`buttons/${button}`), { x: 96, y: 28 }, RedPointType.Dot)
  }

  override registerUpdateHandler(): void {
    const { worn, list, waits, tabs } = this.kind.events
    // Equipping changes no levels or goods, so redrawing the slots and the cells is enough here.
    for (const event of worn)
      this.addEvent(event, () => {
        this.#showWorn()
        this.#list.updateAll()
      })
    // Goods count as well, because owned pieces decide the progress bars and what can be raised.
    // `#showAll` doesn't draw the worn slots, hence the separate call.
    for (const event of [...list, BagEventDefine.GOODS_LIST_UPDATE])
      this.addEvent(event, () => {
        this.#showWorn()
        this.#showAll()
      })
    this.addEvent(waits, this.#choose)
    for (const event of tabs) this.addEvent(event, this.#showTabNames)
  }

  override onAfterOpen(): void {
    // Forgets requests from before this opening. A slot still marked as pending would be passed
    // over by `emptyFor`.
    this.kind.pendingSlots.clear()
    audioMgr.playSound("common_jiemian")
    this.#all = this.kind.list()
    this.#recommended = this.kind.recommended()
    // Ends a choice left from the last opening. It also draws the worn slots, because `#choose`
    // ends with `#showWorn`.
    this.#choose(0)
    this.#list.datas = this.#all
    // Loadouts are numbered from 1: three of them give [1, 2, 3].
    this.#tabs.datas = Array.from({ length: this.kind.tabs }, (_, i) => i + 1)
    this.#showAll()
    this.#showTabNames()
  }

  override onBeforeClose(): void {
    this.#showTabs(false)
  }

  isRecommended(id: number): boolean {
    return this.#recommended.includes(id)
  }

  /** Puts a skill or pet into the first free slot, or asks which slot to replace. */
  wear(id: number): void {
    const place = this.kind.emptyFor(id)
    if (place) this.wearAt(place, id)
    else this.#choose(id)
  }

  wearAt(place: number, id: number): void {
    // Does nothing while a slot is being chosen, so the remove buttons have no effect then.
    // `#onPlace` therefore ends the choice before it calls this.
    if (!this.#chosen) this.kind.wearAt(place, id)
  }

  /** Opens the chat with a loadout to share. The player chooses the recipient. */
  share(tab: number): void {
    if (!refuseBelowChatLevel(Texts.ShareFromLevel))
      uiMgr.openView("ChatView", undefined, undefined, { contentType: ChatContentType.Share, ...this.kind.share(tab) })
  }

  // Current loadout

  #showWorn(): void {
    const { kind } = this
    for (const place of kind.places) {
      const node = this.need(`worn/slot${place}`)
      const worn = kind.worn(place)
      if (worn !== "empty") kind.pendingSlots.fill(place)
      kind.showSlot(this, need(node, "slot"), worn)
      const pieces = need(node, "pieces")
      // A slot is "locked", "empty" or an object with an id. Only the object has pieces to count
      // and something to remove.
      pieces.active = typeof worn === "object"
      if (typeof worn === "object") showPieces(pieces, kind, worn.id, worn.level ?? 0, false)
      need(node, "btnRemove").active = typeof worn === "object"
    }
  }

  #onPlace(place: number): void {
    const worn = this.kind.worn(place)
    if (worn === "locked") this.kind.showLockReason(place)
    else if (worn === "empty") return
    else if (!this.#chosen) this.kind.open(worn.id)
    else {
      // The order matters: `#choose(0)` clears the field, so the id is copied first, and `wearAt`
      // ignores calls until the field is cleared.
      const chosen = this.#chosen
      this.#choose(0)
      this.wearAt(place, chosen)
    }
  }

  #choose(id: number): void {
    this.#chosen = id
    this.need("wearMask").active = id > 0
    this.need("txtChoose").active = id > 0
    // While choosing, a tap fills the slot. A quick second tap must not open the slot's new content.
    for (const place of this.kind.places) quickTaps.setSubject(this.need(`worn/slot${place}/slot`), id > 0)
    this.#showWorn()
  }

  // List

  #showAll(): void {
    const { kind } = this
    this.#list.updateAll()
    // Unlike `kind.canRaise`, this only checks the first goods of a price.
    this.#canRaise = this.#all.filter(id => {
      const level = kind.levelOf(id)
      // Those not owned and those at the top level get no price, and the `!!price` below leaves
      // them out. At level 3 the price of level 4 counts: if it is 10 pieces, owning 10 is enough
      // and 9 is not.
      const price = level ? kind.priceAt(id, level + 1) : undefined
      const [piece, count] = firstOf(price)
      return !!price && owned(piece) >= count
    })
    this.need("buttons/btnUpgradeAll", Button).grey = !this.#canRaise.length
    this.need("buttons/btnComposeAll").active = kind.canCompose()
    this.need("worn/txtEffect", Label).text = textWith(Texts.BonusPercent, totalEffect(kind, this.#all))
  }

  #raiseAll(): void {
    // `#showAll` greys the button in this case but leaves it visible. The tip replaces a request
    // with an empty list.
    if (!this.#canRaise.length) {
      tip(this.kind.texts.nothingToRaise)
      return
    }
    audioMgr.playSound(this.kind.raiseSound)
    this.kind.raise(this.#canRaise)
  }

  // Saved loadouts

  #showTabs(on: boolean): void {
    this.need("strip").active = on
    this.need("worn/btnTabs/imgArrow").angle = on ? 180 : 0
    if (!on) return
    // Events about worn slots don't redraw these rows, so they are brought up to date whenever the
    // strip opens.
    this.#tabs.updateAll()
    this.need("strip/panel/scroll", ScrollView).scrollToTop()
    this.need("strip/panel", Clip).play()
  }

  #showTabNames(): void {
    this.need("worn/btnTabs/txtName", Label).text = this.kind.tabName(this.kind.currentTab())
    this.#tabs.updateAll()
  }
}

/** Shows owned and needed pieces: for the next level or, at the top level, for composing a better one. */
function showPieces(bar: Node, kind: LoadoutKind, id: number, level: number, composes: boolean): void {
  const next = kind.priceAt(id, level + 1)
  // At the top level there is no next price, so the current level's price tells which piece to
  // count.
  const [piece, price] = firstOf(next ?? kind.priceAt(id, level))
  // A top-level cell in the list shows the piece's cost in `configMix`, or 0 if it has no entry. A
  // worn slot at the top level keeps the current level's price.
  const needed = next || !composes ? price : (configMix.getDataByKey(piece)?.cost ?? 0)
  // A need of 0 shows a full bar and avoids dividing by zero. The ratio isn't capped here: 15
  // pieces of 10 give 1.5.
  need(bar, "", ProgressBar).progress = needed ? owned(piece) / needed : 1
  need(bar, "txtNum", Label).text = `${owned(piece)}/${needed}`
}
