import {
  Button,
  Check,
  Grid,
  HelpButton,
  Icon,
  Label,
  Node,
  Plain,
  Popup,
  Row,
  Slider,
  Switch,
  ToggleGroup,
} from "../../../../ui/kit"

const WIDTH = 560

const gains = [
  { glyph: "crown-coin", text: "Coins" },
  { glyph: "magnifying-glass", text: "Finds" },
  { glyph: "saddle", text: "Lore" },
  { glyph: "crossed-swords", text: "Attack" },
  { glyph: "shield", text: "Defence" },
  { glyph: "hearts", text: "Health" },
]

export default (
  <Popup mask title="Protection" width={640}>
    <Row name="head" width={WIDTH} height={64} gap={16}>
      <Label text="Protect guests for money" align="left" width={360} />
      <Switch />
      <HelpButton />
    </Row>
    <Node name="tax" width={WIDTH} height={108}>
      <Label name="txtValue" fontSize={44} color="warm" width={200} top={0} />
      <Label name="txtLeast" size="small" color="soft" width={60} left={0} bottom={16} />
      <Label name="txtMost" size="small" color="soft" width={60} right={0} bottom={16} />
      <Slider width={420} bottom={0} />
    </Node>
    <ToggleGroup name="payers" width={WIDTH} height={144}>
      {[0, 1, 2, 3].map(i => (
        <Check radio name={`payer${i}`} text="" width={272} left={(i % 2) * 288} top={(i >> 1) * 72} />
      ))}
    </ToggleGroup>
    <Plain width={WIDTH} height={172} radius={24}>
      <Label text="What your decorations add" size="small" color="soft" width={500} top={10} />
      <Grid name="gains" columns={3} width={WIDTH - 24} height={116} top={44} gap={8}>
        {gains.map(({ glyph, text }, i) => (
          <Node name={`gain${i}`} width={172} height={52}>
            <Icon glyph={glyph} size={34} color="coral" left={4} />
            <Label text={text} size="small" color="soft" align="left" left={46} right={0} top={0} />
            <Label name="txtGain" size="small" bold color="good" align="left" left={46} right={0} bottom={0} />
          </Node>
        ))}
      </Grid>
    </Plain>
    <Button name="btnSure" text="Confirm" width={260} />
  </Popup>
)
