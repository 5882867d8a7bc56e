/*
 * Lays out the nodes that the chapter and result views fill. Those views find nodes by name, so
 * names such as `scroll`, `btnStart`, `task0` and `txtStep` are a contract with their code and
 * have to change on both sides. The full page and the hub panel share the same chapter item and
 * the same three task rows, and differ in size, surroundings and the way a chapter's number is
 * drawn. The result page holds both outcomes at once, and its view switches one of them on.
 */
import {
  Badge,
  Button,
  Chosen,
  Countdown,
  Dim,
  GoOn,
  HelpButton,
  Icon,
  Label,
  List,
  type Look,
  Node,
  Page,
  RichTaskRow,
  Row,
  Sheet,
  Skeleton,
  Sprite,
  Title,
  Well,
} from "../../../../ui/kit"

/** `pictured`: the number consists of pictures of digits. */
const chapter = (look: Look, pictured = false) => (
  <Node name="itemChapter" width={132} height={176} press={4}>
    <Sprite name="line" width={44} height={12} x={70} y={16} picture="kit/plain-6/disabled">
      <Sprite name="lit" width={44} height={12} picture="kit/plain-6/gold" />
    </Sprite>
    <Chosen name="imgSelect" size={132} y={16} radius={66} />
    <Sprite name="imgBg" size={112} y={16} picture={`kit/token-112/${look}`} />
    {pictured ? (
      <Row name="digits" live width={90} height={54} y={18} gap={0} justify="center">
        <Sprite name="digit0" width={42} height={54} />
        <Sprite name="digit1" width={42} height={54} />
      </Row>
    ) : (
      <Label name="txtChapter" fontSize={46} on={look} width={90} y={20} />
    )}
    <Node name="lock" width={60} height={60} x={34} y={-18}>
      <Sprite size={44} picture="kit/token-44/night/padlock" />
    </Node>
    <Node name="stars" width={132} height={40} y={-62}>
      {[1, 2, 3].map(star => (
        <Sprite
          name={`star${star}`}
          size={34}
          x={(star - 2) * 34}
          y={star === 2 ? -4 : 2}
          picture="kit/glyph-34/quiet/star"
        >
          <Icon name="lit" glyph="star" size={34} color="gold" />
        </Sprite>
      ))}
    </Node>
    <Badge right={8} top={8} active={false} />
  </Node>
)

/** The chapters of a game below a figure, filled by `ChapterBoardView`. */
export function ChapterPage({
  title,
  land,
  figure,
  look = "violet",
}: {
  title: string
  /**
   * Selects the background, `scenery/<land>/page`. In `ChapterPanel` the same property completes
   * the name of a picture in an atlas instead.
   */
  land: string
  /**
   * The name of a skeleton below `figure/`. It needs an animation called `idle`, which starts by
   * default.
   */
  figure: string
  /**
   * Colours the title and also completes a picture path: "violet" makes the chapters use
   * `kit/token-112/violet`. A look without such a picture can't be used here.
   */
  look?: Look
}) {
  // The lower part is placed from the bottom edge: the button ends at 16 + 88 = 104, and the sheet
  // starts at 116, which leaves 12 pixels between them. A higher button needs a higher sheet.
  return (
    <Page background={`scenery/${land}/page`}>
      <Row top={12} width={692} height={80} justify="between">
        <HelpButton />
        <Title text={title} look={look} width={440} />
        <Sprite name="btnClose" size={72} picture="kit/token-72/danger/x" press={4} />
      </Row>
      <Countdown width={380} top={104} />
      <Node width={300} height={280} y={250}>
        <Skeleton skeleton={`figure/${figure}`} defaultAnimation="idle" width={10} height={10} y={-120} scale={2.2} />
      </Node>
      <Well look="ink" width={700} height={208} y={10} pad={0}>
        <List name="scroll" row={chapter(look, true)} horizontal gap={12} pad={16} />
      </Well>
      <Sheet look="paper" radius={40} width={700} height={420} bottom={116} gap={8} pad={16}>
        {tasks(120)}
      </Sheet>
      <Button name="btnStart" text="Play" look="gold" width={320} height={88} bottom={16} />
    </Page>
  )
}

/**
 * The names have to match the indexes in `TASKS` of the chapter board. Three rows with their gaps
 * and padding must fit the sheet: 3 × 120 + 2 × 8 + 2 × 16 = 408 of 420 on the page, and 3 × 124 +
 * 2 × 8 + 2 × 12 = 412 of 424 in the panel. Being a constant, it exists only once the module has
 * loaded, so the components above may use it when they are called, but not during loading.
 */
const tasks = (height: number) => [0, 1, 2].map(i => <RichTaskRow name={`task${i}`} height={height} bar={false} />)

/** The chapters of a game as a part of an event's hub, 632 × 956 pixels. */
export function ChapterPanel({ name, land, figure, look }: { name: string; land: string; figure: string; look: Look }) {
  // The parts are stacked by fixed offsets with 8 pixels between them: the list ends at 244 + 184
  // = 428, the tasks reach from 436 to 860, and the button starts at 956 - 4 - 84 = 868. Changing
  // one height means moving everything below it. The root takes its name from the caller, so
  // several panels can be told apart in one hub.
  return (
    <Node name={name} width={632} height={956}>
      <Sprite width={632} height={264} top={0} picture={`ui/atlas/festival/couple_${land}`} />
      <Skeleton skeleton={`figure/${figure}`} defaultAnimation="idle" width={10} height={10} top={230} scale={1.5} />
      <Countdown width={400} top={12} />
      <HelpButton right={12} top={8} />
      <Well look="ink" width={632} height={184} top={244} pad={0}>
        <List name="scroll" row={chapter(look)} horizontal gap={8} pad={16} />
      </Well>
      <Sheet look="paper" radius={32} width={632} height={424} top={436} gap={8} pad={12}>
        {tasks(124)}
      </Sheet>
      <Button name="btnStart" text="Play" look="gold" width={320} height={84} bottom={4} />
    </Node>
  )
}

/**
 * The result of a game, filled by `GameResultView`. `step` is the label of the number of moves or shots. With `starred`,
 * a lost game shows three grey stars.
 */
export function ResultPage({ step, starred }: { step: string; starred?: boolean }) {
  // `win` and `lose` lie on top of each other in `card`, and the view activates exactly one. Each
  // star of a win is a grey icon with a gold one in `lit` above it; the view toggles only `lit`,
  // so two stars leave the third one grey. The middle star is raised by 10 pixels in both layers,
  // which must stay equal or the grey one shows behind the gold. The stars of a lost game have no
  // names, because nothing fills them.
  return (
    <Node width={720} height={1280}>
      <Dim />
      <Node name="card" width={640} height={700} components={[{ type: "Clip", clip: "pop" }]}>
        <Node name="win" width={640} height={700}>
          <Sprite size={860} picture="kit/rays-860/gold" opacity={0.4} />
          <Sheet look="paper" radius={40} width={560} height={320} gap={16}>
            <Row height={150} gap={8}>
              {[1, 2, 3].map(star => (
                <Node name={`star${star}`} width={130} height={140}>
                  <Icon glyph="star" size={130} color="edge" y={star === 2 ? 10 : 0} />
                  <Node name="lit" width={130} height={140} y={star === 2 ? 10 : 0}>
                    <Icon glyph="star" size={130} color="gold" />
                  </Node>
                </Node>
              ))}
            </Row>
            <Row name="steps" live height={60} width={400} gap={12}>
              <Label text={step} size="name" width={280} hug />
              <Label name="txtStep" fontSize={44} color="coral" width={100} hug />
            </Row>
            <GoOn bottom={-72} />
          </Sheet>
          <Title text="Well done!" look="gold" width={460} y={180} />
        </Node>
        <Node name="lose" width={640} height={700}>
          <Sheet look="paper" radius={40} width={560} height={260} gap={16}>
            {starred ? (
              <Row height={110} gap={8}>
                {[1, 2, 3].map(() => (
                  <Icon glyph="star" size={110} color="edge" />
                ))}
              </Row>
            ) : (
              <Icon glyph="falling-star" size={110} color="quiet" />
            )}
            <Label text="So close! Have another go." size="name" width={500} />
            <GoOn bottom={-72} />
          </Sheet>
          <Title text="Not this time" look="violet" width={460} y={150} />
        </Node>
      </Node>
    </Node>
  )
}
