import { type BoxTipArgs, TYPE_YES } from "./BoxTipDefine"

/** Asks the player a question, and calls `then` if the answer is yes. */
export function confirm(text: string, then: () => void, more?: Omit<BoxTipArgs, "tip" | "func">): void {
  ISN("MessageView").showBoxTip({ ...more, tip: text, func: answer => answer === TYPE_YES && then() })
}
