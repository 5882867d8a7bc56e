/*
 * Lays out a picture over a dimmed page, inside a masked scroll area with a close button.
 */
import { CloseButton, Dim, Node, Page, Sprite } from "../../../../ui/kit"

/**
 * Shared by the scroll area, mask, content and picture, so they start out equal.
 */
const window = { width: 680, height: 1000 }

export default (
  <Page background="">
    <Dim />
    <Node name="ScrollView" {...window} components={[{ type: "ScrollView", horizontal: true }]}>
      <Node name="view" {...window} components={[{ type: "Mask" }]}>
        <Node name="content" {...window} press={0}>
          <Sprite name="pic" {...window} />
        </Node>
      </Node>
    </Node>
    <CloseButton right={16} top={40} />
  </Page>
)
