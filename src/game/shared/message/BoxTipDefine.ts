/** How a confirm box was closed. */
export const TYPE_YES = "type_yes"
export const TYPE_CANCEL = "type_cancel"
/** By a tap beside it, or by the phone's back key. */
export const TYPE_CLOSE = "type_close"

export type BoxResult = typeof TYPE_YES | typeof TYPE_CANCEL | typeof TYPE_CLOSE

/** A question to the player, or a notice. */
export interface BoxTipArgs {
  /** Rich text. A box with the text of the one on screen takes its place. */
  tip?: string
  /** Called once, when the box closes. */
  func?: (result: BoxResult) => void
  title?: string
  ensure?: string
  cancel?: string
  /** 1: nothing to choose. */
  btnCnt?: 1 | 2
  /** Swaps what the two buttons answer. */
  exchange?: boolean
  /** Lets the player spare the question for the rest of the day, which is remembered under this key. */
  todayTog?: string
  horizontalAlign?: "left" | "center" | "right"
  /** Taps beside the box do nothing. */
  notMaskClick?: boolean
}
