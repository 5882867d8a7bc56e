import { BasePopupView } from "../../../ui/view/BasePopupView"

/** Explains when rank lists are updated. */
export class RankTipView extends BasePopupView {}
