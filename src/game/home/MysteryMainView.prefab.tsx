/*
 * Builds the town page from `homeEntries`, with one pressable node per entry, so places, texts and
 * pictures are changed in that list and not here.
 */
import { Label, Node, Page, Sprite } from "../../ui/kit"
import { homeEntries } from "./homeEntries"

/**
 * `busy` and `lock` have the same names under every entry and start hidden; the entry's `node`
 * name tells them apart.
 */
export default (
  <Page background="scenery/town/page">
    {homeEntries.map(({ node, text, glyph, look, at: [x, y] }) => (
      <Node name={node} width={150} height={190} {...{ x, y }} components={[{ type: "Button", sink: 4 }]}>
        <Sprite width={130} height={26} y={-52} picture="kit/plain-13/ink" opacity={0.2} />
        <Sprite size={124} y={22} picture={`kit/token-124/${look}/${glyph}`} />
        <Sprite width={150} height={46} bottom={0} picture="kit/sheet-18/paper">
          <Label text={text} size={23} bold width={134} y={3} />
        </Sprite>
        <Sprite name="busy" size={48} left={8} top={70} picture="kit/token-48/gold/hourglass" active={false} />
        <Sprite name="lock" size={48} right={6} top={2} picture="kit/token-48/locked/padlock" active={false} />
      </Node>
    ))}
  </Page>
)
