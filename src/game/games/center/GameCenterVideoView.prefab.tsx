import { CloseButton, Node, Page, Sprite, Token } from "../../../ui/kit"

/** The area of the video, and of the still picture that replaces it. */
const screen = { width: 720, height: 1172, y: -54 }

export default (
  <Page background="scenery/meadow/page">
    {/* The sky of the clips. Their ground is that of the background. */}
    <Sprite left={0} right={0} top={0} height={480} picture="kit/plain-2/67C5F6" />
    <Node name="video" {...screen} components={[{ type: "VideoPlayer" }]} />
    <Sprite name="picture" {...screen} active={false}>
      <Token name="btnNext" glyph="right" look="gold" size={96} />
    </Sprite>
    <CloseButton right={16} top={20} />
  </Page>
)
