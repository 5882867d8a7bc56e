/*
 * Keeps the details of one crop current, and closes the view once the crop reaches a state that it
 * does not show. The player's own crop is read from PlantModel each time, while another player's
 * comes from `#land`, which the opening arguments and farm events replace. Updates go through
 * `#show`, which either closes the view or hands the crop to `#showCrop`. Between updates, a timer
 * refreshes the countdown and asks for another player's farm again when a time has run out. The
 * buttons check the crop anew before they open the fertilizer view or send a thief.
 */
import type { FarmCrop, FarmLand } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { WHOLE } from "../../../../base/shares"
import { CropState } from "../../../../config/contract/farm"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { goodsName } from "../../../shared/goodsName"
import { ItemGrid } from "../../../shared/widgets/ItemGrid"
import { canSteal } from "../canSteal"
import { isTimed } from "../fields/Field"
import { PlantEventDefine } from "../PlantDefine"

const { GROWING, MATURE, COLLECTING, WAIT_FETCH, STEALING } = CropState
const HIDDEN = "???"

/** Shows the crop of a field. The player can fertilize it, or water or steal from another player's crop. */
export class PlantDetailView extends BaseView {
  /** `roleId`: the farm's owner, or 0 for the player. */
  declare openArgs: [land: number, roleId: number, info: FarmLand]
  readonly #model = ISN("PlantModel")
  #slot!: ItemGrid
  #land!: FarmLand
  /**
   * Whether a request for the other player's farm awaits its answer. It keeps the timer from
   * sending a new one every second.
   */
  #hasRequested = false
  /**
   * Set as soon as the view decides to close, so that later events cannot show the tip or close it
   * a second time.
   */
  #isClosing = false
  /**
   * True for a growing crop without a step yet. Its name, picture and most facts stay hidden, and
   * it cannot be fertilized or watered.
   */
  #isUnknown = false

  override onInit(): void {
    const item = this.need("root/about/item")
    this.#slot = new ItemGrid(this, item, () => {
      // The item's tips would reveal which crop it is.
      if (!this.#isUnknown) ISN("BagModel").OpenItemTips(this.#slot.itemId, item)
    })
    // Both buttons share a handler, which tells the cases apart by the farm's owner.
    for (const button of ["btnFertilize", "btnHelp"]) this.onClick(`root/actions/${button}`, () => this.#help())
    this.onClick("root/actions/btnSteal", () => this.#steal())
  }

  override registerUpdateHandler(): void {
    this.addEvent(PlantEventDefine.ROLE_LAND_INFO_UPDATE, (roleId, land) => {
      const [field, farmer] = this.openArgs
      // A farmer of 0 stands for the player, so it is replaced by the player's id before the
      // comparison. An update without a land fails the first test.
      if (land?.id !== field || roleId !== (farmer || ISN("RoleDataCache").GetRoleId())) return
      this.#land = land
      this.#show()
    })
    // This also arrives after a reconnect. Earlier requests may be lost.
    this.addEvent(PlantEventDefine.HOME_FARM_INFO_INIT, () => {
      this.#hasRequested = false
      // Another player's farm is not redrawn here. Clearing the flag is enough, since the next
      // tick can then ask for it again.
      if (!this.#isOther) this.#show()
    })
    this.addEvent(PlantEventDefine.ROLE_HOME_FARM_INFO_BACK, farm => {
      if (!this.#isOther || farm.role_id !== this.openArgs[1]) return
      this.#hasRequested = false
      // A field that the reply lacks becomes a land without a crop, which makes `#show` close the
      // view.
      this.#land = farm.landIdToInfo.get(this.openArgs[0]) ?? { id: this.openArgs[0] }
      this.#show()
    })
  }

  override onAfterOpen(): void {
    // Both flags must be cleared before `#show`, which does nothing while `#isClosing` is set.
    this.#hasRequested = this.#isClosing = false
    this.#land = this.openArgs[2]
    this.every(1, () => this.#everySecond())
    this.#show()
  }

  get #isOther(): boolean {
    const [, roleId] = this.openArgs
    return !!roleId && roleId !== ISN("RoleDataCache").GetRoleId()
  }

  get #crop(): FarmCrop | undefined {
    const crop = this.#isOther ? this.#land.crop : this.#model.getLandCropInfo(this.openArgs[0])
    // A crop whose state is 0 or absent counts as no crop, so callers need to test only for
    // undefined.
    return crop?.state ? crop : undefined
  }

  #show(): void {
    if (this.#isClosing) return
    const crop = this.#crop
    const reason = crop && this.#closingReason(crop)
    // Compares with undefined because a reason of 0 also closes the view, just without a tip.
    if (!crop || reason !== undefined) {
      this.#isClosing = true
      if (reason) tip(reason)
      this.close()
      return
    }
    this.#showCrop(crop)
  }

  /** Returns the text that explains why the view closes, 0 to close without a text, or undefined to stay open. */
  #closingReason({ state, robber }: FarmCrop): Texts | 0 | undefined {
    // A ripe crop closes the view only on the player's own farm. On another farm it stays open so
    // that the player can steal.
    if (state === MATURE && !this.#isOther) return Texts.ItIsRipe
    if (state === WAIT_FETCH) return Texts.AllOfItHasBeenGathered
    // The player's own thief on another farm needs no explanation, so the view closes silently.
    // Any other case names the thief as the reason.
    if (state === STEALING)
      return this.#isOther && robber?.id === ISN("RoleDataCache").GetRoleId() ? 0 : Texts.AThiefIsInThisField
    return undefined
  }

  #showCrop(crop: FarmCrop): void {
    const { cfg_id, state, fruit_count, real_fruit_count } = crop
    const row = configFarm_greens.getDataByKey(cfg_id)
    const isGrowing = state === GROWING
    // Must be set before the texts below, because `known` and `#timeLeft` both read it.
    this.#isUnknown = isGrowing && !this.#model.getCropShowByInfo(crop)?.step
    const known = (text: string | number) => (this.#isUnknown ? HIDDEN : String(text))
    const time = (seconds = 0) => TimeUtil.formatTimeForSecond(seconds)
    this.need("root/imgTitle/txtTitle", Label).text = known(goodsName(cfg_id))
    this.need("root/about/txtDesc", Label).text = row?.desc ?? ""
    this.#slot.SetItemId(cfg_id)
    this.need("root/about/item/imgIcon").active = !this.#isUnknown
    const base = row?.reward[1] ?? 0
    // Shows only a surplus over the base reward: a base of 10 and a real count of 13 give "10 +3",
    // while a real count of 10 or less gives "10".
    const more = real_fruit_count > base ? ` +${real_fruit_count - base}` : ""
    const isOwnHarvest = state === COLLECTING && !this.#isOther
    this.need("root/about/item/collecting").active = isOwnHarvest
    // An empty text hides its row, so these conditions also decide which rows appear. While the
    // player's own crop grows, `collect` is the full gathering time; during gathering it is the
    // time left. The thief's share is rounded down: with WHOLE at 10000, 55 fruits at a ratio of
    // 1000 give 5.
    this.#showFacts({
      get: isGrowing ? known(`${base}${more}`) : isOwnHarvest ? String(real_fruit_count) : "",
      collect:
        isGrowing && !this.#isOther ? known(time(row?.harvest_time)) : state === COLLECTING ? this.#timeLeft(crop) : "",
      grow: isGrowing ? this.#timeLeft(crop) : "",
      stealGet: this.#isOther && !isGrowing ? String(Math.floor((fruit_count * (row?.stolen_ratio ?? 0)) / WHOLE)) : "",
      stealTime: this.#isOther && state !== COLLECTING ? known(time(row?.stolen_time)) : "",
    })
    this.need("root/actions/btnFertilize").active = isGrowing && !this.#isOther && !this.#isUnknown
    this.need("root/actions/btnHelp").active = isGrowing && this.#isOther && !this.#isUnknown
    this.need("root/actions/btnSteal").active = !isGrowing && this.#isOther
  }

  /** Shows the facts that have a text, and hides the others. */
  #showFacts(facts: Readonly<Record<string, string>>): void {
    for (const [name, text] of Object.entries(facts)) {
      this.need(`root/facts/${name}`).active = !!text
      this.need(`root/facts/${name}/txtValue`, Label).text = text
    }
  }

  #everySecond(): void {
    const crop = this.#crop
    if (!crop || this.#isClosing) return
    // Redraws everything when the crop becomes known, since the name, picture and buttons change
    // along with the time.
    if (this.#isUnknown && this.#model.getCropShowByInfo(crop)?.step) this.#show()
    this.#showTime(crop)
    // A time below 0 means that the state should have changed, so the farm is requested once.
    // Storing the returned value lets the next tick try again if it is false.
    if (this.#isOther && isTimed(crop) && leftOf(crop) < 0 && !this.#hasRequested)
      this.#hasRequested = ISN("PlantControl").reqFarmInfo(this.openArgs[1])
  }

  #showTime(crop: FarmCrop): void {
    // Only these two states have a countdown. The line written must be the one that `#showCrop`
    // made visible for the state.
    if (crop.state !== GROWING && crop.state !== COLLECTING) return
    const line = crop.state === GROWING ? "grow" : "collect"
    this.need(`root/facts/${line}/txtValue`, Label).text = this.#timeLeft(crop)
  }

  #timeLeft(crop: FarmCrop): string {
    // Stays at zero when the time has passed but the new state has not arrived yet.
    return this.#isUnknown ? HIDDEN : TimeUtil.formatTimeForSecond(Math.max(0, leftOf(crop)))
  }

  #help(): void {
    const crop = this.#crop
    if (!crop) return
    const [land, roleId] = this.openArgs
    const left = leftOf(crop)
    // The limit applies only to other players' crops. Without a config row it is 0, so help is
    // refused there.
    const most = configFarm_greens.getDataByKey(crop.cfg_id)?.help_limit ?? 0
    if (this.#isOther && crop.help_times >= most) tip(Texts.FieldHasHadEnoughHelp)
    else if (left <= 0) tip(Texts.ItIsRipeAlready)
    else uiMgr.openView("FertilizeSelectView", land, roleId, left)
  }

  #steal(): void {
    // `canSteal` shows its own reason for a refusal, so nothing more is said here. The number of
    // thieves on the way is a separate check.
    if (!canSteal(this.#crop, true)) return
    if (!this.#model.checkCanStealByStealingCount()) tip(Texts.AllYourThievesAreOnTheWay)
    else ISN("PlantControl").reqHomeFarmPick(this.openArgs[1], this.openArgs[0])
  }
}

/** Seconds until the crop's state ends. Fertilizer shortens only its growth. */
function leftOf({ state, end_time, acc_time }: FarmCrop): number {
  // With an end time of 1000, 200 seconds of acceleration and a server time of 700, a growing crop
  // has 100 seconds left and a crop in another state has 300. The result is negative once the time
  // has passed.
  return end_time - (state === GROWING ? acc_time : 0) - TimeUtil.serverTime
}
