import { PlayerAttr, SkinType } from "../../../config/contract/character"
import type { Node } from "../../../engine/Node"
import type { UnitModelDesc } from "../../../ui/view/ViewResources"

/** Locations of the visible equipment: weapon, hat and mask. */
const VISIBLE = [1, 2, 3]

/** Returns the model parameters of the player's own character with its current equipment. */
export function ownHero(parent: Node): UnitModelDesc {
  return heroIn(
    parent,
    VISIBLE.map(location => ISN("EquipModel").getShowEquipCfgIdByLocation(location)),
  )
}

/** Returns the model parameters of the player's own character with these pieces, and without an artifact. */
export function heroIn(parent: Node, [weapon = 0, ornaments = 0, face = 0]: readonly number[]): UnitModelDesc {
  const role = ISN("RoleDataCache")
  return {
    parent,
    weapon,
    ornaments,
    face,
    shenqi: 0,
    job: role.GetTypeUsedSkin(SkinType.Job) || role.GetJob(),
    dressId: role.GetTypeUsedSkin(SkinType.Dress) ?? 0,
    color: role.GetTypeUsedSkin(SkinType.Hair) ?? 0,
    gender: role.GetRoleAttr(PlayerAttr.ROLE_ATTR_GENDER),
  }
}
