/** The blocks that screens are made of. */
export * from "./controls"
export * from "./goods"
export { Column, Grid, Node, Row } from "./layout"
export * from "./lists"
export { BlockInput, Mask, Sprite, ToggleGroup } from "./nodes"
export { Plain, Sheet, Well } from "./surfaces"
export { Label, RichText } from "./text"
export * from "./windows"
