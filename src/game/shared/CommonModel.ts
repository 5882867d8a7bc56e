import type { RoleFigure } from "../../../build/generated/messages"
import { SkinType } from "../../config/contract/character"
import { FigurePart } from "../../config/contract/equipment"
import { StorageUtil } from "../../core/util/StorageUtil"
import type { Node } from "../../engine/Node"
import { UIUnitModelObj } from "../../ui/model/UIUnitModelObj"
import type { BaseView } from "../../ui/view/BaseView"
import { heroKey } from "./heroKey"

declare global {
  interface Singletons {
    CommonModel: CommonModel
  }
}

type Pair = Readonly<{ k: number; v: number }>

/** Character models of players, and the picture help that opens on a feature's first visit. */
export class CommonModel {
  /** Returns the value whose `k` is `index` + 1, or else the value at `index` in the list. */
  GetKvListByK(list: readonly Pair[], index: number): number {
    return (list.find(({ k }) => k === index + 1) ?? list[index])?.v ?? 0
  }

  /** Adds a player's character model to a view, which frees it on closing. Returns the model's id. */
  AddRoleModel(view: BaseView, figure: RoleFigure, parent: Node, position = { x: 0, y: 0 }, scale = 1): number {
    return view.addUnitModel({ ...this.lookOf(figure), parent }, position, scale)
  }

  /** Creates a player's character model. The caller must free it. */
  createRoleModel(figure: RoleFigure, parent: Node, position = { x: 0, y: 0 }, scale = 1): UIUnitModelObj {
    const { job, dressId, gender, color, weapon, ornaments, face, shenqi, wing, mount } = this.lookOf(figure)
    const model = UIUnitModelObj.alloc(job, dressId, gender, parent)
    model.setSkin(color, weapon, ornaments, face, shenqi, 0, wing)
    model.mount = mount
    model.position = position
    model.scale = scale
    return model
  }

  /** Converts a player's appearance, as the server sends it, to the parameters of a character model. */
  lookOf(figure: RoleFigure) {
    const { equip_list, skin_list, hair_figure } = figure
    const equip = (index: number) => this.GetKvListByK(equip_list, index)
    return {
      job: figure.job_figure,
      dressId: skin_list.findLast(({ k }) => k === SkinType.Dress)?.v ?? 0,
      gender: figure.gender || 1,
      color: hair_figure > 0 ? hair_figure : 6,
      weapon: equip(0),
      ornaments: equip_list.length > 1 ? equip(1) : 0,
      face: equip_list.length > 2 ? equip(2) : 0,
      wing: equip(4),
      mount: figure.mount_figure,
      shenqi: figure.artifact_figure,
    }
  }

  /** Returns the model parameters of the player's own character. */
  ownLook() {
    const role = ISN("RoleDataCache")
    const worn = (location: FigurePart) => ISN("EquipModel").getShowEquipCfgIdByLocation(location)
    return {
      job: role.GetTypeUsedSkin(SkinType.Job) ?? 0,
      dressId: role.GetTypeUsedSkin(SkinType.Dress) ?? 0,
      gender: role.GetGender(),
      color: role.GetTypeUsedSkin(SkinType.Hair) ?? 0,
      weapon: worn(FigurePart.Weapon),
      ornaments: worn(FigurePart.Head),
      face: worn(FigurePart.Face),
      wing: ISN("WingDataCache").wing_id,
      mount: ISN("HorseDataCache").horse_id,
      shenqi: ISN("ArtifactDataCache").artifact_id,
    }
  }

  /** Opens a feature's picture help on each role's first visit. `type` is a type of `Pic_text_guide`. */
  checkCommonGuideView(type: number): void {
    const key = heroKey(`CommonGuideRecord${type}`)
    if (StorageUtil.isOn(key)) return
    // A running tutorial can refuse the view. Then it opens on the next visit.
    if (uiMgr.openView("CommonGuideView", type)) StorageUtil.set(key, 1)
  }
}
