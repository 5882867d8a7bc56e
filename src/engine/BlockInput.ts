import { Component, registerComponent } from "./Component"

/** Keeps touches in its node's box from reaching what lies below. */
export class BlockInput extends Component {}

declare module "./Component" {
  interface ComponentNames {
    BlockInput: BlockInput
  }
}
registerComponent("BlockInput", BlockInput)
