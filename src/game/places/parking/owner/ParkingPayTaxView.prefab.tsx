/*
 * Lays out the question whether to pay the owner for protection, and who fights if it comes to
 * that. The view reads the radio buttons by path, such as `root/pay/yes`, so the names of both
 * choices matter.
 */
import { Button, Check, Column, Head, Icon, Label, Popup, Row, ToggleGroup } from "../../../../ui/kit"

const WIDTH = 560

/**
 * A pair of radio buttons, of which "no" starts on. A player who changes nothing therefore neither
 * pays nor leaves the fight to the owner.
 */
const Choice = ({ name, yes, no }: { name: string; yes: string; no: string }) => (
  <ToggleGroup name={name} width={WIDTH} height={72}>
    <Check radio name="yes" text={yes} width={250} left={50} />
    <Check radio name="no" text={no} width={226} right={0} on />
  </ToggleGroup>
)

export default (
  <Popup mask title="Protection" container="root" live width={640}>
    <Row name="owner" height={124} width={WIDTH} gap={16}>
      <Head size={100} level />
      <Column gap={4}>
        <Label name="txtName" size="name" align="left" />
        <Row name="power" height={32} gap={8} justify="start">
          <Icon glyph="crossed-swords" size={26} color="coral" />
          <Label name="txtPower" bold align="left" width={180} />
        </Row>
      </Column>
      <Label name="txtTax" fontSize={44} color="warm" align="right" width={130} />
    </Row>
    <Label
      text="For this share of its coins your mount is left in peace for two hours."
      color="soft"
      lines={2}
      width={WIDTH}
    />
    <Choice name="pay" yes="Pay" no="Don't pay" />
    <Choice name="guard" yes="The owner fights" no="I fight myself" />
    <Button name="btnSure" text="Park here" width={260} />
  </Popup>
)
