/*
 * Shows one car park at a time and turns taps into requests or other views. onAfterOpen asks
 * ParkingControl for the park and the mount list, and update events then call the methods that
 * read ParkingDataCache. updateMainInfo redraws the whole park, while narrower events redraw the
 * name, decorations, mounts or counts. The view stays open when the player moves to another park,
 * so a redraw must also undo what the last park left. The open panel and the decoration preview
 * are the view's own state and decide what the lower part of the screen offers.
 */
import { Texts } from "../../../../../build/generated/texts"
import { percent } from "../../../../base/numbers"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { BOOK, COIN, DebuffType, ParkExt, ParkKind } from "../../../../config/contract/parking"
import { Label } from "../../../../engine/components/Label"
import { ScrollView } from "../../../../engine/components/ScrollView"
import { Sprite } from "../../../../engine/components/Sprite"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import type { ViewName } from "../../../../ui/view/enterViews"
import { ViewEvent } from "../../../../ui/view/ViewDefine"
import { BagEventDefine } from "../../../hero/bag/BagDefine"
import { RoleEventDefine } from "../../../hero/role/RoleDefine"
import { ResItems } from "../../../shared/widgets/ResItems"
import { DebuffBadge } from "../DebuffBadge"
import { DEC_TYPE, extOf, ParkingEventDefine, Preview } from "../ParkingDefine"
import { ParkedCar } from "./ParkedCars"
import { ParkingSpot } from "./ParkingSpot"
import { FIRST_PUBLIC, PUBLIC_WIDTH, privateSpots, publicSpots, spotOf } from "./spots"

const GUIDE = 1
/**
 * Must equal the width of the yard node in the prefab, because the furthest scroll offset is
 * PUBLIC_WIDTH minus this: 1472 - 720 = 752.
 */
const WIDTH = 720
const ATLAS = "parking_dec"
const PUBLIC_LAND = "yard_town"
const STAGE_SCALE = 0.95
/** The first place in the middle third of a public floor. */
const MIDDLE_FROM = 4
/** The last place in the middle third of a public floor. */
const MIDDLE_TO = 7
const LOG_RED = "ParkingMainView/btnReport"
const BUILD_RED = "ParkingMainView/btnDec"

/** The panels that the buttons at the bottom open. Only one is open at a time. */
const panels = {
  btnReport: "ParkingLogView",
  btnDec: "ParkingDecorateView",
  btnShop: "ParkingShopView",
  btnSpace: "ParkingSpaceView",
} as const satisfies Record<string, ViewName>
type PanelButton = keyof typeof panels

/** The nodes of each kind of decoration. */
const furniture: Readonly<Partial<Record<DEC_TYPE, readonly string[]>>> = {
  [DEC_TYPE.TYPE_DOOR]: ["door/imgDoor"],
  [DEC_TYPE.TYPE_FANCE]: ["fence0", "fence1"],
  [DEC_TYPE.TYPE_LIGHT]: ["light0", "light1", "light2", "light3"],
}

/** A car park with its parked mounts: the player's own, another player's, or a floor of the public one. */
export class ParkingMainView extends BaseView {
  declare openArgs: [kind?: number, master?: number, floor?: number]
  override fullScreen = true
  readonly #data = ISN("ParkingDataCache")
  /**
   * Holds the spots of both layouts by id, 1 to 4 for private and 11 to 20 for public. The ranges
   * don't overlap, so one map serves both.
   */
  readonly #spots = new Map<number, ParkingSpot>()
  /** The open panel. */
  #panel: string | undefined
  /**
   * The handle returned by addUIEffect, kept so that the next update can remove the mount from the
   * stage.
   */
  #stageCar = 0
  /** The id of the previewed decoration; 0 for none. */
  #previewed = 0
  #coins!: ResItems
  #cars!: UIList<ParkedCar>
  #isFolded = true
  #debuff!: DebuffBadge
  /** The car park whose scroll position is kept. */
  #shownPark = ""

  override onInit(): void {
    this.#coins = new ResItems(this, "top/resRoot")
    this.#coins.init([COIN, BOOK])
    this.#cars = this.addList("cars/scroll", ParkedCar)
    this.#debuff = new DebuffBadge(this, this.need("worn/debuff"), DebuffType.Robber)
    // Array keys start at 0, while private spots start at 1 and public ones at FIRST_PUBLIC. The
    // ids must match the spot and timer names in the prefab.
    for (const i of privateSpots.keys()) this.#addSpot("own", i + 1)
    for (const i of publicSpots.keys()) this.#addSpot("common", i + FIRST_PUBLIC)

    this.onClick("top/btnGuide", () => uiMgr.openView("CommonGuideView", GUIDE))
    this.onClick("top/btnRule", () => uiMgr.openView("ParkingRuleTips", Texts.ParkingRules))
    this.onClick("top/btnCollect", () => {
      // Read once, before the request, so that the request and the tip agree. With is_collect 0
      // the request carries 1 and the tip says that the park was added.
      const { is_collect, master_id } = this.#data
      ISN("ParkingControl").reqParkCollect(Number(!is_collect), master_id)
      tip(is_collect ? Texts.NoLongerFavourite : Texts.AddedToYourFavourites)
    })
    // Ownership is tested at the tap and not here, because the same view goes on to show other
    // parks. In another player's yard the tap does nothing.
    this.onClick(`${OWN}/board`, () => this.#data.isOwn && uiMgr.openView("ParkingTaxSettingView"))
    this.onClick(`${OWN}/stage`, () => this.#data.isOwn && uiMgr.openView("ParkingHorseManageView"))
    this.onClick(`${OWN}/door`, () => this.#data.isOwn && uiMgr.openView("ParkingRenameView"))
    this.onClick("cars/btnFold", () => this.#foldCars(true))
    this.onClick("btnUnfold", () => this.#foldCars(false))
    this.closesOn("bar/leave/btnClose")
    this.onClick("bar/leave/btnBack", () =>
      ISN("ParkingControl").reqParkingInfo(ParkKind.Private, ISN("RoleDataCache").GetRoleId()),
    )
    this.onClick("preview/btnNo", () => this.#setPreview(Preview.Ends))
    this.onClick("preview/btnUse", () => {
      // The request must come first: ending the preview resets #previewed to 0, and the id would
      // be lost.
      ISN("ParkingControl").reqParkSkinUse(ParkKind.Private, this.#previewed, 1)
      this.#setPreview(Preview.Ends)
    })
    for (const button of Object.keys(panels) as PanelButton[]) this.onClick(`bar/${button}`, () => this.#toggle(button))
    this.addRedPoint(LOG_RED, this.need("bar/btnReport/dot"), { x: 0, y: 0 })
    this.addRedPoint(BUILD_RED, this.need("bar/btnDec/dot"), { x: 0, y: 0 })
  }

  /**
   * The panels are views of their own, so they are closed here along with the car park.
   */
  override leave(): void {
    for (const panel of Object.values(panels)) uiMgr.close(panel)
    this.close()
  }

  /**
   * Covers a view that closes in the middle of a preview, without either preview button; the main
   * chapter would otherwise stay stopped.
   */
  override onBeforeClose(): void {
    this.#endPreview()
  }

  override registerUpdateHandler(): void {
    this.addEvent(ViewEvent.ViewOpen, name => this.#onPanel(name, true))
    this.addEvent(ViewEvent.ViewClose, name => this.#onPanel(name, false))
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, this.#showCounts)
    this.addEvent(RoleEventDefine.ROLE_RES_UPDATE, this.#showCounts)
    this.addEvent(ParkingEventDefine.PARKING_CUR_PARKING_INFO_UPDATE, this.updateMainInfo)
    this.addEvent(ParkingEventDefine.PARKING_CAR_LIST_UPDATE, this.#showCars)
    this.addEvent(ParkingEventDefine.PARKING_NAME_ROOT_INFO_CHANGE, this.#showName)
    this.addEvent(ParkingEventDefine.PARKING_SKIN_INFO_CHANGE, this.#showDecorations)
    this.addEvent(ParkingEventDefine.PARKING_SKIN_PREVIEW_STATUS, this.#setPreview)
    this.addEvent(ParkingEventDefine.PARKING_SKIN_PREVIEW_SWITCH_ITEM, decoration => {
      this.#previewed = decoration
      this.#showDecorations()
    })
  }

  override onAfterOpen(): void {
    audioMgr.playSound("common_jiemian")
    // Without arguments the view opens the player's own private car park, with floor 0.
    const [kind = ParkKind.Private, master = ISN("RoleDataCache").GetRoleId(), floor = 0] = this.openArgs
    for (const button of Object.keys(panels)) this.need(`bar/${button}/selected`).active = false
    this.#panel = undefined
    this.#shownPark = ""
    this.#showCounts()
    this.#foldCars(true)
    // This must run before #showPreview, which hides the preview node. #endPreview reads that
    // node's state to learn whether a chapter has to be restarted.
    this.#endPreview()
    this.#showPreview(false)
    ISN("ParkingControl").reqParkingInfo(kind, master, floor)
    ISN("ParkingControl").reqCarListInfo()
    ISN("CommonModel").checkCommonGuideView(GUIDE)
    this.every(1, () => this.#everySecond())
  }

  /** Lets the next received car park start at its initial scroll position, even if it is the one that is shown. */
  forgetScroll(): void {
    this.#shownPark = ""
  }

  /** Shows the received car park. */
  updateMainInfo(): void {
    const { isOwn, type, protect, show_car, extInfo, space_list } = this.#data
    this.need("bar/leave/btnClose").active = isOwn
    this.need("bar/leave/btnBack").active = !isOwn
    this.need(`${OWN}/board/setting`).active = isOwn
    this.need(`${OWN}/stage/manage`).active = isOwn
    const tax = this.need(`${OWN}/board/txtTax`, Label)
    tax.node.active = !isOwn
    // Visitors see the rate while protection is open and a dash otherwise. For the owner the label
    // is hidden behind the setting icon's place, though its text is still set.
    tax.text = protect.is_open ? percent(protect.protect_ratio) : "–"

    this.#showGround()
    this.#showDecorations()
    this.removeUIEffect(this.#stageCar)
    // In a public car park this is false, so nothing is put on the stage. A mount without a
    // configured path leaves it empty too.
    const path = type === ParkKind.Private && configMount.getDataByKey(show_car)?.path
    if (path) this.#stageCar = this.addUIEffect(path, this.need(`${OWN}/stage/car`), -1, { x: 0, y: 0 }, STAGE_SCALE)
    this.#showCars()
    this.#showName()
    this.#debuff.show(
      extOf(extInfo, ParkExt.fights),
      extOf(extInfo, ParkExt.fightsUntil),
      extOf(extInfo, ParkExt.wornOutUntil),
    )
    // All spots are cleared before any is filled, since space_list names just the occupied ones
    // and a mount that has left would remain. With ten places a floor, position 23 gives (22 % 10)
    // + 11 = spot 13; a position without a spot is skipped.
    for (const spot of this.#spots.values()) spot.clear()
    for (const space of space_list) this.#spots.get(spotOf(type, space.pos))?.show(space)
  }

  #addSpot(group: string, id: number): void {
    const node = this.need(`${CONTENT}/${group}/spot${id}`)
    this.#spots.set(id, new ParkingSpot(this, node, this.need(`${CONTENT}/${group}/timer${id}`)))
    this.onClick(node, () => this.#tapSpot(id))
  }

  #tapSpot(id: number): void {
    const { type, master_id, space_list, car_list } = this.#data
    const own = ISN("RoleDataCache").GetRoleId()
    // Positions are turned into spot ids, because public positions count across floors while the
    // tapped id is the same on every floor. An own mount opens its gains, another player's the
    // robbing view, and an empty spot goes on to the check below.
    const space = space_list.find(({ pos }) => spotOf(type, pos) === id)
    if (space?.role_id === own) uiMgr.openView("ParkingGainView", space.mount_id)
    else if (space) uiMgr.openView("ParkingRobView", space.pos, type, master_id)
    else {
      // A mount counts as here if the player is in the received spaces or if one of the player's
      // listed mounts has this park's master. Either one is enough to refuse a second mount.
      const isHere =
        space_list.some(({ role_id }) => role_id === own) ||
        [...car_list.values()].some(({ parking_data }) => parking_data.master_id === master_id)
      if (isHere) tip(Texts.MountStandsHereAlready)
      else uiMgr.openView("ParkingHorseParkManageView", id)
    }
  }

  #everySecond(): void {
    for (const spot of this.#spots.values()) spot.everySecond()
    for (const car of this.#cars.items) car.everySecond()
    this.#debuff.everySecond()
  }

  /** Sets the width. Public floors are wider than the screen. */
  #showGround(): void {
    const { type, master_id, ceng, is_focus } = this.#data
    const isPublic = type === ParkKind.Public
    this.need(OWN).active = !isPublic
    this.need(`${CONTENT}/common`).active = isPublic
    // The width is set before scrolling, because an offset such as 376 needs content wider than
    // the private yard's 720.
    this.need(CONTENT).width = isPublic ? PUBLIC_WIDTH : WIDTH
    // Updates of the same park produce the same key and return early, so the player's scroll
    // position survives them. A set is_focus scrolls even then.
    const park = [type, master_id, ceng].join()
    if (park === this.#shownPark && !is_focus) return
    this.#shownPark = park
    this.need("yard", ScrollView).scrollToOffset({ x: isPublic ? this.#takeOffset() : 0, y: 0 })
  }

  /** Returns the scroll offset of a public floor: its middle, or with `is_focus` the third with the player's mount. */
  #takeOffset(): number {
    const { is_focus, ceng, space_list } = this.#data
    // The offsets are 0, 376 and 752. With ten places a floor, position 18 on floor 2 is place 8
    // and gives 752, place 5 gives 376, and place 3 gives 0. If the player has no mount on the
    // floor, place is 0 and the view starts at the left.
    const end = PUBLIC_WIDTH - WIDTH
    if (!is_focus) return end / 2
    // Cleared on use, so that the next update of this floor doesn't scroll again.
    this.#data.is_focus = false
    const own = space_list.find(({ role_id }) => role_id === ISN("RoleDataCache").GetRoleId())
    const place = own ? own.pos - (ceng - 1) * ConfigGlobal.park_public_each_num : 0
    if (place < MIDDLE_FROM) return 0
    return place > MIDDLE_TO ? end : end / 2
  }

  #showDecorations(): void {
    const background = this.need("imgBg", Sprite)
    if (this.#data.type === ParkKind.Public) {
      this.loadIcon(background, ATLAS, PUBLIC_LAND)
      return
    }
    const used = this.#data.getDecUsingInfo()
    const previewed = configParking_design.getDataByList("id", this.#previewed)?.[0]
    // The previewed decoration takes the place of the used one in its position, and the other
    // positions keep theirs.
    if (previewed) used.set(previewed.position, previewed.id)
    const rowOf = (position: DEC_TYPE) => configParking_design.getDataByList("id", used.get(position) ?? 0)?.[0]
    const load = (path: string, picture: string) => this.loadIcon(this.need(`${OWN}/${path}`, Sprite), ATLAS, picture)
    for (const [position, paths] of Object.entries(furniture)) {
      // Object.entries returns the keys as strings, so the position is made a number again for the
      // lookup. Without a row the current picture stays.
      const row = rowOf(Number(position))
      if (row) for (const path of paths) load(path, row.path)
    }
    // One floor decoration carries the pictures for the background, board, stage and all private
    // spots, so they change together.
    const land = rowOf(DEC_TYPE.TYPE_FLOOR)
    if (!land) return
    this.loadIcon(background, ATLAS, land.path)
    load("board/imgBoard", land.admin_path)
    load("stage/imgStage", land.park_stage)
    for (const i of privateSpots.keys()) load(`spot${i + 1}/imgSpot`, land.park_pos)
  }

  /** Starts or ends the preview of a decoration. The main chapter is stopped during a preview. */
  #setPreview(status: Preview): void {
    // The chapter is stopped before #showPreview makes the preview node visible; from then on that
    // node marks a preview as running. For the end the order is reversed in effect: #endPreview
    // reads the mark before it is gone.
    if (status === Preview.Begins) {
      ISN("EquipModel").setAutoOpen(false)
      battleMain.stopChapter()
    } else this.#endPreview()
    this.#showPreview(status === Preview.Begins)
  }

  /** Restarts the main chapter if a preview has stopped it and no other fight has begun since. */
  #endPreview(): void {
    const preview = this.need("preview")
    // Read before the node is hidden in the next line. A second call finds the node inactive and
    // returns, so the chapter is restarted once.
    const isStopped = preview.active && battleMain.isHalted
    preview.active = false
    if (!isStopped) return
    ISN("ChapterControl").reqEnterChapter(0)
    battleMain.enterChapter(0, true)
  }

  /** During a preview, its buttons replace the bar at the bottom. */
  #showPreview(isPreview: boolean): void {
    // Reset before the decorations are drawn below, so that they fall back to the ones in use.
    if (!isPreview) this.#previewed = 0
    this.need("preview").active = isPreview
    this.need("bar").active = !isPreview
    if (!isPreview && this.#data.isOwn) this.#showDecorations()
  }

  #showName(): void {
    const { isOwn, type, name, is_collect } = this.#data
    this.need(`${OWN}/door/sign/txtName`, Label).text = name
    this.need("top/btnRule").active = isOwn
    this.need("top/btnCollect").active = type === ParkKind.Private && !isOwn
    this.need("top/btnCollect/normal").active = !is_collect
    this.need("top/btnCollect/selected").active = !!is_collect
  }

  #showCounts(): void {
    this.#coins.update()
  }

  /** Shows the list of the player's parked mounts. */
  #showCars(): void {
    const mounts = this.#data.getParkingCarList()
    this.#cars.datas = mounts
    // Each update of the mounts unfolds the list if there is at least one and folds it if there is
    // none, whatever the player chose before.
    this.#foldCars(!mounts.length)
  }

  #foldCars(isFolded: boolean): void {
    this.#isFolded = isFolded
    this.#showFold()
  }

  /** The list is hidden while a panel covers it. */
  #showFold(): void {
    const isUncovered = !this.#panel
    this.need("cars").active = isUncovered && !this.#isFolded
    this.need("btnUnfold").active = isUncovered && this.#isFolded
  }

  // Panels

  #toggle(button: PanelButton): void {
    const panel = panels[button]
    // Copied before the close, because the ViewClose event clears #panel. A tap on the open
    // panel's button stops after closing it, while a tap on another button closes the old panel
    // and then opens the new one.
    const open = this.#panel
    if (open) uiMgr.close(open as ViewName)
    if (open === panel) return
    if (button === "btnDec" && !this.#data.isOwn) tip(Texts.OnlyOwnersCanDecorate)
    else uiMgr.openView(panel)
  }

  #onPanel(name: string, isOpen: boolean): void {
    const button = (Object.keys(panels) as PanelButton[]).find(button => panels[button] === name)
    // The events report views of every kind, so names outside panels are ignored. A close that
    // arrives late, after another panel has opened, is ignored too; it would otherwise clear the
    // new panel's state and highlight.
    if (!button || (!isOpen && this.#panel !== name)) return
    this.#panel = isOpen ? name : undefined
    this.#showFold()
    for (const other of Object.keys(panels)) this.need(`bar/${other}/selected`).active = isOpen && other === button
  }
}

/**
 * These two stand below the class, which works because they are read inside methods, after the
 * module has been evaluated. A static field that used them would fail.
 */
const CONTENT = "yard/view/content"
const OWN = `${CONTENT}/own`
