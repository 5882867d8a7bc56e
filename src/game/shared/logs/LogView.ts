import type { Node } from "../../../engine/Node"
import { BaseTabView } from "../../../ui/view/BaseTabView"

/** A log with tabs. Its prefab is a `LogPanel`. */
export abstract class LogView extends BaseTabView {
  protected override containerOf(): Node {
    return this.need("container")
  }
}
