/*
 * Builds the node tree of the fight's screen as one page: the curtain, the panels for the
 * different kinds of fights, and the banner with the result. The functions before the page make
 * blocks that are used in several places or numbered. The panels' code finds nodes by name and
 * path, such as `plate/foot/txtTime`, so a changed name or nesting here has to be changed there
 * too. `Plate` puts its children directly below its own node, which is why such paths have no
 * level in between. Nodes with `active={false}` stay hidden until code shows them.
 */
import { Bar, type Children, Icon, Label, Node, Page, Plain, Row, Sheet, Sprite, Switch } from "../../../../ui/kit"
import { SkillSlot } from "../../../shared/blocks"

/** Height of the main screen's panel, above which the skills are placed. */
const LOWER = 660

/** A boss's hit points, and the remaining time if no other panel shows it. */
const BossBar = ({ width = 380, top, timed }: { width?: number; top?: number; timed?: boolean }) => (
  <Node name="boss" width={width} height={64} y={top === undefined ? -64 : undefined} top={top} active={false}>
    <Bar name="hp" width={width - 50} height={32} look="danger" label="txtHp" x={20} />
    <Sprite name="skull" size={60} left={0} picture="kit/token-60/danger/daemon-skull" />
    {timed && (
      <Sheet name="clock" width={84} height={38} right={-48} look="paper" radius={16} pad={0}>
        <Label name="txtTime" size="small" bold width={78} />
      </Sheet>
    )}
  </Node>
)

/**
 * Numbers of the marks in BattleMainPanel and BattleDungeonPanel, which become the names mark1 to
 * mark5. They start at 1 because BattleDungeonPanel looks up the names from 1 to its own MARKS,
 * which is also 5. With a shorter list it would miss a node, and it would never hide or colour a
 * sixth one. The main panel makes the mark with number 5 larger. Its row needs 4 * 16 + 26 for the
 * marks and 4 * 12 for the gaps, which is 138 of the 170 available.
 */
const marks = [1, 2, 3, 4, 5]

/**
 * The exit button of the pages for Team3, Team20, the preview and the tower defence.
 * BattleChapterTeam3Panel binds its click to the name `btnExit`. BattlePvpInfo doesn't use this
 * block: it has its own button with the same two names but another picture, so a change of the
 * names or the label has to be made in both places. `txtWait` has no text here and shows nothing
 * until code sets one.
 */
const Exit = () => (
  <Sprite name="btnExit" size={68} picture="kit/token-68/quiet/exit-door" press={5}>
    <Label name="txtWait" on="ink" width={60} y={-28} />
  </Sprite>
)

/** The plate with the fight's name. */
const Plate = ({ children, width = 300 }: { children?: Children; width?: number }) => (
  <Node name="plate" width={width} height={64}>
    <Sheet look="paper" radius={26} width={width} height={64} />
    {children}
  </Node>
)

/** Name and hit points of one side of a duel. */
const Fighter = ({ name, x, mirrored }: { name: string; x: number; mirrored?: boolean }) => (
  <Node name={name} width={296} height={84} x={x}>
    <Sheet look="paper" radius={26} width={296} height={84} />
    <Label name="txtName" bold width={260} y={20} align={mirrored ? "right" : "left"} />
    <Bar name="hp" width={266} height={26} look={mirrored ? "danger" : "go"} y={-11} />
  </Node>
)

/** Shown above the field until the fight starts. */
const Ahead = ({ children, ...place }: { name: string; y: number; active?: boolean; children: Children }) => (
  <Node width={320} height={320} {...place}>
    <Sprite size={320} picture="kit/rays-320/gold" opacity={0.7} />
    <Sprite name="seal" size={132} picture="kit/token-132/danger">
      {children}
    </Sprite>
  </Node>
)

/**
 * One buff to choose in BattleMountPanel. `place` runs from 1 to 3 and gives the names gift1 to
 * gift3, which matches the three offers that MountFlow draws at most. It draws fewer when its pool
 * runs out, so a gift can be without a buff. Three gifts need 3 * 212 + 2 * 16 = 668 of the row's
 * 700, and a fourth would not fit. The icon lies beside `paper` in the tree, not below it, so its
 * path doesn't contain `paper`.
 */
const Gift = ({ place }: { place: number }) => (
  <Sprite name={`gift${place}`} width={212} height={280} picture="kit/sheet-30/paper" press={5}>
    <Sprite name="paper" size={96} y={68} picture="kit/slot-96/q3" />
    <Sprite name="imgIcon" size={62} y={71} />
    <Label name="txtName" bold lines={2} width={188} y={-14} />
    <Label name="txtDesc" size="small" color="soft" lines={3} width={188} y={-84} />
  </Sprite>
)

/**
 * One card of the tower defence, named card1 to card10. Its size has to equal the cell of the grid
 * in `cards`, which is 112. Five cards need 5 * 112 + 4 * 20 = 640 of the grid's width of 690, so
 * ten make two rows with a height of 2 * 112 + 12 = 236 of 250. A third row would not fit.
 * `cooling` comes after the icon so that it covers it, and its opacity of 0.6 keeps the icon
 * visible below. It is filled vertically, while the one of the skill slots is radial.
 */
const Card = ({ place }: { place: number }) => (
  <Sprite name={`card${place}`} size={112} picture="kit/slot-112/q4" press={0}>
    <Sprite name="imgIcon" size={100} y={8} />
    <Sprite
      name="cooling"
      width={104}
      height={96}
      y={4}
      picture="kit/plain-18/ink"
      opacity={0.6}
      fill="vertical"
      active={false}
    />
  </Sprite>
)

/**
 * The halves of the curtain start at -1000 and 1000, the same distance as OPEN in BattleCurtain.
 * Being 1000 wide, they then end 500 from the middle, outside the page's half width of 360. Closed
 * at 496, they overlap by 8, so no gap shows between them. In BattleSkillPanel the six slots need
 * 6 * 76 + 5 * 4 = 476 of 480. Their row is moved 42 to the left to make room for `btnAuto`: the
 * row ends at 198 and the button begins at 214.
 */
export default (
  <Page background="">
    <Node name="level" width={10} height={10} active={false}>
      <Node name="light" width={10} height={10} />
      <Label name="sign" fontSize={60} bold gradient={["white", "gold"]} outline="ink" outlineWidth={5} width={260} />
    </Node>

    <Node name="BattleCurtain" inset={0} width={720} height={1280}>
      <Plain name="left" width={1000} height={1800} x={-1000} look="violet" radius={2} active={false} />
      <Plain name="right" width={1000} height={1800} x={1000} look="violet" radius={2} active={false} />
      <Node name="card" width={620} height={420} y={230} active={false}>
        <Sprite name="rays" size={640} picture="kit/rays-640/white" opacity={0.32} />
        <Node name="model" width={10} height={10} y={10} />
        <Sprite name="band" width={520} height={84} picture="kit/ribbon/gold">
          <Label name="txtTitle" size="title" on="gold" width={400} y={7} />
        </Sprite>
      </Node>
    </Node>

    <Node name="BattleMainPanel" top={124} width={300} height={64}>
      {/* Only tutorials press it. */}
      <Node name="plate" width={252} height={60} components={[{ type: "Button", interactable: false }]}>
        <Sheet look="paper" radius={24} width={252} height={60} />
        <Label name="txtStage" bold width={232} y={13} />
        <Row width={170} height={22} gap={12} y={-13} justify="center">
          {marks.map(part => (
            <Sprite name={`mark${part}`} size={part === 5 ? 26 : 16} picture="kit/dot-16/edge" />
          ))}
        </Row>
      </Node>
      <BossBar width={330} top={0} timed />
      {/* Heads of riders may overlap it. */}
      <Node name="btnBoss" width={236} height={68} y={-31} active={false} press>
        <Sheet look="danger" radius={22} width={236} height={52} y={4} />
        <Icon glyph="daemon-skull" size={32} x={-90} y={7} />
        <Label text="Fight the boss" bold on="danger" width={172} x={18} y={7} />
      </Node>
      <Node name="alarm" width={400} height={74} y={-6} active={false}>
        <Sprite width={400} height={74} picture="kit/ribbon/danger" />
        <Icon glyph="daemon-skull" size={40} color="white" x={-74} y={6} />
        <Label text="Boss!" size="title" on="danger" width={160} x={26} y={6} />
      </Node>
    </Node>

    <Node name="BattleSkillPanel" bottom={LOWER + 10} width={700} height={84}>
      <Row width={480} height={80} gap={4} x={-42} justify="center">
        {[1, 2, 3, 4, 5, 6].map(place => (
          <SkillSlot name={`slot${place}`} size={76}>
            <Sprite
              name="cooling"
              size={70}
              y={3}
              picture="kit/plain-35/ink"
              opacity={0.55}
              fill="radial"
              fillStart={0.25}
              active={false}
            />
          </SkillSlot>
        ))}
      </Row>
      <Node name="btnAuto" width={72} height={72} right={64} press>
        <Sprite name="on" size={60} picture="kit/token-60/go/cycle" />
        <Sprite name="off" size={60} picture="kit/token-60/disabled/cycle" active={false} />
        <Label text="Auto" size="small" on="ink" width={72} y={-26} />
      </Node>
    </Node>

    <Node name="BattleDungeonPanel" top={10} width={400} height={120}>
      <Plate width={340} top={26}>
        <Label name="txtTitle" bold width={320} y={14} />
        <Row name="foot" width={300} height={26} y={-13} gap={8} live>
          <Label name="txtTime" bold color="warm" width={84} />
          {marks.map(step => (
            <Sprite name={`mark${step}`} size={16} picture="kit/knob-16/edge" />
          ))}
        </Row>
      </Plate>
      <BossBar />
      <Label name="txtDamage" bold on="ink" width={400} y={-106} active={false} />
    </Node>

    <Page name="BattleMountPanel" background="">
      <Row name="taken" width={420} height={52} bottom={222} gap={8} live>
        {[1, 2, 3, 4].map(i => (
          <Sprite name={`sign${i}`} size={52} active={false}>
            <Sprite name="imgIcon" size={32} y={3} />
          </Sprite>
        ))}
      </Row>
      <Row name="auto" width={420} height={64} bottom={150} gap={12}>
        <Switch name="toggle" />
        <Label text="The wind chooses for me" on="ink" align="left" width={300} />
      </Row>
      <Node name="choice" width={720} height={400} y={-250} active={false}>
        <Label text="The wind has a gift for you" size="title" on="ink" width={640} top={0} />
        <Row width={700} height={290} gap={16} y={-24}>
          {[1, 2, 3].map(place => (
            <Gift place={place} />
          ))}
        </Row>
      </Node>
    </Page>

    <Node name="BattlePvpInfo" top={20} width={720} height={110}>
      <Fighter name="left" x={-202} />
      <Fighter name="right" x={202} mirrored />
      <Sheet name="clock" width={104} height={64} y={2} look="violet" radius={26} pad={0}>
        <Label name="txtTime" size="name" on="violet" width={96} />
      </Sheet>
      <Ahead name="versus" y={-290}>
        <Label text="vs" fontSize={64} on="danger" width={120} y={8} />
      </Ahead>
      <Sprite name="btnExit" size={68} right={22} y={-96} picture="kit/token-68/sky/exit-door" press={5}>
        <Label name="txtWait" on="ink" width={60} y={-28} />
      </Sprite>
    </Node>

    <Page name="BattleChapterTeam3Panel" background="">
      <Exit left={18} top={24} />
      <Plate top={26}>
        <Icon glyph="castle" size={36} color="coral" x={-112} y={4} />
        <Label name="txtDefence" size="name" width={110} x={-36} y={4} />
        <Label name="txtTime" bold color="warm" width={110} x={84} y={4} />
      </Plate>
    </Page>

    <Page name="BattleTeam20Panel" background="">
      <Exit left={18} top={24} />
      <Plate width={340} top={26}>
        <Label name="txtTitle" bold width={320} y={14} />
        <Label name="txtLevel" size="small" bold color="warm" width={200} y={-13} />
      </Plate>
      <BossBar top={104} timed />
      <Ahead name="ahead" y={250} active={false}>
        <Label name="txtAhead" fontSize={64} on="danger" width={120} y={8} />
      </Ahead>
    </Page>

    <Page name="BattlePreviewPanel" background="">
      <Exit left={18} top={24} />
      <Node name="plate" width={480} height={96} top={24}>
        <Sheet look="paper" radius={26} width={480} height={96} />
        <Label name="txtDesc" size="small" lines={3} width={440} y={4} />
      </Node>
    </Page>

    <Page name="BattleTowerDefInfo" background="">
      <Exit left={18} top={24} />
      <Plate top={26}>
        <Icon glyph="tower-flag" size={36} color="coral" x={-112} y={4} />
        <Label name="txtLeft" size="name" width={80} x={-56} y={4} />
        <Label name="txtTime" bold color="warm" width={110} x={70} y={4} />
      </Plate>
      <Node
        name="cards"
        width={690}
        height={250}
        bottom={20}
        components={[
          {
            type: "Layout",
            kind: "grid",
            cellWidth: 112,
            cellHeight: 112,
            spacingX: 20,
            spacingY: 12,
            justify: "center",
          },
        ]}
      >
        {[1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map(place => (
          <Card place={place} />
        ))}
      </Node>
      <Sprite name="ghost" size={100} active={false} />
    </Page>

    {/* In place of the boss's bar, so that the winner stays visible. */}
    <Node name="banner" width={560} height={200} top={66} active={false}>
      <Sprite name="rays" size={360} picture="kit/rays-360/gold" opacity={0.55} />
      <Sprite name="won" width={440} height={84} picture="kit/ribbon/gold">
        <Label text="Victory!" fontSize={40} on="gold" width={330} y={7} />
      </Sprite>
      <Sprite name="lost" width={440} height={84} y={-124} picture="kit/ribbon/night" active={false}>
        <Label text="Defeat" size="title" on="night" width={330} y={7} />
      </Sprite>
    </Node>
  </Page>
)
