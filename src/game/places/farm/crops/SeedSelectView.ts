/*
 * Lets a seed be picked and sends it to be planted in the field given on opening. Opening
 * refreshes the tiles and selects the first owned seed, and later updates of the player's goods
 * refresh them again. `#chosen` links the steps: `#choose` sets it along with the ring and the
 * button's colour, and `#plant` checks it before the request.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ADS_TYPE } from "../../../../config/contract/ads"
import { FarmGoods, SEEDS } from "../../../../config/contract/farm"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { RoleEventDefine } from "../../../hero/role/RoleDefine"
import { goodsName } from "../../../shared/goodsName"
import { NotificationKind, requestNotifications } from "../../../shared/hurry/requestNotifications"
import { showAdButton } from "../../../shared/hurry/showAdButton"
import { owned } from "../../../shared/prices"
import { ItemGrid } from "../../../shared/widgets/ItemGrid"
import { AdEventDefine } from "../../../trade/ads/AdDefine"

/**
 * The keys are node paths, so the seed that shares its place with the ad button needs the `found/`
 * prefix.
 */
const buttons = {
  "found/btnSeedGet": FarmGoods.Seed,
  btnSeedBuy: FarmGoods.BoughtSeed,
  btnSeedRare: FarmGoods.RareSeed,
}

/** Lets the player choose a seed for an empty field. */
export class SeedSelectView extends BaseView {
  declare openArgs: [land: number]
  readonly #slots = new Map<number, ItemGrid>()
  /**
   * The id of the chosen seed, or 0 for none.
   */
  #chosen = 0

  override onInit(): void {
    for (const [button, seed] of Object.entries(buttons)) {
      const slot = new ItemGrid(this, this.need(`${button}/item`))
      this.#slots.set(seed, slot)
      this.onClick(button, () => this.#choose(seed))
      this.need(`${button}/txtName`, Label).text = goodsName(seed)
    }
    this.onClick("found/btnSeedAd", () => ISN("AdModel").tryWatchAd(ADS_TYPE.AD_FARM_SEED))
    this.onClick("btnUse", () => this.#plant())
  }

  override registerUpdateHandler(): void {
    this.addEvent(AdEventDefine.AD_INFO_UPDATE, ad => ad === ADS_TYPE.AD_FARM_SEED && this.#showSeeds())
    this.addEvent(RoleEventDefine.ROLE_RES_UPDATE, () => {
      this.#showSeeds()
      // Picks the regenerating seed when it arrives, for example from an ad, but only while
      // nothing is chosen, so the player's choice is kept.
      if (!this.#chosen && owned(FarmGoods.Seed)) this.#choose(FarmGoods.Seed)
    })
  }

  override onAfterOpen(): void {
    this.#showSeeds()
    // The order of SEEDS decides which owned seed is preselected. Without any, 0 greys the button.
    this.#choose(SEEDS.find(seed => owned(seed) > 0) ?? 0)
  }

  #choose(seed: number): void {
    this.#chosen = seed
    for (const [button, other] of Object.entries(buttons)) this.need(`${button}/chosen`).active = other === seed
    // The grey button still has a handler, and `#plant` answers a press that gets through with a
    // tip.
    this.need("btnUse", Button).grey = !seed
  }

  /** Shows the seeds. An ad button replaces the regenerating seed when the player has none. */
  #showSeeds(): void {
    for (const [seed, slot] of this.#slots) {
      slot.SetItemId(seed)
      slot.SetItemNum(undefined, true)
    }
    const hasFound = owned(FarmGoods.Seed) > 0
    this.need("found/btnSeedGet").active = hasFound
    const ad = this.need("found/btnSeedAd")
    showAdButton(ad, ADS_TYPE.AD_FARM_SEED)
    // Must follow `showAdButton`, so that an owned seed has the last word and the two never
    // overlap.
    if (hasFound) ad.active = false
  }

  #plant(): void {
    if (!this.#chosen) tip(Texts.ChooseASeedFirst)
    else if (!owned(this.#chosen)) tip(Texts.YouHaveNoneOfTheseSeeds)
    else {
      ISN("PlantControl").reqHomeFarmPlant(this.#chosen, this.openArgs[0])
      // Runs only when both checks have passed and the planting request has been sent.
      requestNotifications(NotificationKind.Harvest, NotificationKind.Thief)
      this.close()
    }
  }
}
