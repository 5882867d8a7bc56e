/**
 * The content of a feature's screens: by view, then by place. A place is a node, a flag or a button that was tapped.
 */
export type Screens = Record<string, Record<string, string>>

/** Prefix of places that were read as soon as the view had opened. Others were read a moment later. */
export const AT_FIRST = "at first, "
/** Prefix of buttons, for what a tap on them opens. */
export const TAP = "a tap on "
