/*
 * Lays out the claw machine page: tabs on top, the machine with its level and progress in the
 * middle, two draw buttons and the ad button below. `DrawMainView` reaches the nodes by their
 * paths, such as `page/machine/imgBar/progress`, so renaming or moving one breaks the lookup
 * there. The machine, its title, its bar and the claw have no picture here, because the view loads
 * them for the selected pool.
 */
import type { PrefabComponent } from "../../../engine/Prefab"
import {
  Bar,
  Button,
  HelpButton,
  Icon,
  Label,
  Node,
  Page,
  ResourceStrip,
  Row,
  Skeleton,
  Sprite,
  sheetOf,
} from "../../../ui/kit"
import { DrawButton } from "./DrawButton"

/**
 * Centres the icon and the two labels of the ad button in a row.
 */
const centred: PrefabComponent = { type: "Layout", kind: "horizontal", justify: "center", spacingX: 12 }

/**
 * `index` becomes part of the node's name and must match the position in `tabs` of `DrawMainView`,
 * where 0 is skills and 1 is pets. Both backgrounds lie on top of each other, and `selected`
 * starts hidden.
 */
const Tab = ({ index, text, glyph }: { index: number; text: string; glyph: string }) => (
  <Node name={`tab${index}`} width={320} height={70} press>
    <Sprite name="normal" width={320} height={70} picture={sheetOf("quiet", 22)} />
    <Sprite name="selected" width={320} height={70} picture={sheetOf("coral", 22)} active={false} />
    <Row name="face" live width={300} height={50} y={4} gap={12}>
      <Sprite size={42} picture={`kit/glyph-42/white/${glyph}`} />
      <Label text={text} on="quiet" hug width={230} />
    </Row>
  </Node>
)

/**
 * The mask on `glass` cuts off the cable and the claw at the edges of the window.
 */
export default (
  <Page background="">
    <Node name="page" live width={680} top={226} bottom={124}>
      <Sprite size={900} y={30} picture="kit/rays-900/violet" opacity={0.22} />
      <ResourceStrip width={548} top={0} />
      <Row name="tabs" width={680} height={70} top={72} gap={16}>
        <Tab index={0} text="Skills" glyph="spell-book" />
        <Tab index={1} text="Pets" glyph="paw-heart" />
      </Row>
      <Sprite name="machine" width={664} height={566} y={24}>
        <Node name="glass" width={600} height={406} top={64} components={[{ type: "Mask" }]}>
          <Skeleton name="cable" skeleton="effect/screen/Qx_wawaji" defaultAnimation="idle_2_1" y={113} />
          <Sprite name="imgClaw" size={110} />
        </Node>
        <Sprite name="imgTitle" width={300} height={58} top={0}>
          <Label name="txtLevel" size="name" width={260} />
        </Sprite>
        <HelpButton name="btnOdds" right={20} top={4} />
        <Sprite name="imgBar" width={440} height={56} bottom={14}>
          <Bar name="progress" width={400} height={30} look="gold" label="txtProgress" y={3} />
        </Sprite>
      </Sprite>
      <Row name="draws" width={680} height={108} bottom={84} gap={24}>
        <DrawButton name="btnDraw0" look="go" />
        <DrawButton name="btnDraw1" look="gold" />
      </Row>
      <Button name="btnAd" look="sky" width={500} height={76} bottom={-6} components={[centred]}>
        <Icon name="imgAd" glyph="play-button" size={40} y={4} active={false} />
        <Label name="txtAd" size="name" on="sky" hug width={320} y={4} />
        <Label name="txtCount" on="sky" hug width={90} y={4} />
      </Button>
    </Node>
  </Page>
)
