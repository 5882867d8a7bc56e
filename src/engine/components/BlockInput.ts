import { Component, registerComponent } from "../Component"

/** Keeps touches in its node's box from reaching what lies behind. */
export class BlockInput extends Component {
  override onTouch(): void {}
}

declare module "../Component" {
  interface ComponentNames {
    BlockInput: BlockInput
  }
}
registerComponent("BlockInput", BlockInput)
