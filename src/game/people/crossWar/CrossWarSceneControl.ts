/*
 * Passes the messages about a map's objects on to `CrossWarSceneDataCache` and follows the player
 * in and out of maps. Entering resets the scene before the new map is recorded, and leaving clears
 * the same state again. A fight is only stored on arrival and shown when its stored action runs;
 * `reqBattleResult` then reports its end.
 */
import type { Messages } from "../../../../build/generated/messages"
import type { Point } from "../../../base/V2"
import { ChapterType } from "../../../battle/enums"
import { MapExit, type MoveOrder, SceneKind, type SceneObjType } from "../../../config/contract/realmWar"
import { UIViewState } from "../../../ui/view/ViewDefine"
import { fightOf } from "../../shared/fights/fightOf"
import { CrossWarEventDefine } from "./CrossWarDefine"

declare global {
  interface Singletons {
    CrossWarSceneControl: CrossWarSceneControl
  }
}

const FIGHT_STARTS = 0
const FIGHT_OVER = 1

/** Sends the requests of the war's maps and handles their messages. */
export class CrossWarSceneControl {
  readonly #war = ISN("CrossWarDataCache")
  readonly #scene = ISN("CrossWarSceneDataCache")

  constructor() {
    const scene = this.#scene
    const listen = netManager.addEventListener.bind(netManager)
    listen("scene.scene_obj_add_s2c", ({ scene_obj_list }) => scene.add(scene_obj_list))
    listen("scene.scene_obj_static_s2c", ({ scene_obj_list }) => scene.add(scene_obj_list))
    listen("scene.scene_obj_update_elem_s2c", update => scene.update(update))
    // The ids arrive in groups, which are joined into one flat list.
    listen("scene.scene_obj_del_s2c", ({ list }) => scene.remove(list.flatMap(({ list }) => list)))
    listen("scene.scene_obj_move_s2c", move => scene.move(move))
    listen("scene.scene_obj_attack_cd_s2c", ({ attack_cd }) => scene.setAttackCooldowns(attack_cd))
    listen("scene.scene_leave_s2c", ({ type }) => this.leaveScene(type))
    listen("scene.scene_enter_s2c", ({ type, scene_base }) => {
      if (uiMgr.getView("CrosswarMapSceneView")?.state === UIViewState.Close) {
        // The player has closed the map before it arrived.
        if (type === SceneKind.Battle) this.reqLeave()
        else ISN("CrossWarControl").reqCrossWarSceneTransferClose()
        // Leaves the caches untouched, because the player isn't going to see this map.
        return
      }
      // Comes first, so that nothing from the previous map is mixed with the new one.
      scene.reset()
      scene.currenSceneType = type
      this.#war.scene_base = scene_base
      this.#war.clearActions()
    })
    listen("scene.scene_load_s2c", ({ scene_base }) => {
      this.#war.scene_base = scene_base
      scene.loadScene = 1
    })
    listen("scene.scene_battle_s2c", fight => {
      // Holds one fight: another that arrives before this one is shown replaces it.
      scene.battleAction = () => this.#fight(fight)
    })
  }

  /** Requests a movement. The character moves when the server replies, except for steps with the joystick. */
  reqMove(type: MoveOrder, pos?: Readonly<Point>, targetId?: number, targetType?: SceneObjType): void {
    // Without a position the target stays undefined, as for an order that names only a target id.
    const target = pos && { x: Math.floor(pos.x), y: Math.floor(pos.y) }
    netManager.send("scene.scene_obj_move_c2s", {
      move_info: { type, pos: target, target_id: targetId ?? 0, target_type: targetType ?? 0 },
    })
  }

  /** Reports that the player has seen a fight. The server knows its result, so the message is empty. */
  reqBattleResult(_chapterType: ChapterType | 0, _winner: number): void {
    netManager.send("scene.scene_battle_over_c2s", {})
    // Emitted at once, without waiting for a reply.
    normalEvent.emit(CrossWarEventDefine.CROSS_WAR_BATTLE, FIGHT_OVER)
  }

  reqLeave(): void {
    netManager.send("scene.scene_leave_c2s", {})
  }

  /** Leaves the battle map. */
  leaveScene(exit = MapExit.LandingMap, notify = true): void {
    uiMgr.close("CrossWarDeadView")
    this.#scene.reset()
    // Views queued for the battle map must not open after the player has left it.
    this.#war.clearActions()
    // Only the exit to the landing map keeps the player on a map. Any other exit gives `None`, and
    // `CrossWarControl.onReconnect` then requests nothing.
    this.#scene.currenSceneType = exit === MapExit.LandingMap ? SceneKind.Select : SceneKind.None
    if (notify) normalEvent.emit(CrossWarEventDefine.CROSS_WAR_LEAVE, exit)
  }

  #fight({ type, id, random_seed, pass_sec, roles, monsters }: Messages["scene.scene_battle_s2c"]): void {
    const isDuel = type === ChapterType.CrossWarPvp
    // A duel passes all roles and no monster. Any other fight takes just the first role and the
    // first monster.
    const data = fightOf(type, id, random_seed, isDuel ? roles : roles.slice(0, 1), isDuel ? undefined : monsters[0])
    data.passTime = pass_sec
    // True in a duel whose first role isn't the player; false in every fight against a monster.
    data.playerImage = isDuel && roles[0]?.id !== ISN("RoleDataCache").GetRoleId()
    ISN("FightControl").show(data)
    normalEvent.emit(CrossWarEventDefine.CROSS_WAR_BATTLE, FIGHT_STARTS)
  }
}
