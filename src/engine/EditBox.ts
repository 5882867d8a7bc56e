import { registerComponent, withValues } from "./Component"

export interface EditBoxValues {
  text: string
  /** In characters; below 0 without limit. */
  maxLength: number
  /** Shown while it is empty. */
  placeholder: string
  fontSize: number
  color: number
  placeholderColor: number
  horizontalAlign: "left" | "center" | "right"
  multiline: boolean
  password: boolean
  /** Which keyboard a phone shows. */
  keyboard: "text" | "number"
}

/** A field that the player types into. */
export class EditBox extends withValues<EditBoxValues>({
  text: "",
  maxLength: -1,
  placeholder: "",
  fontSize: 24,
  color: 0x3a2e4d,
  placeholderColor: 0xa89a86,
  horizontalAlign: "left",
  multiline: false,
  password: false,
  keyboard: "text",
}) {}

declare module "./Component" {
  interface ComponentNames {
    EditBox: EditBox
  }
}
registerComponent("EditBox", EditBox)
