import { CloseButton, Node, Page, Sprite, Token } from "../../../ui/kit"

/** The area of the video, and of the still picture that replaces it. */
const screen = { width: 720, height: 1172, y: -54 }

export default (
  <Page background="kit/plain-2/ink">
    <Node name="video" {...screen} components={[{ type: "VideoPlayer" }]} />
    <Sprite name="picture" {...screen} active={false}>
      <Token name="btnNext" glyph="right" look="gold" size={96} />
    </Sprite>
    <CloseButton right={16} top={20} />
  </Page>
)
