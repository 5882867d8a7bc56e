/*
 * Shows the player's character with the mount whose id is the first opening argument. The rest of
 * the look is gathered from the role, equipment and artifact data on each opening, with 0 for most
 * parts that are missing. The model's handle is kept so that a further opening can remove the old
 * model first.
 */
import { Label } from "../../../engine/Label"
import { BaseView } from "../../../ui/view/BaseView"

/** The player's own character on a mount. */
export class ItemMountPreviewView extends BaseView {
  /**
   * 0 as long as no model has been added.
   */
  #model = 0

  override onInit(): void {
    for (const path of ["btnClose", "imgMask"]) this.onClick(path, () => this.close())
  }

  override onAfterOpen(): void {
    const [mount] = this.openArgs as [number]
    this.need("txtName", Label).text = configMount.getDataByKey(mount)?.name ?? ""
    if (this.#model) this.removeUnitModel(this.#model)
    const role = ISN("RoleDataCache")
    const equip = (location: number) => ISN("EquipModel")?.getShowEquipCfgIdByLocation(location) ?? 0
    this.#model = this.addUnitModel(
      {
        job: role.GetTypeUsedSkin(0) ?? 0,
        dressId: role.GetTypeUsedSkin(2) ?? 0,
        color: role.GetTypeUsedSkin(1) ?? 0,
        gender: Number(role.GetRoleAttr(ROLE_ATTR_GENDER)),
        weapon: equip(1),
        ornaments: equip(2),
        face: equip(3),
        shenqi: ISN("ArtifactDataCache")?.artifact_id ?? 0,
        mount,
        parent: this.need("show/role"),
      },
      undefined,
      1.95,
    )
  }
}

/**
 * May stand below the class, as it is read only when a view opens.
 */
const ROLE_ATTR_GENDER = 1012
