import { CloseButton, Node, Page, Sprite, Token } from "../../../ui/kit"

/** The area of the video, and of the still picture that replaces it. */
const screen = { width: 720, height: 1172, y: -54 }

export default (
  <Page background="kit/plain-2/ink">
    {/* On tall screens, the sky and the ground of the clips continue above and below them. */}
    <Sprite name="sky" width={720} height={480} top={0} picture="kit/plain-2/FFFFFF" />
    <Sprite name="ground" width={720} height={480} bottom={0} picture="kit/plain-2/FFFFFF" />
    <Node name="video" {...screen} components={[{ type: "VideoPlayer" }]} />
    <Sprite name="picture" {...screen} active={false}>
      <Token name="btnNext" glyph="right" look="gold" size={96} />
    </Sprite>
    <CloseButton right={16} top={20} />
  </Page>
)
