/*
 * Describes the festival's hub to the shared hub view and animates its scene. `rules` ties the
 * button names to the activities they need, their red marks and the views they open. The animation
 * has a single clock, `#time`, from which `onUpdate` works out the positions anew in each frame,
 * so no error builds up in them. The nodes it moves are looked up once in `onInit`.
 */
import { ActivityType } from "../../../config/contract/activities"
import { AutumnGoods, CardItemList } from "../../../config/contract/eventGoods"
import { OpenFunction } from "../../../config/contract/functions"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import type { Node } from "../../../engine/Node"
import { owned } from "../../shared/prices"
import { type EventHub, EventHubView } from "../common/EventHubView"
import { hidesInvitations } from "./AutumnDefine"
import { hare, lanterns, path } from "./nightLayout"

/** The distance from the centre of a lantern to its string, in pixels at size 1. */
const LANTERN_DROP = 36
/** The largest angle of a swaying lantern, in degrees. */
const SWAY = 3
/**
 * Turns degrees into radians, as the sway is in degrees for the node but `Math.sin` takes radians.
 */
const DEGREE = Math.PI / 180
/** Seconds from one ducking of the hare behind the table to the next. */
const DUCK_INTERVAL = 7
/**
 * The duck fills the last 1.4 seconds of the interval, and the hare rests for the 5.6 seconds
 * before it.
 */
const DUCK_SECONDS = 1.4
/** How far the hare ducks, in pixels. */
const DUCK_HEIGHT = 130
/** Duration of the other hare's walk. */
const WALK_SECONDS = 16
/**
 * Hops in one walk, about 0.73 seconds each. A whole number makes the walk end on the ground.
 */
const HOPS = 22
/** Height in pixels at size 1. */
const HOP_HEIGHT = 12

/** The hub of the moon festival. Lanterns sway, one hare ducks behind the table, and another walks along the path. */
export class ActivityAutumnView extends EventHubView {
  /**
   * The keys of `entries` have to be names of buttons in the prefab. The red counts, `isHidden`
   * and `open` are functions, so they read the caches when called and not when the view is
   * created.
   */
  override readonly rules: EventHub = {
    type: ActivityType.Autumn,
    opensWith: OpenFunction.FUNC_AUTUMN_ACTIVITY,
    music: "zhongqiu_huodongbgm",
    coins: [AutumnGoods.Coin, AutumnGoods.Ticket],
    entries: {
      btnPass: {
        needs: ActivityType.AutumnPass,
        red: ["autumn_pass", () => ISN("ActivityAutumnDataCache").getPassRedNum()],
        open: () => uiMgr.openView("ActivityAutumnPassView"),
      },
      btnTask: {
        needs: ActivityType.AutumnPass,
        red: ["autumn_task", () => ISN("ActivityDataCache").GetTaskRedNum(ActivityType.AutumnPass)],
        open: () => uiMgr.openView("ActivityAutumnTaskView", ActivityType.AutumnPass),
      },
      btnShot: {
        needs: ActivityType.AutumnGame,
        isFree: true,
        red: ["autumn_game", () => ISN("AutumnShotData").getGameRed()],
        open: () => uiMgr.openView("ActivityAutumnShotView"),
      },
      btnCards: {
        // The cards can be traded while there are riddles.
        needs: ActivityType.AutumnRiddles,
        red: ["ActivityAutumnCardRed", () => ISN("ActivityAutumnDataCache").GetCardRed()],
        open: () => uiMgr.openView("ActivityAutumnCardView"),
      },
      btnInvite: {
        needs: ActivityType.AutumnShare,
        isHidden: hidesInvitations,
        red: ["AutumnShare_redPoint", () => ISN("ActivityDataCache").GetTaskRedNum(ActivityType.AutumnShare)],
        open: () => uiMgr.openView("ShareActView"),
      },
      btnGift: {
        needs: ActivityType.AutumnGift,
        fromPreview: true,
        isHidden: () => !ISN("PayDataCache").IsShowView(),
        red: ["autumn_gift", () => ISN("ActivityAutumnDataCache").GetGiftRed()],
        open: () => uiMgr.openView("ActivityAutumnGiftView"),
      },
      btnFind: {
        needs: ActivityType.AutumnFind,
        red: ["autumn_find", () => ISN("EventFinds").getFindRedNum(ActivityType.AutumnFind)],
        open: () => uiMgr.openView("ActivityAutumnFindView"),
      },
      btnRiddles: {
        needs: ActivityType.AutumnRiddles,
        red: ["autumn_riddles", () => ISN("AutumnRiddles").getRiddlesRedNum()],
        open: () => uiMgr.openView("ActivityAutumnRiddlesView"),
      },
      btnWheel: { needs: ActivityType.AutumnTurn, open: () => uiMgr.openView("ActivityAutumnTurnView") },
      btnRank: { open: () => uiMgr.openView("ActivityAutumnRankView", ActivityType.Autumn) },
      btnStore: { open: () => uiMgr.openView("ActivityAutumnStoreView", ActivityType.Autumn) },
      btnPacks: {
        needs: ActivityType.AutumnTurn,
        open: () => uiMgr.openView("HorseCarnivalGiftView", ActivityType.AutumnTurn),
      },
    },
  }

  /**
   * Seconds since the view was last opened.
   */
  #time = 0
  #lanterns: readonly Node[] = []
  #hare!: Node
  #guest!: Node

  override onInit(): void {
    super.onInit()
    // Keeps the order of the layout, so index `i` means the same lantern here and in `onUpdate`.
    this.#lanterns = lanterns.map((_, i) => this.need(`lantern${i}`))
    this.#hare = this.need("hare")
    this.#guest = this.need("guest")
  }

  /**
   * Starts the scene over, with the walking hare invisible at the beginning of its path.
   */
  override onAfterOpen(): void {
    super.onAfterOpen()
    this.#time = 0
  }

  override show(): void {
    super.show()
    // Counts kinds, not copies: three copies of one card add 1. With 2 kinds out of 5 the bar
    // would stand at 0.4 and the label would say "2/5".
    const collected = CardItemList.filter(card => owned(card) > 0).length
    this.need("btnCards/collected", ProgressBar).progress = collected / CardItemList.length
    this.need("btnCards/collected/txtKinds", Label).text = `${collected}/${CardItemList.length}`
  }

  override onUpdate(dt: number): void {
    this.#time += dt
    for (const [i, { x, y, size }] of lanterns.entries()) {
      // Adding `i` shifts the phase of each lantern, so they don't swing in step. One swing takes
      // 2π / 1.4, or about 4.5 seconds.
      const angle = SWAY * Math.sin(1.4 * this.#time + i)
      const lantern = this.#lanterns[i]!
      lantern.angle = angle
      // The layout gives the point where the lantern hangs, and its centre lies below that. Moving
      // the centre sideways with the angle makes the lantern swing around its string instead of
      // its middle. At 3 degrees and size 1 the shift is about 1.9 pixels, and the change in
      // height is too small to matter.
      lantern.setPosition(x + LANTERN_DROP * size * Math.sin(angle * DEGREE), y - LANTERN_DROP * size)
    }
    // Runs from 0 to 1 during the duck and is 0 otherwise. At 5.6 seconds it is 0, at 6.3 it is
    // 0.7 / 1.4 = 0.5, where the sine puts the hare the full 130 pixels down, and towards 7 it
    // nears 1, with the hare back up.
    const ducked = Math.max((this.#time % DUCK_INTERVAL) - DUCK_INTERVAL + DUCK_SECONDS, 0) / DUCK_SECONDS
    this.#hare.setPosition(hare.x, hare.y - DUCK_HEIGHT * Math.sin(Math.PI * ducked))
    this.#walk((this.#time % WALK_SECONDS) / WALK_SECONDS)
  }

  /** Places the walking hare. `part` is the progress of its walk, from 0 to 1. */
  #walk(part: number): void {
    // With 5 points and `part` 0.3, `at` is 1.2, so the hare is 20% of the way from point 1 to
    // point 2. As `part` stays below 1, `Math.ceil` can't pass the last point. Exactly on a point,
    // both ends are that point.
    const at = part * (path.length - 1)
    const [from, to] = [path[Math.floor(at)]!, path[Math.ceil(at)]!]
    const between = (a: number, b: number) => a + (b - a) * (at % 1)
    const size = between(from.size, to.size)
    // `Math.abs` turns the sine's negative halves into hops as well. The height follows the size,
    // so a smaller hare also hops lower.
    const hop = HOP_HEIGHT * size * Math.abs(Math.sin(Math.PI * HOPS * part))
    this.#guest.setPosition(between(from.x, to.x), between(from.y, to.y) + hop)
    this.#guest.setScale(size)
    // Fades in over the first twelfth of the walk, about 1.3 seconds, and out over the last. This
    // hides the jump from the end of the path back to its start.
    this.#guest.opacity = Math.min(1, 12 * part, 12 * (1 - part))
  }
}
