/*
 * Fills in the two things that ClosetView leaves open: which compartments the closet has, and
 * which events redraw it.
 */
import { ArtifactEvent } from "../../hero/artifact/ArtifactDefine"
import { EquipEventDefine } from "../../hero/equip/EquipDefine"
import { HorseEvent } from "../../hero/mount/HorseDefine"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { WingEvent } from "../../hero/wing/WingDefine"
import { TitleEventDefine } from "../cosmetics/TitleEventDefine"
import { ClosetView } from "./ClosetView"
import { compartments } from "./sections"

/** The closet for the normal look. */
export class PlayerClosetView extends ClosetView {
  protected override readonly compartments = compartments
  /**
   * Each of these leads to RefreshInfo. A new kind of item in the compartments needs its event
   * here, or its marks and button stay old until the next tap.
   */
  protected override readonly changes = [
    RoleEventDefine.ROLE_SKIN_LIST,
    RoleEventDefine.ROLE_INFO_UPDATE,
    RoleEventDefine.ROLE_SKIN_CHANGE,
    TitleEventDefine.Title_INFO_UPDATE,
    TitleEventDefine.Frame_INFO_UPDATE,
    TitleEventDefine.Bubble_INFO_UPDATE,
    EquipEventDefine.EQUIP_FIGURE_UPDATE,
    HorseEvent.TYPE_HORSE_CHANGE,
    ArtifactEvent.TYPE_ARTIFACT_CHANGE,
    WingEvent.TYPE_WING_CHANGE,
  ] as const
}
