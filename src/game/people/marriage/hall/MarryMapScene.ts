import type { Messages } from "../../../../../build/generated/messages"
import { FixMath } from "../../../../base/FixMath"
import type { Point } from "../../../../base/V2"
import { ChapterType } from "../../../../battle/enums"
import { LAST_WORD, PartyAction, WeddingStage } from "../../../../config/contract/marriage"
import { createNavMap } from "../../../../core/nav/createNavMap"
import { PolyNav2D } from "../../../../core/nav/PolyNav2D"
import { StorageUtil } from "../../../../core/util/StorageUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Camera } from "../../../../engine/components/Camera"
import type { Touch } from "../../../../engine/input"
import { type Node, NodeEvent } from "../../../../engine/Node"
import { UIEffectAsset } from "../../../../ui/model/UIEffectAsset"
import type { LoadResult } from "../../../../ui/res/ResourceMgr"
import { need } from "../../../../ui/view/need"
import { GroundsScene } from "../../../shared/grounds/GroundsScene"
import { SceneEffect } from "../../../shared/grounds/SceneEffect"
import { type GroundsNodes, MoveType, type SceneRole } from "../../../shared/grounds/SceneRole"
import { Treasure } from "../../../shared/grounds/Treasure"
import { heroKey } from "../../../shared/heroKey"
import { BridPos, MarryEventDefine, MarryMap } from "../MarryDefine"
import { coupleSides, hugOf } from "./couple"
import type { MarryMapSceneView } from "./MarryMapSceneView"
import { showTalk, WeddingGuest } from "./WeddingGuest"

/** The area in which guests can walk during the ceremony. */
const ceremony = [
  [-680, -780],
  [-680, 60],
  [680, 60],
  [680, -780],
] as const
/** The area in which everybody can walk at other times. */
const feast = [
  [-680, -780],
  [-680, 100],
  [680, 100],
  [680, -780],
] as const
/** Walking speed of the couple when it enters, in map units per second. */
const SLOW = 45
/** Walking speed of everybody else, in map units per second. */
const USUAL = 150
/** Animation speed of the couple while it enters and embraces. */
const SOLEMN = 0.2
/** Animation of a woman and a man who embrace. */
const KISS = "qin"
const CHEER = "win"
const DOG = "dog:1"
const dogPlace = { x: 0, y: -100 }
const SCENE = "ui/module/marry/scene"
/** Drawing order of the dog's speech bubble: above all names. */
const ABOVE_ALL = 1000
/** Seconds for which the dog's texts are shown. */
const BARK = 5
/** Seconds after the end of a stage until the client requests the next one. */
const LATE = 15
/** The effect around the embracing couple. */
const HEARTS = "prefab/ui-effect/Qx_tx_jiehun_1"
/** Seconds from the embrace to the effect. */
const HEARTS_WAIT = 1.5
/** Size of photos, the height of the hall that they show, and their largest distance from its middle. */
const PHOTO = { width: 476, height: 335, seen: 1008, range: 316 }
/** The camera animation at the embrace: final position and visible height, and duration. */
const embrace = { y: 20, height: 350, seconds: 5 }
/** The area in front of the embracing couple, and the distance from the middle to which guests leave it. */
const clearing = { x: 165, y: -80, aside: 215 }
/** Half of the normally visible height. */
const SEEN = 800

/** The hall of a wedding party, with the guests, the ceremony of the couple, and the treasure boxes. */
export class MarryMapScene extends GroundsScene {
  readonly #cache = ISN("MarryDataCache")
  /** The stage that the hall shows. Undefined while it is closed. */
  stage: WeddingStage | undefined
  readonly #treasure = new Treasure(this, this.#cache, box => ISN("MarryControl").send_marry_scene_box_open_c2s(box))
  #couple: readonly WeddingGuest[] = []
  #node: Node | null = null
  #url = ""
  #isLoading = false
  /** Whether names are shown, also those of later guests. */
  #areNamed = true
  /** Timer of the next step of the embrace. */
  #embraceTimer = 0
  /** Timer that hides the dog's text. */
  #barkTimer = 0
  /** Timer that requests an overdue stage. */
  #stageTimer = 0
  /** Seconds since the embrace began. Undefined while the camera follows the player. */
  #embraceTime: number | undefined
  #hearts: UIEffectAsset | null = null
  #dogWords: UIEffectAsset | null = null

  constructor(private readonly window: MarryMapSceneView) {
    super(window, ISN("MarryDataCache").roster)
  }

  /** Whether the camera shows the embrace, so that the player can't walk. */
  get isLocked(): boolean {
    return this.#embraceTime !== undefined
  }

  /** Whether the joystick moves the player's hero. */
  get isSteered(): boolean {
    return this.owner?.moveType === MoveType.Steered
  }

  open(): void {
    const record = this.#cache.GetMarryStageInfo()
    if (!record) return
    this.setVisible(true)
    const url = MarryMap[record.party_type] ?? this.#url
    if (url !== this.#url) {
      this.#unload()
      this.#url = url
    }
    if (this.#node) {
      this.#node.active = true
      normalEvent.emit(MarryEventDefine.MARRY_SCENE_LOAD_FINISH)
      this.showBoxes()
    } else if (!this.#isLoading) {
      this.#isLoading = true
      resourceMgr.loadRes(url, "prefab", this.#onLoaded)
    }
  }

  close(): void {
    this.setVisible(false)
    this.#stopLoading()
    this.#treasure.stop()
    this.#endEmbrace()
    this.#showDog(false)
    this.clearUnits()
    this.#couple = []
    this.stage = undefined
    if (this.#node) this.#node.active = false
  }

  destroy(): void {
    this.close()
    this.#unload()
  }

  override onUpdate(dt: number): void {
    super.onUpdate(dt)
    if (!this.#node) return
    if (this.#embraceTime !== undefined) this.#zoomIn(dt)
    if (this.stage === WeddingStage.Main && !this.#couple[0]?.agent.isMove) this.#setPace(1)
    this.#treasure.onUpdate(dt)
    // Other fight modes use the same part of the screen.
    const { currentLoadType, chapterType } = chapterDataCache
    this.root.active = [currentLoadType, chapterType].includes(ChapterType.Main)
  }

  showNames(areShown: boolean): void {
    this.#areNamed = areShown
    for (const unit of this.units) if (unit instanceof WeddingGuest) unit.showNameState(areShown)
  }

  showBoxes(): void {
    if (this.#node) this.#treasure.show(this.nodes!.unit)
  }

  /** Takes a photo of the hall around the player, or around the embracing couple. */
  photograph(): void {
    if (!this.owner) return
    const { y } = this.isLocked ? this.mapCamera.node : this.owner.position
    const center = { x: 0, y: FixMath.clamp(y, -PHOTO.range, PHOTO.range) }
    audioMgr.playSound("hunli_paizhao")
    uiMgr.openView(
      "MarryShotView",
      Camera.takePicture({ root: this.root, center, seen: PHOTO.seen }, PHOTO.width, PHOTO.height),
    )
  }

  /** Developer keys: F8 moves the camera to the couple, F7 back to the player. */
  onKey(key: string): void {
    if (key === "F7") this.#endEmbrace()
    if (key === "F8" && this.#node) this.#embraceTime = 0
  }

  /** Shows another player's rocket or toast. */
  onAction({ action, action_id }: Messages["marry.marry_party_action_all_s2c"]): void {
    const unit = this.unitMap.get(`role:${action_id}`)
    if (action === PartyAction.Fireworks && unit instanceof WeddingGuest) unit.playFire()
    if (action === PartyAction.Cheer) this.#cheer()
  }

  /** Applies the party's stage. `isNew`: all players of the hall were replaced, so the stage is applied again. */
  UpdateMarryState(isNew = false): void {
    const record = this.#cache.GetMarryStageInfo()
    if (!record || !this.#node) return
    this.window.removeTimer(this.#stageTimer)
    const { stage, wedding_id, party_type, stage_time } = record
    if (stage === this.stage && !isNew) return
    this.#awaitNextStage(stage, stage_time)
    if (stage === WeddingStage.Main || stage === WeddingStage.Over) this.#announce(stage, wedding_id)
    this.stage = stage
    const isCeremony = stage === WeddingStage.Main || stage === WeddingStage.Question
    // Later guests start in the same area.
    this.nodes!.polyNav = this.#areaFor(isCeremony)
    for (const unit of this.units)
      if (unit instanceof WeddingGuest)
        unit.agent.updatePolyNav(this.#areaFor(isCeremony && !this.#couple.includes(unit)))
    if (isCeremony) this.closeLine()
    const places = this.#couple.length === 2 ? BridPos[party_type] : undefined
    for (const [i, partner] of this.#couple.entries()) {
      partner.agent.maxSpeed = stage === WeddingStage.Main ? SLOW : USUAL
      if (!places) continue
      if (!isCeremony) {
        // Until they walk on, the partners still face each other.
        const { x, y } = places.to[i]!
        if (isNew && i && stage > WeddingStage.Question && partner.position.x === x && partner.position.y === y)
          partner.model.direction = -1
        continue
      }
      partner.placeAt(places[stage === WeddingStage.Main ? "from" : "to"][i]!)
      if (stage === WeddingStage.Main) partner.follow([places.from[i]!, places.to[i]!])
      else partner.model.direction = i ? -1 : 1
    }
    // For late guests the couple enters at normal animation speed.
    this.#setPace(stage === WeddingStage.Main && !isNew ? SOLEMN : 1)
    for (const partner of this.#couple) partner.isLed = isCeremony
    this.#showDog(isCeremony)
    if (stage !== WeddingStage.Question) {
      for (const partner of this.#couple) partner.ShowTalk("")
      this.#endEmbrace()
    }
    this.window.playMusic(isCeremony ? "hunli_mainbgm" : "yanhui_mainbgm")
  }

  /** Shows the quiz: the dog's question and a partner's answer. After the dog's last text the couple embraces. */
  UpdateTalkInfo(): void {
    this.window.removeTimer(this.#embraceTimer)
    const info = this.#cache.GetAnswerInfo()
    const talk = info && this.#cache.GetWeddingTalk(info.question)
    if (this.stage !== WeddingStage.Question || !talk || this.#couple.length < 2) return
    const { question, answer, answer_id } = info
    if (!answer) this.#bark(GetLanguage(talk.question))
    for (const partner of this.#couple)
      partner.ShowTalk(answer && partner.uid === answer_id ? GetLanguage(talk.answerList[answer - 1] ?? 0) : "")
    if (question !== LAST_WORD) return
    this.#embraceTimer = this.window.after(configWedding_talk.getDataByKey(LAST_WORD)?.time ?? 5, () => {
      this.#bark("")
      this.#embraceTime = 0
      this.showNames(false)
      if (this.isSteered) this.moveOwner({ x: 0, y: 0 })
      this.#makeRoom()
    })
  }

  protected override sendPath(path: Point[]): void {
    if (this.stage) ISN("MarryControl").send_marry_scene_move_c2s(path)
  }

  /** During the ceremony and the quiz the scene places the couple. */
  protected override isMovedByScene(role: number): boolean {
    const isCeremony = this.stage === WeddingStage.Main || this.stage === WeddingStage.Question
    return isCeremony && this.#couple.some(({ uid }) => uid === role)
  }

  protected override makeRole(info: SceneRole["info"], nodes: GroundsNodes): SceneRole {
    const guest = new WeddingGuest(this.view, info, nodes)
    guest.showNameState(this.#areNamed)
    return guest
  }

  protected override onUpdates(areAllNew: boolean): void {
    const { bride_list = [] } = this.#cache.GetMarryStageInfo() ?? {}
    const members = bride_list.flatMap(id => this.roster.roleMap.get(id) ?? [])
    const before = this.#couple
    this.#couple = coupleSides(members).flatMap(id => {
      const unit = this.unitMap.get(`role:${id}`)
      return unit instanceof WeddingGuest ? unit : []
    })
    const guests = [...this.roster.roleMap.keys()].filter(id => !bride_list.includes(id))
    this.window.updateMemberNum(guests.length)
    if (!areAllNew && before.length === this.#couple.length) return
    this.UpdateMarryState(true)
    this.UpdateTalkInfo()
  }

  readonly #onLoaded = ({ item }: LoadResult<"prefab">): void => {
    this.#isLoading = false
    if (!item) return
    const node = nodeInstantiate.instantiate(item.asset)
    this.root.addChild(node)
    this.#node = node
    for (const [name, outline] of [
      ["polyNav2D1", ceremony],
      ["polyNav2D2", feast],
    ] as const) {
      const ground = need(node, name, PolyNav2D)
      if (!ground.map.allPolygons.length) ground.map = createNavMap(outline)
    }
    this.setUp(
      { unit: need(node, "unit"), unitHub: need(node, "unitHub"), polyNav: this.#areaFor(false) },
      need(node, "nodeLine"),
    )
    this.view.addComponentCallbackListener(need(node, "map_jiehun"), NodeEvent.TouchEnd, (touch: Touch) => {
      if (this.window.GetIsCanMove()) this.moveToTarget(touch.in(node))
    })
    this.open()
  }

  #stopLoading(): void {
    if (this.#isLoading) resourceMgr.cancelLoadRes(this.#url, this.#onLoaded)
    this.#isLoading = false
  }

  #unload(): void {
    this.#stopLoading()
    if (!this.#node) return
    this.#showDog(false)
    this.clearUnits()
    this.#node.destroy()
    this.#node = null
    // Updates about players wait until the next hall has loaded.
    this.nodes = null
    resourceMgr.releaseResRef(this.#url)
  }

  /** Requests the stage if the server hasn't sent the next one in time. */
  #awaitNextStage(stage: WeddingStage, until: number): void {
    const isAwaited = stage >= WeddingStage.previewStart && stage <= WeddingStage.Question && until > 0
    const left = Math.max(0, until - TimeUtil.serverTime + LATE)
    if (isAwaited) this.#stageTimer = this.window.after(left, () => ISN("MarryControl").send_marry_party_stage_c2s())
  }

  #areaFor(isCeremony: boolean): PolyNav2D {
    return need(this.#node!, isCeremony ? "polyNav2D1" : "polyNav2D2", PolyNav2D)
  }

  /** Announces a stage once per wedding, also across restarts of the game. */
  #announce(stage: WeddingStage, wedding: number): void {
    const key = `${heroKey("WeddingStateChange_")}_${stage}`
    if (StorageUtil.get(key) === wedding) return
    StorageUtil.set(key, wedding)
    uiMgr.openView("MarryWeddingNoticeView")
  }

  #showDog(isHere: boolean): void {
    if (!isHere) {
      this.remove(DOG)
      this.#dogWords?.free()
      this.#dogWords = null
    } else if (!this.unitMap.has(DOG)) {
      this.add(new SceneEffect(DOG, 0, `${SCENE}/Dog`, this.nodes!.unit, dogPlace))
      this.#dogWords = UIEffectAsset.alloc(`${SCENE}/DogWords`, this.nodes!.unitHub, -1)
      this.#dogWords.position = dogPlace
      this.#dogWords.depth = ABOVE_ALL
      this.#bark("")
    }
  }

  /** Shows a text of the dog for some seconds. An empty text hides the bubble. */
  #bark(text: string): void {
    this.window.removeTimer(this.#barkTimer)
    if (text) this.#barkTimer = this.window.after(BARK, () => this.#bark(""))
    this.#dogWords?.whenReady(node => showTalk(node, text))
  }

  /** Moves the camera to the couple, and starts the embrace when it has arrived. */
  #zoomIn(dt: number): void {
    const before = this.#embraceTime!
    this.#embraceTime = before + dt
    const part = Math.min(1, this.#embraceTime / embrace.seconds)
    this.mapCamera.followed = null
    this.mapCamera.node.setPosition(0, embrace.y * part)
    this.mapCamera.node.get(Camera)!.orthoHeight = SEEN + (embrace.height - SEEN) * part
    // In other stages only the developer key moves the camera.
    if (before >= embrace.seconds || part < 1 || this.stage !== WeddingStage.Question) return
    audioMgr.playSound("hunli_hpend")
    const [left, right] = this.#couple
    if (!left || !right) return
    const hug = hugOf(left.info.figure, right.info.figure)
    this.#setPace(SOLEMN)
    left.SetAnimation(hug.left)
    right.SetAnimation(hug.right)
    this.#cheer()
    if (hug.left !== KISS) return
    this.#embraceTimer = this.window.after(HEARTS_WAIT, () => {
      this.#hearts = UIEffectAsset.alloc(HEARTS, this.nodes!.unitHub, -1)
      this.#hearts.position = { x: 0, y: left.position.y }
    })
  }

  /** Lets all standing players cheer, except an embracing couple. */
  #cheer(): void {
    for (const unit of this.units)
      if (
        unit instanceof WeddingGuest &&
        unit.moveType === MoveType.Stands &&
        !(this.isLocked && this.#couple.includes(unit))
      )
        unit.SetAnimation(CHEER)
  }

  #setPace(pace: number): void {
    for (const partner of this.#couple) partner.pace = pace
  }

  /** Moves guests aside who stand in front of the embracing couple. */
  #makeRoom(): void {
    for (const unit of this.units) {
      if (!(unit instanceof WeddingGuest) || this.#couple.includes(unit)) continue
      const { x, y } = unit.position
      if (Math.abs(x) < clearing.x && y > clearing.y) unit.follow([{ x: x < 0 ? -clearing.aside : clearing.aside, y }])
    }
  }

  #endEmbrace(): void {
    this.window.removeTimer(this.#embraceTimer)
    if (this.#embraceTime === undefined) return
    this.#hearts?.free()
    this.#hearts = null
    this.showNames(!this.window.isHideName)
    this.#embraceTime = undefined
    this.mapCamera.followed = this.owner
    this.mapCamera.node.get(Camera)!.orthoHeight = SEEN
  }
}
