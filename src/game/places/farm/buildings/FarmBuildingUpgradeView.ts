import type { FarmBuilding } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { FixMath } from "../../../../base/FixMath"
import { ADS_TYPE } from "../../../../config/contract/ads"
import { FarmAttribute, FarmGoods } from "../../../../config/contract/farm"
import { HelpType } from "../../../../config/contract/guild"
import type { Row } from "../../../../config/Tables"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { RichText } from "../../../../engine/components/RichText"
import { SpineSkeleton } from "../../../../engine/skeleton/SpineSkeleton"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { BagEventDefine } from "../../../hero/bag/BagDefine"
import { RoleEventDefine } from "../../../hero/role/RoleDefine"
import { HOURGLASS, SpeedUp } from "../../../shared/hurry/SpeedUp"
import { firstOf, owned, payable, showOutlinedPrice, tooHigh } from "../../../shared/prices"
import { unlockText } from "../../../shared/unlockText"
import { ResItems } from "../../../shared/widgets/ResItems"
import { PlantEventDefine } from "../PlantDefine"
import { houseSkeleton } from "./houseSkeleton"

type Level = Row<"Farm_buildings">

const WORK = "prefab/ui-effect/Qx_tx_zhuangyuan_jianzao"

/** An attribute with its values at the current level and at the next one. */
type Effect = readonly [attribute: number, now: string, next: string]

class EffectRow extends ListItem<Effect> {
  override onRender([attribute, now, next]: Effect): void {
    this.need("txtName", Label).text = configAttribute.getDataByKey(attribute)?.desc ?? ""
    this.need("txtNow", Label).text = now
    this.need("txtNext", Label).text = next
    this.need("imgUp").active = !!next && now !== next
  }
}

/** Shows the effects of a farm building and upgrades it. Buildings of other players can't be upgraded. */
export class FarmBuildingUpgradeView extends BaseView {
  declare openArgs: [building: number, farmer?: number, state?: FarmBuilding]
  readonly #data = ISN("PlantDataCache")
  #resources!: ResItems
  #effects!: UIList<EffectRow>
  #speedUp!: SpeedUp
  #visited: FarmBuilding | undefined
  #work = 0

  override onInit(): void {
    this.#resources = new ResItems(this, "picture/resRoot")
    this.#resources.init([HOURGLASS])
    this.#effects = this.addList("effects", EffectRow, { atOnce: true })
    this.#speedUp = new SpeedUp(this, this.need("ways/running/speedUp"), {
      type: HelpType.Farm,
      ad: ADS_TYPE.AD_FARM_BUILDINGS,
      question: Texts.FinishForDiamonds,
      dayKey: "acc_diamond_farm_building",
      part: () => this.openArgs[0],
      endTime: () => this.#endTime,
    })
    this.onClick("ways/idle/btnUpgrade", () => {
      const [timber, price] = firstOf(this.#levelOf(1)?.cost)
      if (owned(timber) < price) tip(Texts.NotEnoughTimberYet)
      else ISN("PlantControl").reqHomeFarmBuildingLevUp(this.openArgs[0])
    })
  }

  override registerUpdateHandler(): void {
    const [id] = this.openArgs
    this.#speedUp.listen()
    // The next level may require any of the other buildings.
    this.addEvent(PlantEventDefine.FARM_BUILDING_UPDATE, () => !this.#isOther && this.#show())
    this.addEvent(PlantEventDefine.HOME_FARM_INFO_INIT, () => !this.#isOther && this.#show())
    this.addEvent(PlantEventDefine.FARM_BUILDING_UPGRADE_FINISH, building => {
      if (building === id && !this.#isOther)
        this.addUIEffect(`${WORK}chenggong`, this.need("picture"), 1.1, { x: 0, y: -110 })
    })
    this.addEvent(PlantEventDefine.ROLE_HOME_FARM_INFO_BACK, farm => {
      if (farm.role_id !== this.openArgs[1]) return
      this.#visited = farm.buildingIdToinfo.get(id)
      this.#show()
    })
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, () => this.#resources.update())
    this.addEvent(RoleEventDefine.ROLE_RES_UPDATE, gtid => gtid === FarmGoods.Timber && this.#show())
  }

  override onAfterOpen(): void {
    const [id, , state] = this.openArgs
    this.#visited = state
    const { name = "", desc = "" } = configFarm_buildings_details.getDataByKey(id) ?? {}
    this.need("imgTitle/txtTitle", Label).text = name
    this.need("txtDesc", Label).text = desc
    this.#resources.update()
    this.need("picture/resRoot").active = !this.#isOther
    this.every(1, () => this.#everySecond())
    this.#speedUp.open()
    this.#show()
  }

  override onBeforeClose(): void {
    this.#work = 0
  }

  get #isOther(): boolean {
    const [, farmer] = this.openArgs
    return !!farmer && farmer !== ISN("RoleDataCache").GetRoleId()
  }

  get #state(): FarmBuilding | undefined {
    return this.#isOther ? this.#visited : this.#data.buildingIdToinfo.get(this.openArgs[0])
  }

  /** The server time in seconds at which the upgrade ends; 0 without an upgrade. */
  get #endTime(): number {
    const { end_time = 0, acc_time = 0 } = this.#state ?? {}
    return end_time && end_time - acc_time
  }

  /** Returns the row of the building's current level plus `offset`. */
  #levelOf(offset: number): Level | undefined {
    return (
      configFarm_buildings.getDataByKeys("id", this.openArgs[0], "level", (this.#state?.level ?? 0) + offset) ??
      undefined
    )
  }

  #everySecond(): void {
    this.#showTime()
    if (this.#isOther && this.#endTime && this.#endTime < TimeUtil.serverTime)
      ISN("PlantControl").reqFarmInfo(this.openArgs[1])
  }

  #show(): void {
    const { level = 0 } = this.#state ?? {}
    const next = this.#levelOf(1)
    this.need("picture/level/txtNow", Label).text = next ? `Lv.${level}` : "MAX"
    this.need("picture/level/imgNext").active = this.need("picture/level/txtNext").active = !!next
    this.need("picture/level/txtNext", Label).text = `Lv.${level + 1}`
    const isBuilding = this.#endTime > 0
    this.need("ways/txtTop").active = !next
    const isIdle = !isBuilding && !this.#isOther
    this.need("ways/idle").active = !!next && isIdle
    this.need("ways/running").active = !!next && !isIdle
    // Visitors see an empty panel.
    for (const node of [this.need("ways/running/bar"), ...this.need("ways/running/speedUp").children])
      node.active = !this.#isOther
    this.#showWork(isBuilding)
    this.#showEffects(next)
    this.#showTime()
    if (next) this.#showPrice(next)
    this.#speedUp.update()
  }

  #showWork(isBuilding: boolean): void {
    if (isBuilding && !this.#work) this.#work = this.addUIEffect(WORK, this.need("picture"), -1)
    else if (!isBuilding) {
      this.removeUIEffect(this.#work)
      this.#work = 0
    }
  }

  #showEffects(next: Level | undefined): void {
    const attributes = configFarm_buildings_details.getDataByKey(this.openArgs[0])?.effect ?? []
    const [now, then] = [valuesOf(this.#levelOf(0)), valuesOf(next)]
    this.#effects.datas = attributes.map(attribute => [
      attribute,
      shownOf(attribute, now.get(attribute)),
      next ? shownOf(attribute, then.get(attribute)) : "",
    ])
  }

  #showPrice(next: Level): void {
    const idle = this.need("ways/idle")
    const [timber, price] = firstOf(next.cost)
    showOutlinedPrice(this, need(idle, "price"), timber, price)
    need(idle, "txtTime", Label).text = TimeUtil.formatTimeForSecond(next.time)
    const unmet = next.condition.filter(([other, level]) => this.#data.levelOf(other) < level)
    need(idle, "btnUpgrade").active = !unmet.length
    const isPayable = owned(timber) >= price
    need(idle, "btnUpgrade", Button).grey = !isPayable
    need(idle, "btnUpgrade/Label", Label).outlineColor = (isPayable ? payable : tooHigh).outlineColor
    need(idle, "lock").active = unmet.length > 0
    need(idle, "lock/txtCondition", RichText).text = unlockText(
      unmet.map(([other, level]) => [configFarm_buildings_details.getDataByKey(other)?.name ?? "", level]),
    )
  }

  #showTime(): void {
    const house = this.need("picture/house", SpineSkeleton)
    const skeleton = houseSkeleton(this.openArgs[0])
    if (house.skeleton !== skeleton) house.skeleton = skeleton
    const { start_time = 0, end_time = 0 } = this.#state ?? {}
    const left = this.#endTime - TimeUtil.serverTime
    this.need("ways/running/bar", ProgressBar).progress = end_time ? FixMath.clamp01(left / (end_time - start_time)) : 0
  }
}

/** Returns the attributes of a level. If one is listed twice, the later value counts. */
function valuesOf(row: Level | undefined): ReadonlyMap<number, number> {
  return new Map(row ? [...row.effect, ...row.pvp_effect, ...row.pvp_effect1] : [])
}

/** Formats the value of an attribute. The storage for seeds includes what can be stored without a barn. */
function shownOf(attribute: number, amount = 0): string {
  const own = attribute === FarmAttribute.SeedStore ? (configGoods_refresh.getDataByKey(FarmGoods.Seed)?.max ?? 0) : 0
  return ISN("RoleDataCache").getAttrValueShow(attribute, own + amount, false)
}
