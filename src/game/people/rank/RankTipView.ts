import { BasePopupView } from "../../../ui/view/BasePopupView"

/** Says how ranks are counted. */
export class RankTipView extends BasePopupView {}
