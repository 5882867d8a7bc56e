/** What the screens of a feature show and do: by view, then by place. A place is a node, a flag or a button that was tapped. */
export type Screens = Record<string, Record<string, string>>

/** Marks places that were read as soon as the view had opened; others were read a moment later. */
export const AT_FIRST = "at first, "
/** Marks what a tap on a button has opened. */
export const TAP = "a tap on "
