import { coloured } from "../../../shared/colours"

/** Returns markup for a `RichText` such as "4/6": the shots left in yellow, then the limit in white. */
export const shotsText = (left: number | string, limit: number) =>
  `<b><outline color=#000000 width=1>${coloured(left, 0xffd659)}${coloured(`/${limit}`, 0xffffff)}</outline></b>`
