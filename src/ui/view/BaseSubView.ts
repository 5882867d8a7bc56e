import { BaseView } from "./BaseView"

/** A panel or page of another view. Its node keeps its place among its siblings. */
export abstract class BaseSubView extends BaseView {
  protected override _updateDeth(): void {}
}
