/*
 * Runs the battle map inside its view: it creates the map scene, the joystick, the boss list and
 * the cooldown, and turns button taps into requests or changes of the scene cache. The constructor
 * wires everything once and leaves the parts hidden; open and close then show and hide them.
 * onUpdate drives the map, the cooldown, the ring and the boss list. Automatic battle and the
 * target kind live in the scene cache, so the panel reads them from there. A fight hides the whole
 * view without closing the panel.
 */
import { Texts } from "../../../../../build/generated/texts"
import { percent } from "../../../../base/numbers"
import { WHOLE } from "../../../../base/shares"
import { HOLY_MAP, MapExit, SceneObjState, WarSetting } from "../../../../config/contract/realmWar"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { Sprite } from "../../../../engine/components/Sprite"
import { SpineSkeleton } from "../../../../engine/skeleton/SpineSkeleton"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { Joystick } from "../../../../ui/widgets/Joystick"
import { warSetting } from "../CrossWarDataCache"
import { CrossWarEventDefine } from "../CrossWarDefine"
import { CrossWarMapScene } from "../field/CrossWarMapScene"
import type { SceneBoss } from "../field/SceneBoss"
import { Cooldown } from "./Cooldown"
import type { CrosswarMapSceneView } from "./CrosswarMapSceneView"

/** The nodes that only this panel shows. */
const PARTS = ["nodeHandle", "miniMap", "skillPanel", "bossList"]
/** The kinds of targets for automatic battle, by `atkType`, with the button that selects each one. */
const targets: Readonly<Record<number, readonly [icon: string, title: Texts, button: string]>> = {
  1: ["wm_btn_renyidanwei", Texts.Anybody, "btnAnyone"],
  2: ["wm_btn_zhidawanjia", Texts.Players, "btnPlayer"],
  3: ["wm_btn_suoyoudanwei", Texts.Monsters, "btnMonster"],
}

/** The battle map with its buttons. It is hidden while the screen shows a fight. */
export class CrossWarBattlePanel {
  readonly #war = ISN("CrossWarDataCache")
  readonly #scene = ISN("CrossWarSceneDataCache")
  readonly #map: CrossWarMapScene
  readonly #stick: Joystick
  readonly #bosses: UIList<BossRow>
  readonly #cooldown: Cooldown
  /** Turns on the "Auto" button while automatic battle is on. */
  readonly #ring: SpineSkeleton

  constructor(readonly view: CrosswarMapSceneView) {
    // The callback hides the loading cover, and the map scene decides when to call it.
    this.#map = new CrossWarMapScene(view, view.need("miniMap/mapView/map"), () => {
      view.need("load").active = false
    })
    // The stick moves the player's own figure here. Reporting the movement to the server happens
    // in onUpdate while the stick is held.
    this.#stick = new Joystick(view, view.need("nodeHandle"), offset => this.#map.moveOwner(offset))
    this.#bosses = view.addList("bossList", BossRow, { scrolls: false })
    this.#cooldown = new Cooldown(view.need("skillPanel/btnSpeed/imgCd"), () => warSetting(WarSetting.Hurry))
    this.#ring = view.need("skillPanel/btnAuto/spine", SpineSkeleton)
    const on = (button: string, action: () => void) => view.onClick(`skillPanel/${button}`, action)
    on("btnOutline", () => ISN("CrossWarControl").reqCrossWarIdelReward())
    // The argument 1 tells the overview that it was opened from a map, so closing it returns here
    // instead of leaving the war.
    on("btnMap", () => uiMgr.openView("CrossWarMapOverView", 1))
    on("btnSend", () => this.#chooseAnotherPlace())
    on("btnAuto", () => {
      // Changes the flag alone. The next onUpdate sees it and switches the ring's animation.
      this.#scene.autoBattle = !this.#scene.autoBattle
    })
    on("btnAtkType", () => {
      view.need("skillPanel/selNode").active = true
    })
    on("btnSpeed", () => {
      // Taps during the cooldown are ignored, so no second request goes out before it ends.
      if (!this.#cooldown.isOver) return
      this.#cooldown.start()
      ISN("CrossWarControl").reqSceneSpeed()
    })
    for (const [type, [, , button]] of Object.entries(targets))
      on(`selNode/${button}`, () => {
        // Object.entries yields the keys as strings, while atkType is a number.
        this.#scene.atkType = Number(type)
        view.need("skillPanel/selNode").active = false
        this.#showTarget()
      })
    view.onClick("btnWanted", () => uiMgr.openView("CrossWarWantedView"))
    this.#setActive(false)
  }

  listen(): void {
    const { view } = this
    // The phase is negated: a falsy phase starts the fight, a truthy one ends it.
    view.addEvent(CrossWarEventDefine.CROSS_WAR_BATTLE, phase => this.#onFight(!phase), this, true)
  }

  open(): void {
    // Resets what an earlier fight may have left: the selection, the stick and the hidden view.
    this.#onFight(false)
    this.#setActive(true)
    this.#map.open()
    // The cache holds the time at which the cooldown ends. With an end at 1030 and a server time
    // of 1000, 30 seconds are left. A time in the past gives 0, which hides the cover.
    this.#cooldown.left = Math.max(0, this.#scene.speedCdTime - TimeUtil.serverTime)
    this.#showTarget()
  }

  close(): void {
    this.#map.close()
    this.#setActive(false)
    this.#bosses.datas = []
  }

  destroy(): void {
    this.#map.destroy()
  }

  onUpdate(dt: number): void {
    this.#map.onUpdate(dt)
    if (this.#stick.isHeld) this.#map.synMoveToServer()
    this.#cooldown.onUpdate(dt)
    // After a fight the view is shown again, and the ring starts with its default animation.
    const animation = this.#scene.autoBattle ? "run" : "idle"
    // Set only when it differs, because starting the animation again in each update would hold it
    // at its beginning.
    if (this.#ring.animation !== animation) this.#ring.setAnimation(0, animation)
    if (!this.#map.updateBossList) return
    // The map raises this flag when its list changes. Clearing it here keeps the list from being
    // rebuilt in each update.
    this.#map.updateBossList = false
    this.#bosses.datas = this.#map.bossList
    // The button belongs to the player's home realm while no boss is listed, so it is checked
    // again whenever the list changes.
    this.view.need("btnWanted").active = this.#war.isAtHome && !this.#map.bossList.length
  }

  #setActive(on: boolean): void {
    for (const part of PARTS) this.view.need(part).active = on
    // The target menu is closed in both directions, so the panel never opens with the menu
    // showing.
    this.view.need("skillPanel/selNode").active = false
    this.view.need("btnWanted").active = on && this.#war.isAtHome && !this.#map.bossList.length
  }

  #onFight(isStart: boolean): void {
    this.#map.cancelSelect()
    // Releases the stick so that a hold from before the fight does not go on moving the figure.
    this.#stick.release()
    // The owner can still be missing, for instance before the map has created it.
    if (isStart && this.#map.owner) this.#map.owner.info.state = SceneObjState.Battle
    this.view.visible = !isStart
  }

  #chooseAnotherPlace(): void {
    // The wait has ended once the server time reaches transferCdTime. Until then a tap shows the
    // tip and sends nothing.
    if (this.#scene.transferCdTime > TimeUtil.serverTime) {
      tip(Texts.TheWindHasToGatherFirst)
      return
    }
    const { scene_base } = this.#war
    if (scene_base === HOLY_MAP) ISN("CrossWarControl").reqHolyOpen()
    ISN("CrossWarSceneControl").leaveScene(MapExit.LandingMap)
    // The transfer goes to the same base scene, at position (0, 0), after the current scene has
    // been left.
    ISN("CrossWarControl").reqCrossWarSceneTransfer(scene_base, { x: 0, y: 0 })
  }

  #showTarget(): void {
    // atkType must be a key of targets. Another value would make this destructuring throw.
    const [icon, title] = targets[this.#scene.atkType]!
    this.view.loadIcon(this.view.need("skillPanel/btnAtkType/imgIcon", Sprite), "crosswar_scene", icon)
    this.view.need("skillPanel/btnAtkType/imgTitle", Label).text = GetLanguage_UI(title)
  }
}

/** Shows the hit points of a holy object. */
class BossRow extends ListItem<SceneBoss, CrosswarMapSceneView> {
  override onRender({ info: { hp } }: SceneBoss): void {
    // The hit points arrive as a share of WHOLE, not as an absolute number.
    this.need("pbHp", ProgressBar).progress = hp / WHOLE
    // Rounds down, so 4567 passes 45 to percent.
    this.need("txtHp", Label).text = percent(Math.floor(hp / 100))
  }
}
