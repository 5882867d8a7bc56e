import type { FarmBuilding, FarmLand, Reward } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { RoleRedPointSystemEnum } from "../../../config/contract/character"
import { CropState, FarmGoods } from "../../../config/contract/farm"
import { FarmRed } from "../../../config/contract/redDots"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { frame } from "../../../engine/frame"
import { platform } from "../../../engine/platform"
import { quickTaps } from "../../../engine/quickTaps"
import { SpineSkeleton } from "../../../engine/skeleton/SpineSkeleton"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { countRed } from "../../../ui/red/countRed"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import type { Opening } from "../../../ui/view/enterViews"
import { need } from "../../../ui/view/need"
import { ViewEvent } from "../../../ui/view/ViewDefine"
import { flyTo } from "../../../ui/widgets/flyTo"
import { GainBuffEventDefine } from "../../hero/gainBuff/GainBuffDefine"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { isNight } from "../../shared/isNight"
import { House } from "./buildings/House"
import { canSteal } from "./canSteal"
import { FarmHeader } from "./FarmHeader"
import { FarmHero } from "./fields/FarmHero"
import { animationSeconds, Field, type ShownFarm } from "./fields/Field"
import { fieldPlaces, layField, MOST_FIELDS } from "./fields/layout"
import { Thief } from "./fields/Thief"
import { BUILDINGS, type OtherFarmInfo, PlantEventDefine } from "./PlantDefine"

/** The panels that the buttons at the bottom open and close. */
const panels: Readonly<Record<string, (shown?: OtherFarmInfo | number) => Opening>> = {
  btnShop: () => ["PlantShopView", 0],
  btnFriend: () => ["FarmFriendView"],
  btnReport: shown => ["PlantLogView", 0, shown],
  btnSteal: () => ["PlantStealView"],
}
const panelNames = Object.values(panels).map(panel => panel()[0])
const DAYLIGHT = 0xffffff
const MOONLIGHT = 0x9dacec
/** Milliseconds after a harvest in which the oil counter waits for the flying icons. */
const OIL_DELAY = 2
const LOG_RED = "PlantMainView/btnReport"

/** Shows the player's own farm or another player's farm. */
export class PlantMainView extends BaseView implements ShownFarm {
  declare openArgs: [farm?: OtherFarmInfo | number, isOld?: boolean]
  override fullScreen = true
  readonly #data = ISN("PlantDataCache")
  readonly #model = ISN("PlantModel")
  #fields: readonly Field[] = []
  #farmer!: FarmHero
  #header!: FarmHeader
  #houses: readonly House[] = []
  /** Parts of the farm that are still to be drawn, as far as each frame has time. */
  #toDraw: { draw(): void }[] = []
  /** Undefined while the player's own farm is shown. */
  #visited: OtherFarmInfo | undefined
  /** Whether the visited farm has been requested again, and hasn't arrived yet. */
  #hasRequested = false
  #panel = ""
  /** When an own field last became empty, in milliseconds since the program started. */
  #clearedAt = 0

  override onInit(): void {
    const rows = configFarm_pos.rows
    // The layout has room for MOST_FIELDS rows of the table.
    for (let i = 0; i < MOST_FIELDS; i++) this.need(`farm/land${i + 1}`).active = i < rows.length
    const places = fieldPlaces(rows.length)
    this.#fields = rows.slice(0, places.length).map((row, i) => {
      const thief = new Thief(this, this.need(`farm/thief${i + 1}`))
      layField(this.need(`farm/land${i + 1}`), thief.node, places[i]!)
      const field = new Field(this, this.need(`farm/land${i + 1}`), row, thief)
      for (const node of [field.node, thief.node]) this.onClick(node, () => this.#tapField(field))
      return field
    })
    this.#farmer = new FarmHero(this, this.need("farm/way"))
    this.#header = new FarmHeader(this)
    this.#houses = BUILDINGS.map(id => new House(this, this.need(`farm/building${id}`), id))
    for (const { node, id } of this.#houses) this.onClick(node, () => this.#openBuilding(id))
    for (const [button, panel] of Object.entries(panels))
      this.onClick(`bottom/doors/${button}`, () => this.#toggle(panel(this.openArgs?.[0])))
    this.onClick("bottom/doors/home/btnBack", () => {
      this.#closePanels()
      this.#goHome()
    })
    this.onClick("bottom/doors/home/btnClose", () => {
      this.#closePanels()
      this.close()
    })
    this.onClick("btnHelp", () => uiMgr.openView("CommonGuideView", 2))
    this.addRedPoint(LOG_RED, this.need("bottom/doors/btnReport/normal"), { x: 20, y: 25 })
  }

  override registerUpdateHandler(): void {
    const onOwn = <T extends readonly unknown[]>(action: (...values: T) => void) => {
      return (...values: T) => {
        if (!this.isOther) action(...values)
      }
    }
    this.addEvent(PlantEventDefine.ROLE_LAND_INFO_UPDATE, this.#onField)
    this.addEvent(PlantEventDefine.ROLE_HOME_FARM_INFO_BACK, this.#onVisited)
    this.addEvent(LoginEventDefine.RECONNECT_NET_LINK, () => this.#requestVisited())
    this.addEvent(PlantEventDefine.HOME_FARM_INFO_INIT, () => {
      // This also arrives after a reconnect. Earlier requests may be lost.
      this.#hasRequested = false
      if (!this.isOther) this.#showAll()
    })
    this.addEvent(PlantEventDefine.FARM_LAND_HARVEST_FINISH, onOwn(this.#onHarvest.bind(this)))
    // The new level may allow upgrades of the other buildings.
    this.addEvent(PlantEventDefine.FARM_BUILDING_UPDATE, onOwn(this.#drawHouses.bind(this)))
    this.addEvent(
      PlantEventDefine.FARM_BUILDING_UPGRADE_FINISH,
      onOwn((id: number) => this.#houses[id - 1]?.playUpgradeEffect()),
    )
    this.addEvent(PlantEventDefine.FARM_FORCE_CHANGE, farm => {
      this.openArgs = [farm]
      this.#enter()
    })
    this.addEvent(PlantEventDefine.FARM_STOLEN_INFO_UPDATE, () => {
      this.#showTheft()
      this.#chooseMusic()
    })
    this.addEvent(PlantEventDefine.FARM_BATTLE_REQ_FAIL, () => this.#requestVisited())
    this.addEvent(PlantEventDefine.FARM_FERTILIZE_PLANT_ACTION, land => {
      audioMgr.playSound("zhuangyuan_shifei")
      this.#fieldOf(land)?.playEffect("Qx_tx_zhuangyuan_shifei", animationSeconds.fertilizing)
    })
    this.addEvent(
      PlantEventDefine.FARM_SEED_PLANT_ACTION,
      onOwn((land: number) => this.#fieldOf(land)?.playEffect("Qx_tx_zhuangyuan_bozhong", animationSeconds.growthStep)),
    )
    this.addEvent(
      PlantEventDefine.FARM_LAND_UNLOCK_ACTION,
      onOwn((lands: readonly number[]) => {
        for (const land of lands)
          this.#fieldOf(land)?.playEffect("Qx_tx_zhuangyuan_jsturang", animationSeconds.unlocking)
      }),
    )
    this.addEvent(RoleEventDefine.ROLE_RES_UPDATE, this.#onGoods)
    this.addEvent(RoleEventDefine.ROLE_GOODS_REFRESH_UPDATE, () => this.#header.showRefills())
    this.addEvent(GainBuffEventDefine.GAINBUFF_INFO_UPDATE, () => this.#header.tick())
    this.addEvent(ViewEvent.ViewOpen, view => this.#onPanel(view, true))
    this.addEvent(ViewEvent.ViewClose, view => this.#onPanel(view, false))
  }

  override onAfterOpen(): void {
    this.#showTimeOfDay()
    this.#farmer.arrive()
    this.#enter()
    this.every(1, () => this.#everySecond())
  }

  /** Shows the farm in `openArgs`. */
  #enter(): void {
    const [farm, isOld] = this.openArgs ?? []
    for (const field of this.#fields) field.reset()
    if (typeof farm === "object" && farm.role_id) this.#visited = farm
    this.#hasRequested = false
    this.#chooseMusic()
    const beaten = this.#fieldOf(this.#data.waitShowDeafeatThiefLand ?? 0)
    this.#data.waitShowDeafeatThiefLand = undefined
    beaten?.thief.leave("dead")
    this.#showAll()
    this.#panel = ""
    this.#showPanel()
    if (isOld) this.#requestVisited()
  }

  override onUpdate(): void {
    while (this.#toDraw.length && frame.hasTime) this.#toDraw.shift()!.draw()
  }

  override onBeforeClose(): void {
    this.#toDraw = []
    this.#visited = undefined
    for (const field of this.#fields) field.reset()
    for (const house of this.#houses) house.reset()
  }

  get isOther(): boolean {
    return !!this.#visited
  }

  landOf(field: number): FarmLand | undefined {
    return this.#visited ? this.#visited.landIdToInfo.get(field) : this.#model.getLandInfoById(field)
  }

  buildingOf(id: number): FarmBuilding | undefined {
    return this.#visited ? this.#visited.buildingIdToinfo.get(id) : this.#model.getBuildingInfoById(id)
  }

  requestAgain(): void {
    if (!this.#hasRequested) this.#hasRequested = this.#requestVisited()
  }

  /** Requests the visited farm. The server sends updates of the own farm without a request. */
  #requestVisited(): boolean {
    return !!this.#visited && ISN("PlantControl").reqFarmInfo(this.#visited.role_id)
  }

  #goHome(): void {
    this.#visited = undefined
    this.openArgs = []
    for (const field of this.#fields) field.reset()
    this.#showAll()
    this.#chooseMusic()
  }

  // Updates

  #onField(roleId: number, land?: FarmLand | null): void {
    if (!land || (this.#visited && roleId !== this.#visited.role_id)) return
    if (this.#visited) this.#visited.landIdToInfo.set(land.id, land)
    else if (!land.crop?.state) this.#clearedAt = platform.now()
    this.#fieldOf(land.id)?.draw()
    this.#showDog()
  }

  #onVisited(farm: OtherFarmInfo): void {
    if (farm.role_id !== this.#visited?.role_id) return
    this.#hasRequested = false
    this.#visited = farm
    this.#showAll()
  }

  #onHarvest(land: number, rewards: readonly Reward[], isLevelUp: boolean): void {
    const field = this.#fieldOf(land)
    if (!field) return
    field.draw()
    this.#header.showLevel()
    audioMgr.playSound("zhuangyuan_gongpin")
    const [first] = rewards
    const count = (first?.num ?? 0) > 1 ? 5 : 1
    const onLanded = () => this.#header.showGoods(FarmGoods.Oil)
    if (first)
      flyTo(this, "ui/module/plant/FlyOil", field.node.toWorld({ x: 0, y: 0 }), this.need("top/own/oil"), {
        count,
        seconds: 1,
        pause: 0.2,
        spread: 0,
        onLanded,
      })
    const level = this.need("top/own/level")
    const bar = need(level, "ProgressBar")
    this.addUIEffect("prefab/ui-effect/Qx_tx_tongyong_jingyanguangxiao", bar, 1, { x: 0, y: 0 }, 0.7)
    if (isLevelUp) this.addUIEffect("prefab/ui-effect/Qx_tx_zhuangyuan_shengji", level, 1, { x: -95, y: 0 })
  }

  #onGoods(gtid: number): void {
    if (gtid === FarmGoods.Oil && platform.now() - this.#clearedAt < OIL_DELAY) return
    this.#header.showGoods(gtid)
    if (gtid === FarmGoods.Timber) this.#drawHouses()
  }

  #drawHouses(): void {
    for (const house of this.#houses) house.draw()
  }

  #everySecond(): void {
    for (const house of this.#houses) house.tick()
    for (const field of this.#fields) field.tick()
    this.#header.tick()
    this.#showTheft()
    if (this.#hasField(CropState.COLLECTING)) audioMgr.playSound("zhuangyuan_shoucai")
  }

  // Taps

  #fieldOf(land: number): Field | undefined {
    return this.#fields.find(({ row }) => row.id === land)
  }

  #hasField(state: CropState): boolean {
    return this.#fields.some(({ row }) => this.landOf(row.id)?.crop?.state === state)
  }

  #tapField({ row, node }: Field): void {
    const land = this.landOf(row.id)
    const { crop } = land ?? {}
    const control = ISN("PlantControl")
    const visited = this.#visited?.role_id ?? 0
    if (land) this.#farmer.goTo(node)
    if (!land) {
      if (!visited) ISN("MessageView").showFlyTip(row.desc)
    } else if (!crop?.state) {
      if (!visited) uiMgr.openView("SeedSelectView", row.id)
    } else if (crop.state === CropState.STEALING)
      uiMgr.openView(
        "PlantThiefView",
        visited || ISN("RoleDataCache").GetRoleId(),
        land,
        this.#visited?.canHelpBattle === 1,
        this.#visited,
      )
    else if (crop.state === CropState.GROWING && !this.#model.getCropShowByInfo(crop)?.step)
      tip(Texts.CropIsStillUnknown)
    else if (crop.state === CropState.MATURE && !visited) control.reqHomeFarmPick(0, row.id)
    else if (crop.state === CropState.WAIT_FETCH) {
      if (!visited) control.reqHomeFarmHarvest(row.id)
    } else if (!visited || crop.state === CropState.GROWING || canSteal(crop, true))
      uiMgr.openView("PlantDetailView", row.id, visited, land)
  }

  #openBuilding(id: number): void {
    const { role_id, buildingIdToinfo } = this.#visited ?? {}
    uiMgr.openView("FarmBuildingUpgradeView", id, role_id, buildingIdToinfo?.get(id))
  }

  /** Closes the open panel, and opens the given one unless it was the open one. */
  #toggle(opening: Opening): void {
    const open = panelNames.find(panel => panel === this.#panel)
    if (open) uiMgr.close(open)
    if (open !== opening[0]) uiMgr.openAs(opening)
  }

  #closePanels(): void {
    for (const panel of panelNames) uiMgr.close(panel)
  }

  #onPanel(view: string, isOpen: boolean): void {
    if (!panelNames.some(panel => panel === view) || (!isOpen && view !== this.#panel)) return
    this.#panel = isOpen ? view : ""
    this.#showPanel()
  }

  // Display

  /** Shows day or night, by the device's clock. */
  #showTimeOfDay(): void {
    const isDark = isNight()
    this.need("imgBg", Sprite).picture = `scenery/${isDark ? "late" : ""}farm/page`
    const light = isDark ? MOONLIGHT : DAYLIGHT
    for (const figure of ["scarecrow", "dog"]) this.need(`farm/${figure}`, SpineSkeleton).color = light
    this.need("hedge", Sprite).color = light
    for (const lit of [...this.#fields, ...this.#houses]) lit.tint(light)
  }

  #showAll(): void {
    const isOwn = !this.#visited
    for (const node of ["top/own", "top/goods", "bottom/doors/home/btnClose"]) this.need(node).active = isOwn
    for (const node of ["top/guest", "bottom/doors/home/btnBack"]) this.need(node).active = !isOwn
    this.need("top/guest/txtOwner", Label).text = textWith(Texts.FarmOf, this.#visited?.name ?? "")
    this.#header.show()
    this.#toDraw = [...this.#houses, ...this.#fields, { draw: () => this.#showDog() }]
    this.#showTheft()
  }

  /** Makes the dog run while a crop is being stolen. */
  #showDog(): void {
    const dog = this.need("farm/dog", SpineSkeleton)
    const animation = this.#hasField(CropState.STEALING) ? "run" : "idle"
    if (dog.animation !== animation) dog.setAnimation(0, animation, true)
  }

  /** Shows the time until the player's next theft ends. */
  #showTheft(): void {
    const theft = this.#model.getStealingInfo()
    const button = this.need("bottom/doors/btnSteal")
    for (const part of ["time", "clock"]) need(button, part).active = !!theft
    if (!theft) return
    const { start_time, end_time } = theft
    const left = end_time - TimeUtil.serverTime
    need(button, "time/txtTime", Label).text = TimeUtil.formatTimeForSecond(Math.max(0, left))
    need(button, "clock", Sprite).fillRange = Math.min(0, -left / (end_time - start_time))
  }

  #showPanel(): void {
    for (const [button, panel] of Object.entries(panels)) {
      const isOpen = panel()[0] === this.#panel
      this.need(`bottom/doors/${button}/selected`).active = isOpen
      // The second of two quick taps doesn't close what the first has opened.
      quickTaps.setSubject(this.need(`bottom/doors/${button}`), isOpen)
    }
  }

  /** Changes the music while the player is stealing from the shown farm. */
  #chooseMusic(): void {
    const isStealing = this.#model.getStealingList().some(({ id }) => id === this.#visited?.role_id)
    this.playMusic(isStealing ? "zhuangyuan_toucai" : "home_mix2")
  }
}

countRed(LOG_RED, () => {
  const countNew = (log: FarmRed) => ISN("RoleDataCache").getRedNumByModule(RoleRedPointSystemEnum.System_Farm, log)
  return countNew(FarmRed.Actions) + countNew(FarmRed.Battles)
})
