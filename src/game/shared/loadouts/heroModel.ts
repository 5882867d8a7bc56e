import { PlayerAttr, SkinType } from "../../../config/contract/character"
import { VISIBLE_PIECES } from "../../../config/contract/equipment"
import type { Node } from "../../../engine/Node"
import type { UnitModelDesc } from "../../../ui/view/ViewResources"

/** Returns the model parameters of the player's own character with its current equipment. */
export function ownHero(parent: Node): UnitModelDesc {
  return heroIn(
    parent,
    VISIBLE_PIECES.map(location => ISN("EquipModel").getShowEquipCfgIdByLocation(location)),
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
