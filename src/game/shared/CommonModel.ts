import type { RoleFigure } from "../../../build/generated/messages"
import { StorageUtil } from "../../core/util/StorageUtil"
import type { Node } from "../../engine/Node"
import { UIUnitModelObj } from "../../ui/model/UIUnitModelObj"
import type { BaseView } from "../../ui/view/BaseView"
import { SkinType } from "../hero/role/RoleDefine"

declare global {
  interface Singletons {
    CommonModel: CommonModel
  }
}

type Pair = Readonly<{ k: number; v: number }>

/** What many features need of other players' looks, and of help for newcomers. */
export class CommonModel {
  /** The value of slot `index`, counted from 0; where no entry names the slot, that of the entry in its place. */
  GetKvListByK(list: readonly Pair[], index: number): number {
    return (list.find(({ k }) => k === index + 1) ?? list[index])?.v ?? 0
  }

  /** Shows a player's look in a view, which frees it when it closes. */
  AddRoleModel(view: BaseView, figure: RoleFigure, parent: Node, position = { x: 0, y: 0 }, scale = 1): number {
    return view.addUnitModel({ ...this.lookOf(figure), parent }, position, scale)
  }

  /** Makes a player's figure, which the caller has to free. */
  createRoleModel(figure: RoleFigure, parent: Node, position = { x: 0, y: 0 }, scale = 1): UIUnitModelObj {
    const { job, dressId, gender, color, weapon, ornaments, face, shenqi, wing, mount } = this.lookOf(figure)
    const model = UIUnitModelObj.alloc(job, dressId, gender, parent)
    model.setSkin(color, weapon, ornaments, face, shenqi, 0, wing)
    model.mount = mount
    model.position = position
    model.scale = scale
    return model
  }

  /** How a character model has to look for what the server tells of a player. */
  lookOf(figure: RoleFigure) {
    const { equip_list, skin_list, hair_figure } = figure
    const equip = (index: number, least: number) =>
      equip_list.length >= least ? this.GetKvListByK(equip_list, index) : 0
    return {
      job: figure.job_figure,
      dressId: skin_list.findLast(({ k }) => k === SkinType.Dress)?.v ?? 0,
      gender: figure.gender || 1,
      color: hair_figure > 0 ? hair_figure : 6,
      weapon: equip(0, 1),
      ornaments: equip(1, 2),
      face: equip(2, 3),
      wing: equip(4, 1),
      mount: figure.mount_figure,
      shenqi: figure.artifact_figure,
    }
  }

  /** How the player's own character has to look. */
  ownLook() {
    const role = ISN("RoleDataCache")
    const worn = (location: number) => ISN("EquipModel").getShowEquipCfgIdByLocation(location)
    return {
      job: role.GetTypeUsedSkin(SkinType.Job) ?? 0,
      dressId: role.GetTypeUsedSkin(SkinType.Dress) ?? 0,
      gender: role.GetGender(),
      color: role.GetTypeUsedSkin(SkinType.Hair) ?? 0,
      weapon: worn(1),
      ornaments: worn(2),
      face: worn(3),
      wing: ISN("WingDataCache").wing_id,
      mount: ISN("HorseDataCache").horse_id,
      shenqi: ISN("ArtifactDataCache").artifact_id,
    }
  }

  /** Explains a feature in pictures, the first time each role comes by. */
  checkCommonGuideView(type: number): void {
    const key = `CommonGuideRecord${type}${ISN("RoleDataCache").GetRoleId()}`
    if (StorageUtil.get(key, false)) return
    // A tutorial may keep it away.
    if (uiMgr.openView("CommonGuideView", type)) StorageUtil.set(key, 1)
  }
}
