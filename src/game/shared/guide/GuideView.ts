import { FixMath } from "../../../base/FixMath"
import { printLogErr } from "../../../base/log"
import type { Row } from "../../../config/Tables"
import type { Procedure } from "../../../core/CoroutineGroup"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { type Node, NodeEvent } from "../../../engine/Node"
import { platform } from "../../../engine/platform"
import { EasingMethod } from "../../../ui/tween/EasingMethod"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { ViewEventType, ViewType } from "../../../ui/view/ViewDefine"
import { FLOATING } from "../CommonDefine"
import { setFittedText } from "../setFittedText"
import { markGuideDone } from "./guideMarks"

declare global {
  interface Singletons {
    GuideView: GuideView
  }
}

type Step = Row<"Guide">

enum GuideState {
  Idle,
  Showing,
  Advancing,
}

/** How a step's text is shown. With other values only the finger is shown. */
enum TextType {
  Bubble = 1,
  Story = 2,
  BelowFinger = 3,
  SecondStory = 4,
}

const GROUP = "guide"
const FIGHT = "BattleHubView"
const POLL = 0.1
/** Time that a step waits for its view or button before the tutorial ends, in milliseconds. */
const TIMEOUT = 5000
const MIN_FINGER = 100
const MAX_TIP_WIDTH = 380
/** Least distance of the hand's middle from the edges of the screen. */
const HAND_MARGIN = 30
/** How far the hand reaches below a button's middle. Bubbles below a button start lower than that. */
const HAND_REACH = 100
/** On buttons larger than this the hand points at the lower right corner, so that it doesn't cover the text. */
const [SHEET_WIDTH, SHEET_HEIGHT] = [300, 200]
/** On smaller buttons the hand reaches this far over the edge from the side, so that it doesn't cover the caption. */
const TOUCH = 25
/** Angle in degrees of a hand that touches the edge from the side. */
const LEAN = 88
/** The tutorial that also points at the player's level. */
const LEVEL_GUIDE = 1017

/** Text panels, with the height that each needs besides its text. */
const panels = { task1: 120, task2: 100, task3: 101 } as const

/**
 * Runs tutorials: a hand points at one button after another, a text explains the button, and a tap presses it. Forced
 * steps block all other taps. Optional steps end the tutorial when the player taps another button.
 */
export class GuideView {
  state = GuideState.Idle
  guideId = 0
  guideList: readonly Step[] = []
  curIndex = 0
  curGuide: Step | null = null
  /** The button under the finger, and its click handler. */
  clickObj: Node | null = null
  clickFunc: ((...values: never[]) => void) | null = null
  isClick = false
  /** A tap anywhere continues. */
  isClickMask = false
  #node: Node | null = null
  /** The view that currently shows a folded node for the tutorial. */
  #revealing: BaseView | null = null

  constructor() {
    resourceMgr.loadNeeded("ui/module/common/GuideView", "prefab", ({ item }) => {
      if (item) this.#begin(nodeInstantiate.instantiate(item.asset))
      else printLogErr("the tutorial did not load")
    })
    normalEvent.on(ViewEventType.EventClick, this.#onOtherClick, this)
  }

  /** Whether the current step blocks all taps except on its button. */
  get isForced(): boolean {
    return this.state !== GuideState.Idle && !!this.curGuide && this.curGuide.force > 0
  }

  open(id: number): void {
    this.guideId = id
    this.guideList = configGuide.getDataByList("id", id) ?? []
    if (!this.#node || !this.guideList.length) {
      this.close()
      return
    }
    this.#node.active = true
    this.#clear()
    this.curIndex = 0
    coroutine.stopGroup(GROUP)
    this.#showStep()
  }

  close(): void {
    this.state = GuideState.Idle
    uiMgr.isOpenGuide = false
    if (!this.#node) return
    this.#node.active = false
    coroutine.stopGroup(GROUP)
    this.#clear()
  }

  #begin(node: Node): void {
    this.#node = node
    node.active = false
    uiMgr.pNodes[ViewType.GuideView].addChild(node)
    this.#find("btnClick").on(NodeEvent.Click, this.#advance, this)
    this.#find("btnMask").on(NodeEvent.Click, () => {
      if (!this.isClickMask) return
      this.isClickMask = false
      this.#advance()
    })
    // The hand's tapping animation runs as long as the game. The hand never leaves the screen.
    const hand = this.#find("btnClick/hand")
    const { x, y } = hand
    const tap = (_: unknown, at: number) => {
      if (!hand.activeInHierarchy) return
      const { width, height, x: across, y: middle } = hand.parent!
      const isSheet = height > SHEET_HEIGHT || width > SHEET_WIDTH
      const corner = isSheet ? { x: width / 2 - 100, y: 30 - height / 2 } : { x: width / 2 - TOUCH, y: 0 }
      const side = !isSheet && across + corner.x + x + HAND_MARGIN > node.width / 2 ? -1 : 1
      const lowest = HAND_MARGIN - node.height / 2 - middle
      hand.setScale(-side, 1)
      hand.angle = -side * LEAN
      hand.setPosition(side * (x + corner.x + 14 * Math.abs(at)), Math.max(y + corner.y, lowest) - 14 * Math.abs(at))
    }
    normalTween.to(-1, 1, 0.9, tap).easing(EasingMethod.SINE_IN_OUT).loop(-1).start()
  }

  #clear(): void {
    this.#find("btnClick").active = false
    this.#find("btnClick").setPosition(0, 99999)
    this.#revealing?.reveal("")
    this.#revealing = null
    this.clickFunc = null
    this.clickObj = null
    this.isClick = this.isClickMask = false
    this.#find("btnMask").active = false
    this.#hidePanels()
  }

  #hidePanels(): void {
    for (const name in panels) this.#find(name).active = false
    audioMgr.stopGuideSound()
  }

  #showStep(): void {
    const step = this.guideList[this.curIndex] ?? null
    this.curGuide = step
    uiMgr.guidePassView = step?.pop_up_view ?? ""
    this.state = GuideState.Showing
    coroutine.start(this.#run(step), GROUP)
  }

  *#run(step: Step | null): Procedure {
    if (!step) {
      this.close()
      return
    }
    this.#find("btnMask").active = true
    this.#find("btnClick").active = false
    this.#find("btnMask/dark").active = false
    const view = yield* this.#await(() => uiMgr.findOpenView(step.scene))
    if (!view) return
    ISN("GuideModel").guideParam = step.open_param
    if (step.text_type === TextType.Story || step.text_type === TextType.SecondStory) {
      coroutine.start(this.#showStory(step), GROUP)
      return
    }
    yield coroutine.wait(0.01)
    view.reveal(step.clickObj)
    this.#revealing = view
    const target = yield* this.#await(() => view.findChild(step.clickObj))
    if (!target) return
    // A tab that is already selected needs no tap.
    if (target.find("selected")?.active) this.#next(step)
    else yield* this.#point(step, view, target)
  }

  /** Polls until `look` returns something. After the timeout it ends the tutorial and returns null. */
  *#await<T>(look: () => T | null | undefined): Generator<unknown, T | null, undefined> {
    const since = platform.now()
    for (let found = look(); ; found = look()) {
      if (found) return found
      if (platform.now() - since > TIMEOUT) {
        this.close()
        return null
      }
      yield coroutine.wait(POLL)
    }
  }

  /** Keeps the finger on a button until it is tapped. */
  *#point(step: Step, view: BaseView, target: Node): Generator<unknown, void, undefined> {
    const finger = this.#find("btnClick")
    this.isClick = false
    this.clickFunc = view.getComponentClickCallBack(target) ?? null
    this.clickObj = target
    this.#placeFinger(step, target)
    for (const name of ["leftTip", "rightTip", "levTip"]) this.#find(`btnClick/${name}`).active = false
    finger.active = true
    yield
    this.#find("btnMask").active = step.force > 0
    if (step.text_type === TextType.BelowFinger && step.id !== LEVEL_GUIDE) this.#showBelowFinger(step)
    while (!this.isClick) {
      // Without its button or view, a forced step would block the game for ever.
      if (!target.isValid || uiMgr.findOpenView(step.scene) !== view) {
        this.close()
        return
      }
      // The finger of an optional step is hidden while another view, such as a pop-up, covers the step's view.
      finger.active = step.force > 0 || isSeen(view)
      this.#placeFinger(step, target)
      if (step.id === LEVEL_GUIDE) this.#pointAtLevel(view)
      else if (step.text_type === TextType.Bubble && step.text) this.#showBubble(step)
      yield coroutine.wait(POLL)
    }
  }

  /** Shows a text panel and plays its voice. The next tap anywhere continues. */
  *#showStory(step: Step) {
    const sound = NativeToJs.UseLanguage === "HK" ? step.hk_sound_id : step.tw_sound_id
    const voice = sound > 0 ? configSound.getDataByKey(sound) : undefined
    if (voice) audioMgr.playGuideSound(voice.path)
    this.isClick = false
    this.#shade(null)
    this.#showPanel(step.text_type === TextType.Story ? "task1" : "task3", step.text)
    yield coroutine.wait(POLL)
    this.isClickMask = true
    while (!this.isClick) {
      this.#shade(null)
      yield coroutine.wait(POLL)
    }
  }

  #advance(): void {
    const step = this.curGuide
    if (this.isClick || !step) return
    this.isClick = true
    this.state = GuideState.Advancing
    const press = this.clickFunc
    this.clickFunc = null
    press?.()
    // The button's handler may have ended the tutorial or started another.
    if (this.state === GuideState.Advancing) this.#next(step)
  }

  #next(step: Step): void {
    if (step.save === 1) {
      if (step.force === 1) roleControl.send_3_25(step.id)
      else markGuideDone(step.id)
    }
    this.#hidePanels()
    coroutine.stopGroup(GROUP)
    if (step.next > 0) {
      this.guideList = configGuide.getDataByList("id", step.next) ?? []
      this.curIndex = 0
    } else if (++this.curIndex >= this.guideList.length) {
      this.close()
      return
    }
    this.#showStep()
  }

  /** A tap on another button ends an optional tutorial, except in a pop-up that covers the tutorial's button. */
  #onOtherClick(node: Node): void {
    const isFree = !this.isClick && !!this.curGuide && this.curGuide.force <= 0
    if (!isFree || this.state !== GuideState.Showing || !this.clickObj || node === this.clickObj) return
    if (!uiMgr.curPopView || this.#find("btnClick").active) this.close()
  }

  #placeFinger(step: Step, target: Node): void {
    const finger = this.#find("btnClick")
    const middle = { x: (0.5 - target.anchorX) * target.width, y: (0.5 - target.anchorY) * target.height }
    const { x, y } = finger.parent!.toLocal(target.toWorld(middle))
    const [dx = 0, dy = 0] = step.offset
    finger.setPosition(x + dx, y + dy)
    finger.setSize(Math.max(target.width, MIN_FINGER), Math.max(target.height, MIN_FINGER))
    this.#shade(finger)
  }

  /** Darkens the screen around a node, or all of it. The main screen's fight stays clear unless the node lies there. */
  #shade(hole: Node | null): void {
    this.#find("btnMask/dark").active = true
    const { width, height } = this.#node!
    const lower = this.curGuide?.scene === "MainView" && uiMgr.findOpenView("MainView")?.findChild("subRoots")
    const fightEdge = lower
      ? this.#node!.toLocal(lower.toWorld({ x: 0, y: (1 - lower.anchorY) * lower.height })).y
      : height / 2
    const { x = 0, y = fightEdge } = hole ?? {}
    const halfX = (hole?.width ?? 0) / 2
    const halfY = (hole?.height ?? 0) / 2
    const place = (name: string, left: number, right: number, bottom: number, top: number) => {
      const piece = this.#find(`btnMask/dark/${name}`)
      piece.setSize(Math.max(right - left, 0), Math.max(top - bottom, 0))
      piece.setPosition((left + right) / 2, (bottom + top) / 2)
    }
    const right = width / 2
    place("above", -right, right, y + halfY, hole && y > fightEdge ? height / 2 : fightEdge)
    place("below", -right, right, -height / 2, y - halfY)
    place("left", -right, x - halfX, y - halfY, y + halfY)
    place("right", x + halfX, right, y - halfY, y + halfY)
  }

  /** Shows the text on the side with more room. */
  #showBubble({ text }: Step): void {
    const finger = this.#find("btnClick")
    const isLeft = finger.x < 0
    this.#find("btnClick/leftTip").active = !isLeft
    const tip = this.#find(`btnClick/${isLeft ? "rightTip" : "leftTip"}`)
    if (tip.active && need(tip, "txtTip", RichText).text === text) return
    tip.active = true
    const label = need(tip, "txtTip", RichText)
    setFittedText(label, text, MAX_TIP_WIDTH)
    const { width, height } = label.node
    tip.setSize(width + 25, height + 52)
    need(tip, "bg").setSize(tip.width, tip.height)
    const above = finger.y < this.#node!.height / 2 - 300
    const away = (above ? finger.height / 2 : Math.max(finger.height / 2, HAND_REACH)) + tip.height / 2 + 12
    const maxX = (this.#node!.width - tip.width) / 2 - 12
    const x = finger.x + (isLeft ? 1 : -1) * (tip.width / 2 - 46)
    tip.setPosition(FixMath.clamp(x, -maxX, maxX) - finger.x, above ? away : -away)
    need(tip, "bg").flipX = !isLeft
    need(tip, "bg").flipY = !above
    label.node.setPosition(0, height / 2 + (above ? 6 : -6))
  }

  #pointAtLevel(view: BaseView): void {
    const level = view.findChild("top/playerTop/levelRoot")
    const tip = this.#find("btnClick/levTip")
    tip.active = !!level
    if (level) tip.setPosition(tip.parent!.toLocal(level.toWorld({ x: 0, y: 0 })))
  }

  #showBelowFinger(step: Step): void {
    const panel = this.#showPanel("task2", step.text)
    panel.setPosition(0, this.#find("btnClick").y - 230 + step.offset_y)
  }

  #showPanel(name: keyof typeof panels, text: string): Node {
    const panel = this.#find(name)
    const label = need(panel, "txtTask")
    label.get(Label)!.text = text
    panel.height = label.height + panels[name]
    label.y = panel.height / 2 - panels[name] / 2
    panel.active = true
    return panel
  }

  #find(path: string): Node {
    return need(this.#node!, path)
  }
}

/** Whether no other view covers this one. The fight is visible through the main screen. */
function isSeen(view: BaseView): boolean {
  return view.name === FIGHT ? uiMgr.isMainScreenFree() : uiMgr.GetTopOpenView([FIGHT, ...FLOATING]) === view
}
