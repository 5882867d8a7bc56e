/*
 * Runs the claw machine page, where the selected tab decides which pool the level, progress,
 * prices and ad button belong to. Opening the page and tapping a tab go through `#turnTo`, which
 * changes the machine's look and then calls `#showPool`. Events about pools, goods, roles and ads
 * call `#showPool` directly. The view keeps no copy of a pool: it reads the current one from
 * `DrawModel` each time, so any update can simply draw everything again.
 */
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { DrawPool } from "../../../config/contract/draws"
import { ItemIdDefine } from "../../../config/contract/goods"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { Sprite } from "../../../engine/components/Sprite"
import { SpineSkeleton } from "../../../engine/skeleton/SpineSkeleton"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { ViewEvent } from "../../../ui/view/ViewDefine"
import { TabRow } from "../../../ui/widgets/TabRow"
import { showAdButton } from "../../shared/hurry/showAdButton"
import { TabPanelView } from "../../shared/TabPanelView"
import { ResItems } from "../../shared/widgets/ResItems"
import { AdEventDefine } from "../../trade/ads/AdDefine"
import { BagEventDefine } from "../bag/BagDefine"
import { RoleEventDefine } from "../role/RoleDefine"
import { DrawButtons } from "./DrawButtons"
import { adOfPool, DrawEventDefine } from "./DrawDefine"

/** The item that pays for draws of skills. */
const SCROLL = 1012
/** The item that pays for draws of pets. */
const WHISTLE = 1013

/** The machine's appearance for each pool: suffix of the picture names, idle animation, and animation of a switch to it. */
const tabs = [
  { pool: DrawPool.Skills, art: "", pose: "idle_2_1", turn: "idle_1" },
  { pool: DrawPool.Pets, art: "2", pose: "idle_1_1", turn: "idle_2" },
] as const

/**
 * Node paths below `page` and the pictures' base names. The suffix of the tab is added, so the
 * pets' machine is `ck_bg_wawaji2`.
 */
const pictures = {
  machine: "ck_bg_wawaji",
  "machine/imgTitle": "ck_ui_biaotidi",
  "machine/imgBar": "ck_ui_jindudi",
  "machine/glass/imgClaw": "ck_ui_zhuazi",
} as const

/** The claw machine: draws skills from one pool and pets from the other. Pools level up with the number of draws. */
export class DrawMainView extends TabPanelView {
  /** The selected tab of the shop, and the pool to show first. */
  declare openArgs: [tab?: PanelTabType, pool?: DrawPool] | undefined
  #resources!: ResItems
  #buttons!: DrawButtons
  #tabs!: TabRow

  override onInit(): void {
    this.#resources = new ResItems(this, "page/resRoot")
    const { Main_Shop, Shop_Gem } = PanelTabType
    const tips = (id: number) => () => ISN("BagModel").OpenItemTips(id, this.#resources.node)
    this.#resources.init([
      {
        id: ItemIdDefine.Diamond,
        showAdd: true,
        jump: () => ISN("MainViewModel").TryJumpToMainViewPanel(Main_Shop, Shop_Gem, [0]),
      },
      { id: SCROLL, jump: tips(SCROLL) },
      { id: WHISTLE, jump: tips(WHISTLE) },
    ])
    this.#buttons = new DrawButtons(this, this.need("page/draws"), Texts.DrawTimes, { redOutline: 0x333333 })
    // Attaches the claw's picture to a bone of the cable, so that it moves with the animation.
    this.need("page/machine/glass/cable", SpineSkeleton).addSocket(
      "root/rope/claw",
      this.need("page/machine/glass/imgClaw"),
    )
    // For a locked pool the first call returns true, and `#turnTo` is skipped.
    this.#tabs = new TabRow(this, "page/tabs/tab", tabs.keys(), tab => refuseIfLocked(tab) || this.#turnTo(tab))
    this.onClick("page/machine/btnOdds", () => {
      const pool = this.#pool
      if (pool) uiMgr.openView("PoolInfoView", pool.pool_id, pool.pool_lv)
    })
    // The ad is looked up at the time of the tap, so it fits the tab selected then.
    this.onClick("page/btnAd", () => ISN("AdModel").tryWatchAd(this.#ad))
  }

  override registerUpdateHandler(): void {
    for (const event of [
      DrawEventDefine.DRAW_POOL_LIST_UPDATE,
      DrawEventDefine.DRAW_POOL_UPDATE,
      RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE,
    ])
      this.addEvent(event, this.#showPool)
    // Currencies and items both change what the player can pay, so the prices are drawn again
    // along with the resources.
    for (const event of [RoleEventDefine.ROLE_RES_UPDATE, BagEventDefine.GOODS_INFO_UPDATE])
      this.addEvent(event, () => {
        this.#resources.update()
        this.#showPool()
      })
    this.addEvent(AdEventDefine.AD_INFO_UPDATE, ad => {
      if (Object.values(adOfPool).includes(ad)) this.#showPool()
    })
  }

  override onAfterOpen(): void {
    normalEvent.emit(ViewEvent.ViewOpen, this.name)
    this.#resources.update()
    const [tab, pool] = this.openArgs ?? []
    // A pool is only looked up if the draw tab was requested. An unknown pool gives -1, which ends
    // up on the first tab like 0 does.
    const wanted = tab === PanelTabType.Shop_Draw ? tabs.findIndex(entry => entry.pool === pool) : 0
    // Only show the requested pool once.
    if (wanted > 0) this.openArgs?.splice(1, 1)
    // If the wanted pool is locked, the player sees the condition and gets the first tab instead.
    this.#turnTo(wanted > 0 && !refuseIfLocked(wanted) ? wanted : 0, true)
  }

  override onBeforeClose(): void {
    normalEvent.emit(ViewEvent.ViewClose, this.name)
  }

  get #pool() {
    return ISN("DrawModel").getPool(tabs[this.#tabs.current]!.pool)
  }

  get #ad(): number {
    return adOfPool[tabs[this.#tabs.current]!.pool] ?? 0
  }

  /**
   * `isFirst` leaves out the animation of the switch and starts with the idle one.
   */
  #turnTo(tab: number, isFirst = false): void {
    // This must come first: `#pool` and `#ad` read the current tab, and `#showPool` below uses
    // both.
    this.#tabs.choose(tab)
    const { art, pose, turn } = tabs[tab]!
    for (const [path, picture] of Object.entries(pictures))
      this.loadIcon(this.need(`page/${path}`, Sprite), "draw2", picture + art)
    const cable = this.need("page/machine/glass/cable", SpineSkeleton)
    if (isFirst) cable.setAnimation(0, pose, true)
    else {
      // Plays the switch once and queues the looping idle animation behind it.
      cable.setAnimation(0, turn, false)
      cable.addAnimation(0, pose, true)
    }
    this.#showPool()
  }

  #showPool(): void {
    const pool = this.#pool
    // While the pool's state has not been received, its level, bar and draw buttons are hidden.
    // The ad button doesn't need that state and is updated anyway.
    for (const part of ["machine/imgBar", "machine/imgTitle/txtLevel", "draws"])
      this.need(`page/${part}`).active = !!pool
    showAdButton(this.need("page/btnAd"), this.#ad)
    if (!pool) return
    const { pool_id, pool_lv, count } = pool
    // Returns the total number of draws at which a level ends, or 0 if the table has no such
    // level.
    const drawsUntil = (level: number) => configCard_pool.getDataByKeys("type", pool_id, "level", level)?.num ?? 0
    // `count` covers all levels, so the draws of earlier ones are subtracted. If level 1 ends at
    // 10 draws and level 2 at 30, a pool at level 2 with 18 draws shows 8/20.
    const done = count - drawsUntil(pool_lv - 1)
    const needed = drawsUntil(pool_lv) - drawsUntil(pool_lv - 1)
    // A level without an end is the last one. `needed` is then of no use, so the text shows "Max"
    // and the bar is full.
    const isMaxLevel = !drawsUntil(pool_lv)
    this.need("page/machine/imgTitle/txtLevel", Label).text = format("Lv.%s", pool_lv)
    this.need("page/machine/imgBar/progress/txtProgress", Label).text = isMaxLevel
      ? format("%s/Max", done)
      : format("%s/%s", done, needed)
    this.need("page/machine/imgBar/progress", ProgressBar).progress = isMaxLevel ? 1 : done / needed
    this.#buttons.show(pool_id)
  }
}

/** If the pool of a tab is locked, shows the condition and returns true. */
function refuseIfLocked(tab: number): boolean {
  // A pool without an `open_id` is never locked.
  const id = configCard_pool_type.getDataByKey(tabs[tab]!.pool)?.open_id
  return !!id && !ISN("RoleDataCache").CheckFuncOpen(id, true)
}
