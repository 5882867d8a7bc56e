import {
  Countdown,
  Entry,
  Heading,
  HelpButton,
  InUse,
  Milestones,
  Page,
  PersonRow,
  Podium,
  RewardRow,
  Row,
  Sheet,
  Slip,
  Sprite,
  Tab,
} from ".."

/** Overview of the blocks for events, rankings and players. */
export default (
  <Page background="scenery/sakura/page">
    <Countdown top={24} />
    <HelpButton left={16} top={16} />
    <Countdown look="paper" width={160} top={24} right={16} />
    <Entry text="Shop" left={40} top={96} height={160}>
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
      <PersonRow about="txtPower">
        <InUse />
        <Slip text="New" right={-4} top={-10} />
      </PersonRow>
      <Row gap={24}>
        <RewardRow count={4} size={84} />
      </Row>
    </Sheet>
  </Page>
)
