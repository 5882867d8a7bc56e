/*
 * Lays out a window that scrolls, with the picture inside its content. `PictureView` finds these
 * nodes by path and sets the real sizes when it opens, replacing the picture's 400.
 */
import { CloseButton, Dim, type Element, Mask, Node, Page, Sprite } from "../../../ui/kit"

const whole = { width: 720, height: 1100 }

/** The prefab of a `PictureView`. */
export const PicturePage = (): Element => (
  <Page background="kit/plain-8/ink">
    <Dim />
    <Node name="ScrollView" {...whole} components={[{ type: "ScrollView", horizontal: true }]}>
      <Mask name="view" {...whole}>
        <Node name="content" {...whole} press={0}>
          <Sprite name="pic" size={400} press={0} />
        </Node>
      </Mask>
    </Node>
    <CloseButton right={16} top={20} />
  </Page>
)
