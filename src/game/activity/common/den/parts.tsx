/*
 * Lays out the den's page and the two windows that list tricks. The elements hold only layout and
 * fixed texts; views reach the nodes by name and fill them, so a node can't be renamed here alone.
 * Nodes with `active={false}` stay hidden until a view switches them on. Both windows build their
 * lists from the same trick sheet and differ in its width and in where their text stands.
 */
import {
  Button,
  Column,
  Countdown,
  type Element,
  Head,
  Icon,
  Label,
  List,
  type Look,
  Node,
  RewardRow,
  Sheet,
  Sprite,
  Token,
  Well,
  Window,
} from "../../../../ui/kit"
import { EventPage, type Skin } from "../parts"

/**
 * What one den sets differently from another. The fields that come from `Skin` are passed on to
 * `EventPage` as they are.
 */
interface DenProps extends Skin {
  title: string
  /** The text of the button that searches a beaten opponent. */
  search: string
  /** The text after all opponents of the day are beaten, and the glyph above it. */
  done: string
  glyph: string
  /** A short description at the top. */
  about?: string
  /** Shows a title and a prize for each opponent, and a countdown to the next day. */
  tellsMore?: boolean
}

/** Filled by `DenView`. */
export function DenPage({ title, search, done, glyph, about, tellsMore, ...skin }: DenProps): Element {
  // `tellsMore` decides which nodes exist: without it there is no `txtTitle`, `prize` or `empty`
  // to look up, and `txtName` moves from 58 up to 36. Some nodes share a place, so a view has to
  // show one at a time: `btnBattle` and `btnGet`, `txtNext` and `txtOver` (neither starts hidden),
  // and `prize` and `empty`, whose upper edges both lie at 238 from the bottom (108 + 130 and 114
  // + 124). `rules={false}` stands after the spread, so a skin can't override it.
  return (
    <EventPage title={title} {...skin} rules={false}>
      {tellsMore && <Countdown width={400} top={104} />}
      {about && <Label text={about} on="ink" lines={2} width={600} top={104} />}
      <Node name="thief" width={720} height={1000} y={-60} active={false}>
        <Node name="model" width={10} height={10} y={-190} />
        <Sheet look="paper" radius={32} width={520} height={108} top={0} />
        <Head name="head" size={72} left={122} top={14} />
        {tellsMore && <Label name="txtTitle" size="name" color="warm" align="left" left={212} width={390} top={16} />}
        {tellsMore ? (
          <Label name="txtName" color="soft" align="left" left={212} width={390} top={58} />
        ) : (
          <Label name="txtName" size="name" align="left" left={212} width={390} top={36} />
        )}
        {tellsMore && (
          <Node name="prize" width={360} height={130} bottom={108}>
            <Sheet look="paper" radius={28} width={360} height={124} />
            <RewardRow count={3} size={96} width={330} justify="center" />
          </Node>
        )}
        {tellsMore && (
          <Sheet name="empty" look="paper" radius={28} width={360} height={124} bottom={114} active={false}>
            <Icon glyph="tick" size={72} color="go" />
          </Sheet>
        )}
        <Button name="btnBattle" text="Fight" look="danger" width={300} bottom={0} />
        <Button name="btnGet" text={search} look="gold" width={340} bottom={0} active={false} />
      </Node>
      <Sprite name="bubble" width={330} height={120} x={170} y={230} picture="kit/bubble/white" active={false}>
        <Label name="txtSay" lines={2} width={290} y={8} />
      </Sprite>
      <Node name="done" width={600} height={420} active={false}>
        <Sheet look="paper" radius={40} width={600} height={420} />
        <Icon glyph={glyph} size={180} color="ink" top={40} />
        <Label name="txtNext" text={done} lines={3} width={520} bottom={40} />
        <Label name="txtOver" text="The festival is over: nobody else is coming." lines={3} width={520} bottom={40} />
      </Node>
      <Token name="btnAttr" glyph="upgrade" text="Tricks" look="violet" size={84} left={28} y={-519} />
      <Token name="btnAd" glyph="meal" text="Snack" look="sky" size={84} right={28} y={-519} />
    </EventPage>
  )
}

interface TrickProps {
  look: Look
  /** A text about tricks. */
  text: string
}

/** Filled by `DenTricksView`. */
export function TrickWindow({ look, text }: TrickProps): Element {
  // `text` belongs to `nothing` here, so it stays unseen until the view switches that node on. In
  // `TrickChoice` the same prop is visible from the start.
  return (
    <Window title="Tricks" look={look} height={824}>
      <Well grow pad={[8, 0]}>
        <List name="scroll" row={<TrickSheet width={616} />} gap={8} />
      </Well>
      <Node name="nothing" width={520} height={240} top={330} active={false}>
        <Icon glyph="upgrade" size={110} color="edge" top={0} />
        <Label text={text} color="soft" lines={2} width={500} bottom={10} />
      </Node>
    </Window>
  )
}

/** Filled by `DenChoiceView`. */
export function TrickChoice({ look, text }: TrickProps): Element {
  // The list is 412 high, enough for three sheets with their gaps (3 × 124 + 2 × 8 = 388). A
  // fourth would need 520, so further tricks have to be scrolled to.
  return (
    <Window mask="still" title="Choose a trick" look={look} width={640} height={620} close={false}>
      <Label text={text} color="soft" width={560} />
      <List name="scroll" row={<TrickSheet />} width={576} height={412} gap={8} />
    </Window>
  )
}

/** A trick, filled by `TrickRow`. */
function TrickSheet({ width = 560 }: { width?: number }): Element {
  // The texts begin at 128, to the right of the frame, which ends at 16 + 92 = 108. Taking 150 off
  // the width leaves a margin of 22 on the right: 410 for texts at the default 560, 466 at 616.
  // `TrickRow` looks up `frame/icon` and `texts/txtName` by path, so the nesting matters as much
  // as the names.
  return (
    <Sheet name="trick" width={width} height={124} press={3}>
      <Sprite name="frame" size={92} left={16} top={12} picture="kit/slot-92/q4">
        <Sprite name="icon" size={68} y={3} />
      </Sprite>
      <Column name="texts" live width={width - 150} height={116} left={128} top={0} gap={4} justify="center">
        <Label name="txtName" size="name" align="left" />
        <Label name="txtDesc" color="soft" align="left" wrap />
      </Column>
    </Sheet>
  )
}
