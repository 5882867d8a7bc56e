/*
 * Lays out a notice, an appeal form and a thank-you page on top of each other. `ComplainView`
 * switches between them by activating one sheet and deactivating the others, so their names must
 * match its page names. The button `btnEnsure` occurs on each sheet and is only unique together
 * with the sheet's name in the path.
 */
import { Button, Column, Dim, Edit, Icon, Label, Page, RichText, Row, Sheet, Title } from "../../../ui/kit"

/**
 * Shared by the three sheets, so that the frame keeps its size and place when the page changes.
 */
const paper = {
  look: "paper",
  radius: 40,
  width: 620,
  height: 430,
  solid: true,
  gap: 16,
  pad: [16, 24, 16, 24],
} as const

/** Three pages, of which one is shown. */
export default (
  <Page background="">
    <Dim />
    <Sheet name="warnTip" {...paper}>
      <Title text="Notice" />
      <Column height={180} justify="center">
        <RichText name="txtTip" lines={2} width={560} align="center" />
      </Column>
      <Row gap={24} height={84}>
        <Button name="btnAppeal" text="Appeal" look="quiet" width={240} />
        <Button name="btnEnsure" text="I see" width={240} />
      </Row>
    </Sheet>
    <Sheet name="inputMessage" {...paper} active={false}>
      <Title text="Appeal" />
      <Edit name="EditBox" multiline height={180} />
      <Row gap={24} height={84}>
        <Button name="btnCancel" text="Cancel" look="quiet" width={240} />
        <Button name="btnEnsure" text="Send" width={240} />
      </Row>
    </Sheet>
    <Sheet name="endNode" {...paper} active={false}>
      <Title text="Thank you" />
      <Icon glyph="paper-plane" size={84} color="sky" />
      <Label text="Your appeal is on its way. We will look at it with fresh eyes." lines={2} width={540} />
      <Button name="btnEnsure" text="Good" width={240} />
    </Sheet>
  </Page>
)
