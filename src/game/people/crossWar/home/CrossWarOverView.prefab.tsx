/*
 * Lays out the two faces of the war overview under a common head line: battle, with servers, the
 * player's model and the job choice, and ready, with servers and the record of the last war. The
 * view switches between them by their node names, so renaming a node here breaks its lookups
 * there.
 */
import {
  Button,
  Column,
  HelpButton,
  Icon,
  InUse,
  Label,
  List,
  ModelHolder,
  Node,
  Row,
  Sheet,
  Sprite,
  Well,
} from "../../../../ui/kit"
import { Banner } from "./Banner"

/**
 * Both sections use these names for their banners. The view finds the banners by the same names,
 * and those in battle also carry the war part with score and holy marks.
 */
const servers = ["server1", "server2", "server3", "server4"]
/**
 * The position decides the job: the first glyph belongs to btnJob1, the second to btnJob2, the
 * third to btnJob3. Reordering them would put a picture on another job's button.
 */
const jobs = ["shield", "crossed-swords", "sprint"]
/**
 * Row of both text lists, the effects of a job and the lines of the record.
 */
const line = <Label name="itemLine" lines={2} width={300} />

/**
 * Head, battle and ready start inactive, so nothing of them appears before the view knows the
 * state of the activity. The children of choice share one place, and the view shows one of the
 * three at a time. Record and noRecord likewise exclude each other. A stage lies exactly over its
 * Well, as a separate node that the model can be attached to.
 */
export default (
  <Node width={720} height={1280}>
    <Row name="head" live width={580} height={64} top={130} gap={12} active={false}>
      <Label name="txtState" hug size="title" />
      <Icon name="imgTime" glyph="hourglass" size={36} color="coral" />
      <Label name="txtTime" hug size="name" color="soft" />
      <HelpButton />
    </Row>
    <Node name="battle" width={660} height={956} top={210} active={false}>
      <Well name="servers" width={652} height={250} top={0} row gap={8} pad={[12, 8]}>
        {servers.map(name => (
          <Banner name={name} shows="war" />
        ))}
      </Well>
      <Well width={290} height={546} left={4} top={266} />
      <Node name="stage" width={290} height={546} left={4} top={266}>
        <Sprite size={280} picture="kit/rays-280/coral" opacity={0.25} />
        <ModelHolder y={-116} scale={2.4} />
      </Node>
      <Column name="jobs" width={348} height={546} right={4} top={266} gap={16} pad={0} justify="center">
        <Row name="buttons" width={340} height={110} gap={24}>
          {jobs.map((glyph, i) => (
            <Node name={`btnJob${i + 1}`} width={96} height={96} press={5}>
              <Sprite name="sel" size={96} picture="kit/hoop-96/coral" active={false} />
              <Sprite size={80} picture={`kit/token-80/violet/${glyph}`} />
            </Node>
          ))}
        </Row>
        <Label name="txtJob" size="name" />
        <List name="listDesc" row={line} width={340} height={170} gap={8} />
        <Node name="choice" width={340} height={80}>
          <Button name="btnChoose" text="Take part" width={240} active={false} />
          <Button name="btnSwitch" text="Change" look="gold" width={240} active={false} />
          <InUse text="Your part" width={240} active={false} />
        </Node>
      </Column>
      <Button name="btnGo" text="To the field" icon="crossed-swords" width={340} height={84} bottom={36} />
    </Node>
    <Node name="ready" width={660} height={900} top={210} active={false}>
      <Well name="servers" width={652} height={224} top={0} row gap={8} pad={[12, 8]}>
        {servers.map(name => (
          <Banner name={name} />
        ))}
      </Well>
      <Node name="record" width={652} height={640} top={248}>
        <Well width={290} height={520} left={0} top={0} />
        <Node name="stage" width={290} height={520} left={0} top={0}>
          <ModelHolder y={-166} scale={2} />
          <Label name="txtName" size="name" width={270} top={14} />
          <Label name="txtServer" color="soft" width={270} top={52} />
        </Node>
        <Column width={340} height={520} right={0} top={0} gap={16}>
          <Label text="Your last war" size="title" />
          <List name="listRecord" row={line} width={330} height={290} gap={8} />
          <Button name="btnShare" text="Share" look="sky" width={220} />
        </Column>
      </Node>
      <Sheet name="noRecord" width={632} height={440} top={320} look="white">
        <Sprite width={600} height={320} top={16} picture="ui/atlas/cross_warmap/sakura" />
        <Label text="Your first war is still to come" size="name" width={580} bottom={40} />
      </Sheet>
    </Node>
  </Node>
)
