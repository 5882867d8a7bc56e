/*
 * Lays out the fertilizer window: a row of choices, an editor for the amount and a button to
 * confirm. FertilizeSelectView finds these nodes by their path, such as
 * `kinds/btnFertilizeGet/item`, so a renamed or moved node breaks its lookups. It also decides
 * which of the four choices are visible.
 */
import { Button, Icon, Label, Node, Row, Sprite, Stepper, Window } from "../../../../ui/kit"
import { Choice } from "./Choice"

/**
 * Four tiles of 150 with three gaps of 16 fill the row's width of 648 exactly.
 */
const Kind = ({ name }: { name: string }) => <Choice name={name} width={150} height={176} />

export default (
  <Window title="Help it grow" width={684} gap={24}>
    <Row name="kinds" live width={648} height={176} gap={16}>
      <Kind name="btnFertilizeGet" />
      <Button name="btnFertilizeAd" look="sky" width={150} height={176} label="txtAd">
        <Label name="txtCount" size="small" on="blue" width={130} y={-34} />
        <Sprite name="imgAd" size={44} y={44} picture="kit/token-44/blue/play-button" active={false} />
      </Button>
      <Kind name="btnFertilizeBuy" />
      <Kind name="btnFertilizeHelp" />
    </Row>
    <Node name="edit" width={584} height={112}>
      <Stepper tens width={150} y={24} />
      <Row name="time" live width={300} height={36} gap={8} bottom={0}>
        <Icon glyph="hourglass" size={30} color="violet" />
        <Label name="txtTime" hug bold color="violet" />
      </Row>
    </Node>
    <Button name="btnUse" text="Use it" width={300} />
  </Window>
)
