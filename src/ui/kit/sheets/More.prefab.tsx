import {
  Countdown,
  Entry,
  Head,
  Heading,
  HelpButton,
  InUse,
  Label,
  Milestones,
  Node,
  Page,
  Podium,
  RankHead,
  RewardRow,
  Row,
  Sheet,
  Slip,
  Sprite,
  Tab,
} from ".."

/** Pieces of events, ranks and people, to judge the look by. */
export default (
  <Page background="scenery/sakura/page">
    <Countdown top={24} />
    <HelpButton left={16} top={16} />
    <Countdown look="paper" width={160} top={24} right={16} />
    <Entry text="Store" left={40} top={96} height={160}>
      <Sprite size={110} picture="kit/token-110/coral/shop" />
    </Entry>
    <Entry text="Wishing wheel" look="pink" width={240} top={96} height={160} />
    <Entry text="Riddles" right={40} top={96} height={160}>
      <Sprite size={110} picture="kit/token-110/violet/scroll-unfurled" />
    </Entry>
    <Podium top={220} />
    <Row gap={8} width={552} top={712} height={84}>
      {["World", "Guild", "Private"].map(text => (
        <Tab text={text} />
      ))}
    </Row>
    <Sheet look="paper" radius={40} width={680} top={780} height={480} gap={12}>
      <Heading text="Today" />
      <Milestones />
      <Sheet height={124}>
        <Row gap={16}>
          <Head size={84} level />
          <Label text="Hazel" size="name" align="left" />
          <InUse />
        </Row>
        <Slip text="New" right={-4} top={-10} />
      </Sheet>
      <Row gap={24}>
        <RewardRow count={4} size={84} />
        <Node width={80} height={80}>
          <RankHead />
        </Node>
      </Row>
    </Sheet>
  </Page>
)
