/** How a confirm box was closed. */
export const TYPE_YES = "type_yes"
export const TYPE_CANCEL = "type_cancel"
/** By a tap outside the box, or by the back key. */
export const TYPE_CLOSE = "type_close"

export type BoxResult = typeof TYPE_YES | typeof TYPE_CANCEL | typeof TYPE_CLOSE

/** A question to the player, or a notice. */
export interface BoxTipArgs {
  /** Rich text. A box with the same text as the shown one replaces it. */
  tip?: string
  /** Called once, when the box closes. */
  func?: (result: BoxResult) => void
  title?: string
  ensure?: string
  cancel?: string
  /** 1: only the confirm button. */
  btnCnt?: 1 | 2
  /** Swaps the results of the two buttons. */
  exchange?: boolean
  /**
   * Name of the option "Not again today", which presses the confirm button for the rest of the day. The choice holds for
   * one role.
   */
  todayTog?: string
  horizontalAlign?: "left" | "center" | "right"
  /** Taps outside the box don't close it. */
  notMaskClick?: boolean
}
