import { BaseView } from "./BaseView"

/** A panel or page of another view. Opening it doesn't change the order of its node among its siblings. */
export abstract class BaseSubView extends BaseView {
  protected override _updateDeth(): void {}
}
