import {
  Button,
  type Children,
  type Element,
  InUse,
  Label,
  List,
  Node,
  plainOf,
  ResourceStrip,
  Row,
  Sprite,
  Well,
  Window,
} from "../../../ui/kit"
import { Arrows, Price } from "../../shared/blocks"

/** The colours and scenery of the event's screens. */
export const wild = { land: "lava", look: "violet", sign: "night" } as const

interface CardProps {
  /** The colour behind the card. */
  on?: "ink"
  children?: Children
}

interface MonstersProps extends CardProps {
  /** The distance to the edges of the parent. Default: the list takes the place in its row. */
  inset?: number
}

/** A monster in a list, filled by `showMonsterCard`. */
function MonsterCard({ name, on, children }: CardProps & { name: string }): Element {
  return (
    <Node name={name} width={196} height={228} press>
      <Sprite name="imgFrame" size={168} top={0} />
      <Sprite name="imgIcon" size={128} top={6} />
      <Label name="txtName" bold on="ink" width={160} top={126} />
      <Sprite name="imgLock" size={44} right={12} top={8} picture="kit/token-44/night/padlock" active={false} />
      <Label
        name="txtDay"
        size="small"
        color={on ? "quiet" : "soft"}
        width={186}
        bottom={14}
        height={28}
        active={false}
      />
      <Node name="price" width={130} height={44} bottom={2} active={false}>
        <Price name="cost" width={130} />
      </Node>
      {children}
    </Node>
  )
}

/** A list with three monsters in each line, filled by `MonsterLines`. The last line is centred. */
export function MonsterList({ inset, ...card }: MonstersProps): Element {
  const line = (
    <Row name="line" live height={228} gap={8}>
      {[0, 1, 2].map(i => (
        <MonsterCard name={`monster${i}`} {...card} />
      ))}
    </Row>
  )
  return <List name="scroll" row={line} gap={8} pad={[12, 4]} inset={inset} />
}

interface PageProps {
  /** The icons of the figures. */
  facts: readonly string[]
  /** Shows how much of the event's currency the player owns. */
  purse?: boolean
  children?: Children
}

/** A page with one monster or boss, filled by `MonsterPages`. */
export function MonsterWindow({ facts, purse, children }: PageProps): Element {
  return (
    <Window width={640} gap={12} pad={24}>
      {purse && <ResourceStrip width={168} x={-212} />}
      <Sprite name="show" width={592} height={400} picture={`ui/atlas/festival/poster_${wild.land}`}>
        <Node name="model" width={10} height={10} y={-130} />
        <Sprite width={360} height={56} top={12} picture={plainOf("ink", 28)} opacity={0.7} />
        <Label name="txtName" size="name" color="white" width={330} top={22} />
        <Arrows name="arrows" width={570} />
      </Sprite>
      <Row width={592} height={64} gap={8} justify="center">
        {facts.map((glyph, i) => (
          <Node name={`fact${i}`} width={88} height={64}>
            <Sprite size={32} top={0} picture={`kit/glyph-32/coral/${glyph}`} />
            <Label name="txtValue" bold width={92} bottom={0} />
          </Node>
        ))}
      </Row>
      <Well width={592} height={112} pad={[8, 16]}>
        <Label name="txtDesc" lines={3} width={552} />
      </Well>
      {children}
    </Window>
  )
}

/** The price and the buttons of a monster. At most one button is visible. */
export const monsterButtons = (
  <Node name="buttons" width={592} height={84}>
    <Button name="btnUnlock" text="Win it over" look="gold" width={260} x={78}>
      <Node name="price" width={140} height={44} x={-216}>
        <Price name="cost" width={140} />
      </Node>
    </Button>
    <Button name="btnWear" text="Send along" look="sky" width={260} />
    <Button name="btnRemove" text="Leave here" look="quiet" width={260} />
    <InUse text="In your pack" width={240} />
  </Node>
)
