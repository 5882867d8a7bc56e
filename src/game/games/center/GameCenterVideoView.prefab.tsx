import { CloseButton, Node, Page, Sprite, Token } from "../../../ui/kit"

/** The way out lies beside the film. */
export default (
  <Page background="kit/plain-2/ink">
    <Node name="video" left={0} right={0} top={108} bottom={0} components={[{ type: "VideoPlayer" }]} />
    <Sprite name="picture" width={720} height={1172} y={-54} active={false}>
      <Token name="btnNext" glyph="right" look="gold" size={96} />
    </Sprite>
    <CloseButton right={16} top={20} />
  </Page>
)
