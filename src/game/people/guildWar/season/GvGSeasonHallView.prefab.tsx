/*
 * Lays out the full page for the season's best guild and hero, with this week's two leaders below.
 * The large area `show` holds the parts for both tabs on top of each other, and
 * `GvGSeasonHallView` decides which of them are visible. Both tabs and leaders are named `guild`
 * and `role`, because the view builds its paths from these words.
 */
import {
  Button,
  CloseButton,
  type Element,
  GuildPinItem,
  Head,
  Label,
  Node,
  Page,
  Row,
  Sheet,
  Sprite,
  SubTab,
  Title,
} from "../../../../ui/kit"

/** The best guild or player of the week. `children`: the picture beside the name. */
const Leader = ({ name, text, children }: { name: string; text: string; children: Element }): Element => (
  <Sheet name={name} width={330} height={130} pad={0}>
    <Label text={text} size="small" color="soft" width={300} top={8} />
    <Node name="known" width={310} height={84} top={38}>
      {children}
      <Label name="txtName" bold align="left" width={200} left={104} top={26} />
    </Node>
    <Label name="txtNobody" text="Nobody yet" color="soft" width={300} top={62} />
  </Sheet>
)

/**
 * `flag` serves the guild tab, while `model` is just a small anchor to which the view attaches the
 * hero's character. `plate` and `txtEmpty` exclude each other, as do `known` and `txtNobody` in
 * each leader. The two leaders and their gap take 330 + 16 + 330 = 676 of the row's 692.
 */
export default (
  <Page background="scenery/castle/page/1">
    <Title name="title" text="Hall of the season" look="violet" width={460} top={28} />
    <CloseButton right={12} top={26} />
    <Row name="tabs" width={480} height={84} top={120} gap={8}>
      <SubTab name="guild" text="Guild" width={220} />
      <SubTab name="role" text="Hero" width={220} />
    </Row>
    <Label name="txtAbout" on="ink" width={640} top={216} />
    <Node name="show" width={640} height={560} y={20}>
      <Sprite size={560} picture="kit/rays-560/gold" opacity={0.5} />
      <Node name="flag" width={300} height={300} y={30}>
        <GuildPinItem scale={1.15} />
      </Node>
      <Node name="model" width={10} height={10} y={-130} />
      <Sheet name="plate" look="paper" width={440} height={116} bottom={0} pad={0}>
        <Label name="txtName" size="name" width={410} top={14} />
        <Label name="txtScore" color="warm" bold width={410} top={58} />
      </Sheet>
      <Label name="txtEmpty" text="Nobody has won points yet." on="ink" width={500} bottom={40} />
    </Node>
    <Row name="leaders" width={692} height={130} bottom={140} gap={16}>
      <Leader name="guild" text="This week's best guild">
        <Node name="sign" width={84} height={84} left={10} top={0}>
          <GuildPinItem scale={0.32} />
        </Node>
      </Leader>
      <Leader name="role" text="This week's best hero">
        <Head size={72} left={16} top={6} />
      </Leader>
    </Row>
    <Button name="btnFame" text="Hall of fame" look="gold" icon="laurel-crown" width={300} bottom={40} />
  </Page>
)
