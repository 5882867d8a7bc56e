import { Component, registerComponent } from "../Component"

/** Blocks touches within the node's box for nodes behind it. */
export class BlockInput extends Component {
  override onTouch(): void {}
}

declare module "../Component" {
  interface ComponentNames {
    BlockInput: BlockInput
  }
}
registerComponent("BlockInput", BlockInput)
