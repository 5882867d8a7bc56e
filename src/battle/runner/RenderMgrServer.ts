/*
 * Gives units a model without graphics, where the base class returns undefined.
 */
import { RenderMgr, type UnitModel } from "./RenderMgr"
import { UnitModelObj } from "./UnitModelObj"

export class RenderMgrServer extends RenderMgr {
  override allocUnitModel(unitId: number): UnitModel {
    return new UnitModelObj(unitId)
  }
}
