/*
 * Lays out the page that players see before the war: a gate as scenery, a paper panel with phase,
 * countdown and dates, and a row of buttons below. The view finds its parts by path, such as
 * `panel/state/needs/txtCount`, so a renamed or moved node needs the same change there.
 */
import {
  Button,
  CloseButton,
  Countdown,
  HelpButton,
  Icon,
  Label,
  Node,
  Page,
  Row,
  Sheet,
  Skeleton,
  Sprite,
  Title,
} from "../../../../ui/kit"
import { LeagueBadge } from "../parts"

/**
 * Some nodes share one place, and the view chooses between them. In `state`, `needs` belongs to
 * the sign-up step and `txtMatching` to the matching step. In `needs`, `imgMet` and `imgMissing`
 * lie on the same spot. Labels without a text here, such as `txtPhase` and `txtPeriod`, get theirs
 * from the view.
 */
export default (
  <Page background="scenery/autumn/page">
    <Title name="title" text="Guild war" width={460} top={28} />
    <HelpButton size={68} left={14} top={28} />
    <CloseButton right={12} top={26} />
    <Node name="stage" width={720} height={480} y={250}>
      <Skeleton name="house" skeleton="effect/screen/village_guildgate" defaultAnimation="idle" y={-150} scale={2.1} />
    </Node>
    <Button name="btnServer" text="Realms" icon="world" look="sky" small width={190} left={14} top={130} />
    <Sheet name="panel" look="paper" radius={40} width={684} pad={[24, 24, 32, 24]} gap={16} y={-170}>
      <Label name="txtPhase" size="title" />
      <Countdown look="paper" width={260} />
      <Label name="txtPeriod" size="small" color="soft" lines={2} width={600} />
      <Node name="state" width={600} height={84}>
        <Node name="needs" width={600} height={84}>
          <Sheet width={600} height={84} />
          <Icon glyph="three-friends" size={48} color="coral" left={24} y={4} />
          <Label text="Members of the guild" align="left" width={290} left={92} y={4} />
          <Label name="txtCount" bold width={110} right={84} y={4} />
          <Sprite name="imgMet" size={48} right={20} y={4} picture="kit/token-48/go/tick" />
          <Sprite name="imgMissing" size={48} right={20} y={4} picture="kit/token-48/danger/x" />
        </Node>
        <Label
          name="txtMatching"
          text="The drums call from realm to realm. Soon you will know whom you face."
          lines={2}
          width={600}
          height={84}
        />
      </Node>
    </Sheet>
    <Row name="buttons" live width={700} height={130} bottom={40} gap={32}>
      <LeagueBadge name="btnGroup" />
      <Button name="btnSeason" look="gold" icon="laurel-crown" label="txtSeason" width={220} />
      <Button name="btnExchange" text="Shop" look="gold" icon="shop" width={220} />
    </Row>
  </Page>
)
