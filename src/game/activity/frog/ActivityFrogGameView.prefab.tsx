import {
  Bar,
  CloseButton,
  Countdown,
  HelpButton,
  Icon,
  Label,
  Node,
  Page,
  Plain,
  Row,
  Sheet,
  Skeleton,
  Sprite,
} from "../../../ui/kit"
import { FIELD_HIGH, FIELD_WIDE } from "./Defence"
import { Hearts } from "./parts"

export default (
  <Page background="kit/plain-8/go">
    <Sprite width={1080} height={1800} picture="ui/atlas/festival/land_meadow_above" solid />
    <Node name="field" width={FIELD_WIDE} height={FIELD_HIGH} y={-10} components={[{ type: "BlockInput" }]}>
      <Node name="frog" width={10} height={10} y={-50} />
      <Node name="enemy" width={110} height={110}>
        <Node name="figure" width={10} height={10} y={-36} />
        <Bar name="bar" look="harm" width={80} height={16} y={60} />
        <Bar name="bossBar" look="coral" width={150} height={22} y={96} />
        <Icon name="warning" glyph="hazard-sign" color="danger" y={92} active={false} />
      </Node>
      <Node name="hammer" width={10} height={10}>
        <Skeleton name="figure" skeleton="effect/screen/hammer" defaultAnimation="idle" scale={0.9} />
      </Node>
    </Node>
    <Sheet name="top" look="paper" top={12} left={12} right={12} width={696} height={140} gap={4} pad={[8, 16]}>
      <Row height={56} gap={16}>
        <Label name="txtTitle" size="name" width={190} />
        <Countdown width={200} look="paper" />
        <Row width={190} gap={8}>
          <Icon glyph="star" size={36} color="gold" />
          <Label name="txtScore" size="name" width={76} align="left" />
        </Row>
      </Row>
      <Hearts width={600} />
    </Sheet>
    <Plain name="about" look="ink" width={660} height={48} radius={20} top={160} opacity={0.85}>
      <Label name="txtAbout" size="small" color="white" width={630} />
    </Plain>
    <Bar name="energy" look="violet" width={530} height={34} bottom={46} x={13} />
    <Sprite name="btnSkill" size={116} picture="kit/token-116/violet/hammer-drop" bottom={12} right={20} press={5}>
      <Sprite name="ready" size={132} picture="kit/ring-60/gold" active={false} />
    </Sprite>
    <HelpButton bottom={30} left={20} />
    <CloseButton right={4} top={2} />
    <Node
      name="call"
      width={720}
      height={140}
      y={270}
      active={false}
      components={[{ type: "Clip", clip: "pop", playOnLoad: true }]}
    >
      <Plain look="ink" radius={0} width={1080} height={130} opacity={0.85} />
      <Row name="line" live gap={16} width={710} height={70}>
        <Icon name="imgTime" glyph="stopwatch" size={56} color="gold" />
        <Icon name="imgHeart" glyph="hearts" size={56} color="danger" />
        <Label name="txtCall" fontSize={46} bold color="white" hug />
      </Row>
    </Node>
  </Page>
)
