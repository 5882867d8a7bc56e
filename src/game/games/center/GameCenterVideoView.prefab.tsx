import { CloseButton, Node, Page, Sprite, Token } from "../../../ui/kit"

/** The ad's last picture takes its place, in the same size. The way out lies beside it. */
const ad = { width: 720, height: 1172, y: -54 }

export default (
  <Page background="kit/plain-2/ink">
    <Node name="video" {...ad} components={[{ type: "VideoPlayer" }]} />
    <Sprite name="picture" {...ad} active={false}>
      <Token name="btnNext" glyph="right" look="gold" size={96} />
    </Sprite>
    <CloseButton right={16} top={20} />
  </Page>
)
