/*
 * Lays out the world boss screen as a tree of nodes: title, side buttons, a stage for the boss
 * model, and a bottom panel with buff, damage bar, rewards and fight button. WorldBossView finds
 * these nodes by name paths such as "panel/shared/damage", so renaming or moving a named node
 * means changing the path there too. Labels without a text here are filled by that view.
 */
import { Bar, Button, GoodsSlot, Label, Node, Page, Row, Sprite, Token, Well } from "../../ui/kit"

/**
 * The Well around the rewards has no name, and the view's path "panel/rewards/item0" leaves it
 * out. The names item0 to item3 match the indexes from which the view builds its slots.
 */
export default (
  <Page background="scenery/night/page">
    <Sprite name="title" width={460} height={76} top={28} picture="kit/ribbon/violet">
      <Label name="txtTitle" size={32} on="violet" width={340} y={7} />
    </Sprite>
    <Token name="btnClose" glyph="x" look="danger" size={68} right={14} top={20} />
    <Token name="btnRank" glyph="podium" look="gold" size={76} right={28} top={180} text="Ranks" />
    <Token name="btnPrizes" glyph="laurel-crown" look="q5" size={76} right={28} top={300} text="Prizes" />

    <Node name="stage" width={720} height={480} top={150}>
      <Sprite size={460} picture="kit/rays-460/violet" opacity={0.5} />
      <Node name="model" width={10} height={10} y={-150} />
    </Node>

    <Node
      name="panel"
      left={0}
      right={0}
      bottom={0}
      height={560}
      components={[{ type: "Sprite", picture: "kit/sheet-36/paper" }, { type: "BlockInput" }]}
    >
      <Label name="txtBuff" size={23} bold lines={2} width={640} top={22} />
      <Node name="shared" width={640} height={120} top={92}>
        <Label text="What all heroes did to it today" size={21} color="soft" width={620} top={0} />
        <Bar name="damage" width={620} height={34} look="violet" label="txtDamage" y={-4} />
        <Label name="txtOwn" size={21} width={620} bottom={0} />
      </Node>
      <Well radius={24} width={640} height={124} top={228}>
        <Row name="rewards" width={600} height={100} gap={16} justify="center">
          {[0, 1, 2, 3].map(i => (
            <GoodsSlot name={`item${i}`} size={92} />
          ))}
        </Row>
      </Well>
      <Button name="btnFight" text="Push it back" look="danger" width={320} height={86} bottom={84} />
      <Label name="txtTimes" size={24} bold width={400} bottom={36} />
    </Node>
  </Page>
)
