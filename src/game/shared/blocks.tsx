import type { PrefabComponent } from "../../engine/Prefab"
import {
  Badge,
  BlockInput,
  Button,
  type Children,
  Chosen,
  Edit,
  type Element,
  Icon,
  Label,
  type Look,
  Node,
  Plain,
  Row,
  Sheet,
  Sprite,
  STILL,
  Title,
  Token,
  Well,
  Window,
} from "../../ui/kit"

interface PlaceProps {
  size?: number
  children?: Children
}

/** A round slot for a skill. `showSkillSlot` fills it. */
export function SkillSlot(props: PlaceProps): Element {
  return <Place paper="token" {...props} />
}

/** A square slot for a pet. `showPetSlot` fills it. */
export function PetSlot(props: PlaceProps): Element {
  return <Place paper="slot" {...props} />
}

function Place({ paper, size = 96, children }: PlaceProps & { paper: "token" | "slot" }): Element {
  const sign = Math.round(size * 0.44)
  // Pets stand higher, so that the level doesn't cover their feet.
  const up = Math.round(size * (paper === "slot" ? 0.07 : 0.03))
  return (
    <Node width={size} height={size} press>
      <Sprite name="imgFrame" size={size} picture={`kit/${paper}-${size}/q1`} />
      <Sprite name="imgIcon" size={Math.round(size * 0.66)} y={up} />
      <Sprite name="imgLock" size={sign} y={3} picture={`kit/glyph-${sign}/white/padlock`} active={false} />
      <Sprite
        name="imgEmpty"
        size={sign}
        y={3}
        picture={`kit/glyph-${sign}/white/plus`}
        opacity={0.75}
        active={false}
      />
      {children}
      <Label name="txtLevel" fontSize={Math.max(18, Math.round(size * 0.21))} on="ink" width={size + 12} bottom={-8} />
    </Node>
  )
}

/** A look in a list. `LookCell` fills it. */
export function LookSlot(): Element {
  return (
    <Node width={108} height={112} press>
      <Chosen size={112} radius={22} />
      <Sprite name="imgFrame" size={96} />
      <Sprite name="imgIcon" size={62} y={4} />
      <Icon name="imgLock" glyph="padlock" size={40} active={false} />
      <Sprite name="imgUsed" size={36} left={0} bottom={4} picture="kit/token-36/go/tick" active={false} />
      <Badge name="imgDot" right={0} top={0} active={false} />
    </Node>
  )
}

/** A slot for the mount, artifact, relic, fate card, wings or ring in use. `showAccessory` fills it. */
export function AccessorySlot({ kind, size = 88, components }: AccessorySlotProps): Element {
  const sign = Math.round(size * 0.58)
  const lock = Math.round(size * 0.34)
  const glyph = accessoryGlyphs[kind]
  return (
    <Node name={kind} width={size} height={size} components={components}>
      <Sprite size={size} picture={`kit/slot-${size}/q1`} />
      <Sprite name="imgType" size={sign} y={3} picture={`kit/glyph-${sign}/dark/${glyph}`} opacity={0.5} />
      <Sprite name="imgFrame" size={size} active={false} />
      <Sprite name="imgIcon" size={Math.round(size * 0.64)} y={3} active={false} />
      <Label name="txtLevel" size="small" on="ink" width={size - 4} top={4} />
      <Sprite name="lock" size={lock} right={2} bottom={4} picture={`kit/glyph-${lock}/ink/padlock`} active={false} />
    </Node>
  )
}
interface AccessorySlotProps {
  kind: keyof typeof accessoryGlyphs
  size?: number
  components?: PrefabComponent[]
}
const accessoryGlyphs = {
  mount: "horseshoe",
  artifact: "winged-sword",
  relic: "gem-pendant",
  fate: "card-random",
  wing: "feathered-wing",
  ring: "diamond-ring",
}

/** A window that asks for a name. Its view extends `NameDialog`. */
export function NameWindow({ title, about }: { title: string; about?: string }): Element {
  return (
    <Window title={title} width={600} gap={24}>
      <Label name="txtDesc" text={about} color="soft" width={520} lines={2} />
      <Edit name="edit" width={420} align="center" max={8} />
      <Button name="btnRename" text="Save" width={240} />
    </Window>
  )
}

/** A text field for a player's name or number, a button that empties it, and one that starts the search. */
export function SearchField({ width, placeholder }: { width: number; placeholder: string }): Element {
  return (
    <Node name="nodeSearch" width={width} height={68}>
      <Well look="white" radius={20} height={64} left={0} right={80} />
      {/* Ends before the button: while the player types, the device's own text field takes all taps in this area. */}
      <Edit name="EditBox" plain placeholder={placeholder} max={20} left={0} right={140} />
      <Token name="btnClean" glyph="x" look="quiet" size={48} right={90} />
      <Token name="btnSearch" glyph="magnifying-glass" look="sky" size={64} right={4} />
    </Node>
  )
}

/** A panel over a scene. It leaves the buttons at the bottom free, because they open and close it. */
export function Panel({ title, height = 880, still, children }: PanelProps): Element {
  const below = 190
  const edges = { type: "Widget", left: 0, right: 0, top: 0 } as const
  return (
    <Node
      width={720}
      height={1280}
      components={[
        { ...edges, bottom: 0 },
        { type: "Clip", clip: "drop" },
      ]}
    >
      <BlockInput
        name={still ? STILL : "imgMask"}
        width={720}
        height={1280 - below}
        top={0}
        components={[{ ...edges, bottom: below }]}
      />
      <Sheet
        look="paper"
        radius={40}
        width={684}
        height={height}
        pad={[16, 16, 24, 16]}
        gap={16}
        justify="start"
        solid
        bottom={below - 10}
      >
        <Title text={title} />
        {children}
      </Sheet>
    </Node>
  )
}
interface PanelProps {
  title: string
  height?: number
  /** Taps outside the panel don't close it. */
  still?: boolean
  children?: Children
}

/** Returns the `on` of texts on a coloured background. The outline for light blue would be too pale. */
export function textLookOn(sky: Look): Look {
  return sky === "sky" ? "blue" : sky
}

/** Arrows at both sides that switch to the previous and the next item. */
export function Arrows({ width, size = 64 }: { width: number; size?: number }): Element {
  const arrow = (name: string, glyph: string) => (
    <Sprite name={name} size={size} picture={`kit/token-${size}/gold/${glyph}`} press={5} />
  )
  return (
    <Row width={width} height={size} justify="between">
      {arrow("btnLeft", "left")}
      {arrow("btnRight", "right")}
    </Row>
  )
}

/** The icon and amount of a price. `showPrice` fills it. */
export function Price({ width = 150 }: { width?: number }): Element {
  return (
    <Plain row live width={width} height={44} radius={22} gap={8} pad={[0, 12]}>
      <Sprite name="imgIcon" size={36} />
      <Label name="txtPrice" hug bold />
    </Plain>
  )
}

/** A price whose text has an outline. `showOutlinedPrice` fills it. */
export function OutlinedPrice({ width = 170 }: { width?: number }): Element {
  return (
    <Plain row live width={width} height={44} look="quiet" radius={22} gap={8} pad={[0, 12]}>
      <Sprite name="imgIcon" size={36} />
      <Label name="txtPrice" hug on="go" />
    </Plain>
  )
}

/** The icon of some goods, and how many the player owns. `showPurse` fills it. */
export function Purse({ width = 168, plus = true, still }: PurseProps): Element {
  const hasPlus = plus && !still
  return (
    <Node width={width} height={56} press={!still}>
      <Sheet width={width} height={46} radius={19} />
      <Sprite name="imgIcon" size={36} left={12} y={3} />
      <Label name="txtNum" bold align="right" left={52} right={hasPlus ? 40 : 16} y={3} />
      {hasPlus && <Sprite size={24} right={10} y={3} picture="kit/glyph-24/go/plus" />}
    </Node>
  )
}
interface PurseProps {
  width?: number
  /** Shows a plus sign, for purses whose tap offers more of the goods. */
  plus?: boolean
  /** Ignores taps. */
  still?: boolean
}

/** "You have", the icon of some goods, and how many the player owns. `showPurse` fills it. */
export function Owned({ width = 440 }: { width?: number }): Element {
  return (
    <Row live width={width} height={48} gap={8}>
      <Label text="You have" color="soft" hug width={width / 2 - 32} />
      <Sprite name="imgIcon" size={40} />
      <Label name="txtNum" bold hug width={width / 2 - 32} />
    </Row>
  )
}

/** A button for automatic play. `gear` turns while it is on, `lock` is shown while it isn't available. */
export function AutoButton({ width = 184, height, look, gear = "gold" }: AutoButtonProps): Element {
  const corner = { size: 54, right: -12, top: -17 }
  return (
    <Button name="btnAuto" text="Auto" look={look} width={width} height={height}>
      <Sprite
        name="gear"
        {...corner}
        picture={`kit/token-54/${gear}/cog`}
        active={false}
        components={[{ type: "Clip", clip: "turn", playOnLoad: true }]}
      />
      <Sprite name="lock" {...corner} picture="kit/token-54/disabled/padlock" active={false} />
    </Button>
  )
}
interface AutoButtonProps {
  width?: number
  height?: number
  look?: Look
  gear?: Look
}
