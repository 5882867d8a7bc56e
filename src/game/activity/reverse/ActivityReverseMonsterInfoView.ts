/*
 * Pages through all monsters and offers the actions that fit the shown one. The opening arguments
 * pick the first page and say whether the line-up may be changed from here. Actions only send
 * requests; the buttons follow once the cache or the bag reports a change and show runs again.
 */
import { Texts } from "../../../../build/generated/texts"
import { decimal } from "../../../base/numbers"
import { tip } from "../../../ui/text/tip"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { firstOf, owned, showPrice } from "../../shared/prices"
import { ResItems } from "../../shared/widgets/ResItems"
import { type MonsterPage, MonsterPages } from "./MonsterPages"
import { BONE, type Monster } from "./ReverseDefine"

/** The screen that opened the view. Only the line-up adds and removes monsters. */
export enum MonsterUse {
  /**
   * Opened from the list of all monsters: owned ones show a mark instead of line-up buttons.
   */
  Gallery = 1,
  LineUp = 2,
}

/** A monster's figures, with buttons to unlock it and to change the line-up. */
export class ActivityReverseMonsterInfoView extends MonsterPages<Monster> {
  declare openArgs: [monster: number, use: MonsterUse]
  #purse!: ResItems

  override onInit(): void {
    super.onInit()
    this.#purse = new ResItems(this)
    this.#purse.init([BONE])
    // The shown monster is read at the time of the tap, so the buttons act on the current page,
    // not on the one the view opened with.
    this.onClick("buttons/btnUnlock", () => this.shown && this.#unlock(this.shown))
    this.onClick("buttons/btnWear", () => this.shown && this.#wear(this.shown.id))
    this.onClick("buttons/btnRemove", () => this.shown && this.#remove(this.shown.id))
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    // Spending or gaining goods changes both the purse and how the price is shown.
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, () => {
      this.#purse.update()
      this.show()
    })
  }

  override onAfterOpen(): void {
    const [monster] = this.openArgs
    const all = ISN("ActivityReverseDataCache").getMonsterList()
    this.#purse.update()
    this.setPages(
      all,
      all.findIndex(({ id }) => id === monster),
    )
  }

  protected override pageOf({
    name,
    desc,
    unitId,
    maxCd,
    scaling,
    adjust_location,
    range,
    speed,
  }: Monster): MonsterPage {
    // maxCd is divided by 1000, so 1500 is shown as 1.5. The order matches the last three icons in
    // the window's layout.
    const more = [range, speed, decimal(maxCd / 1000)]
    return { name, description: desc, unit: unitId, scale: scaling, y: adjust_location, more }
  }

  protected override show(): void {
    super.show()
    const monster = this.shown
    if (!monster) return
    const cache = ISN("ActivityReverseDataCache")
    const isOwned = cache.isOwned(monster.id)
    const place = cache.monsterEquipPos(monster.id)
    // An unowned monster shows only the unlock button. An owned one shows the add or the remove
    // button in the line-up, depending on whether it has a place, and imgUsed in the gallery.
    // Places count from 1, so testing for a truthy place is enough.
    const canPlace = isOwned && this.openArgs[1] === MonsterUse.LineUp
    const [gtid, count] = firstOf(monster.spend)
    this.need("buttons/btnUnlock").active = !isOwned
    this.need("buttons/btnWear").active = canPlace && !place
    this.need("buttons/btnRemove").active = canPlace && !!place
    this.need("buttons/imgUsed").active = isOwned && !canPlace
    // A count of 0 means there is no price, so a free monster shows the bare button.
    this.need("buttons/btnUnlock/price").active = count > 0
    if (count) showPrice(this, this.need("buttons/btnUnlock/price/cost"), gtid, count)
  }

  /**
   * The day is checked before the price, so a monster that is still to come gives that message
   * even if the player could pay.
   */
  #unlock({ id, unlock_day, spend }: Monster): void {
    const [gtid, count] = firstOf(spend)
    if (unlock_day > ISN("ActivityReverseDataCache").getOpenDay()) tip(Texts.MonsterNotAvailableYet)
    else if (owned(gtid) < count) tip(Texts.TooLittle)
    else ISN("ActivityReverseControl").send_24_112(id)
  }

  /**
   * With no free place, the line-up view below, if open, takes over and asks which monster makes
   * room. This view closes either way, which uncovers that choice.
   */
  #wear(id: number): void {
    const place = ISN("ActivityReverseDataCache").getEmptyPos(id)
    if (place) ISN("ActivityReverseControl").send_24_113([{ k: place, v: id }])
    else uiMgr.getOpenView("ActivityReverseQueueView")?.selectWear(id)
    this.close()
  }

  /**
   * Sends monster 0 for the place, which empties it. A monster outside the line-up sends nothing.
   */
  #remove(id: number): void {
    const place = ISN("ActivityReverseDataCache").monsterEquipPos(id)
    if (place) ISN("ActivityReverseControl").send_24_113([{ k: place, v: 0 }])
    this.close()
  }
}
