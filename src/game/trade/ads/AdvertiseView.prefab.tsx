/*
 * Lays out the prompt shown before an ad: banner, description, a line for the growing reward, two
 * buttons and a tappable row below them.
 */
import { Button, Icon, Label, Popup, Row, Sprite } from "../../../ui/kit"

/**
 * The title is empty because the view fills it in from the ad's config.
 */
export default (
  <Popup close={false} width={600} title="" gap={24}>
    <Sprite name="imgBanner" size={180} />
    <Label name="txtDesc" lines={3} width={520} />
    <Label name="txtGrows" color="good" bold width={520} />
    <Row gap={24}>
      <Button name="btnCancel" text="Not now" look="quiet" width={220} />
      <Button name="btnAD" icon="play-button" label="txtWatch" look="sky" width={260} />
    </Row>
    <Row name="free" live width={520} height={64} gap={8} press>
      <Icon glyph="sparkles" size={32} color="gold" />
      <Label text="Never wait for a video again" color="warm" bold hug width={420} />
      <Icon glyph="right" size={32} color="gold" />
    </Row>
  </Popup>
)
